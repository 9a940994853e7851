import type { MethodName } from '@protocol';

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

/** For the hooks, whose own signatures have already checked the arguments against the method. */
export function callUntyped<Result>(method: MethodName, args: unknown[]) {
  const call = serverClient.call as (method: MethodName, ...args: unknown[]) => Promise<unknown>;
  return call(method, ...args) as Promise<Result>;
}
