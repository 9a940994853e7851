/*
 * Makes HTTP calls to the server that the web socket address points to, and repeats them when they
 * fail. `makeRestCall` adds the login token and sorts failures into final ones and those worth
 * another attempt; `retryWithBackoff` repeats the latter until its time is spent. Tracking uses
 * the same loop, but without token or sorting.
 */
import { appSettings, serverConfig } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore } from '@/core/store';
import { isRecord } from '@/utils';

import { serverClient } from './serverClient';

const TAG = 'RestMethod.utils';
const FINAL_STATUSES = [400, 401, 403, 404, 422];
const FIRST_WAIT = 200;

/** A failure that trying again cannot mend. */
export class NonRetriableError extends Error {
  override name = 'NonRetriableError';
  readonly statusCode: number;

  constructor(message: string, statusCode: number) {
    super(message);
    this.statusCode = statusCode;
  }
}

export class ApiTimeoutError extends Error {
  override name = 'ApiTimeoutError';

  constructor(failures: number, elapsed: number, last: unknown) {
    const cause = (last instanceof Error ? last.message : String(last ?? '')) || 'Unknown error';
    super(`Request failed after ${failures} retries over ${elapsed}ms: ${cause}`);
  }
}

const abortError = () => Object.assign(new Error('Request was aborted'), { name: 'AbortError' });

/** The scheme and host of a web socket address as an HTTP address; "" for anything else. */
export function transformWebSocketUrlToHttp(address = '') {
  // The first group is "s" or empty and is put behind "http", so wss becomes https. The host keeps
  // its port. Without a match both are undefined.
  const [, secure, host] = /^ws(s?):\/\/([^/?#]+)/.exec(address) ?? [];
  return host ? `http${secure}://${host}` : '';
}

/**
 * The server is looked up at each call, so a switch in the store counts from the next request on.
 * An address that cannot be turned into HTTP falls back to production.
 */
export const getApiBaseUrl = () =>
  transformWebSocketUrlToHttp(serverConfig.remote[appStore.getState().debug.server]) ||
  appSettings.productionHttp;

function addressOf(path: string, query?: object) {
  // Undefined values are left out, but null is sent as the text "null". Name and value are encoded
  // separately, so an "&" inside a value does not split it.
  const pairs = Object.entries(query ?? {})
    .filter(([, value]) => value !== undefined)
    .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='));
  return `${getApiBaseUrl()}/${path.replace(/^\//, '')}${query ? `?${pairs.join('&')}` : ''}`;
}

/** Resolves after `ms`, or as soon as the signal is aborted. */
function pause(ms: number, signal?: AbortSignal) {
  // It resolves on an abort as well, so the caller must look at the signal afterwards. A signal
  // aborted earlier fires no event and would not shorten the wait.
  return new Promise<void>((resolve) => {
    const timer = setTimeout(end, ms);
    signal?.addEventListener('abort', end);
    function end() {
      clearTimeout(timer);
      signal?.removeEventListener('abort', end);
      resolve();
    }
  });
}

/** Repeats a failed attempt, with waits that double, until `budget` ms are spent. */
export async function retryWithBackoff<Result>(
  attempt: () => Promise<Result>,
  budget = 3000,
  signal?: AbortSignal,
): Promise<Result> {
  const start = performance.now();
  const elapsed = () => Math.round(performance.now() - start);

  // The count is that of the attempt now running, which makes it the number of failures once that
  // one has failed.
  for (let failures = 1; !signal?.aborted; failures++) {
    try {
      return await attempt();
    } catch (error) {
      if (error instanceof NonRetriableError) throw error;
      // An abort during the attempt leaves the loop, so the caller gets the same error whatever
      // `fetch` threw.
      if (signal?.aborted) break;
      const wait = FIRST_WAIT * 2 ** (failures - 1);
      const left = budget - elapsed();
      await pause(Math.max(0, Math.min(wait, left)), signal);
      // With 3000 ms and attempts that fail at once, they fall at 0, 200, 600 and 1400 ms. The
      // fourth wait of 1600 uses up the rest, and the error comes at 3000 without a fifth. The
      // budget is looked at only after a failure, so it does not cut off a running attempt.
      if (wait >= left && !signal?.aborted) throw new ApiTimeoutError(failures, elapsed(), error);
    }
  }
  throw abortError();
}

interface RestOptions {
  requireAuth?: boolean;
  method?: 'GET' | 'POST';
  /** Aborting ends the call with an error named "AbortError". */
  signal?: AbortSignal;
}

/** `path` is a resource path or a method's name. Dates in the answer are ISO 8601 texts. */
export function makeRestCall<Result = unknown>(
  path: string,
  params?: object,
  { requireAuth = true, method = 'GET', signal }: RestOptions = {},
): Promise<Result> {
  async function attempt() {
    // Asked for at each attempt, so a token that changed during the waits is picked up. When login
    // is not required, a token is still sent if there is one.
    const token = await serverClient.token();
    if (requireAuth && !token) {
      VerboseLog.warn(TAG, 'No authentication token available');
      throw new NonRetriableError('No authentication token available', 401);
    }

    const address = addressOf(path, method === 'GET' ? params : undefined);
    VerboseLog.debug(TAG, `Fetching from ${address}`);
    const response = await fetch(address, {
      method,
      signal,
      headers: {
        'Content-Type': 'application/json',
        Accept: 'application/json',
        ...(token && { Authorization: `Bearer ${token}` }),
      },
      body: method === 'POST' && params ? JSON.stringify(params) : undefined,
    });
    // Read before the status is looked at, since a refusal carries its reason in the body. An
    // answer that is not JSON throws here and counts as a failed attempt.
    const body = await response.json();
    if (response.ok) return body;

    const { status } = response;
    const text = String((isRecord(body) && body.error) || `Request failed with status ${status}`);
    VerboseLog.warn(TAG, text, body);
    // A 404 ends the call at once; a 500 is thrown as a plain error, which the loop repeats.
    throw FINAL_STATUSES.includes(status) ? new NonRetriableError(text, status) : new Error(text);
  }

  return retryWithBackoff(attempt, 5000, signal);
}

/** Reports a usage event, without the login. */
export function makeTrackingRequest(path: string, params?: object) {
  // Any status outside the 200s is repeated, a 404 too, within the default budget. The body of the
  // answer is not read.
  return retryWithBackoff(async () => {
    const address = addressOf(path, params);
    VerboseLog.debug(TAG, `Tracking to ${address}`);
    const { ok, status } = await fetch(address, {
      headers: { 'Content-Type': 'application/json' },
    });
    if (!ok) throw new Error(`Tracking request failed with status ${status}`);
  });
}
