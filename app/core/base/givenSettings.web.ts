import type { AppSettings } from './settings';

declare global {
  var TUVO_SETTINGS: AppSettings | undefined;
}

const fromBundler = process.env.EXPO_PUBLIC_TUVO_SETTINGS;

/**
 * A browser gets its settings when it starts: the web server writes them into the page, and in
 * development the bundler hands them on. The app config won't do, since the bundler caches it.
 */
export const givenSettings: AppSettings | undefined =
  globalThis.TUVO_SETTINGS ?? (fromBundler ? JSON.parse(fromBundler) : undefined);
