import { openStorage } from '@/core/base/openStorage';

import type { TokenStorage } from './wire';

const KEY = 'tuvo:token';
const storage = openStorage('secure');

export const tokenStorage: TokenStorage = {
  read: async () => storage.get(KEY) ?? null,
  write: async (token) => (token ? storage.set(KEY, token) : storage.remove(KEY)),
};
