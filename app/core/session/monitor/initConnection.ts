import { AppState } from 'react-native';

import { Network, serverClient } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, watchStore } from '@/core/store';
import { stableAppStateChange } from '@/utils';

import { createConnectionState } from './connectionState';
import { createSessionCheck } from './sessionCheck';
import { checkForUpgrade } from './upgradeCheck';

const TAG = 'Connection';
const POLL_INTERVAL = 2000;

/**
 * Without a network a socket seldom closes: it hangs, and would pass for connected until the
 * heartbeat notices. A server on the same machine is still there, and answers the new one.
 */
function replaceSocket() {
  serverClient.disconnect();
  serverClient.reconnect();
}

/** Keeps `connection`, `auth` and `deprecated` in the store true. Returns what stops it. */
export function initConnection() {
  const connection = createConnectionState();
  const session = createSessionCheck();
  let appState = AppState.currentState;

  connection.compareWithClient();
  session.start();

  const poll = setInterval(() => {
    if (appState === 'active') connection.compareWithClient();
  }, POLL_INTERVAL);

  const stops = [
    () => clearInterval(poll),
    connection.stop,
    session.stop,

    serverClient.on('status', (status) => {
      VerboseLog.info(TAG, `The server is ${status}`);
      connection.apply(status);
      if (status === 'connected') void checkForUpgrade();
    }),

    // Every list waits for the confirmation, so it is asked for the moment it can succeed.
    watchStore(
      (state) => state.user?._id,
      () => session.start(0),
    ),
    serverClient.on('login', () => {
      if (!appStore.getState().auth) session.start(0);
    }),

    Network.onChange((connected) => {
      VerboseLog.debug(TAG, `The network is ${connected ? 'there' : 'gone'}`);
      if (!connected) {
        if (serverClient.isConnected()) replaceSocket();
        return connection.apply('disconnected');
      }
      if (appState === 'active') serverClient.reconnect();
      connection.compareWithClient();
    }),

    stableAppStateChange((state) => {
      if (state === appState) return;
      appState = state;
      if (state === 'active') {
        connection.compareWithClient();
        session.start();
      } else if (state === 'background' || state === 'inactive') session.stop();
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
