/*
 * Tests login and verification through the two identity providers, using tokens fetched from test
 * versions of both. They check which account an identity leads to, which tokens are refused, and
 * how an identity is linked to an existing account.
 */
import { HOUR } from '../../lib/clock';
import { demoId, outcome, startTestServer } from '../../testing';
import { codeFlow } from '../../testing/providers';

async function setUp() {
  const server = await startTestServer();
  // Each login opens its own connection, so logins in one test do not share a session.
  async function logIn(method: 'loginViaAzure' | 'loginViaIDPorten', token: string) {
    const client = server.connect();
    await client.login(method, { token });
    return client.me();
  }
  return {
    server,
    logIn,
    entra: codeFlow(server, 'entra'),
    idPorten: codeFlow(server, 'idporten'),
  };
}

test('a known identity logs in; an unknown one gets one account, never that of its address', async () => {
  const { server, logIn, entra, idPorten } = await setUp();
  expect(await logIn('loginViaIDPorten', await idPorten.tokenOf('emil'))).toMatchObject({
    _id: demoId('Emil'),
  });
  expect(await logIn('loginViaIDPorten', await idPorten.tokenOf('newcomer'))).toMatchObject({
    requireNewName: true,
    verifyByIdPorten: expect.any(Date),
    verifyByEntra: null,
  });

  // Anna takes Vilde's address beforehand. Matching accounts by address would now lead to Anna;
  // instead Vilde gets an account of her own, with the address left out.
  await (await server.logIn('Anna')).call('user.settings', { email: 'vilde@example.org' });
  const token = await entra.tokenOf('vilde');
  // Two first logins at the same time must end in one account, hence the shared _id.
  const [first, second] = await Promise.all([1, 2].map(() => logIn('loginViaAzure', token)));
  expect(first).toMatchObject({
    _id: second?._id,
    firstname: 'Vilde',
    emails: [],
    requireNewPhone: true,
    requireAcceptTerms: true,
    requireNewName: false,
    verifyByEntra: expect.any(Date),
  });
});

test('a token counts only from its provider, for our client, while it lasts', async () => {
  const { server, logIn, entra, idPorten } = await setUp();
  const tryOut = (token: string) => outcome(logIn('loginViaAzure', token));
  const token = await entra.tokenOf('jonas');
  // Besides plain nonsense, the list has a code that was not yet exchanged for a token, and a real
  // token from the other provider.
  for (const wrong of [
    '',
    'guess',
    'two\nlines',
    await entra.codeOf('jonas'),
    await idPorten.tokenOf('emil'),
  ]) {
    expect(await tryOut(wrong)).toBe('not-allowed');
  }
  // The same token is refused under another client id and accepted once the usual one is back, so
  // the refusal comes from the id and not from the restart.
  await server.restart({ TUVO_ENTRA_CLIENT_ID: 'another-app' });
  expect(await tryOut(token)).toBe('not-allowed');
  await server.restart();
  expect(await tryOut(token)).toBe('ok');
  server.clock.advance(HOUR);
  expect(await tryOut(token)).toBe('not-allowed');
});

test('a verification links an identity that is nobody else’s', async () => {
  const { server, logIn, idPorten } = await setUp();
  const tor = await server.logIn('Tor');
  const verify = (token: string) =>
    outcome(tor.call('v2:users.verify', { service: 'ID_PORTEN_NO', token, groupIds: [] }));
  // Emil's identity already belongs to an account, which gives a conflict, and Tor's record must
  // stay unverified.
  expect([await verify('guess'), await verify(await idPorten.tokenOf('emil'))]).toEqual([
    'not-allowed',
    409,
  ]);
  expect(await tor.me()).toMatchObject({ verifyByIdPorten: null });

  const token = await idPorten.tokenOf('newcomer');
  // The second call finds the identity already linked to Tor himself, which is no conflict.
  expect([await verify(token), await verify(token)]).toEqual(['ok', 'ok']);
  expect(await tor.me()).toMatchObject({ verifyByIdPorten: expect.any(Date) });
  // Once linked, the identity logs in to Tor's account instead of opening a new one.
  expect(await logIn('loginViaIDPorten', token)).toMatchObject({ _id: demoId('Tor') });
});
