import type { ServerError } from '@protocol';
import { ErrorCode } from '@protocol/constants';

type Extras = Pick<ServerError, 'details' | 'description'>;

/** An expected "no". Thrown from a handler, it undoes the call's writes and goes to the caller. */
export class Refusal extends Error {
  constructor(
    readonly code: ServerError['error'],
    reason: string,
    readonly extras: Extras = {},
  ) {
    super(reason);
  }
}

const refusal =
  (code: ServerError['error'], usualReason: string) =>
  (reason = usualReason, extras?: Extras) =>
    new Refusal(code, reason, extras);

export const invalid = refusal(ErrorCode.INVALID, 'Invalid arguments');
export const notFound = refusal(ErrorCode.NOT_FOUND, 'Not found');
export const conflict = refusal(ErrorCode.CONFLICT, 'Conflict');
/** The caller lacks a right. */
export const notAllowed = refusal(ErrorCode.NOT_ALLOWED, 'Not allowed');
export const termsRequired = refusal(ErrorCode.TERMS_REQUIRED, 'The terms are not agreed to');
export const verificationRequired = refusal(
  ErrorCode.VERIFICATION_REQUIRED,
  'An identity check is missing',
);
/** The disk takes nothing. The store has said why in the log. */
export const notStored = refusal(ErrorCode.INTERNAL, 'Nothing can be stored now');
/** Makes the app log out, so it is never the answer to a missing right. */
export const noLogin = refusal(ErrorCode.NO_LOGIN, 'No valid login');

/** What a client may learn of a failure; an unexpected one goes to the log instead. */
export function toServerError(failure: unknown, during: string): ServerError {
  if (!(failure instanceof Refusal)) console.error(`Failure in ${during}:`, failure);
  const { code, message, extras } =
    failure instanceof Refusal ? failure : new Refusal(ErrorCode.INTERNAL, 'Internal server error');
  return {
    error: code,
    reason: message,
    message: `${message} [${code}]`,
    ...extras,
    errorType: 'ServerError',
    isClientSafe: true,
  };
}

/** Why the server cannot start, as one sentence that says what to do. */
export class StartFailure extends Error {}
