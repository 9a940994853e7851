import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '../createStateSlice';

export interface DataCacheEntry {
  /** Of the whole list on the server. */
  total: number;
  /** Unique by `_id`. Those that were added on the device carry `temp`. */
  items: { _id: string; temp?: boolean }[];
  /** What the server says about the list as a whole. */
  data?: unknown;
  /** When the entry last changed, in ms. */
  timestamp: number;
}

const noLists: Record<string, DataCacheEntry | undefined> = {};

/** The list caches by cache name. Only `DataFetch` writes here. */
export const data = createStateSlice({
  name: 'data',
  persisted: true,
  personal: true,
  initialState: noLists,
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
