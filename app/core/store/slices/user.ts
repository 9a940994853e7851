import type { MongoLocation, UserRecord } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice, joinFields } from '../createStateSlice';

export const user = createStateSlice({
  name: 'user',
  persisted: true,
  initialState: null as UserRecord | null,
  reducers: {
    setUser: (state, { payload = state }: PayloadAction<UserRecord | null | undefined>) => payload,
    updateUser(state, { payload }: PayloadAction<Partial<UserRecord>>) {
      if (state) Object.assign(state, payload);
    },
    clearUser: () => null,
  },
});

/** Outlives the logout, so that the next login knows whether it is the same person. */
export const lastUserId = createStateSlice({
  name: 'lastUserId',
  persisted: true,
  initialState: null as string | null,
  reducers: { setLastUserId: (_, { payload }: PayloadAction<string>) => payload },
});

/** The person who is being registered. */
export interface TempUser {
  tempUserId?: string;
  phoneNumber?: string;
  country?: string;
  userId?: string;
  token?: string;
  firstname?: string;
  lastname?: string;
  email?: string;
  location?: MongoLocation;
  enableTracking?: boolean;
}

const nobody: TempUser = {};

export const tempUser = createStateSlice({
  name: 'tempUser',
  initialState: nobody,
  reducers: {
    setTempUser(state, { payload }: PayloadAction<string>) {
      state.tempUserId = payload;
    },
    updateTempUser(state, { payload }: PayloadAction<TempUser>) {
      Object.assign(state, payload);
    },
    clearTempUser: () => nobody,
  },
});

const defaultSettings: Record<string, boolean | undefined> = {
  groupsWidgetHorizontal: true,
  darkMode: false,
};

/** The user's switches by key. A push switch that is absent counts as on. */
export const settings = createStateSlice({
  name: 'settings',
  persisted: true,
  personal: true,
  initialState: defaultSettings,
  reducers: {
    setSettings: {
      prepare: (key: string, value: boolean) => ({ payload: { key, value } }),
      reducer(state, { payload }: PayloadAction<{ key: string; value: boolean }>) {
        state[payload.key] = payload.value;
      },
    },
  },
});

/** When the user was last asked to choose an avatar. */
export const avatarCheck = createStateSlice({
  name: 'avatarCheck',
  persisted: true,
  join: Math.max,
  initialState: Date.now(),
  reducers: {
    setAvatarCheck: {
      prepare: (date: Date = new Date()) => ({ payload: date.getTime() }),
      reducer: (_, { payload }: PayloadAction<number>) => payload,
    },
  },
});

/** The tips that were dismissed or collapsed. */
export const assistants = createStateSlice({
  name: 'assistants',
  persisted: true,
  join: joinFields,
  initialState: {} as Record<string, true | undefined>,
  reducers: {
    setAssistant: {
      prepare: (key: string, value: boolean = true) => ({ payload: { key, value } }),
      reducer(state, { payload }: PayloadAction<{ key: string; value: boolean }>) {
        if (payload.value) state[payload.key] = true;
        else delete state[payload.key];
      },
    },
  },
});

/** The last hundred items that the server has marked as seen, oldest first. */
export const seenItems = createStateSlice({
  name: 'seenItems',
  persisted: true,
  personal: true,
  initialState: [] as string[],
  reducers: {
    setSeenItems: (state, { payload }: PayloadAction<{ items: string[] }>) =>
      [...new Set([...state, ...payload.items])].slice(-100),
    clearSeenItems: () => [],
  },
});
