import { reloadAppAsync } from 'expo';

import { DataFetch } from '@/api';
import { NativeAlert, persistor } from '@/core/store';
import { __ } from '@/i18n';

/** Starts the app afresh, with everything that was waiting to be stored. */
export function restartApp() {
  persistor.flush();
  void reloadAppAsync();
}

/** Forgets every cached list, in memory and on the device, and says so. */
export function purgeLocalCache() {
  persistor.purge();
  DataFetch.resetAll();
  NativeAlert.alert(__('settings.local_cache.title'), __('settings.local_cache.body'));
}
