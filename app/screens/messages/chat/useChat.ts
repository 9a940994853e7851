import type { MessageRecord } from '@protocol';
import { ErrorCode } from '@protocol/constants';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';

import { errorCode, Threads, usePub } from '@/api';
import { appStore, selectConnection, useSelector, useUser } from '@/core/store';
import { useAppState } from '@/hooks';
import { deepEqual } from '@/utils';

import { readQuietly } from '../actions';
import { chats, deliveryOf, type PendingMessage, sendingMessages } from '../chats';
import { plainTree } from '../message/plainTree';
import { sendText } from '../sending';
import { openMessages } from './openMessages';

/** A message as the list draws it. */
export interface ChatMessage extends MessageRecord {
  /** Absent on what the server has. */
  delivery?: 'sending' | 'sent' | 'failed';
  /** Why the server will not have it. */
  reason?: string;
  retry?: () => void;
  remove?: () => void;
}

const drawn = new WeakMap<PendingMessage, ChatMessage>();

/** The same object for the same facts, so that a row is drawn again only when they change. */
function toMessage(
  threadId: string,
  pending: PendingMessage,
  from = 'unknown',
  delivery: ChatMessage['delivery'],
): ChatMessage {
  const before = drawn.get(pending);
  if (before?.from === from && before.delivery === delivery) return before;
  const { _id, createdAt, text, reason } = pending;
  const message = {
    _id,
    createdAt,
    from,
    body2: plainTree(text),
    delivery,
    reason,
    retry: () => void sendText(threadId, pending),
    remove: () => void appStore.dispatch(dropPending({ threadId, ids: [_id] })),
  };
  drawn.set(pending, message);
  return message;
}

const NONE: never[] = [];
const { setChat, dropPending, forget } = chats.actions;

const useStoredChat = (threadId: string | undefined) =>
  chats.useSelector((all) => (threadId ? all[threadId] : undefined));

/** The conversation itself: live, and meanwhile as the device last knew it. */
export function useThread(threadId: string | undefined) {
  const stored = useStoredChat(threadId)?.thread;
  const [live, loading, error, restart] = usePub({
    name: 'v2:threads.single',
    params: { threadId },
    collection: Threads,
    id: threadId,
  });
  useEffect(() => {
    if (threadId && live && !deepEqual(live, stored)) {
      appStore.dispatch(setChat({ threadId, thread: live }));
    }
  }, [threadId, live, stored]);
  const isGone = errorCode(error) === ErrorCode.NOT_FOUND;
  useEffect(() => {
    if (threadId && isGone) appStore.dispatch(forget(threadId));
  }, [threadId, isGone]);
  const thread = error ? undefined : (live ?? stored);
  return [thread, loading && !thread, error, restart] as const;
}

/** Its messages: those of the server, under those that are still on their way to it. */
export function useMessages(threadId: string, updatedAt: Date | undefined) {
  const user = useUser();
  const { messages: kept, pending = NONE } = useStoredChat(threadId) ?? {};
  const sending = sendingMessages.useSelector();
  const isOnline = useSelector((state) => selectConnection(state).state);

  const [source] = useState(() => openMessages(threadId, kept));
  const { messages, hasMore, isLoading } = useSyncExternalStore(source.onChange, source.getState);

  const stamp = Number(updatedAt);
  useEffect(() => void source.refresh(), [source, stamp, isOnline]);

  useEffect(() => {
    const ids = new Set(messages.map(({ _id }) => _id));
    const arrived = pending.map(({ _id }) => _id).filter((id) => ids.has(id));
    if (arrived.length > 0) appStore.dispatch(dropPending({ threadId, ids: arrived }));
  }, [threadId, messages, pending]);

  useEffect(() => {
    if (messages !== kept && messages.length > 0) {
      appStore.dispatch(setChat({ threadId, messages: [...messages] }));
    }
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only what has been loaded is stored
  }, [threadId, messages]);

  const known = new Set(messages.map(({ _id }) => _id));
  const own = pending
    .filter(({ _id }) => !known.has(_id))
    .map((message) => toMessage(threadId, message, user?._id, deliveryOf(message, sending)));
  return {
    messages: [...own.reverse(), ...messages] as ChatMessage[],
    hasMore,
    isLoading,
    loadOlder: () => void source.loadOlder(),
    refresh: () => void source.refresh(),
  };
}

/** Marks the conversation as read while it is in front: when it opens and at each new message. */
export function useReading(threadId: string | undefined) {
  const isFocused = useIsFocused();
  const isActive = useAppState() === 'active';
  const isOnline = useSelector((state) => selectConnection(state).state);
  const isSeen = isFocused && isActive && isOnline === true;
  const isUnread = useSelector(
    ({ badges }) => threadId !== undefined && badges.threads.threads.includes(threadId),
  );
  // The unread ones of the archive are in no count, so each is marked when it opens.
  const opened = useRef<string>(undefined);
  useEffect(() => {
    if (!threadId || !isSeen) return;
    if (isUnread || opened.current !== threadId) readQuietly(threadId);
    opened.current = threadId;
  }, [threadId, isSeen, isUnread]);
}
