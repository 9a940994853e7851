import { CommonActions } from '@react-navigation/native';

import { DataFetch, WaitForConnection } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { NativeAlert, ScreenCover, setTransitionsEnabled } from '@/core/store';
import { __ } from '@/i18n';
import { sleep } from '@/utils';

import { navigationQueue, navigationRef } from '../navigationRef';
import { RecentUrlTracker } from './RecentUrlTracker';
import { findDestination, stateForAddress } from './RouteDispatcher';
import { getFullPath } from './shortLinks';

const TAG = 'TuvoUri';

/** Replaces all screens behind the screen cover, without a transition. */
async function show(path: string) {
  ScreenCover.show();
  try {
    if (!(await WaitForConnection(`handleTuvoUrl(${path})`))) {
      VerboseLog.warn(TAG, 'Failed to handle URL: No connection');
      NativeAlert.alert(__('errors.unable_to_load'), __('system.disconnected'), [{ text: 'OK' }]);
      return;
    }
    setTransitionsEnabled(false);
    await sleep(0);
    // Built only now: somebody may have logged in or out during the wait.
    navigationRef.dispatch(CommonActions.reset(stateForAddress(path)));
    await sleep(10);
    DataFetch.forceRetryFailedHandlers();
  } catch (error) {
    VerboseLog.error(TAG, `Navigation error for URL ${path}`, error);
    NativeAlert.alert(__('errors.server_error'));
  } finally {
    setTransitionsEnabled(true);
    ScreenCover.hide();
  }
}

async function follow(address: string) {
  const path = await getFullPath(address);
  if (path && findDestination(path)) navigationQueue(() => void show(path));
  else VerboseLog.info(TAG, `No screen for ${path || 'a short link'}`);
}

/** Opens an app path, a link in the app's scheme, a web-app address or a short link. */
export function handleTuvoUrl(address: string | null | undefined) {
  if (!address || !RecentUrlTracker.startProcessing(address)) return;
  void follow(address).finally(() => RecentUrlTracker.finishProcessing(address));
}
