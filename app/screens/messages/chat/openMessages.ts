import type { MessageRecord } from '@protocol';

import { logFailure, serverClient } from '@/api';
import { createEmitter } from '@/core/base/createEmitter';
import { deepEqual } from '@/utils';

const PAGE_SIZE = 30;
/** How many pages of news a reader of old messages waits for before the list starts afresh. */
const LONGEST_GAP = 5;

export interface LoadedMessages {
  /** Without gaps, newest first. */
  messages: readonly MessageRecord[];
  hasMore: boolean;
  /** Until the first answer, and while an older page is on its way. */
  isLoading: boolean;
}

/** The first copy of each message counts. */
function joined(...lists: readonly (readonly MessageRecord[])[]) {
  const byId = new Map<string, MessageRecord>();
  for (const message of lists.flat()) {
    if (!byId.has(message._id)) byId.set(message._id, message);
  }
  return [...byId.values()].sort((a, b) => Number(b.createdAt) - Number(a.createdAt));
}

/** The messages of one conversation, loaded from the newest on, as far back as somebody reads. */
export function openMessages(threadId: string, known: readonly MessageRecord[] = []) {
  const changed = createEmitter();
  let state: LoadedMessages = { messages: known, hasMore: false, isLoading: true };
  let refreshing: Promise<void> | undefined;
  let isOutdated = false;
  let wantsOlder = false;
  let loadingOlder: Promise<void> | undefined;

  function update(next: Partial<LoadedMessages>) {
    state = { ...state, ...next };
    changed.emit();
  }

  const ask = (page: number) =>
    serverClient.call('v2:messages.list', { threadId, page, pageSize: PAGE_SIZE });

  /** What has not changed stays the same object, and so keeps its drawing. */
  function recognised(message: MessageRecord) {
    const before = state.messages.find(({ _id }) => _id === message._id);
    return before && deepEqual(before, message) ? before : message;
  }

  async function loadNewest() {
    const fresh: MessageRecord[] = [];
    let total = 0;
    let meets = false;
    for (let page = 0; page < LONGEST_GAP && !meets; page++) {
      const answer = await ask(page);
      const ids = new Set(answer.items.map(({ _id }) => _id));
      fresh.push(...answer.items);
      total = answer.total;
      meets = state.messages.some(({ _id }) => ids.has(_id));
      if (state.messages.length === 0 || fresh.length >= total) break;
    }
    // Further back than what has just come, the earlier copies stay.
    const oldest = Number(fresh.at(-1)?.createdAt);
    const older = meets ? state.messages.filter(({ createdAt }) => Number(createdAt) < oldest) : [];
    const messages = joined(fresh.map(recognised), older);
    update({ messages, hasMore: messages.length < total, isLoading: false });
  }

  /** Fetches the newest messages. News that comes meanwhile is fetched after it. */
  function refresh() {
    isOutdated = true;
    refreshing ??= (async () => {
      while (isOutdated) {
        isOutdated = false;
        await loadNewest();
      }
    })()
      .catch((error) => logFailure('Chat', 'Unable to fetch the newest messages', error))
      .finally(() => {
        refreshing = undefined;
        if (wantsOlder) void loadOlder();
      });
    return refreshing;
  }

  async function loadNextPage() {
    const { length } = state.messages;
    let total = Infinity;
    // New messages push the others back, so a page may hold nothing that is not here yet.
    for (let page = Math.floor(length / PAGE_SIZE); state.messages.length === length; page++) {
      if (page * PAGE_SIZE >= total) break;
      const answer = await ask(page);
      total = answer.total;
      const messages = joined(state.messages, answer.items);
      if (messages.length > length || answer.items.length === 0) {
        update({ messages, hasMore: messages.length < total && answer.items.length > 0 });
        break;
      }
    }
  }

  /** One page at a time. One that fails is asked for again with the next refresh or scroll. */
  function loadOlder() {
    if (!state.hasMore || loadingOlder) return loadingOlder;
    wantsOlder = false;
    update({ isLoading: true });
    loadingOlder = loadNextPage()
      .catch((error) => {
        wantsOlder = true;
        logFailure('Chat', 'Unable to fetch older messages', error);
      })
      .finally(() => {
        loadingOlder = undefined;
        update({ isLoading: false });
      });
    return loadingOlder;
  }

  return { refresh, loadOlder, getState: () => state, onChange: changed.subscribe };
}
