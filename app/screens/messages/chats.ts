import type { MessageRecord, ThreadRecord } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

/** A text that was written here, until the server's copy of it has arrived. */
export interface PendingMessage {
  _id: string;
  text: string;
  createdAt: Date;
  /** The server has said that it has it. */
  isStored?: boolean;
  /** The server has said that it will not have it, so it only goes again when the person says so. */
  isRefused?: boolean;
  /** Why, in the server's words. */
  reason?: string;
}

/** What the device knows of a conversation: enough to show it at once, and without a connection. */
export interface Chat {
  thread?: ThreadRecord;
  /** The newest ones, newest first. */
  messages?: MessageRecord[];
  /** Newest last. */
  pending?: PendingMessage[];
  /** What stands in the field. */
  input?: string;
}

type Chats = Record<string, Chat>;

const KEPT_MESSAGES = 30;

const chatOf = (state: Chats, key: string) => (state[key] ??= {});

/** The texts of `others`, with what has been added, changed and taken out here since `before`. */
function joinPending(
  own: PendingMessage[] = [],
  others: PendingMessage[] = [],
  before: PendingMessage[] = [],
) {
  const find = (texts: PendingMessage[], id: string) => texts.find(({ _id }) => _id === id);
  const stillThere = others.flatMap((other) => {
    const [mine, last] = [find(own, other._id), find(before, other._id)];
    if (!mine) return last ? [] : other;
    return mine === last ? other : mine;
  });
  return [...stillThere, ...own.filter(({ _id }) => !find(others, _id) && !find(before, _id))];
}

/** What people have written counts in every tab, and so does that a chat is gone. All else each tab loads. */
function joinChats(own: Chats, others: Chats, before: Chats): Chats {
  const joined: Chats = {};
  for (const key of Object.keys({ ...others, ...own })) {
    const [mine, theirs, last] = [own[key], others[key], before[key]];
    const isGone = mine ? !theirs && mine === last : !!last;
    if (isGone) continue;
    joined[key] = {
      ...theirs,
      ...mine,
      input: mine?.input === last?.input ? theirs?.input : mine?.input,
      pending: joinPending(mine?.pending, theirs?.pending, last?.pending),
    };
  }
  return joined;
}

/** By the conversation's id, or by the draft key of one that is still to come. */
export const chats = createStateSlice({
  name: 'chats',
  persisted: true,
  personal: true,
  join: joinChats,
  initialState: {} as Chats,
  reducers: {
    forget(state, { payload }: PayloadAction<string>) {
      delete state[payload];
    },
    setChat(
      state,
      { payload }: PayloadAction<{ threadId: string } & Pick<Chat, 'thread' | 'messages'>>,
    ) {
      const { threadId, thread, messages } = payload;
      const chat = chatOf(state, threadId);
      if (thread) chat.thread = thread;
      if (messages) chat.messages = messages.slice(0, KEPT_MESSAGES);
    },
    setChatInput(state, { payload }: PayloadAction<{ key: string; value: string }>) {
      chatOf(state, payload.key).input = payload.value;
    },
    /** Adds it, or replaces the one with its id. */
    setPending(state, { payload }: PayloadAction<{ threadId: string; message: PendingMessage }>) {
      const { threadId, message } = payload;
      const pending = (chatOf(state, threadId).pending ??= []);
      const index = pending.findIndex(({ _id }) => _id === message._id);
      if (index < 0) pending.push(message);
      else pending[index] = message;
    },
    /** Notes the server's answer, unless a logout or a deletion has taken the text away meanwhile. */
    settlePending(
      state,
      { payload }: PayloadAction<{ threadId: string; answer: Partial<PendingMessage> }>,
    ) {
      const { threadId, answer } = payload;
      const message = state[threadId]?.pending?.find(({ _id }) => _id === answer._id);
      if (message) Object.assign(message, answer);
    },
    dropPending(state, { payload }: PayloadAction<{ threadId: string; ids: string[] }>) {
      const chat = chatOf(state, payload.threadId);
      chat.pending = chat.pending?.filter(({ _id }) => !payload.ids.includes(_id));
    },
  },
});

/** The ids of the texts that are being sent. After a restart there are none. */
export const sendingMessages = createStateSlice({
  name: 'sendingMessages',
  personal: true,
  initialState: [] as string[],
  reducers: {
    begin: (ids, { payload }: PayloadAction<string>) => [...ids, payload],
    end: (ids, { payload }: PayloadAction<string>) => ids.filter((id) => id !== payload),
  },
});

export const deliveryOf = ({ _id, isStored }: PendingMessage, sending: readonly string[]) =>
  isStored ? 'sent' : sending.includes(_id) ? 'sending' : 'failed';

/** Whether something that was written there has not got through. */
export function useHasUnsent(threadId: string) {
  const sending = sendingMessages.useSelector();
  const pending = chats.useSelector((all) => all[threadId]?.pending);
  return !!pending?.some((message) => deliveryOf(message, sending) === 'failed');
}
