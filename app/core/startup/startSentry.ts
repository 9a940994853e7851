/*
 * Sets up error reporting, then keeps the reported user in step with the store and passes on log
 * entries of level error. Sentry.init comes first because the tags, the user and the captures all
 * go through the client it creates. The store watcher and the log listener are left running, as
 * nothing here keeps a way to end them.
 */
import * as Sentry from '@sentry/react-native';

import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, type RootState, watchStore } from '@/core/store';

import { isExpected, isNoise } from './reportFilters';

const selectUserId = (state: RootState) => state.user?._id;

const reportAs = (id: string | undefined) => Sentry.setUser(id ? { id, username: id } : null);

export function startSentry(dsn: string, serverKey: string) {
  Sentry.init({
    dsn,
    tracesSampleRate: 1,
    enableAppHangTracking: false,
    enableNativeFramesTracking: true,
    enableWatchdogTerminationTracking: false,
    // Returning null drops the report, here and for breadcrumbs below.
    beforeSend: (report, { originalException }) =>
      isExpected(originalException, report.exception?.values?.[0]?.value) ? null : report,
    beforeBreadcrumb: (breadcrumb) => (isNoise(breadcrumb) ? null : breadcrumb),
  });
  Sentry.setTags({ environment: serverKey.toLowerCase() || 'production', react: true });

  // watchStore calls back only on a change, so a user who is already in the state has to be
  // reported once by hand.
  reportAs(selectUserId(appStore.getState()));
  watchStore(selectUserId, reportAs);

  VerboseLog.onEntry(({ level, tag, message, values }) => {
    if (level !== 'error') return;
    // The first Error among the logged values brings its own stack. Without one, the message is
    // wrapped in a new Error.
    const error = values.find((value) => value instanceof Error) ?? new Error(message);
    Sentry.captureException(error, { tags: { logger: tag }, extra: { message } });
  });
}
