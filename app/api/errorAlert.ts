import type { ServerError } from '@protocol';
import { ErrorCode } from '@protocol/constants';

import { createEmitter } from '@/core/base/createEmitter';
import { appStore, Snackbar } from '@/core/store';
import { __ } from '@/i18n';

const SNACKBAR_KEY = 'ErrorAlert';

const lostSession = createEmitter();

/** Reports that the server knows of no login. The session looks into it and asks the person. */
export const LostSession = lostSession.emit;
export const onLostSession = lostSession.subscribe;

/** An action's reaction: the server's reason, or else a text of its own. */
export const reasonOr = (text: string) => (failure: unknown) => {
  const { description }: Partial<ServerError> = Object(failure);
  Snackbar.add({ variant: 'Error', body: description || text });
};

function reasonFor(code: unknown) {
  if (code === 'connection') return __('errors.offline_request_body');
  const isClosed = code === ErrorCode.NOT_FOUND || code === ErrorCode.NOT_ALLOWED;
  return __(isClosed ? 'errors.no_access' : 'errors.default_error_message');
}

/** The common reaction to a failed call: one error snackbar at a time. */
export function ErrorAlert(failure: unknown) {
  const { error, description }: Partial<ServerError> = Object(failure);
  if (error === ErrorCode.NO_LOGIN) return LostSession();
  if (appStore.getState().snackbar.some(({ key }) => key === SNACKBAR_KEY)) return;

  Snackbar.add({ key: SNACKBAR_KEY, variant: 'Error', body: description || reasonFor(error) });
}
