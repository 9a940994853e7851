/*
 * Exercises login by phone, the lifetime of a login, registration, and what becomes of an account
 * without a number. Each test starts its own server, so nothing carries over between them, and
 * time is moved by hand through the server's clock, which lets limits be met to the minute. Most
 * checks compare outcomes, either 'ok' or the error code of the refusal.
 */
import type { NumberTakenDetails } from '@protocol';
import { DAY, MINUTE } from '../../lib/clock';
import { demoId, outcome, startTestServer, type TestClient, type TestServer } from '../../testing';

const ANNAS_NUMBER = '+4740000001';
const OLAS_NUMBER = '+4740000099';

async function setUp(env = {}) {
  const server = await startTestServer(env);
  const client = server.connect();
  return {
    server,
    client,
    ask: (phone = ANNAS_NUMBER) => outcome(client.call('requestPhoneVerification', phone, 'en')),
    // The default is worked out at each call, so answer() sends the code that is current at that
    // moment.
    answer: (code = server.codeFor(ANNAS_NUMBER)) =>
      outcome(client.login('verifyPhone', ANNAS_NUMBER, code)),
  };
}

describe('login by phone', () => {
  test('the code from the SMS logs in once, and neither it nor the token is stored readably', async () => {
    const { server, client } = await setUp();
    // Spaces, dashes and brackets have to fall away, since the SMS is looked up under the plain
    // number below.
    const asked = await client.call('requestPhoneVerification', '+47 400-00 (001)', 'NO');
    expect(asked).toEqual({ newUser: false });
    // The plus sign is written as %2B, because a bare one in a query is read as a space.
    const response = await fetch(`${server.url}/dev/sms?phone=%2B4740000001`);
    const { code, text } = await response.json();
    expect(text).toBe(`Tuvo-koden din er ${code}`);

    // Searched for with its quotes, so that the same four digits inside a hash or a date do not
    // count.
    expect(JSON.stringify(server.context().db.codes.find({}))).not.toContain(`"${code}"`);
    const { token } = await client.login('verifyPhone', ANNAS_NUMBER, code);
    expect(client.user()?.firstname).toBe('Anna');
    expect(await outcome(server.connect().login('verifyPhone', ANNAS_NUMBER, code))).toBe(401);

    expect(JSON.stringify(server.context().db.logins.find({}))).not.toContain(token);
  });

  test('numbers that are none, or have no account, are told apart, but not without the code', async () => {
    const { server, client, ask } = await setUp();
    for (const phone of ['', '40000001', '+47123', 'hello']) expect(await ask(phone)).toBe(400);
    await ask(OLAS_NUMBER);
    const code = server.codeFor(OLAS_NUMBER);
    // That a number has no account is told only to someone with the right code; a wrong one gets
    // 401 as usual.
    expect(await outcome(client.login('verifyPhone', OLAS_NUMBER, code))).toBe(404);
    expect(await outcome(client.login('verifyPhone', OLAS_NUMBER, 'wrong'))).toBe(401);
    await ask();
    const register = (typed: string) =>
      outcome(client.call('verifyPhoneNewUser', ANNAS_NUMBER, typed));
    // The same holds the other way round: only the right code reveals that the number is taken.
    expect([await register('wrong'), await register(server.codeFor(ANNAS_NUMBER))]).toEqual([
      401, 409,
    ]);
  });

  test('a code expires, and five may be asked for in ten minutes', async () => {
    const { server, ask, answer } = await setUp();
    for (let n = 0; n < 5; n++) expect(await ask()).toBe('ok');
    // The sixth request within the window is refused for this number, while another number can
    // still ask.
    expect([await ask(), await ask(OLAS_NUMBER)]).toEqual([429, 'ok']);
    server.clock.advance(10 * MINUTE);
    // After ten minutes the old code has expired, and the five requests no longer count.
    expect([await answer(), await ask(), await answer()]).toEqual([410, 'ok', 'ok']);
  });

  test('numbers that only asked for a code are forgotten, those that are expected are not', async () => {
    const { server, ask } = await setUp();
    const { db } = server.context();
    const known = db.tempUsers.find({}).map(({ _id }) => _id);
    const isExpected = (tempUserId: string) =>
      db.invites.has({ tempUserId }) || db.tickets.has({ userId: tempUserId });
    await ask('+4741100000');
    expect(db.tempUsers.find({})).toHaveLength(known.length + 1);

    // Eight days is past the seven after which an unused number is dropped. Nothing is dropped by
    // time alone: the next request for a code does the clearing.
    server.clock.advance(8 * DAY);
    await ask();
    expect(db.tempUsers.find({}).map(({ _id }) => _id)).toEqual(known.filter(isExpected));
    // What remains are the rows that this last request wrote itself.
    expect([db.codes.find({}).length, db.codeBudgets.find({}).length]).toEqual([1, 1]);
  });

  test('five wrong codes lock the number, however often a new one is asked for', async () => {
    const { server, client, ask, answer } = await setUp({ TUVO_CODE_LIMIT: '99' });
    // The high limit keeps the requests themselves from being refused. Each round brings a new
    // code, but the wrong tries carry over, so the fifth miss locks the number.
    for (let n = 0; n < 5; n++) expect([await ask(), await answer('wrong')]).toEqual(['ok', 401]);
    // Of the ten minutes, 2.5 are left, which the refusal rounds up to 3.
    server.clock.advance(7.5 * MINUTE);
    await expect(
      client.login('verifyPhone', ANNAS_NUMBER, server.codeFor(ANNAS_NUMBER)),
    ).rejects.toMatchObject({ error: 430, details: 3 });
    expect(await ask()).toBe(430);

    server.clock.advance(2.5 * MINUTE);
    // The old code was voided by the lock, hence 401. A new one starts again from zero wrong
    // tries, so it survives one miss.
    expect([await answer(), await ask(), await answer('wrong'), await answer()]).toEqual([
      401,
      'ok',
      401,
      'ok',
    ]);
  });

  test('neither a lock nor a limit lasts for as long as the clock has been set back', async () => {
    const { server, ask, answer } = await setUp();
    for (let n = 0; n < 5; n++) expect([await ask(), await answer('wrong')]).toEqual(['ok', 401]);
    // The five requests have also used up the number's limit, but the lock is checked first, so
    // asking gives 430 and not 429.
    expect([await answer(), await ask()]).toEqual([430, 430]);
    // The lock and the requests now lie a day in the future and must not count, or the number
    // would stay shut for that day.
    server.clock.set(server.clock.now() - DAY);
    expect([await ask(), await answer()]).toEqual(['ok', 'ok']);
  });
});

describe('a login', () => {
  const resume = (server: TestServer, token: string) =>
    outcome(server.connect().login('login', { resume: token }));

  test('lasts over a restart, for 90 days', async () => {
    const server = await startTestServer();
    const token = String(await (await server.logIn('Anna')).token());
    await server.restart();
    server.clock.advance(89 * DAY);
    // Resuming on day 89 does not extend the login, which ends a day later all the same.
    expect([await resume(server, token), await resume(server, 'guess')]).toEqual(['ok', 403]);
    server.clock.advance(DAY);
    expect(await resume(server, token)).toBe(403);
  });

  test('ends with a logout on every connection that shares it, and on no other', async () => {
    const server = await startTestServer();
    const [phone, tablet] = [await server.logIn('Anna'), await server.logIn('Anna')];
    const token = String(await phone.token());
    // The second tab shares the phone's token, while the tablet has a login of its own.
    const secondTab = server.connect(token);
    const badges = secondTab.follow('users.badges');
    // The badges must arrive once before the logout, so that the later refusal can only come from
    // it.
    await badges();

    await phone.logout();
    expect(await secondTab.sync()).toBeNull();
    await expect(badges()).rejects.toMatchObject({ error: 403 });
    expect(await resume(server, token)).toBe(403);
    expect(await tablet.sync()).toBe(demoId('Anna'));
  });

  test('without a code is for testers only', async () => {
    const { server, client } = await setUp();
    const logIn = (name: string) =>
      outcome(server.connect().login('autoLoginTestUser', { userId: demoId(name) }));
    expect(await client.call('v2:users.listTesters')).toHaveLength(17);
    // An account that is no tester's gets the same 404 as an id without an account.
    expect([await logIn('Erik'), await logIn('P1'), await logIn('X1')]).toEqual(['ok', 404, 404]);
  });
});

describe('registration', () => {
  // Proves the number and returns the id and secret as a fixed pair, which the tests spread into
  // the first two arguments of later calls.
  async function begin(server: TestServer, client: TestClient) {
    const { tempUserId } = await client.call('requestPhoneVerification', OLAS_NUMBER, 'en');
    const code = server.codeFor(OLAS_NUMBER);
    const { userId, token } = await client.call('verifyPhoneNewUser', OLAS_NUMBER, code);
    expect(userId).toBe(tempUserId);
    return [userId, token] as const;
  }

  test('makes an account of the answers, and hands over what waited for the number', async () => {
    const numberClaimed = jest.fn();
    const server = await startTestServer({}, [{ on: { numberClaimed } }]);
    const client = server.connect();
    const secret = await begin(server, client);
    const location = { formattedAddress: 'Oslo', unknownKey: [1] };
    // Some answers are not taken as given: test stays false, the address loses its space and
    // capitals, and 'nn' becomes 'nb'. The location is kept whole, unknown key included.
    for (const step of [
      { firstname: 'Ole', lastname: 'Nes', test: true },
      { email: ' Ole@Example.org' },
      { location },
      { locale: 'nn', agreed: true },
    ]) {
      await client.call('tempUser.update', ...secret, step);
    }
    // Filling in the answers does not log anybody in yet.
    expect(await client.sync()).toBeNull();

    // Two finishing calls at once must both succeed, yet leave one login and one announcement of
    // the claimed number.
    const doubleTap = [1, 2].map(() => client.login('loginNewUserWithToken', ...secret));
    await Promise.all(doubleTap);
    expect(server.context().db.logins.find({ userId: secret[0] })).toHaveLength(1);
    expect(await client.me()).toMatchObject({
      firstname: 'Ole',
      phone: { number: OLAS_NUMBER },
      emails: [{ address: 'ole@example.org' }],
      userData: { location },
      locale: 'nb',
      test: false,
      teams: [],
      requireAcceptTerms: false,
      showTrackingConsent: true,
    });
    expect(numberClaimed.mock.calls).toMatchObject([[{}, { tempUserId: demoId('X3') }]]);
    // Once the account exists, the registration secret is spent for a new connection.
    expect(await outcome(server.connect().login('loginNewUserWithToken', ...secret))).toBe(
      'not-allowed',
    );
  });

  test('needs the secret, the terms and an address that is free', async () => {
    const { server, client } = await setUp();
    const [userId, token] = await begin(server, client);
    const update = (fields: object, secret = token, id = userId) =>
      outcome(client.call('tempUser.update', id, secret, fields));
    const finish = () => outcome(client.login('loginNewUserWithToken', userId, token));
    const sign = (secret: string) =>
      outcome(client.call('v2:images.signUpload', { userId, token: secret }));

    expect(await update({}, 'guess')).toBe('not-allowed');
    expect(await update({}, '', demoId('X1'))).toBe('not-allowed');
    expect([await sign(token), await sign('guess')]).toEqual(['ok', 'not-allowed']);
    // Anna's address counts as taken in capitals too, which is a different refusal from that of a
    // malformed address.
    expect(await update({ email: 'ANNA@example.org' })).toBe(400);
    expect(await update({ email: 'ola@nowhere' })).toBe('invalid-email');
    // The secret is right here, but the terms have not been agreed to.
    expect(await finish()).toBe('not-allowed');

    await update({ email: 'wanted@example.org', agreed: true });
    // Omar takes the address after it was accepted for the registration, so finishing has to check
    // it once more.
    await (await server.logIn('Omar')).call('user.settings', { email: 'wanted@example.org' });
    expect(await finish()).toBe(400);
  });
});

describe('an account without a number', () => {
  // Jonas proves that he holds the number, but his account does not take it yet.
  async function prove(phone: string) {
    const server = await startTestServer();
    const jonas = await server.logIn('Jonas');
    await jonas.call('verifyPhoneNumber', { phone });
    await jonas.call('verifyPhoneCode', { phone, code: server.codeFor(phone) });
    return { server, jonas };
  }

  test('takes the number that it has just proven, and no other', async () => {
    const { jonas } = await prove(OLAS_NUMBER);
    const take = (phone: string) => outcome(jonas.call('v2:users.updatePhone', { phone }));
    // The unproven number is tried first, while the account still has none.
    expect([await take('+4740000098'), await take(OLAS_NUMBER)]).toEqual(['not-allowed', 'ok']);
    expect(await jonas.me()).toMatchObject({ requireNewPhone: false });
  });

  test('becomes one with the account whose number it has proven, and with no other', async () => {
    const { server, jonas } = await prove(ANNAS_NUMBER);
    // The refusal is caught as a value, because its details carry the token needed for merging.
    const refusal = await jonas
      .call('v2:users.updatePhone', { phone: ANNAS_NUMBER })
      .catch((e) => e);
    const { existingUser }: NumberTakenDetails = refusal.details;
    const token = existingUser.mergeExternalToken;
    const merge = (client: TestClient, name: string) =>
      outcome(client.login('v2:users.mergeExternalWith', { targetUserId: demoId(name), token }));

    // The token is bound at both ends: Jonas cannot use it on Omar's account, nor can P42 use it
    // on Anna's.
    expect(await merge(jonas, 'Omar')).toBe('not-allowed');
    expect(await merge(await server.logIn('P42'), 'Anna')).toBe('not-allowed');
    expect(await merge(jonas, 'Anna')).toBe('ok');
    // The same connection now belongs to Anna's account, and Jonas's own can no longer be logged
    // in to.
    expect(await jonas.me()).toMatchObject({ firstname: 'Anna', verifyByEntra: expect.any(Date) });
    await expect(server.logIn('Jonas')).rejects.toMatchObject({ error: 404 });
  });
});
