import { ErrorCode } from '@protocol/constants';

import { CallError, errorCode } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { __ } from '@/i18n';

export const warnOf = (error: unknown) => VerboseLog.warn('API.account', 'Call failed', error);

/** For `.catch`: logs, and rejects with the error as it came. */
export function failAsIs(error: unknown): never {
  warnOf(error);
  throw error;
}

/** For `.catch`: logs, and rejects with the text that the phone and code screens show. */
export function failWithText(error: unknown): never {
  warnOf(error);
  throw formatPhoneLoginError(error);
}

function formatPhoneLoginError(error: unknown) {
  const code = errorCode(error);
  if (code === ErrorCode.INVALID || code === ErrorCode.NOT_FOUND) {
    return __('form.validation.phone_input_error');
  }
  return codeObstacle(error) ?? __('login.login_failed');
}

/** Why not even the right code would do now, if that is what the server said. */
export function codeObstacle(error: unknown) {
  const code = errorCode(error);
  const mins = error instanceof CallError ? Number(error.details) : 0;

  if (code === ErrorCode.TOO_MANY_CODES) return __('login.phone.try_later');
  if (code === ErrorCode.LOCKED && mins) return __('login.phone.try_later_in_mins', { mins });
  if (code === ErrorCode.CODE_EXPIRED) return __('login.phone.code_expired');
  return undefined;
}
