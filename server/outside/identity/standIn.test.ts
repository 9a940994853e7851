import { MINUTE } from '../../lib/clock';
import { startTestServer } from '../../testing';
import { codeFlow } from '../../testing/providers';

test('people are sent back only to the registered address, and get a code only with PKCE', async () => {
  const { authorize } = codeFlow(await startTestServer(), 'entra');
  const cases: [Record<string, string>, number, string | null][] = [
    [{ client_id: 'other' }, 400, null],
    [{ redirect_uri: 'tuvo://auth/more' }, 400, null],
    [{ response_type: 'token' }, 302, 'tuvo://auth?error=unsupported_response_type&state=mine'],
    [{ code_challenge_method: 'plain' }, 302, 'tuvo://auth?error=invalid_request&state=mine'],
    [{ state: '' }, 302, 'tuvo://auth?error=invalid_request'],
    [{ person: '' }, 302, 'tuvo://auth?error=access_denied&state=mine'],
  ];
  // Every case changes one field of a login as jonas. The changes stand on both sides of the
  // comparison, so a failure shows which case it was.
  for (const [changes, ...expected] of cases) {
    const { status, headers } = await authorize({ person: 'jonas', ...changes });
    expect([changes, status, headers.get('Location')]).toEqual([changes, ...expected]);
  }
  // With no person chosen the answer is the page of buttons, which carries `state` along in a
  // hidden field. The markup in it must come out as text.
  const page = await (await authorize({ state: '"><img src=x>' })).text();
  expect(page).toContain('Jonas Lund');
  expect(page).not.toContain('<img');
});

test('a code is good once, for a minute, for the one who asked for it', async () => {
  const server = await startTestServer();
  const { codeOf, exchange } = codeFlow(server, 'entra');
  const refused = { error: 'invalid_grant' };
  // The wrong exchange runs first and uses up the code, so the right one after it is refused too.
  for (const field of ['code_verifier', 'client_id', 'redirect_uri']) {
    const code = await codeOf('jonas');
    expect([await exchange(code, { [field]: 'other' }), await exchange(code)]).toEqual([
      refused,
      refused,
    ]);
  }
  // This person does get a code, and fails at the exchange.
  expect(await exchange(await codeOf('refused'))).toEqual(refused);
  // A code belongs to the provider that issued it.
  expect(await codeFlow(server, 'idporten').exchange(await codeOf('jonas'))).toEqual(refused);

  const [used, old] = [await codeOf('jonas'), await codeOf('jonas')];
  expect(await exchange(used)).toMatchObject({ token_type: 'Bearer', expires_in: 3600 });
  expect(await exchange(used)).toEqual(refused);
  // Exactly one minute is already too late, since a grant must expire after the present moment to
  // count.
  server.clock.advance(MINUTE);
  expect(await exchange(old)).toEqual(refused);
});
