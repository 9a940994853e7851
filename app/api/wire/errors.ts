import type { ServerError } from '@protocol';

/** Why a call or a subscription failed: the server's error record, or the lack of a connection. */
export class CallError extends Error {
  override name = 'CallError';
  readonly error: number | string;
  readonly reason: string;
  readonly details: unknown;
  /** Written by the server for the person to read. */
  readonly description: string | undefined;
  readonly errorType: string | undefined;

  constructor(record: Pick<ServerError, 'error' | 'reason'> & Partial<ServerError>) {
    super(record.message ?? `${record.reason} [${record.error}]`);
    this.error = record.error;
    this.reason = record.reason;
    this.details = record.details;
    this.description = record.description;
    this.errorType = record.errorType;
  }
}

export const connectionError = (reason: string) => new CallError({ error: 'connection', reason });

/** The server's code of a failure, whatever was thrown. */
export const errorCode = (error: unknown) => (error instanceof CallError ? error.error : undefined);

export const isConnectionError = (error: unknown) => errorCode(error) === 'connection';
