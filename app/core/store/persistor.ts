import { AppState } from 'react-native';

import { createEmitter } from '@/core/base/createEmitter';
import { openStorage } from '@/core/base/openStorage';
import { VerboseLog } from '@/core/base/VerboseLog';

import { appStore, persistedSlices, restoreSlices, slicesReplaced } from './appStore';
import type { StateSlice } from './createStateSlice';
import { fitsShape } from './fitsShape';

/** Earlier versions keep all slices together under this key, and a tab may still be open in one. */
const ALL_SLICES = 'tuvo-state';
const WRITE_INTERVAL = 1000;

const storage = openStorage('state');
const takenOver = createEmitter();

/** By key, each slice as it was when this tab last wrote or read what is stored of it. */
let written: Record<string, unknown> = {};
/** The state whose stored copy was removed. It stays so until something changes. */
let purged: unknown;
let isStoring = true;
let wasFound = false;
let timer: ReturnType<typeof setTimeout> | undefined;

// Dates are marked, so that a restored record still is what its type says.
function markDate(this: Record<string, unknown>, key: string, value: unknown) {
  const original = this[key];
  return original instanceof Date ? { $date: original.getTime() } : value;
}

function reviveDate(_key: string, value: unknown) {
  const isMarked = typeof value === 'object' && value !== null && '$date' in value;
  return isMarked ? new Date(Number(value.$date)) : value;
}

function read(key: string): unknown {
  try {
    return JSON.parse(storage.get(key) ?? 'null', reviveDate);
  } catch (error) {
    VerboseLog.warn('Persistor', `What is stored of "${key}" is damaged`, error);
    return undefined;
  }
}

/**
 * What belongs to a person is stored under their id: a tab that has slept through a logout may still
 * store what it holds of the last one.
 */
const keyOf = ({ name, personal }: StateSlice, userId: unknown) =>
  personal && userId ? `${name} ${userId}` : name;

function slicesByKey() {
  const state = appStore.getState();
  return Object.fromEntries(
    persistedSlices().map((slice) => [keyOf(slice, state.lastUserId), slice.select(state)]),
  );
}

function flush() {
  clearTimeout(timer);
  timer = undefined;
  if (!isStoring || appStore.getState() === purged) return;

  const slices = slicesByKey();
  for (const key of Object.keys(written)) {
    if (key in slices) continue;
    storage.remove(key);
    delete written[key];
  }
  for (const [key, slice] of Object.entries(slices)) {
    if (slice === written[key]) continue;
    if (storage.set(key, JSON.stringify(slice, markDate))) written[key] = slice;
  }
}

/** Joins what another tab has stored of a slice with what has changed here meanwhile. */
function takeOver(key?: string) {
  // It is out of date as soon as it is written, and must not outlast a logout.
  if (key === ALL_SLICES) storage.remove(key);
  const state = appStore.getState();
  const slice = persistedSlices().find((each) => keyOf(each, state.lastUserId) === key);
  if (!isStoring || !key || !slice?.join) return;
  const others = read(key);
  if (!fitsShape(others, slice.initialState)) return;

  const before = written[key] ?? slice.initialState;
  const own = slice.select(state);
  const stored = slice.join(before, others, before);
  written[key] = stored;
  const joined = own === before ? stored : slice.join(own, others, before);
  appStore.dispatch(slicesReplaced({ [slice.name]: joined }));
  takenOver.emit();
}

/** Keeps the persisted slices across restarts, each by itself: other tabs may be storing theirs. */
export const persistor = {
  /**
   * Restores at once and then stores changes: at most once a second, and on leaving the
   * foreground. Start-up calls it once the features have registered their slices. Returns the
   * function that stops the storing.
   */
  restore() {
    const keys = storage.keys();
    const { [ALL_SLICES]: together, ...single } = Object.fromEntries(
      keys.map((key) => [key, read(key)]),
    );
    const own = Object.fromEntries(
      persistedSlices().map((slice) => [slice.name, single[keyOf(slice, single.lastUserId)]]),
    );
    // Somebody else has logged in with an earlier version since. The server will say who it is now.
    const loggedIn = Object(together).user?._id;
    if (loggedIn && loggedIn !== single.lastUserId) own.user = null;
    wasFound = keys.length > 0;
    isStoring = true;
    restoreSlices(Object.keys(single).length > 0 ? own : Object(together));
    const slices = slicesByKey();
    written = {};
    for (const key of keys) {
      if (!(key in slices)) storage.remove(key);
      else if (!together) written[key] = slices[key];
    }
    // Also what nobody changes for long: when the app was first started counts at later starts.
    flush();

    const unsubscribe = appStore.subscribe(() => {
      timer ??= setTimeout(flush, WRITE_INTERVAL);
    });
    const appState = AppState.addEventListener('change', (status) => {
      if (status !== 'active') flush();
    });
    const stopFollowing = storage.onChangedElsewhere(takeOver);

    return () => {
      unsubscribe();
      appState.remove();
      stopFollowing();
      flush();
    };
  },

  /** Stores what is waiting, for example before a restart. */
  flush,

  /** Puts off what is waiting. With long lists a write takes frames, which a scroll cannot spare. */
  postpone() {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = setTimeout(flush, WRITE_INTERVAL);
  },

  /** Calls the listener whenever another tab has stored something that counts here too. */
  onTakenOver: takenOver.subscribe,

  /** Whether this start built on a stored state. */
  hasRestored: () => wasFound,

  /** Stores nothing more, for a process whose state must not outlive it. */
  abandon() {
    isStoring = false;
  },

  /** Removes the stored copy. The next change stores the state again. */
  purge() {
    clearTimeout(timer);
    timer = undefined;
    written = {};
    purged = appStore.getState();
    for (const key of storage.keys()) storage.remove(key);
  },
};
