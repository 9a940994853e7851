import { id } from '@/core/base/id';
import { VerboseLog } from '@/core/base/VerboseLog';

import { appStore } from './appStore';
import { snackbar, type SnackbarRecord } from './slices/popups';

export interface SnackbarOptions extends Partial<Omit<SnackbarRecord, 'body'>> {
  body: string | { message: string } | undefined;
}

/** Short messages about an outcome. The overlay higher up draws the queue. */
export const Snackbar = {
  add(options: SnackbarOptions) {
    const { key = id(), variant = 'Success', duration = 4000, onDismiss } = options;
    const body = typeof options.body === 'string' ? options.body : options.body?.message;
    if (!body) return VerboseLog.warn('Snackbar', 'Missing required body parameter', options);

    const record = { key, body, variant, duration, onDismiss };
    VerboseLog.debug('Snackbar', 'Adding snackbar', record);
    // Said again, it takes the place of the first: a second press must not pile them up.
    for (const shown of appStore.getState().snackbar) {
      if (shown.body === body && shown.variant === variant) Snackbar.dismiss(shown.key);
    }
    appStore.dispatch(snackbar.actions.addSnackbar(record));
  },

  /** Takes one out of the queue and tells its requester, once, however many overlays show it. */
  dismiss(key: SnackbarRecord['key']) {
    const dismissed = appStore.getState().snackbar.filter((record) => record.key === key);
    appStore.dispatch(snackbar.actions.removeSnackbar(key));
    for (const record of dismissed) record.onDismiss?.();
  },

  /** Takes out what has gone well. A failure stays until it has been read. */
  clearSuccesses() {
    for (const { key, variant } of appStore.getState().snackbar) {
      if (variant === 'Success') Snackbar.dismiss(key);
    }
  },

  clear() {
    VerboseLog.debug('Snackbar', 'Clearing all snackbars');
    appStore.dispatch(snackbar.actions.clearSnackbars());
  },
};
