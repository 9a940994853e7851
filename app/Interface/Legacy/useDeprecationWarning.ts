import { useEffect } from 'react';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore } from '@/core/store';

/**
 * Warns when an older component is first shown, and again when the message changes. Only in debug
 * mode: a single table shows dozens of them, which would drown the log.
 */
export function useDeprecationWarning(tag: string, message: string) {
  useEffect(() => {
    if (appStore.getState().debug.debug) VerboseLog.warn(tag, `[DEPRECATED] ${message}`);
  }, [tag, message]);
}
