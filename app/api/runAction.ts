import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';

import { ConfirmPrompt } from './ConfirmPrompt';
import { promiseOnline } from './gates';
import { UploadError } from './images/Cloudinary';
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
  /** Uploads belong in here, before the method: a failed one has its own snackbar. */
  call: () => Promise<Result>;
  /** The snackbar's text. */
  success?: string;
  /** The snackbar's text, or `ErrorAlert` for the common reaction. */
  error?: string | ((failure: unknown) => void);
  /** Says nothing when the device is offline. */
  silent?: boolean;
}

const showError = (body: string) => Snackbar.add({ body, variant: 'Error' });

function report(failure: unknown, error: Action<unknown>['error']) {
  if (failure instanceof UploadError) return showError(__('system.unable_to_upload_image'));
  logFailure('Action', typeof error === 'string' ? error : 'A server action failed', failure);
  if (typeof error === 'string') showError(error);
  else error?.(failure);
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
      report(failure, error);
      throw failure;
    }
  }, silent);
}

/** For the end of a chain whose failure the person has been told about already. */
export const alreadyTold = () => undefined;
