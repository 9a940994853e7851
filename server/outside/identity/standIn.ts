// An OpenID Connect provider for the demo: the code flow with PKCE, with buttons for passwords.
import type { Context, Route } from '../../context';
import { readBody } from '../../http/body';
import { type HttpRequest, json, redirect, type Reply } from '../../http/routes';
import { HOUR, later, MINUTE } from '../../lib/clock';
import { html } from '../../lib/html';
import { hashOf, randomToken } from '../../lib/secrets';
import type { Provider, StoredGrant } from '../../store';
import { page } from '../pages/page';
import { standInAddress, standIns } from './providers';

/**
 * In milliseconds. The keys are the kinds of grant, by which `issue` looks up the lifetime.
 */
const LIFE = { code: MINUTE, token: HOUR };

/**
 * A route's handler that is also told the provider, so both providers share one set of functions.
 */
type Endpoint = (
  context: Context,
  provider: Provider,
  request: HttpRequest,
) => Reply | Promise<Reply>;

const seconds = (date: Date) => Math.floor(date.getTime() / 1000);

/**
 * Gives undefined for a missing or unknown subject, and for the empty one that the Cancel button
 * sends.
 */
const personaOf = (provider: Provider, subject: string | null | undefined) =>
  standIns[provider].people.find((each) => each.subject === subject);

/**
 * Makes a code or a token. The secret goes back to the caller, and the database holds just its
 * hash, so it cannot be read out again later.
 */
function issue({ db, now }: Context, grant: Omit<StoredGrant, '_id' | 'expiresAt'>) {
  const secret = randomToken();
  db.transaction(() => {
    // Clears out what has expired at each new issue, so that unused grants do not pile up. Between
    // two issues they stay, which is why `grantOf` checks the time as well.
    for (const old of db.grants.find({})) if (old.expiresAt <= now) db.grants.remove(old._id);
    // The spread has to come first: when a token is made from a code's grant, it brings along the
    // old `_id` and `expiresAt`, which must be replaced.
    db.grants.insert({ ...grant, _id: hashOf(secret), expiresAt: later(now, LIFE[grant.kind]) });
  });
  return secret;
}

function grantOf(
  { db, now }: Context,
  provider: Provider,
  kind: StoredGrant['kind'],
  secret: string,
) {
  // Provider and kind are part of the search, so a code cannot serve as an access token, nor a
  // grant of one provider at the other.
  const grant = db.grants.findOne({ _id: hashOf(secret), provider, kind });
  return grant && grant.expiresAt > now ? grant : undefined;
}

const discovery: Endpoint = ({ settings }, provider) => {
  const issuer = standInAddress(settings, provider);
  return json({
    issuer,
    authorization_endpoint: `${issuer}/authorize`,
    token_endpoint: `${issuer}/token`,
    userinfo_endpoint: `${issuer}/userinfo`,
    response_types_supported: ['code'],
    subject_types_supported: ['public'],
    code_challenge_methods_supported: ['S256'],
    token_endpoint_auth_methods_supported: ['none'],
    id_token_signing_alg_values_supported: ['none'],
  });
};

/** Each button sends the same request again, with the choice added. */
function chooser(provider: Provider, query: URLSearchParams) {
  const { name, people } = standIns[provider];
  // The form has no action or method, so the browser sends it by GET to the same address and
  // replaces the query with the fields. Without the hidden inputs the app's parameters would be
  // lost.
  return page({
    title: `Log in with ${name}`,
    layout: 'narrow',
    content: html`<p class="soft">This page stands in for ${name}. Who would you like to be?</p>
      <form>
        ${[...query].map(([key, value]) => html`<input type="hidden" name="${key}" value="${value}" />`)}
        ${people.map(
          ({ subject, label, note }) =>
            html`<button class="card" name="person" value="${subject}">
              <span class="initial" aria-hidden="true">${label[0]}</span>
              <span><b>${label}</b><small>${note}</small></span>
            </button>`,
        )}
        <button class="plain" name="person" value="">Cancel</button>
      </form>`,
  });
}

const authorize: Endpoint = (context, provider, { query }) => {
  const { clientId, redirects } = context.settings.providers[provider];
  const redirectUri = query.get('redirect_uri') ?? '';
  // Not even an error may go to an address that was not registered.
  if (query.get('client_id') !== clientId || !redirects.includes(redirectUri)) {
    const content = html`<p>
      The app's client id or its redirect address is not registered here.
    </p>`;
    return page({ status: 400, title: 'Unable to log in', layout: 'narrow', content });
  }

  const state = query.get('state');
  // Sends the browser back to the app with a result. Parameters already in the registered address
  // are kept, and `state` is added if one was given.
  const back = (name: 'code' | 'error', value: string) => {
    const address = new URL(redirectUri);
    address.searchParams.set(name, value);
    if (state) address.searchParams.set('state', state);
    return redirect(address.href);
  };
  const challenge = query.get('code_challenge') ?? '';
  // A SHA-256 hash has 32 bytes, which make 43 characters of base64url without padding. That is
  // also the form `hashOf` gives, so the token step can compare the two directly.
  const hasPkce = query.get('code_challenge_method') === 'S256' && /^[\w-]{43}$/.test(challenge);
  if (query.get('response_type') !== 'code') return back('error', 'unsupported_response_type');
  if (!state || !hasPkce) return back('error', 'invalid_request');
  // Goes by presence, not value: Cancel sends an empty person, which must move on to
  // `access_denied` instead of showing the page again.
  if (!query.has('person')) return chooser(provider, query);

  const subject = personaOf(provider, query.get('person'))?.subject;
  if (!subject) return back('error', 'access_denied');
  const nonce = query.get('nonce');
  // What the token request must match later is stored now, along with the nonce for the id token.
  const asked = { provider, subject, clientId, redirectUri, challenge, nonce };
  return back('code', issue(context, { ...asked, kind: 'code' }));
};

/** Unsigned, as the code flow allows: it comes straight from the token address. */
function idToken({ settings, now }: Context, { provider, subject, clientId, nonce }: StoredGrant) {
  // Times are in whole seconds. A nonce that was not sent becomes undefined, which
  // `JSON.stringify` leaves out.
  const claims = {
    iss: standInAddress(settings, provider),
    sub: subject,
    aud: clientId,
    iat: seconds(now),
    exp: seconds(later(now, LIFE.token)),
    nonce: nonce ?? undefined,
  };
  const encoded = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
  // Header, claims and signature are joined by dots. The signature is empty, so the text ends in a
  // dot.
  return `${encoded({ alg: 'none' })}.${encoded(claims)}.`;
}

const token: Endpoint = async (context, provider, { incoming }) => {
  const { db } = context;
  const form = new URLSearchParams(await readBody(incoming));
  if (form.get('grant_type') !== 'authorization_code') {
    return json({ error: 'unsupported_grant_type' }, 400);
  }
  const grant = grantOf(context, provider, 'code', form.get('code') ?? '');
  // A code has one try, right or wrong.
  if (grant) db.transaction(() => db.grants.remove(grant._id));
  // Without a grant the first comparison is undefined against a string or null, which is never
  // equal, so the rest is not evaluated. The verifier is hashed to be compared with the challenge
  // that came with the login.
  const isRight =
    grant?.clientId === form.get('client_id') &&
    grant.redirectUri === form.get('redirect_uri') &&
    grant.challenge === hashOf(form.get('code_verifier') ?? '') &&
    !personaOf(provider, grant.subject)?.isRefused;
  if (!isRight) return json({ error: 'invalid_grant' }, 400);

  // The token's grant takes over subject, client and provider from the code's. `expires_in` is in
  // seconds: an hour of 3,600,000 ms gives 3600.
  return json({
    access_token: issue(context, { ...grant, kind: 'token' }),
    id_token: idToken(context, grant),
    token_type: 'Bearer',
    expires_in: LIFE.token / 1000,
  });
};

const userInfo: Endpoint = (context, provider, { incoming }) => {
  const bearer = /^Bearer (.+)$/i.exec(incoming.headers.authorization ?? '')?.[1] ?? '';
  const grant = grantOf(context, provider, 'token', bearer);
  if (!grant) return json({ error: 'invalid_token' }, 401);
  // `exp` is rounded down, so it can lie up to a second before the stored expiry. A persona
  // without claims adds nothing here.
  return json({
    sub: grant.subject,
    client_id: grant.clientId,
    exp: seconds(grant.expiresAt),
    ...personaOf(provider, grant.subject)?.claims,
  });
};

/**
 * Method, path, origins and handler. The last three paths also stand in the discovery document and
 * must change together with it.
 */
const endpoints: [Route['method'], string, Route['origins'], Endpoint][] = [
  ['GET', '/.well-known/openid-configuration', 'any', discovery],
  ['GET', '/authorize', 'none', authorize],
  ['POST', '/token', 'any', token],
  ['GET', '/userinfo', 'app', userInfo],
];

/**
 * Four endpoints for each of two providers make eight routes, such as `/idp/entra` + `/token`.
 */
export const identityRoutes = (['entra', 'idPorten'] as const).flatMap((provider) =>
  endpoints.map(([method, path, origins, endpoint]): Route => ({
    method,
    path: standIns[provider].path + path,
    origins,
    handle: (context, request) => endpoint(context, provider, request),
  })),
);
