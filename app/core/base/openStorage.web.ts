import { type KeyValueStore, storageIsFull } from './KeyValueStore';
import { VerboseLog } from './VerboseLog';

/**
 * A browser has one local storage, so the store's name becomes the prefix of its keys. Where site data
 * is blocked, the page has put a storage of its own in its place.
 */
export function openStorage(name: string): KeyValueStore {
  const prefix = `${name}/`;

  return {
    get: (key) => localStorage.getItem(prefix + key) ?? undefined,
    set(key, value) {
      try {
        localStorage.setItem(prefix + key, value);
        return true;
      } catch (error) {
        VerboseLog.warn('Storage', `Could not write "${key}"`, error);
        storageIsFull.emit();
        return false;
      }
    },
    remove: (key) => localStorage.removeItem(prefix + key),
    keys: () =>
      Object.keys(localStorage)
        .filter((key) => key.startsWith(prefix))
        .map((key) => key.slice(prefix.length)),
    onChangedElsewhere(listener) {
      function onStorage({ key }: StorageEvent) {
        if (key === null) listener();
        else if (key.startsWith(prefix)) listener(key.slice(prefix.length));
      }
      addEventListener('storage', onStorage);
      return () => removeEventListener('storage', onStorage);
    },
  };
}
