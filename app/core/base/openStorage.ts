/*
 * Gives each name an MMKV store of its own, so keys need no prefix. A failed write is logged,
 * announced through `storageIsFull` and answered with false instead of an exception.
 */
import { createMMKV } from 'react-native-mmkv';

import { type KeyValueStore, storageIsFull } from './KeyValueStore';
import { VerboseLog } from './VerboseLog';

/** Stores with different names do not see each other's keys. */
export function openStorage(name: string): KeyValueStore {
  const file = createMMKV({ id: name });

  return {
    get: (key) => file.getString(key),
    set(key, value) {
      try {
        file.set(key, value);
        return true;
      } catch (error) {
        VerboseLog.warn('Storage', `Could not write "${key}"`, error);
        storageIsFull.emit();
        return false;
      }
    },
    remove: (key) => void file.remove(key),
    keys: () => file.getAllKeys(),
    // No browser tabs here, so the listener is never called.
    onChangedElsewhere: () => () => {},
  };
}
