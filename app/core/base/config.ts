/*
 * Settles the app's settings once, when the module loads, and derives the server configuration
 * from them.
 */
import { givenSettings } from './givenSettings';
import { readSettings } from './settings';

export const appSettings = givenSettings ?? readSettings({});

export const serverConfig = {
  remote: appSettings.remote,
  defaultHosts: {
    production: { key: appSettings.defaultServer },
    test: { key: 'TEST', address: appSettings.remote.TEST },
  },
  sentry: appSettings.sentry.dsn,
  production: appSettings.production,
  isLocal: !appSettings.production,
};
