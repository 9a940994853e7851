/*
 * Keeps small facts about what the screens show, each in a slice with its own reducers. The slices
 * marked persisted are stored between starts; blink, screenCover and archivePop are not and begin
 * anew. lastVisit and archivePop take their first values from one shared moment, when this module
 * was loaded, the former in ms and the latter as an ISO string.
 */
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '../createStateSlice';

const startTime = Date.now();

/** A pulse after a change of language: screen containers draw nothing while it is true. */
export const blink = createStateSlice({
  name: 'blink',
  initialState: false,
  reducers: { set: (_, { payload }: PayloadAction<boolean>) => payload },
});

export const screenCover = createStateSlice({
  name: 'screenCover',
  initialState: false,
  reducers: { show: () => true, hide: () => false },
});

export interface NavigationStatus {
  isModal: boolean;
  tabVisibility: boolean;
}

export const navigationStatus = createStateSlice({
  name: 'navigationStatus',
  persisted: true,
  initialState: { isModal: false, tabVisibility: true },
  reducers: {
    // A partial payload leaves the other field as it was: { isModal: true } keeps tabVisibility.
    // An undefined payload changes nothing, since Object.assign skips it.
    setNavigationStatus(state, { payload }: PayloadAction<Partial<NavigationStatus> | undefined>) {
      Object.assign(state, payload);
    },
  },
});

export const tabBarVisibility = createStateSlice({
  name: 'tabBarVisibility',
  persisted: true,
  initialState: { isHidden: false },
  reducers: {
    setTabBarHidden(state, { payload }: PayloadAction<boolean>) {
      state.isHidden = payload;
    },
  },
});

const firstVisits: Record<string, number> = {
  Home: startTime,
  Events: startTime,
  Notifications: startTime,
};

/** When each tab's root was last shown. */
export const lastVisit = createStateSlice({
  name: 'lastVisit',
  persisted: true,
  initialState: firstVisits,
  reducers: {
    setLastVisit(state, { payload: tabName }: PayloadAction<string>) {
      state[tabName] = Date.now();
    },
  },
});

const firstPops: Record<string, string> = {
  messages: new Date(startTime).toISOString(),
  notices: new Date(startTime).toISOString(),
};

/** Changes whenever something goes to an archive; the archive buttons answer with a pulse. */
export const archivePop = createStateSlice({
  name: 'archivePop',
  initialState: firstPops,
  reducers: {
    // A name that firstPops does not hold gets an entry of its own.
    setArchivePop(state, { payload: name }: PayloadAction<string>) {
      state[name] = new Date().toISOString();
    },
  },
});
