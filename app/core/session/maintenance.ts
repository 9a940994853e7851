import { reloadAppAsync } from 'expo';

import { DataFetch, onTokenChangedElsewhere } from '@/api';
import { storageIsFull } from '@/core/base/KeyValueStore';
import { newBuild } from '@/core/base/newBuild';
import { NativeAlert, persistor, Snackbar } from '@/core/store';
import { __ } from '@/i18n';

/** Starts the app afresh, with everything that was waiting to be stored. */
export function restartApp() {
  persistor.flush();
  void reloadAppAsync();
}

/** The same, but without a line a browser keeps the page that it has, and this answers false. */
export async function restartOnline() {
  const isServed = await newBuild.look();
  if (isServed) restartApp();
  return isServed;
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

/** Tells the person, once, that nothing is kept any more. */
export function watchForFullStorage() {
  const stop = storageIsFull.subscribe(() => {
    stop();
    // It is not said again, so it stays for as long as it takes to read.
    Snackbar.add({ body: __('errors.storage_full'), variant: 'Error', duration: 12_000 });
  });
  return stop;
}

/** Forgets every cached list, in memory and on the device, and says so. */
export function purgeLocalCache() {
  persistor.purge();
  DataFetch.resetAll();
  NativeAlert.alert(__('settings.local_cache.title'), __('settings.local_cache.body'));
}
