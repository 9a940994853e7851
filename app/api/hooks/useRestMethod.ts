/*
 * Fetches data over REST, or over whichever of socket and REST a screen started with. `send` turns
 * an endpoint and its parameters into a request, and `useCall` decides when it goes out and keeps
 * its state. `useDynamicMethod` puts the socket hook and the REST hook side by side and lets one
 * of them idle.
 */
import type { MethodName, RestInput, RestName, RestResult } from '@protocol';
import { useState } from 'react';

import { VerboseLog } from '@/core/base/VerboseLog';

import { makeRestCall } from '../rest';
import { serverClient } from '../serverClient';
import { type Awaiting, hasAbsentValue } from './params';
import { type MethodParams, useMethod } from './useMethod';
import { useCall } from './useCall';

interface RestOptions<Name extends RestName> {
  /** As the protocol names it, "GET /events/:eventId"; the path is filled from `params`. */
  endpoint: Name;
  params: Awaiting<RestInput<Name>>;
  requireAuth?: boolean;
  skip?: boolean;
}

/**
 * For "GET /events/:eventId" with `{ eventId: 'a/b', limit: 5 }` the path becomes "/events/a%2Fb",
 * and `{ limit: 5 }` is left to go as parameters.
 */
function send<Name extends RestName>(options: RestOptions<Name>, signal: AbortSignal) {
  const [verb, pattern = ''] = options.endpoint.split(' ');
  // A copy, because names used in the path are deleted from it and the caller's object must stay
  // whole.
  const rest: Record<string, unknown> = { ...options.params };
  const path = pattern.replace(/\/:(\w+)/g, (_, name: string) => {
    const segment = encodeURIComponent(String(rest[name]));
    delete rest[name];
    return `/${segment}`;
  });

  const params = Object.keys(rest).length ? rest : undefined;
  const method = verb === 'POST' ? 'POST' : 'GET';
  const { requireAuth } = options;
  return makeRestCall<RestResult<Name>>(path, params, { method, requireAuth, signal });
}

/** Calls a REST endpoint, and again when the parameters change. A failure keeps the last data. */
export function useRestMethod<Name extends RestName>(options: RestOptions<Name>) {
  const { endpoint, params, skip } = options;
  const askedFor = skip || hasAbsentValue(params) ? undefined : JSON.stringify([endpoint, params]);
  const { result, loading, error, fetch } = useCall(
    askedFor,
    ({ signal }) =>
      send(options, signal).catch((failure) => {
        // An aborted call was replaced or its screen has closed, so its failure is not worth a
        // warning.
        if (!signal.aborted)
          VerboseLog.warn('RestMethod.hook', `Error fetching ${endpoint}`, failure);
        throw failure;
      }),
    { keepsResultOnError: true },
  );

  // A failed `fetch` resolves to null here; the failure itself still shows in `error`, which
  // `useCall` sets on its own.
  return { data: result, loading, error, fetch: () => fetch().catch(() => null) };
}

interface DynamicOptions<Method extends MethodName, Endpoint extends RestName> {
  ddpMethod: Method;
  restEndpoint: Endpoint;
  params: MethodParams<Method> & Awaiting<RestInput<Endpoint>>;
}

/** Asks over the socket if that is up when the screen opens, else over REST, for good. */
export function useDynamicMethod<Method extends MethodName, Endpoint extends RestName>({
  ddpMethod,
  restEndpoint,
  params,
}: DynamicOptions<Method, Endpoint>) {
  const [overSocket] = useState(serverClient.isConnected);
  // Both hooks run in every render, as React demands a fixed order; the skipped one makes no call
  // by itself.
  const { result, loading, err, fetch } = useMethod(ddpMethod, params, { skip: !overSocket });
  const rest = useRestMethod({ endpoint: restEndpoint, params, skip: overSocket });

  // The two differ on failure: the socket's `fetch` rejects, the REST one gives null.
  return overSocket
    ? { methodType: 'ddp' as const, data: result, loading, error: err, fetch }
    : { methodType: 'rest' as const, ...rest };
}
