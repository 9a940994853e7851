import { Platform } from 'react-native';

import { serverClient } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, coreStateActions, dataActions } from '@/core/store';
import { stableAppStateChange } from '@/utils';

import { deviceFacts, uniqueId } from './deviceFacts';

const TAG = 'AppConfig';
const ACTIVE_AFTER = 3000;
const ANDROID_HANGS_UP_AFTER = 30_000;

const { setAppState, setDevice } = coreStateActions;

export function recordDevice() {
  const facts = deviceFacts();
  const { appVersion, appBuild } = appStore.getState().device;
  // Another version of the app may expect other fields in the rows of the lists that it kept.
  if (facts.appVersion !== appVersion || facts.appBuild !== appBuild) {
    appStore.dispatch(dataActions.clearState());
  }
  appStore.dispatch(setDevice(facts));
  uniqueId().then(
    (uuid) => appStore.dispatch(setDevice({ uuid })),
    (error) => VerboseLog.warn(TAG, 'Unable to read the device id', error),
  );
}

/** Records the app's state. Android would keep a socket open in the background, so it hangs up. */
export function followAppState() {
  const isAndroid = Platform.OS === 'android';
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isFirst = true;

  return stableAppStateChange((state) => {
    VerboseLog.debug(TAG, `App state: ${state}`);
    clearTimeout(timer);
    if (isFirst || state !== 'active') appStore.dispatch(setAppState(state));
    isFirst = false;

    if (state === 'active') {
      if (isAndroid) serverClient.reconnect();
      timer = setTimeout(() => appStore.dispatch(setAppState(state)), ACTIVE_AFTER);
    } else if (isAndroid) {
      timer = setTimeout(serverClient.disconnect, ANDROID_HANGS_UP_AFTER);
    }
  });
}
