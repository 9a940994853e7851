import { VerboseLog } from '@/core/base/VerboseLog';

/** Developers see errors at once. The lower levels are for the debug menu's recording. */
export function logToConsole() {
  if (!__DEV__) return;
  VerboseLog.onEntry(({ level, tag, message, values }) => {
    // eslint-disable-next-line no-console -- the logger's own way out
    if (level === 'error') console.error(`[${tag}] ${message}`, ...values);
  });
}
