import * as SecureStore from 'expo-secure-store';

import type { TokenStorage } from './wire';

const KEY = 'tuvo.token';
// A push can wake the app while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const tokenStorage: TokenStorage = {
  read: () => SecureStore.getItemAsync(KEY, options),
  write: (token) =>
    token
      ? SecureStore.setItemAsync(KEY, token, options)
      : SecureStore.deleteItemAsync(KEY, options),
};

/** A phone runs the app only once, so nobody else writes the token. */
export function onTokenChangedElsewhere(_listener: () => void): () => void {
  return () => {};
}
