/*
 * Slices about the app and the device it runs on. The reducers either return the payload as the
 * whole new state or change a draft of it. None of the slices is personal, so they outlast a
 * change of user, and all but foreground are persisted. The store takes each value exported here
 * as a slice and types the root state by export name, so helpers stay unexported and an export
 * must be called the same as its `name`.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import type { AppStateStatus } from 'react-native';

import { serverConfig } from '@/core/base/config';

import { createStateSlice } from '../createStateSlice';

/**
 * With null as the initial state, fitsShape has nothing to compare with and accepts whatever was
 * stored.
 */
export const appState = createStateSlice({
  name: 'appState',
  persisted: true,
  initialState: null as AppStateStatus | null,
  reducers: { setAppState: (_, { payload }: PayloadAction<AppStateStatus>) => payload },
});

/** True once the app has been active for three seconds. */
export const foreground = createStateSlice({
  name: 'foreground',
  initialState: false,
  reducers: { setForeground: (_, { payload }: PayloadAction<boolean>) => payload },
});

/** True while the server says that this version of the app is no longer supported. */
export const deprecated = createStateSlice({
  name: 'deprecated',
  persisted: true,
  initialState: false,
  reducers: { setDeprecated: (_, { payload }: PayloadAction<boolean>) => payload },
});

export interface DeviceState {
  uuid: string | null;
  model: string | null;
  deviceId: string | null;
  appVersion: string | null;
  appBuild: string | null;
  firstTime: boolean;
  firstTimeAfterLogin: boolean;
}

/**
 * Holds until a stored record or setDevice replaces it. A restore puts the stored record in whole
 * and fills in nothing from here, so a field added later reads undefined on existing installations
 * until setDevice sets it.
 */
const unknownDevice: DeviceState = {
  uuid: null,
  model: null,
  deviceId: null,
  appVersion: null,
  appBuild: null,
  firstTime: true,
  firstTimeAfterLogin: true,
};

export const device = createStateSlice({
  name: 'device',
  persisted: true,
  initialState: unknownDevice,
  reducers: {
    // Merges: { firstTime: false } leaves the uuid alone. A field that is given as undefined is
    // still copied over the old value.
    setDevice(state, { payload }: PayloadAction<Partial<DeviceState>>) {
      Object.assign(state, payload);
    },
  },
});

/**
 * The server chosen here counts only until a stored record is restored. Changing the configuration
 * therefore does not move an installation that has already stored its state.
 */
export const debug = createStateSlice({
  name: 'debug',
  persisted: true,
  initialState: {
    debug: false,
    server: serverConfig.production ? 'PRODUCTION' : 'DEVELOPER',
    showLoggedUser: false,
  },
  reducers: {
    setDebug(state, { payload }: PayloadAction<boolean>) {
      state.debug = payload;
    },
    setServer(state, { payload }: PayloadAction<string>) {
      state.server = payload;
    },
    setShowLoggedUser(state, { payload }: PayloadAction<boolean>) {
      state.showLoggedUser = payload;
    },
  },
});

interface RenderTime {
  route: string;
  renderTime: number;
}

/** The last ten render times of screens, newest first. */
export const measure = createStateSlice({
  name: 'measure',
  persisted: true,
  initialState: { renderTime: [] as RenderTime[] },
  reducers: {
    // Builds a new list instead of changing the draft. With ten entries held, the new one makes
    // eleven and the slice drops the oldest.
    addRenderTime: (state, { payload }: PayloadAction<RenderTime>) => ({
      renderTime: [payload, ...state.renderTime].slice(0, 10),
    }),
  },
});

/** A country that place searches use in place of the user's own. */
export const locationSearchCountry = createStateSlice({
  name: 'locationSearchCountry',
  persisted: true,
  initialState: null as string | null,
  reducers: { setCountry: (_, { payload }: PayloadAction<string | null>) => payload },
});
