// The client of the server's socket protocol. It knows neither React Native nor the rest of the
// app, so that scripts, server tests and the benchmark use it too.
export {
  createWireClient,
  type LoginMethod,
  type Status,
  type WireClient,
} from './createWireClient';
export type { Collection, DocumentMessage } from './documents';
export { CallError, connectionError, errorCode, isConnectionError } from './errors';
export { type Clock, memoryStorage, type Socket, type TokenStorage } from './outside';
export type { Subscription } from './subscriptions';
