import { ErrorAlert } from '@/api';
import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';

/** For work that ends in a login: the spinner stays until the shell takes the screen away. */
export const untilReplaced = () => new Promise<never>(() => {});

/** A step fails with its own text, with an error, or with nothing once it has said "offline". */
export function showFailure(failure: unknown) {
  if (typeof failure === 'string') Snackbar.add({ body: failure, variant: 'Error' });
  else if (failure) ErrorAlert(failure);
}

export const showLoginFailure = (failure: unknown) =>
  showFailure(failure && __('login.login_failed'));
