/*
 * Answers from the browser's own online flag and events. The listener hears changes only, so the
 * state at the start comes from `isOnline`.
 */
import type { Network as NativeNetwork } from './network';

export const Network: typeof NativeNetwork = {
  isOnline: async () => navigator.onLine,
  onChange(listener) {
    const report = () => listener(navigator.onLine);
    window.addEventListener('online', report);
    window.addEventListener('offline', report);
    return () => {
      window.removeEventListener('online', report);
      window.removeEventListener('offline', report);
    };
  },
};
