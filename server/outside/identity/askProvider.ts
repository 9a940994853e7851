/*
 * Finds out whose access token was handed in by asking the provider that is said to have made it.
 * The issuer from the settings leads to the discovery document, which names the userinfo address,
 * and there the token is shown. A token that fails is refused, while trouble on the provider's
 * side throws an ordinary error, so the two can be told apart.
 */
import { OneLine } from '@protocol';
import { z } from 'zod';
import type { Context } from '../../context';
import { notAllowed } from '../../lib/errors';
import type { Provider } from '../../store';
import { issuerOf } from './providers';

/**
 * Milliseconds for one request with its body. Two run in a row, so a login can wait up to 20
 * seconds.
 */
const PATIENCE = 10_000;

const Discovery = z.object({ issuer: z.string(), userinfo_endpoint: z.url() });

const UserInfo = z.object({
  sub: z.string().min(1),
  client_id: z.string(),
  exp: z.number(),
  given_name: OneLine.default(''),
  family_name: OneLine.default(''),
  email: z.string().default(''),
});

/**
 * A redirect fails the request, so the token goes to no address but the one asked.
 */
const get = (address: string, headers?: Record<string, string>) =>
  fetch(address, { headers, redirect: 'error', signal: AbortSignal.timeout(PATIENCE) });

/** Whose access token this is, in the provider's own words; it must have been made for our app. */
export async function askProvider({ settings, now }: Context, provider: Provider, token: string) {
  const issuer = issuerOf(settings, provider);
  const { clientId } = settings.providers[provider];
  const refused = () => notAllowed('The provider does not vouch for this token');
  // A header that cannot be sent would fail with its own text in the log.
  if (!/^[\x21-\x7e]+$/.test(token)) throw refused();

  const configuration = await get(`${issuer}/.well-known/openid-configuration`);
  const discovery = Discovery.parse(await configuration.json());
  // Just the announced issuer loses a final slash, so the one in the settings has to be written
  // without it.
  if (discovery.issuer.replace(/\/$/, '') !== issuer)
    throw new Error(`${issuer} names another issuer`);

  const answer = await get(discovery.userinfo_endpoint, { Authorization: `Bearer ${token}` });
  // Comes before the body is read, or a provider's outage would look like a bad token.
  if (answer.status >= 500) throw new Error(`${issuer} answers ${answer.status}`);
  // A body that is not JSON becomes null, fails the schema and leaves `person` undefined, which
  // ends in a refusal below.
  const { data: person } = UserInfo.safeParse(await answer.json().catch(() => null));
  // `exp` counts seconds and the clock milliseconds. A token is refused from the very moment it
  // expires.
  if (!answer.ok || person?.client_id !== clientId || person.exp * 1000 <= now.getTime()) {
    throw refused();
  }
  return person;
}
