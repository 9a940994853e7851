// Both clients are large, so they are loaded only when there is a key for them.
import { appSettings } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';

/** Starts error reporting, if the build wants it and the server has a project. */
export async function Logging(serverKey: string) {
  if (!appSettings.sentry.enabled) return;
  const dsn = appSettings.sentry.dsn[serverKey];
  if (!dsn) return VerboseLog.warn('Sentry', 'Error reporting is off: no DSN was given');

  try {
    (await import('./startSentry')).startSentry(dsn, serverKey);
    VerboseLog.info('Sentry', `Error reporting has started for ${serverKey}`);
  } catch (error) {
    VerboseLog.error('Sentry', 'Unable to start error reporting', error);
  }
}

/** Starts analytics, if the server has a project. */
export async function initTracking(serverKey: string) {
  const { keys, host } = appSettings.posthog;
  const key = keys[serverKey];
  if (!key) return VerboseLog.warn('Tracking', `Analytics is off: no key for ${serverKey}`);

  try {
    await (await import('./startPostHog')).startPostHog(key, host, serverKey);
    VerboseLog.info('Tracking', `Analytics has started for ${serverKey}`);
  } catch (error) {
    VerboseLog.error('Tracking', `Unable to start analytics for ${serverKey}`, error);
  }
}
