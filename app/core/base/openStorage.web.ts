import type { KeyValueStore } from './KeyValueStore';
import { VerboseLog } from './VerboseLog';

/** Local storage may be full or forbidden; the app then runs without remembering. */
function attempt<Result>(work: (storage: Storage) => Result): Result | undefined {
  try {
    return work(localStorage);
  } catch (error) {
    VerboseLog.warn('Storage', 'Local storage is not usable', error);
    return undefined;
  }
}

/** A browser has one local storage, so the store's name becomes the prefix of its keys. */
export function openStorage(name: string): KeyValueStore {
  const prefix = `${name}/`;

  return {
    get: (key) => attempt((storage) => storage.getItem(prefix + key)) ?? undefined,
    set: (key, value) => attempt((storage) => storage.setItem(prefix + key, value)),
    remove: (key) => attempt((storage) => storage.removeItem(prefix + key)),
    keys: () =>
      (attempt(Object.keys) ?? [])
        .filter((key) => key.startsWith(prefix))
        .map((key) => key.slice(prefix.length)),
  };
}
