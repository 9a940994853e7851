import { ErrorCode } from '@protocol/constants';

import { VerboseLog } from '@/core/base/VerboseLog';

import { errorCode, isConnectionError } from './wire';

const EXPECTED_CODES: unknown[] = ['connection', 403, 404, 'not-found', 'not-allowed'];

export const normalizeError = (thrown: unknown) =>
  thrown instanceof Error ? thrown : new Error(String(thrown || 'Unknown error'));

/** Whether the server has said no, as opposed to having failed or not having answered. */
export const isRefusal = (error: unknown) =>
  !!error && !isConnectionError(error) && errorCode(error) !== ErrorCode.INTERNAL;

/** What happens in normal use (offline, gone, no right) is a warning, and so never reported. */
export function logFailure(tag: string, message: string, error: unknown) {
  VerboseLog[EXPECTED_CODES.includes(errorCode(error)) ? 'warn' : 'error'](tag, message, error);
}
