// Somebody tries to get into an account that is not theirs.
import { MINUTE } from '../../lib/clock';
import { demoId, outcome, startTestServer, type TestClient, type TestServer } from '../../testing';

const ANNAS_NUMBER = '+4740000001';
const FREE_NUMBER = '+4740000098';

/**
 * One way of getting and using a code: who is logged in while trying, and the number that the code
 * goes to.
 */
interface Door {
  who: string;
  phone: string;
  ask(client: TestClient, phone: string): Promise<unknown>;
  answer(client: TestClient, phone: string, code: string): Promise<unknown>;
}

const askToLogIn: Door['ask'] = (client, phone) =>
  client.call('requestPhoneVerification', phone, 'en');

/**
 * Registration needs a number without an account, since a taken one is refused even with the right
 * code. Deletion sends to the account's own number, so there the person trying has to be Anna.
 */
const doors: Record<string, Door> = {
  login: {
    who: 'Omar',
    phone: ANNAS_NUMBER,
    ask: askToLogIn,
    answer: (client, phone, code) => client.login('verifyPhone', phone, code),
  },
  registration: {
    who: 'Omar',
    phone: FREE_NUMBER,
    ask: askToLogIn,
    answer: (client, phone, code) => client.call('verifyPhoneNewUser', phone, code),
  },
  'a new number': {
    who: 'Jonas',
    phone: ANNAS_NUMBER,
    ask: (client, phone) => client.call('verifyPhoneNumber', { phone }),
    answer: (client, phone, code) => client.call('verifyPhoneCode', { phone, code }),
  },
  deletion: {
    who: 'Anna',
    phone: ANNAS_NUMBER,
    ask: (client) => client.call('v2:users.requestDeleteCode'),
    answer: (client, _phone, code) => client.call('v2:users.confirmDelete', { code }),
  },
};

test.each(Object.entries(doors))(
  'codes for %s cannot be guessed, kept or used again',
  async (name, door) => {
    const server = await startTestServer();
    // Two logins of the same person, to show that wrong tries add up across connections.
    const [one, other] = [await server.logIn(door.who), await server.logIn(door.who)];
    const answer = (code: string, client = one) => outcome(door.answer(client, door.phone, code));
    const newCode = () => door.ask(one, door.phone).then(() => server.codeFor(door.phone));

    const right = await newCode();
    // Starts just after the right code and wraps around, so 200 guesses never hit it: if the code
    // is 9999, they run from 0000 to 0199.
    const guesses = Array.from({ length: 200 }, (_, n) =>
      String((Number(right) + 1 + n) % 10_000).padStart(4, '0'),
    );
    const outcomes = await Promise.all(
      guesses.map((guess, n) => answer(guess, n % 2 ? one : other)),
    );
    // Sorted, because the guesses run side by side. Five are counted as wrong, and the fifth locks
    // the number for the other 195.
    expect(outcomes.sort()).toEqual([...Array(5).fill(401), ...Array(195).fill(430)]);
    expect(await answer(right)).toBe(430);
    server.clock.advance(10 * MINUTE);
    // The lock is over by now, but it voided the code, so even the right one is merely wrong.
    expect(await answer(right)).toBe(401);

    const kept = await newCode();
    server.clock.advance(10 * MINUTE);
    // This code was never used or locked, so it fails for its age, at exactly ten minutes.
    expect(await answer(kept)).toBe(410);

    const fresh = await newCode();
    // The second use fails everywhere. After a deletion the other connection no longer has an
    // account, hence 403 instead of a wrong code.
    expect([await answer(fresh), await answer(fresh, other)]).toEqual([
      'ok',
      name === 'deletion' ? 403 : 401,
    ]);
  },
);

async function beginRegistration(server: TestServer, phone: string) {
  const client = server.connect();
  await askToLogIn(client, phone);
  return client.call('verifyPhoneNewUser', phone, server.codeFor(phone));
}

test('another person’s ids, secrets and codes open nothing', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  const [anna, omar, jonas] = [
    await server.logIn('Anna'),
    await server.logIn('Omar'),
    await server.logIn('Jonas'),
  ];
  const annasId = demoId('Anna');
  const omarsToken = String(await omar.token());
  const own = await beginRegistration(server, FREE_NUMBER);
  const theirs = await beginRegistration(server, '+4740000099');
  // Without agreed terms the registration would be refused anyway, and the attempt with the wrong
  // token below would prove nothing.
  await omar.call('tempUser.update', theirs.userId, theirs.token, { agreed: true });
  await askToLogIn(omar, '+4740000003');
  const omarsCode = server.codeFor('+4740000003');
  await anna.call('v2:users.requestDeleteCode');
  const annasDeletionCode = server.codeFor(ANNAS_NUMBER);
  // Codes are left out of this snapshot, because wrong tries are meant to change them.
  const everybody = () => [db.users.find({}), db.tempUsers.find({}), db.logins.find({})];
  const before = everybody();

  const NO = 'not-allowed';
  // Each attempt pairs a real id, token or code with a place where it does not belong, next to the
  // refusal expected there.
  const attempts: [() => Promise<unknown>, string | number][] = [
    [() => server.connect().login('login', { resume: own.token }), 403],
    [() => server.connect().login('login', { resume: annasId }), 403],
    [() => server.connect().login('login', { resume: String(db.logins.findOne({})?._id) }), 403],
    [() => omar.login('verifyPhone', ANNAS_NUMBER, omarsCode), 401],
    [() => omar.login('verifyPhone', ANNAS_NUMBER, annasDeletionCode), 401],
    [() => omar.call('v2:users.confirmDelete', { code: annasDeletionCode }), 401],
    [() => omar.call('v2:users.confirmDelete', { code: omarsCode }), 401],
    [() => omar.call('user.settings', { firstname: 'Mine' }, annasId), NO],
    [() => omar.call('tempUser.update', theirs.userId, own.token, { firstname: 'Mine' }), NO],
    [() => omar.call('tempUser.update', annasId, omarsToken, { firstname: 'Mine' }), NO],
    [
      () =>
        server.connect().call('v2:images.signUpload', { userId: theirs.userId, token: own.token }),
      NO,
    ],
    [() => omar.login('loginNewUserWithToken', theirs.userId, own.token), NO],
    [() => omar.login('loginNewUserWithToken', annasId, omarsToken), NO],
    [() => omar.login('loginNewUserWithToken', demoId('Omar'), 'anything'), NO],
    [() => omar.login('loginViaAzure', { token: omarsToken }), NO],
    [() => omar.call('verifyPhoneNumber', { phone: FREE_NUMBER }), NO],
    [() => jonas.call('verifyPhoneCode', { phone: ANNAS_NUMBER, code: omarsCode }), 401],
    [() => jonas.call('v2:users.updatePhone', { phone: ANNAS_NUMBER }), NO],
    [
      () => jonas.login('v2:users.mergeExternalWith', { targetUserId: annasId, token: own.token }),
      NO,
    ],
    [() => jonas.call('v2:users.requestDeleteCode'), 409],
  ];
  // The attempt's source text stands on both sides, so a failure shows which one it was.
  for (const [attempt, code] of attempts) {
    expect([String(attempt), await outcome(attempt())]).toEqual([String(attempt), code]);
  }
  expect(everybody()).toEqual(before);
  // The failed logins must not have changed who these connections belong to.
  expect([await omar.sync(), await jonas.sync()]).toEqual([demoId('Omar'), demoId('Jonas')]);
});

test('guesses at many numbers end for all of them, and so do requests for codes', async () => {
  // A limit of 2 per number gives the address 2 × 10 = 20 requests, so the last of 21 numbers is
  // refused.
  const server = await startTestServer({ TUVO_CODE_LIMIT: '2' });
  const client = server.connect();
  const numbers = Array.from({ length: 21 }, (_, index) => `+4741${100_000 + index}`);
  const ask = (phone: string) => outcome(askToLogIn(client, phone));
  const guess = (phone: string, code = 'wrong') =>
    outcome(client.call('verifyPhoneNewUser', phone, code));

  expect(await Promise.all(numbers.map(ask))).toEqual([...Array(20).fill('ok'), 429]);
  // Four misses at each of five numbers use up the address's 20 without locking any single number,
  // which takes five.
  const guesses = numbers.slice(0, 5).flatMap((phone) => Array<string>(4).fill(phone));
  expect(new Set(await Promise.all(guesses.map((phone) => guess(phone))))).toEqual(new Set([401]));
  const [, , , , , untouched = ''] = numbers;
  // Even the right code for a number nobody guessed at is refused, because the budget is checked
  // before the code.
  expect(await guess(untouched, server.codeFor(untouched))).toBe(430);

  // By now the earlier requests and misses have left the ten-minute window, so both budgets are
  // free again.
  server.clock.advance(10 * MINUTE);
  expect([await ask(untouched), await guess(untouched, server.codeFor(untouched))]).toEqual([
    'ok',
    'ok',
  ]);
});
