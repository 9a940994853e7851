import Constants from 'expo-constants';

import { type AppSettings, readSettings } from './settings';

declare global {
  /** Written into the page by the web server, so that one web build can serve any server. */
  var TUVO_SETTINGS: AppSettings | undefined;
}

const builtIn: AppSettings | undefined = Constants.expoConfig?.extra?.settings;

export const appSettings = globalThis.TUVO_SETTINGS ?? builtIn ?? readSettings({});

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
