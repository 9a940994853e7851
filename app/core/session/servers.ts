import { serverClient } from '@/api';
import { serverConfig } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, coreStateActions } from '@/core/store';

/** Connects to the configured server of that key, or to the default one. Returns the key in use. */
export function connectToServer(wanted?: string) {
  const { remote, defaultHosts } = serverConfig;
  const key = wanted && Object.hasOwn(remote, wanted) ? wanted : defaultHosts.production.key;
  const address = remote[key];
  if (!address) throw new Error(`The server "${key}" has no address`);

  appStore.dispatch(coreStateActions.setServer(key));
  VerboseLog.info('App', `Connecting to ${address}`);
  serverClient.connect(address);
  return key;
}
