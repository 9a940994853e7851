import { openStorage } from '@/core/base/openStorage';

import type { TokenStorage } from './wire';

const KEY = 'tuvo:token';
const storage = openStorage('secure');

export const tokenStorage: TokenStorage = {
  read: async () => storage.get(KEY) ?? null,
  write: async (token) => void (token ? storage.set(KEY, token) : storage.remove(KEY)),
};

/** Tells of a login or logout in another tab, until the result is called. */
export const onTokenChangedElsewhere = (listener: () => void): (() => void) =>
  storage.onChangedElsewhere((key = KEY) => key === KEY && listener());
