import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '../createStateSlice';

export interface DataCacheEntry {
  /** Of the whole list on the server. */
  total: number;
  pageSize: number;
  /** The last page that is in `items`. */
  page: number;
  /** Unique by `_id`. Those that were added on the device carry `temp`. */
  items: { _id: string; temp?: boolean }[];
  /** What the server says about the list as a whole. */
  data?: unknown;
  /** When the entry last changed, in ms. */
  timestamp: number;
}

const noLists: Record<string, DataCacheEntry | undefined> = {};

/** The next start reloads from the top, and storing hundreds of rows would stall the scrolling. */
const firstPageOf = (entry?: DataCacheEntry) =>
  entry?.page ? { ...entry, page: 0, items: entry.items.slice(0, entry.pageSize) } : entry;

/** The list caches by cache name. Only `DataFetch` writes here. */
export const data = createStateSlice({
  name: 'data',
  persisted: true,
  personal: true,
  initialState: noLists,
  toStored: (lists) =>
    Object.fromEntries(Object.entries(lists).map(([name, entry]) => [name, firstPageOf(entry)])),
  reducers: {
    setData(state, { payload }: PayloadAction<{ cacheName: string; entry: DataCacheEntry }>) {
      state[payload.cacheName] = payload.entry;
    },
    removeCaches(state, { payload: cacheNames }: PayloadAction<string[]>) {
      for (const cacheName of cacheNames) delete state[cacheName];
    },
    clearState: () => noLists,
  },
});
