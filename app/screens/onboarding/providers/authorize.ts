import {
  AuthRequest,
  type DiscoveryDocument,
  exchangeCodeAsync,
  fetchDiscoveryAsync,
} from 'expo-auth-session';
import { useEffect } from 'react';

import type { AuthConfig } from './providers';

export const NO_DISCOVERY = 'service_configuration_fetch_error';

const discovered = new Map<string, DiscoveryDocument>();

async function discover(issuer: string) {
  const found = discovered.get(issuer) ?? (await fetchDiscoveryAsync(issuer).catch(() => null));
  if (!found?.authorizationEndpoint) {
    throw Object.assign(new Error(`${issuer} tells no addresses`), { code: NO_DISCOVERY });
  }
  discovered.set(issuer, found);
  return found;
}

/** Asks ahead of the press: a browser blocks a window that opens long after it. */
export function useDiscovery(config: AuthConfig | undefined) {
  const issuer = config?.issuer;
  useEffect(() => {
    // The press asks again, and reports.
    if (issuer) discover(issuer).catch(() => undefined);
  }, [issuer]);
}

/**
 * The code flow with PKCE, in the system browser. Gives the access token, or nothing when the person
 * cancelled. A failure has a `code`.
 */
export async function authorize({ issuer, clientId, redirectUri, scopes }: AuthConfig) {
  const discovery = await discover(issuer);
  const request = new AuthRequest({ clientId, redirectUri, scopes, usePKCE: true });
  const result = await request.promptAsync(discovery);

  if (result.type === 'error' && result.error?.code !== 'access_denied') throw result.error;
  if (result.type !== 'success') return undefined;

  const { code = '' } = result.params;
  const extraParams = { code_verifier: request.codeVerifier ?? '' };
  const tokens = await exchangeCodeAsync({ clientId, redirectUri, code, extraParams }, discovery);
  return tokens.accessToken;
}
