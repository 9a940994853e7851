import { type Action, configureStore, createAction, type Reducer } from '@reduxjs/toolkit';

import type { StateSlice } from './createStateSlice';
import { fitsShape } from './fitsShape';
import * as app from './slices/app';
import * as badges from './slices/badges';
import * as contacts from './slices/contacts';
import * as data from './slices/data';
import * as popups from './slices/popups';
import * as screen from './slices/screen';
import * as session from './slices/session';
import * as user from './slices/user';

const coreSlices = {
  ...app,
  ...badges,
  ...contacts,
  ...data,
  ...popups,
  ...screen,
  ...session,
  ...user,
};

/** The core's part of the root state. A feature reads its own part through its slice. */
export type RootState = {
  [Name in keyof typeof coreSlices]: (typeof coreSlices)[Name]['initialState'];
};

/** Replaces the named slices as a whole; one that is given as undefined starts afresh. */
export const slicesReplaced = createAction<Record<string, unknown>>('store/slicesReplaced');

const slices = new Map<string, StateSlice>(
  Object.values(coreSlices).map((slice) => [slice.name, slice]),
);
let isRestored = false;

export const sliceNames = (matches: (slice: StateSlice) => boolean = () => true) =>
  [...slices.values()].filter(matches).map(({ name }) => name);

/** The payload of `slicesReplaced` that lets these slices start afresh. */
export const afresh = (names: string[]) =>
  Object.fromEntries(names.map((name) => [name, undefined]));

/** Redux's own way to combine slices would try all of them out again with each one that is added. */
function reduceSlices(state: RootState | undefined, action: Action): RootState {
  const before: Record<string, unknown> = state ?? {};
  const after: Record<string, unknown> = {};
  for (const { name, reducer } of slices.values()) after[name] = reducer(before[name], action);
  const isSame = state && [...slices.keys()].every((name) => after[name] === before[name]);
  // The slices are exactly those of the core and of the features.
  return isSame ? state : (after as RootState);
}

const rootReducer: Reducer<RootState> = (state, action) => {
  const replaced = state && slicesReplaced.match(action) ? { ...state, ...action.payload } : state;
  const next = reduceSlices(replaced, action);

  const userId = next.user?._id;
  if (!userId || userId === next.lastUserId) return next;

  const forgotten = afresh(next.lastUserId ? sliceNames(({ personal }) => personal) : []);
  return reduceSlices({ ...next, ...forgotten }, user.lastUserId.actions.setLastUserId(userId));
};

export const appStore = configureStore({
  reducer: rootReducer,
  // Slices may hold dates and callbacks, and walking all lists at each action would be slow.
  middleware: (defaults) =>
    defaults({ thunk: false, serializableCheck: false, immutableCheck: false }),
  devTools: __DEV__,
});

export type AppDispatch = typeof appStore.dispatch;

/** Mounts a feature's slices. Its `start.ts` calls it, before the stored state is restored. */
export function registerSlices(...added: StateSlice[]) {
  for (const slice of added) {
    if (isRestored && slice.persisted && !slices.has(slice.name)) {
      throw new Error(`The persisted slice "${slice.name}" was registered after the restore.`);
    }
    slices.set(slice.name, slice);
  }
  appStore.dispatch(slicesReplaced({}));
}

export const persistedSlices = () => [...slices.values()].filter((slice) => slice.persisted);

/** Puts stored values back, and from then on refuses slices that would have missed theirs. */
export function restoreSlices(stored: Record<string, unknown>) {
  isRestored = true;
  const names = sliceNames(
    ({ name, persisted, initialState }) =>
      persisted && name in stored && fitsShape(stored[name], initialState),
  );
  appStore.dispatch(slicesReplaced(Object.fromEntries(names.map((name) => [name, stored[name]]))));
}

/** Calls the listener whenever the selected value changes. Returns the function that ends it. */
export function watchStore<Value>(
  select: (state: RootState) => Value,
  listener: (value: Value, previous: Value) => void,
) {
  let current = select(appStore.getState());
  return appStore.subscribe(() => {
    const previous = current;
    current = select(appStore.getState());
    if (!Object.is(current, previous)) listener(current, previous);
  });
}

/** What people have written to each other does not stay on a device that nobody is logged in on. */
export const forgetAtLogout = ({ name }: StateSlice) =>
  watchStore(
    ({ user }) => !user,
    (isLoggedOut) => isLoggedOut && appStore.dispatch(slicesReplaced(afresh([name]))),
  );
