/*
 * Carries the client's connection status into the store and refetches the lists after a loss.
 * Reported changes and the comparison with the store both go through one debounced `apply`, so a
 * status counts only once it has held for 500 ms.
 */
import { DataFetch, serverClient, type Status, WaitForConnection } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, coreStateActions, selectConnection } from '@/core/store';
import { debounce } from '@/utils';

const TAG = 'Connection';
const SETTLE_TIME = 500;
const RESTORE_DELAY = 1000;
const RESTORE_WAIT = 5000;

const { setConnected, setConnecting, setDisconnected } = coreStateActions;
const actions = {
  connected: setConnected,
  connecting: setConnecting,
  disconnected: setDisconnected,
};

/**
 * The store holds 'connecting' or a truthy or falsy state; this puts it in the client's words, so
 * that the two can be compared.
 */
function storedStatus(): Status {
  const { state } = selectConnection(appStore.getState());
  if (state === 'connecting') return state;
  return state ? 'connected' : 'disconnected';
}

async function reloadLists() {
  if (await WaitForConnection('ConnectionRestore', RESTORE_WAIT)) DataFetch.forceRetryAllPending();
  else VerboseLog.warn(TAG, 'Connection not stable enough to retry fetches');
}

/** Records the connection in the store once it has settled, and reloads the lists after a loss. */
export function createConnectionState() {
  let wasLost = false;
  let restoreTimer: ReturnType<typeof setTimeout> | undefined;

  const apply = debounce((status: Status) => {
    if (status === 'connected' && wasLost) {
      VerboseLog.info(TAG, 'Connection restored - triggering data refresh');
      // Together with the settle time, the reload starts 1.5 s after the connection came back at
      // the earliest.
      restoreTimer = setTimeout(reloadLists, RESTORE_DELAY);
    }
    wasLost = status === 'disconnected';
    appStore.dispatch(actions[status]());
  }, SETTLE_TIME);

  return {
    apply,
    compareWithClient() {
      if (serverClient.status() !== storedStatus()) apply(serverClient.status());
    },
    // Drops a status that is still settling and a reload whose timer has not fired.
    stop() {
      apply.cancel();
      clearTimeout(restoreTimer);
    },
  };
}
