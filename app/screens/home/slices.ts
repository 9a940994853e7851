import type { HomeCard } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

/** The last cards that the server sent, so that Home stands at once at the next start. */
export const homeDashboard = createStateSlice({
  name: 'homeDashboard',
  persisted: true,
  personal: true,
  initialState: { items: [] as HomeCard[] },
  reducers: {
    setItems(state, { payload }: PayloadAction<HomeCard[]>) {
      state.items = payload;
    },
  },
});

// Two older stored keys, which no screen reads any more.

export const homeFeedText = createStateSlice({
  name: 'homeFeedText',
  persisted: true,
  personal: true,
  initialState: [] as unknown[],
  reducers: { setText: (_, { payload = [] }: PayloadAction<unknown[] | undefined>) => payload },
});

const noStats = { channelCount: -1, canContributeCount: -1, canRequestCount: -1, groupCount: -1 };
type UserStats = Partial<typeof noStats> & { updatedAt?: Date };

export const userStats = createStateSlice({
  name: 'userStats',
  persisted: true,
  personal: true,
  initialState: noStats as UserStats,
  reducers: {
    setData: (state, { payload = {} }: PayloadAction<UserStats | undefined>) =>
      state.updatedAt && state.updatedAt >= (payload.updatedAt ?? new Date()) ? state : payload,
  },
});
