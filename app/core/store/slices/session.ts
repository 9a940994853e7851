import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '../createStateSlice';

export type ConnectionState = boolean | 'connecting';

export interface ConnectionEntry {
  timestamp: number;
  state: ConnectionState;
}

const record = (state: ConnectionState) => (history: ConnectionEntry[]) =>
  history[0]?.state === state
    ? history
    : [{ timestamp: Date.now(), state }, ...history].slice(0, 5);

const notYetConnected: ConnectionEntry[] = [{ timestamp: Date.now(), state: false }];

/** The last five changes of the connection, newest first. */
export const connection = createStateSlice({
  name: 'connection',
  initialState: notYetConnected,
  reducers: {
    setConnected: record(true),
    setConnecting: record('connecting'),
    setDisconnected: record(false),
  },
});

/** False while it is not known: at the start, and during a logout. */
export type LoginState = false | 'NOT_VERIFIED' | 'VERIFIED' | 'LOGGED_OUT' | 'NOT_LOGGED';

export const rehydrated = createStateSlice({
  name: 'rehydrated',
  initialState: false as LoginState,
  reducers: { appRehydrated: (_, { payload }: PayloadAction<LoginState>) => payload },
});

/** Whether the server has confirmed the session. */
export const auth = createStateSlice({
  name: 'auth',
  initialState: false,
  reducers: { setAuthenticated: (_, { payload }: PayloadAction<boolean>) => payload },
});

export type LoginOption = 'Phone' | 'EntraId' | 'IDporten';

export const lastUsedLoginOption = createStateSlice({
  name: 'lastUsedLoginOption',
  persisted: true,
  initialState: 'Phone' as LoginOption,
  reducers: { setLastUsedLoginOption: (_, { payload }: PayloadAction<LoginOption>) => payload },
});

/** An app path to open as soon as somebody is logged in. */
export const redirectAfterOnboarding = createStateSlice({
  name: 'redirectAfterOnboarding',
  persisted: true,
  initialState: null as string | null,
  reducers: {
    setRedirection: (_, { payload }: PayloadAction<string>) => payload,
    clearRedirection: () => null,
  },
});
