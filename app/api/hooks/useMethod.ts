import type { MethodArgs, MethodName, MethodResult } from '@protocol';
import { useState } from 'react';

import { useUserId } from '@/core/store';

import { WaitForConnection } from '../gates';
import { logFailure } from '../failures';
import { callUntyped } from '../serverClient';
import { connectionError } from '../wire';
import { type Awaiting, hasAbsentValue, isSet } from './params';
import { useCall } from './useCall';

const MAX_CACHED_RESULTS = 100;

/** For the app's run, by person, method and parameters; the oldest first. */
const cachedResults = new Map<string, unknown>();

function remember(key: string, result: unknown) {
  cachedResults.set(key, result);
  for (const old of [...cachedResults.keys()].slice(0, -MAX_CACHED_RESULTS))
    cachedResults.delete(old);
}

export type MethodParams<Name extends MethodName> = Awaiting<MethodArgs<Name>[number]>;

export interface MethodOptions<Name extends MethodName> {
  /** What makes the hook call again, in place of the person and the parameters. */
  deps?: unknown[];
  skip?: boolean;
  /** Calls by itself only when the screen opens. */
  limitRefreshRate?: boolean;
  /** Serves an earlier answer to the same question; `fetch(true)` passes over it. */
  cache?: boolean;
  /** False for a method that visitors may call. */
  checkAuth?: boolean;
  connectionTimeout?: number;
  /** The least time in ms between two calls. */
  throttle?: number;
  /** The call goes out only when at least one of these has a value. */
  requiredProps?: (keyof MethodArgs<Name>[number])[];
}

/**
 * Calls a server method, and again when its parameters change; the last result stays meanwhile.
 * `fetch` rejects for those who wait for it, and may be ignored by the others.
 */
export function useMethod<Name extends MethodName>(
  name: Name,
  params?: MethodParams<Name>,
  options: MethodOptions<Name> = {},
) {
  const { deps, cache, checkAuth = true, requiredProps, throttle } = options;
  const userId = useUserId();
  const cacheKey = JSON.stringify([userId, name, params]);

  const isWaiting = options.skip || hasAbsentValue(params);
  const wanted = isWaiting ? undefined : deps ? JSON.stringify(deps) : cacheKey;
  const [firstWanted] = useState(wanted);

  async function call({ force }: { force: boolean }) {
    if (cache && !force && cachedResults.has(cacheKey)) {
      return cachedResults.get(cacheKey) as MethodResult<Name>;
    }
    if (requiredProps?.length && !requiredProps.some((prop) => isSet(params, prop))) {
      throw new Error('Missing required props');
    }
    const timeout = options.connectionTimeout || undefined;
    if (!(await WaitForConnection(`useMethod(${name})`, timeout, checkAuth))) {
      throw connectionError(checkAuth ? 'Authentication required' : 'Connection check failed');
    }

    const args = params === undefined ? [] : [params];
    const result = await callUntyped<MethodResult<Name>>(name, args).catch((error) => {
      logFailure('Method.hook', `Error calling ${name}`, error);
      throw error;
    });
    if (cache) remember(cacheKey, result);
    return result;
  }

  const askedFor = options.limitRefreshRate ? firstWanted : wanted;
  const { result, loading, error, fetch } = useCall(askedFor, call, { throttle });
  return { result, loading, err: error, fetch };
}
