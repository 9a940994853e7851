import { reloadAppAsync } from 'expo';

import {
  allSent,
  confirmDestructive,
  DataFetch,
  onTokenChangedElsewhere,
  serverClient,
} from '@/api';
import { storageIsFull } from '@/core/base/KeyValueStore';
import { newBuild } from '@/core/base/newBuild';
import { NativeAlert, persistor, ScreenCover, Snackbar } from '@/core/store';
import { __ } from '@/i18n';
import { holdsChanges } from '@/navigation';
import { sleep } from '@/utils';

const COVER_RISES = 400;
const PATIENCE = 20_000;

/** Then a new page may know neither the login nor what has been written. */
let isFull = false;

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

const askAboutChanges = () =>
  confirmDestructive({
    title: __('system.are_you_sure'),
    body: __('errors.unsaved'),
    action: __('system.confirm_changes.discard'),
  });

/**
 * A restart at a press, which loses nothing: it asks about what isn't stored, and waits for what is being
 * sent. Where that takes long, or a browser can't have the page anew, the app stays as it is. Answers
 * whether it restarts.
 */
export async function restartSafely() {
  if ((isFull || holdsChanges()) && !(await askAboutChanges())) return false;
  ScreenCover.show();
  await sleep(COVER_RISES);
  const isSent = await Promise.race([allSent(), sleep(PATIENCE)]);
  if (isSent && (await newBuild.look())) {
    restartApp();
    return true;
  }
  ScreenCover.hide();
  const reason = serverClient.isConnected() ? 'server_error' : 'offline_request_body';
  Snackbar.add({ body: __(`errors.${isSent ? reason : 'slow_answer'}`), variant: 'Error' });
  return false;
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
    isFull = true;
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
