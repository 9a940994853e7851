import { serverClient } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, authActions } from '@/core/store';

import { announceLostSession } from '../lostSession';

const TAG = 'Connection';
const TRIES = 10;
const FIRST_TRY = 100;
const LONGEST_PAUSE = 10_000;

const setAuthenticated = (confirmed: boolean) =>
  appStore.dispatch(authActions.setAuthenticated(confirmed));

async function checkAuthStatus() {
  const answer = await serverClient.call('v2:users.isAuthenticated').catch((error) => {
    VerboseLog.warn(TAG, 'Auth verification failed:', error);
    return null;
  });
  const confirmed = answer !== null && answer === appStore.getState().user?._id;
  setAuthenticated(confirmed);
  return confirmed;
}

/** Asks the server in a series of tries whether it knows the store's user as logged in. */
export function createSessionCheck() {
  /** The timer of the series' latest try. A try that finds another one here is out of date. */
  let current: ReturnType<typeof setTimeout> | undefined;

  function planTry(count: number, delay: number) {
    const pause = Math.min(1000 * 1.25 ** count, LONGEST_PAUSE);
    const timer = setTimeout(async () => {
      // Without a connection there is nobody to ask, and no reason to think the session lost.
      if (!serverClient.isConnected()) return planTry(count, pause);
      const confirmed = await checkAuthStatus();
      if (confirmed || current !== timer) return;
      if (count < TRIES) return planTry(count + 1, pause);

      VerboseLog.warn(TAG, `Authentication failed after ${TRIES} attempts`);
      announceLostSession();
    }, delay);
    current = timer;
  }

  function stop() {
    clearTimeout(current);
    current = undefined;
  }

  function start(delay = FIRST_TRY) {
    stop();
    setAuthenticated(false);
    if (appStore.getState().user?._id) planTry(1, delay);
  }

  return { start, stop };
}
