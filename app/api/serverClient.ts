import { VerboseLog } from '@/core/base/VerboseLog';

import { tokenStorage } from './tokenStorage';
import { createWireClient } from './wire';

/** The app's one connection to its server. */
export const serverClient = createWireClient({
  openSocket: (address) => new WebSocket(address),
  storage: tokenStorage,
});

serverClient.on('storageError', (error) =>
  VerboseLog.error('Connection', 'Unable to read or write the login token', error),
);
