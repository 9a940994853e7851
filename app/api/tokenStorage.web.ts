import { openStorage } from '@/core/base/openStorage';

import type { TokenStorage } from './wire';

const KEY = 'tuvo:token';
const storage = openStorage('secure');

export const tokenStorage: TokenStorage = {
  read: async () => storage.get(KEY) ?? null,
  write: async (token) => (token ? storage.set(KEY, token) : storage.remove(KEY)),
};

/** Tells of a login or logout in another tab, until the result is called. */
export function onTokenChangedElsewhere(listener: () => void): () => void {
  // Without a key, the whole storage was cleared.
  const onStorage = ({ key }: StorageEvent) => (key === null || key.endsWith(KEY)) && listener();
  addEventListener('storage', onStorage);
  return () => removeEventListener('storage', onStorage);
}
