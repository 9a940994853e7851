import type { Person } from '@protocol';

import { ErrorAlert, runAction, serverClient, Tracking } from '@/api';
import { appStore } from '@/core/store';
import { requestLists } from '@/screens/requests';

import { type NewThread, threadServerActions } from '../actions';
import { chats, type PendingMessage } from '../chats';
import { newMessage, persistently } from '../sending';

interface Target {
  participants: readonly Person[];
  requestId?: string;
}

const answerRequest = (requestId: string, { text, _id }: PendingMessage) =>
  runAction({
    async call() {
      const answer = { requestId, body: text, messageId: _id };
      return (await persistently(() => serverClient.call('v2:requests.addOffer', answer))).threadId;
    },
    error: ErrorAlert,
    reload: requestLists,
  });

/**
 * The way from a first text to a conversation. After a failure the same text goes again under its
 * id, and into the conversation that the first try may have made.
 */
export function prepareChat({ participants, requestId }: Target) {
  const thread: NewThread = { participants };
  let message = newMessage('');

  return async function start(text: string) {
    if (message.text !== text) message = newMessage(text);
    if (requestId) Tracking.RequestOfferCreated();
    const threadId = await (requestId
      ? answerRequest(requestId, message)
      : threadServerActions.createNewThread(thread, text, message._id));
    // It is there before the first page of the conversation is.
    if (!threadId) return undefined;
    const stored = { threadId, message: { ...message, isStored: true } };
    appStore.dispatch(chats.actions.setPending(stored));
    return threadId;
  };
}
