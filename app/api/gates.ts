import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, selectConnection, Snackbar, watchStore } from '@/core/store';
import { __ } from '@/i18n';
import { afterInteractions, throttle } from '@/utils';

import { Network } from './network';
import { serverClient } from './serverClient';
import { connectionError } from './wire';

const TAG = 'WaitForConnection';
const LONGEST_PAUSE = 5000;
const NETWORK_WAIT = 3000;
const ACTION_WAIT = 3000;

function isNetworkOnline() {
  return new Promise<boolean>((resolve) => {
    const timer = setTimeout(fail, NETWORK_WAIT, 'No answer');
    function fail(reason: unknown) {
      VerboseLog.warn(TAG, 'Unable to read the network state', reason);
      resolve(false);
    }
    Network.isOnline()
      .then(resolve, fail)
      .finally(() => clearTimeout(timer));
  });
}

const isSessionConfirmed = () =>
  appStore.getState().auth &&
  serverClient.hasToken() &&
  !serverClient.isLoggingIn() &&
  !serverClient.loginError();

/** A connection in the making counts, and so does a working network: the call itself then waits. */
async function isReady(requireAuth: boolean) {
  const reachable = selectConnection(appStore.getState()).state || (await isNetworkOnline());
  return Boolean(reachable) && (!requireAuth || isSessionConfirmed());
}

const isConnected = () =>
  selectConnection(appStore.getState()).state === true || serverClient.isConnected();

/** Whether the condition comes true within `timeout` ms. Never rejects. */
function waitUntil(condition: () => boolean | Promise<boolean>, label: string, timeout: number) {
  return new Promise<boolean>((resolve) => {
    let answered = false;
    let pollTimer: ReturnType<typeof setTimeout> | undefined;

    const deadline = setTimeout(() => {
      VerboseLog.debug(TAG, `${label}: not ready after ${timeout} ms`);
      answer(false);
    }, timeout);
    const stops = [
      Network.onChange((connected) => connected && test()),
      watchStore((state) => state.auth, test),
      watchStore(selectConnection, test),
      serverClient.on('login', test),
    ];

    function answer(ready: boolean) {
      answered = true;
      clearTimeout(deadline);
      clearTimeout(pollTimer);
      stops.forEach((stop) => stop());
      resolve(ready);
    }

    async function test() {
      if ((await condition()) && !answered) answer(true);
    }

    // The events above are the quick way; polling catches what none of them announces.
    async function poll(pause: number) {
      await test();
      if (!answered) pollTimer = setTimeout(poll, pause, Math.min(pause * 1.25, LONGEST_PAUSE));
    }
    void poll(1250);
  });
}

/** Whether the app may talk to the server within `timeout` ms. */
export const WaitForConnection = (label: string, timeout = 10_000, requireAuth = false) =>
  waitUntil(() => isReady(requireAuth), label, timeout);

/** Says that the device is offline; once, however many actions fail together. */
export const offlineAlert = throttle(
  () => Snackbar.add({ body: __('errors.offline_request_body'), variant: 'Error' }),
  1000,
  { trailing: false },
);

/**
 * The gate of every server action. Without a line to the server it rejects with a connection error,
 * whatever the network says: a person who waits for an answer should soon hear why none comes.
 */
export async function promiseOnline<Result>(
  action: () => Result | Promise<Result>,
  silent = false,
): Promise<Result> {
  await afterInteractions();
  if (await waitUntil(isConnected, 'promiseOnline', ACTION_WAIT)) return action();
  if (!silent) offlineAlert();
  throw connectionError('The device is offline');
}
