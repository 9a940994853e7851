import type { ServerError } from '@protocol';
import { ErrorCode } from '@protocol/constants';

import {
  Cloudinary,
  DataFetch,
  ErrorAlert,
  errorCode,
  isConnectionError,
  isRefusal,
  logFailure,
  LostSession,
  type PickedImage,
  promiseOnline,
  runAction,
  serverClient,
} from '@/api';
import { id as randomId } from '@/core/base/id';
import { appStore } from '@/core/store';
import { debounce, sleep } from '@/utils';

import { type Chat, chats, deliveryOf, type PendingMessage, sendingMessages } from './chats';
import { allThreadLists } from './data';

const TAG = 'Messages';
const PATIENCE = 15_000;
const PAUSE = 250;

const { setPending, settlePending } = chats.actions;

/**
 * For a call that the server carries out once, however often it arrives: goes on for a while when
 * the line breaks, since nobody can tell whether the call or only its answer was lost.
 */
export async function persistently<Result>(call: () => Promise<Result>): Promise<Result> {
  const deadline = performance.now() + PATIENCE;
  for (;;) {
    try {
      return await call();
    } catch (error) {
      if (!isConnectionError(error) || performance.now() > deadline) throw error;
      await sleep(PAUSE);
    }
  }
}

/** Several texts in a row bring the lists up to date once. */
const reloadLists = debounce(() => void DataFetch.reload(...allThreadLists), 300);

const lastOf = new Map<string, Promise<unknown>>();

/** One after the other in each conversation, so that they arrive in the order of their writing. */
function inTurn<Result>(threadId: string, send: () => Promise<Result>) {
  const sent = (lastOf.get(threadId) ?? Promise.resolve()).then(send);
  const done = sent.catch(() => undefined);
  lastOf.set(threadId, done);
  void done.then(() => lastOf.get(threadId) === done && lastOf.delete(threadId));
  return sent;
}

/**
 * Shows a text in its conversation and sends it. One that does not get through stays there, and
 * goes again under the same id, so that it can never stand twice.
 */
export async function sendText(threadId: string, { _id, text, createdAt }: PendingMessage) {
  const { dispatch } = appStore;
  dispatch(setPending({ threadId, message: { _id, text, createdAt } }));
  dispatch(sendingMessages.actions.begin(_id));
  try {
    await inTurn(threadId, () =>
      promiseOnline(() =>
        persistently(() => serverClient.call('message.create2', threadId, { text }, _id)),
      ),
    );
    dispatch(settlePending({ threadId, answer: { _id, isStored: true } }));
  } catch (error) {
    logFailure(TAG, 'A message was not sent', error);
    if (errorCode(error) === ErrorCode.NO_LOGIN) LostSession();
    if (isRefusal(error)) {
      const { description: reason }: Partial<ServerError> = Object(error);
      dispatch(settlePending({ threadId, answer: { _id, isRefused: true, reason } }));
    }
  }
  dispatch(sendingMessages.actions.end(_id));
  reloadLists();
}

/** Sends what did not get through while there was no line, or while the server failed. */
export function sendUnsent() {
  const state = appStore.getState();
  const sending = sendingMessages.select(state);
  const all: Record<string, Chat> = chats.select(state);
  for (const [threadId, { pending = [] }] of Object.entries(all)) {
    for (const message of pending) {
      const isWaiting = deliveryOf(message, sending) === 'failed' && !message.isRefused;
      if (isWaiting) void sendText(threadId, message);
    }
  }
}

const idsFromHere = new Set<string>();

function noted(messageId: string) {
  idsFromHere.add(messageId);
  return messageId;
}

/** Whether it was written on this device since the start, and not on another one of the same person. */
export const isFromHere = (messageId: string) => idsFromHere.has(messageId);

export const newMessage = (text: string): PendingMessage => ({
  _id: noted(randomId()),
  text,
  createdAt: new Date(),
});

/** A picture on its way. What has been done of it is not done again when it is tried again. */
export interface NewPicture {
  picked: PickedImage;
  messageId: string;
  uploaded?: Awaited<ReturnType<typeof Cloudinary.upload>>;
}

export const newPicture = (picked: PickedImage): NewPicture => ({
  picked,
  messageId: noted(`${randomId()}${Date.now()}`),
});

/** Nothing is sent of a picture that the person has taken back while it was uploaded. */
export const sendPicture = (threadId: string, picture: NewPicture, signal: AbortSignal) =>
  runAction({
    async call() {
      const { uiKey: _, ...image } = (picture.uploaded ??= await Cloudinary.upload(picture.picked));
      if (signal.aborted) return undefined;
      return persistently(() =>
        serverClient.call('message.create2', threadId, { images: [image] }, picture.messageId),
      );
    },
    error: ErrorAlert,
    reload: allThreadLists,
  });
