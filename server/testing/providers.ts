/*
 * Plays the app's side of a login at one of the server's providers, over real HTTP. `authorize`
 * asks for a code, `codeOf` reads it from the redirect and `exchange` trades it for tokens, while
 * `tokenOf` runs the whole chain.
 */
import { hashOf } from '../lib/secrets';
import type { TestServer } from '.';

type Fields = Record<string, string>;

/** The app's half of the code flow; each step takes changes to what the app would send. */
export function codeFlow({ url }: TestServer, provider: 'entra' | 'idporten') {
  const issuer = `${url}/idp/${provider}`;
  // PKCE asks for at least 43 characters, so this is the shortest verifier allowed.
  const code_verifier = 'v'.repeat(43);
  const client = { client_id: 'tuvo-app', redirect_uri: 'tuvo://auth' };

  function authorize(changes: Fields) {
    const pkce = { code_challenge: hashOf(code_verifier), code_challenge_method: 'S256' };
    const query = { ...client, ...pkce, response_type: 'code', state: 'mine', ...changes };
    // The redirect is not followed, since fetch cannot open a `tuvo:` address and the code is read
    // from its header.
    return fetch(`${issuer}/authorize?${new URLSearchParams(query)}`, { redirect: 'manual' });
  }

  async function codeOf(person: string) {
    const { headers } = await authorize({ person });
    return String(new URL(String(headers.get('Location'))).searchParams.get('code'));
  }

  async function exchange(code: string, changes: Fields = {}): Promise<Fields> {
    const form = { ...client, code, code_verifier, grant_type: 'authorization_code', ...changes };
    const body = new URLSearchParams(form);
    return (await fetch(`${issuer}/token`, { method: 'POST', body })).json();
  }

  const tokenOf = async (person: string) =>
    String((await exchange(await codeOf(person))).access_token);

  return { authorize, codeOf, exchange, tokenOf };
}
