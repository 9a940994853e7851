/*
 * Sends changes of the notification inbox to the server and then brings the cached lists in line.
 * Marking one as read first waits for the connection, while opening the inbox goes through the
 * online gate. A failed server call is logged, shown and thrown again, so the steps after it do
 * not run.
 */
import { appStore, selectConnection, watchStore } from '@/core/store';

import { ErrorAlert } from './errorAlert';
import { promiseOnline } from './gates';
import { type CacheName, DataFetch } from './lists';
import { logFailure } from './failures';
import { serverClient } from './serverClient';
import { connectionError } from './wire';

/** A notification is often tapped before the app has found its connection again. */
const READ_PATIENCE = 20_000;

function untilConnected() {
  // Whichever comes first undoes the other: the connection clears the time limit, and the limit
  // ends the watch.
  return new Promise<void>((resolve, reject) => {
    if (selectConnection(appStore.getState()).state) return resolve();
    const limit = setTimeout(() => {
      stopWatching();
      reject(connectionError('The connection did not come back'));
    }, READ_PATIENCE);
    const stopWatching = watchStore(selectConnection, ({ state }) => {
      if (!state) return;
      clearTimeout(limit);
      stopWatching();
      resolve();
    });
  });
}

/**
 * It throws in every case, so `catch(fail)` leaves the promise rejected and its result type
 * unchanged.
 */
function fail(error: unknown): never {
  logFailure('API.notifications', 'The inbox could not be changed', error);
  ErrorAlert(error);
  throw error;
}

/** The calls on the notification inbox. Each shows its own failure, and then rejects. */
export const notificationServerActions = {
  async read(id: string, { cacheName }: { cacheName?: CacheName<'notifications.list'> } = {}) {
    await untilConnected();
    await serverClient.call('notifications.read', id).catch(fail);
    // Reached only when the server has accepted the call, so the cached row is not marked read too
    // early.
    if (cacheName) DataFetch.updateItem(cacheName, id, { readAt: new Date(), status: 'READ' });
    return id;
  },

  async readAll() {
    await serverClient.call('v2:notifications.readAll').catch(fail);
    void DataFetch.reload('Notifications.List');
  },

  /** The inbox was opened. */
  seen: () => promiseOnline(() => serverClient.call('notifications.seen').catch(fail)),
};
