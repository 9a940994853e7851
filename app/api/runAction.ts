import { Snackbar } from '@/core/store';

import { ConfirmPrompt } from './ConfirmPrompt';
import { promiseOnline } from './gates';
import { logFailure } from './requests';

export interface Confirmation {
  title: string;
  body?: string;
  /** The label of the choice that goes ahead. */
  action: string;
}

/** Asks before a destructive step. It cannot be dismissed by a tap beside it. */
export function confirmDestructive({ title, body, action }: Confirmation) {
  return new Promise<boolean>((resolve) =>
    ConfirmPrompt({
      title,
      body,
      actions: [
        { variant: 'Cancel', onPress: () => resolve(false) },
        { variant: 'Destructive', label: action, onPress: () => resolve(true) },
      ],
    }),
  );
}

interface Action<Result> {
  confirm?: Confirmation;
  call: () => Promise<Result>;
  /** The snackbars' texts. */
  success?: string;
  error?: string;
  /** Says nothing when the device is offline. */
  silent?: boolean;
}

/**
 * The shape of a server action: gate, question, call, snackbar. Resolves with the server's answer,
 * or with nothing when the person said no; rejects after the error snackbar.
 */
export function runAction<Result>({ confirm, call, success, error, silent }: Action<Result>) {
  return promiseOnline(async () => {
    if (confirm && !(await confirmDestructive(confirm))) return undefined;
    try {
      const result = await call();
      if (success) Snackbar.add({ body: success, variant: 'Success' });
      return result;
    } catch (failure) {
      logFailure('Action', error ?? 'A server action failed', failure);
      if (error) Snackbar.add({ body: error, variant: 'Error' });
      throw failure;
    }
  }, silent);
}
