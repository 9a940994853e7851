/*
 * Defines the server lists behind the inbox, its unread filter and the archive, and groups them
 * for code that treats several of them alike.
 */
import { defineList } from '@/api';

interface Search {
  keyword?: string;
}

const inTab = { refreshOnScreen: 'MessagesRoot', autoRefresh: 25_000 };
/**
 * "Anna" is sent as "anna". An empty keyword becomes undefined, so a cleared search asks for the
 * same list as no search.
 */
const matching = ({ keyword }: Search) => ({ keyword: keyword?.toLowerCase() || undefined });

export const threadsList = defineList({
  key: 'Threads.List',
  name: 'v2:threads.list',
  params: matching,
  ...inTab,
});

export const unreadThreads = defineList({
  key: 'Threads.Unread.List',
  name: 'v2:threads.listUnread',
  ...inTab,
});

export const archivedThreads = defineList({
  key: 'Threads.Archive.List',
  name: 'v2:threads.listArchives',
  params: matching,
  refreshOnScreen: 'Archive',
  autoRefresh: 25_000,
});

/** Between these two a conversation moves. */
export const mainThreadLists = [threadsList, archivedThreads];

export const allThreadLists = [threadsList, unreadThreads, archivedThreads];
