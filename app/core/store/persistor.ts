import { AppState } from 'react-native';

import { openStorage } from '@/core/base/openStorage';
import { VerboseLog } from '@/core/base/VerboseLog';

import { appStore, restoreSlices, sliceNames, storedSlices } from './appStore';

const KEY = 'tuvo-state';
const WRITE_INTERVAL = 1000;

const storage = openStorage('state');

let written: Record<string, unknown> = {};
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

function read(): Record<string, unknown> {
  try {
    return { ...JSON.parse(storage.get(KEY) ?? '{}', reviveDate) };
  } catch (error) {
    VerboseLog.warn('Persistor', 'The stored state is damaged, starting afresh', error);
    return {};
  }
}

function persistedSlices() {
  const state: Record<string, unknown> = appStore.getState();
  const names = sliceNames(({ persisted }) => persisted);
  return Object.fromEntries(names.map((name) => [name, state[name]]));
}

function flush() {
  clearTimeout(timer);
  timer = undefined;
  if (!isStoring) return;

  const slices = persistedSlices();
  if (Object.keys(slices).every((name) => slices[name] === written[name])) return;
  written = slices;
  storage.set(KEY, JSON.stringify(storedSlices(), markDate));
}

/** Keeps the persisted slices across restarts, as one stored value. */
export const persistor = {
  /**
   * Restores at once and then stores changes: at most once a second, and on leaving the
   * foreground. Start-up calls it once the features have registered their slices. Returns the
   * function that stops the storing.
   */
  restore() {
    const stored = read();
    wasFound = Object.keys(stored).length > 0;
    isStoring = true;
    restoreSlices(stored);
    written = persistedSlices();

    const unsubscribe = appStore.subscribe(() => {
      timer ??= setTimeout(flush, WRITE_INTERVAL);
    });
    const appState = AppState.addEventListener('change', (state) => {
      if (state !== 'active') flush();
    });

    return () => {
      unsubscribe();
      appState.remove();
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
    storage.remove(KEY);
  },
};
