// Both clients are large, so they are loaded only when there is a key for them.
import { appSettings } from '@/core/base/config';
import { latePart } from '@/core/base/latePart';
import { VerboseLog } from '@/core/base/VerboseLog';

/** Starts error reporting, if the build wants it and the server has a project. */
export function Logging(serverKey: string) {
  if (!appSettings.sentry.enabled) return;
  const dsn = appSettings.sentry.dsn[serverKey];
  if (!dsn) return VerboseLog.warn('Sentry', 'Error reporting is off: no DSN was given');

  void latePart('error reporting', async () => {
    (await import('./startSentry')).startSentry(dsn, serverKey);
    VerboseLog.info('Sentry', `Error reporting has started for ${serverKey}`);
  }).fetch();
}

/** Starts analytics, if the server has a project. */
export function initTracking(serverKey: string) {
  const { keys, host } = appSettings.posthog;
  const key = keys[serverKey];
  if (!key) return VerboseLog.warn('Tracking', `Analytics is off: no key for ${serverKey}`);

  void latePart('analytics', async () => {
    await (await import('./startPostHog')).startPostHog(key, host, serverKey);
    VerboseLog.info('Tracking', `Analytics has started for ${serverKey}`);
  }).fetch();
}
