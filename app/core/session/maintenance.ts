import { reloadAppAsync } from 'expo';

import { DataFetch, onTokenChangedElsewhere } from '@/api';
import { NativeAlert, persistor } from '@/core/store';
import { __ } from '@/i18n';

/** Starts the app afresh, with everything that was waiting to be stored. */
export function restartApp() {
  persistor.flush();
  void reloadAppAsync();
}

/** The same, but nothing that was stored comes back, except the login and the device's choices. */
export function restartWithoutStoredState() {
  persistor.abandon();
  persistor.purge();
  restartApp();
}

/**
 * The tabs of a browser share one login. When another tab logs in or out, this one follows, and
 * must not store what it still holds of the last person.
 */
export function followOtherTabs() {
  return onTokenChangedElsewhere(() => {
    persistor.abandon();
    restartApp();
  });
}

/** Forgets every cached list, in memory and on the device, and says so. */
export function purgeLocalCache() {
  persistor.purge();
  DataFetch.resetAll();
  NativeAlert.alert(__('settings.local_cache.title'), __('settings.local_cache.body'));
}
