/*
 * Runs the whole client against a fake socket and fake timers, so the tests play the server by
 * hand and move the clock themselves. `dialling` stops at an open attempt, `connected` goes on
 * through the handshake and, given a user, the login, and `comeBack` carries a cut line to its
 * next connection. Since `server()` looks up the newest socket at every call, a test that needs an
 * older one has to keep it beforehand.
 */
import { FakeSocket } from '@test/fakeSocket';

import { decode, encode } from './codec';
import { createWireClient, memoryStorage, type Status } from './index';

/**
 * The async form also lets promises settle, so even 0 ms is enough for the stored token to be read
 * and the socket to open.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
const server = () => FakeSocket.latest;
/**
 * Catching right away keeps a later rejection from counting as unhandled. The promise then
 * resolves to the error's code, such as 'connection' or 403.
 */
const failure = (promise: Promise<unknown>) => promise.catch((error) => error.error);

/** What the present socket has sent after the handshake, in words. */
const traffic = () =>
  server()
    .sent.slice(1)
    .map((sent) => ('method' in sent ? sent.method : sent.msg));

const subIds = () => server().sent.flatMap((sent) => (sent.msg === 'sub' ? [sent.id] : []));

/**
 * An added message names no subscription; the client credits the document to the oldest unanswered
 * one. With several open, deliver in the order of subscribing.
 */
function deliver(subId: string | undefined, id: string, fields: object = { badges: [] }) {
  server().say(
    { msg: 'added', collection: 'userBadges', id, fields },
    { msg: 'ready', subs: [subId] },
  );
}

async function dialling(token: string | null = null) {
  const storage = memoryStorage(token);
  const client = createWireClient({ openSocket: (address) => new FakeSocket(address), storage });
  const statuses: Status[] = [];
  client.on('status', (status) => statuses.push(status));
  // Dialling waits for a promise, so this early call finds the address that `connect` sets right
  // after it. The second dial then sees a socket and opens none.
  client.reconnect();
  client.connect('ws://one');
  await pass();
  return { client, storage, statuses, badges: client.collection('userBadges') };
}

async function connected(userId?: string) {
  // Without a user this is undefined, so the default of null applies and there is no login to
  // resume.
  const wire = await dialling(userId && `token-of-${userId}`);
  server().accept();
  if (userId) server().admit('login', userId);
  return wire;
}

async function comeBack() {
  // The random spread only shortens the first pause, to between 187.5 and 250 ms, so this wait
  // covers it. Further failures in a row would double the pause and need a longer wait.
  await pass(250);
  server().accept();
}

beforeEach(() => {
  jest.useFakeTimers();
  FakeSocket.opened = [];
});
afterEach(() => jest.clearAllTimers());

describe('the line', () => {
  it('is "connecting" for the first attempt only, and keeps trying with growing pauses', async () => {
    const { statuses } = await dialling();
    // The pause doubles from 250 ms and stops at 4000. The spread takes off at most a quarter, so
    // nothing may happen at 70 % of a pause and the attempt must have come at 100 %.
    for (const pause of [250, 500, 1000, 2000, 4000, 4000]) {
      const attempts = FakeSocket.opened.length;
      server().hangUp();
      await pass(pause * 0.7);
      expect(FakeSocket.opened).toHaveLength(attempts);
      await pass(pause * 0.3);
      expect(FakeSocket.opened).toHaveLength(attempts + 1);
    }
    server().accept();
    server().hangUp();
    await comeBack();
    // The six failed attempts share one 'disconnected', because a status is emitted only when it
    // differs from the last.
    expect(statuses).toEqual([
      'connecting',
      'disconnected',
      'connected',
      'disconnected',
      'connected',
    ]);
  });

  it('answers pings, stays while its own are answered and gives up a silent server', async () => {
    const { client } = await connected();
    server().say({ msg: 'ping', id: '7' }, 'rubbish', 'null', { msg: 'unheard-of' });
    expect(server().sent.at(-1)).toEqual({ msg: 'pong', id: '7' });
    // The ping at the start counts as a sign of life, so the check at 10 s only begins another
    // wait. The silence after it leads to the client's own ping at 20 s.
    await pass(20_000);
    expect(traffic()).toEqual(['pong', 'ping']);
    server().say({ msg: 'pong' });
    // The pong satisfies the check at 30 s, silence brings a ping at 40 s, and its missing answer
    // ends the line at 50 s. This stops one second short of that.
    await pass(29_000);
    expect(client.status()).toBe('connected');
    await pass(1000);
    expect(client.status()).toBe('disconnected');
  });

  it('stays away after disconnect until asked back, and never opens two sockets', async () => {
    const { client } = await connected();
    client.reconnect();
    // The dial asked for just before is still waiting for its promise; it must find that the
    // connection is no longer wanted and open nothing.
    client.disconnect();
    await pass(60_000);
    expect(FakeSocket.opened.map(({ closed }) => closed)).toEqual([true]);
    client.reconnect();
    client.reconnect();
    await pass();
    expect(FakeSocket.opened.map(({ closed }) => closed)).toEqual([true, false]);
  });

  it('changes server without hearing the old one or sending its calls to the new', async () => {
    const { client } = await dialling();
    const old = server();
    const call = failure(client.call('v2:users.leave'));
    client.connect('ws://two');
    await pass();
    // The old socket still reports after it was given up, and the client must stay 'connecting'
    // instead of starting a handshake on it.
    old.accept();
    expect([old.closed, server().address, client.status()]).toEqual([
      true,
      'ws://two',
      'connecting',
    ]);
    server().accept();
    expect([await call, traffic()]).toEqual(['connection', []]);
  });
});

describe('calls', () => {
  it('carries dates at any depth in both directions', () => {
    const date = new Date(1767000000123);
    const message = {
      msg: 'method' as const,
      id: '1',
      method: 'm',
      params: [{ at: [date] }, null],
    };
    expect(encode(message)).toContain('{"at":[{"$date":1767000000123}]}');
    expect(decode(encode(message))).toEqual(message);
  });

  it('gives each call its own answer and leaves trailing absent arguments out', async () => {
    const { client } = await connected();
    const asked = client.call('requestPhoneVerification', '+47', undefined);
    const checked = client.call('validateEmail', 'a@b.no');
    expect(server().callsOf('requestPhoneVerification')[0]?.params).toEqual(['+47']);
    // Answered in the reverse order of asking, so that matching answers by position instead of by
    // id would fail.
    server().answer('validateEmail', { isValid: true });
    server().refuse('requestPhoneVerification', 430, { details: 3, description: 'Locked' });
    await expect(asked).rejects.toMatchObject({ error: 430, details: 3, description: 'Locked' });
    await expect(checked).resolves.toEqual({ isValid: true });
  });

  it('holds a call for 10 s while the line is down, and does not send it after failing', async () => {
    const { client } = await dialling();
    const failed = jest.fn();
    void failure(client.call('v2:users.leave')).then(failed);
    await pass(9999);
    expect(failed).not.toHaveBeenCalled();
    // Made 1 ms before the first call expires, so this one is still waiting when the line comes
    // up.
    void client.call('v2:users.isAuthenticated');
    await pass(1);
    expect(failed).toHaveBeenCalledWith('connection');
    // The handshake was never accepted and timed out at the same 10 s, so the next attempt is
    // already planned.
    await comeBack();
    expect(traffic()).toEqual(['v2:users.isAuthenticated']);
  });

  it('fails a call that is cut off in flight and never repeats it', async () => {
    const { client } = await connected();
    const call = failure(client.call('v2:users.leave'));
    server().hangUp();
    await comeBack();
    expect([await call, traffic()]).toEqual(['connection', []]);
  });
});

describe('subscriptions and documents', () => {
  it('shares one subscription among its owners until the last has gone', async () => {
    const { client } = await connected('anna');
    const first = client.subscribe('users.badges', {});
    deliver(subIds()[0], 'a');
    const second = client.subscribe('users.badges', {});
    first.stop();
    // A second stop by the same owner must not count, or it would end the subscription that
    // `second` still holds.
    first.stop();
    expect([second.ready(), traffic()]).toEqual([true, ['login', 'sub']]);
    second.restart();
    second.stop();
    // The restart sends the new 'sub' before it drops the old id, so the server keeps the
    // documents in between. The last 'unsub' comes from the last owner.
    expect(traffic()).toEqual(['login', 'sub', 'sub', 'unsub', 'unsub']);
  });

  it('reports a refusal, and tries again after a login', async () => {
    const { client } = await connected();
    const subscription = client.subscribe('users.badges', {});
    const seen: unknown[] = [];
    subscription.onChange(() => seen.push([subscription.ready(), subscription.error()?.error]));
    server().say({ msg: 'nosub', id: subIds()[0], error: { error: 403, reason: 'No login' } });
    void client.login('verifyPhone', '+47', '1234');
    server().admit('verifyPhone', 'anna');
    deliver(subIds()[1], 'a');
    // The new try after the login reports nothing by itself; the old error stays until the server
    // is ready, hence two entries and not three.
    expect(seen).toEqual([
      [false, 403],
      [true, undefined],
    ]);
  });

  it('replaces a document when it changes, and leaves the former copy alone', async () => {
    const { client } = await connected('anna');
    const users = client.collection('users');
    const seen = [client.user()];
    users.onChange(() => seen.push(client.user()));
    server().say({ msg: 'changed', collection: 'users', id: 'anna', fields: { firstname: 'A' } });
    users.update('anna', { lastname: 'B' });
    // An update of an unknown id creates no document and calls no listener, so it adds nothing to
    // `seen`.
    users.update('nobody', { lastname: 'B' });
    server().say({ msg: 'removed', collection: 'users', id: 'anna' });
    expect(seen).toEqual([
      { _id: 'anna' },
      { _id: 'anna', firstname: 'A' },
      { _id: 'anna', firstname: 'A', lastname: 'B' },
      undefined,
    ]);
  });

  it('comes back with login, subscriptions, calls; drops what is gone, redraws nothing else', async () => {
    const { client, badges } = await connected('anna');
    const subscription = client.subscribe('users.badges', {});
    deliver(subIds()[0], 'stays');
    deliver(subIds()[0], 'goes');
    const stays = badges.findOne('stays');
    const changed = jest.fn();
    badges.onChange(changed);

    server().hangUp();
    void client.call('v2:users.leave');
    await comeBack();
    expect(traffic()).toEqual(['login', 'sub', 'v2:users.leave']);
    server().admit('login', 'anna');
    // The login alone drops nothing, since the subscription is still unanswered and 'goes' might
    // yet arrive again.
    expect([subscription.ready(), changed.mock.calls.length]).toEqual([true, 0]);

    // The unchanged 'stays' only loses its left-over mark. The 'ready' behind it answers the last
    // open subscription, which removes 'goes' and makes the single change counted below.
    deliver(subIds()[0], 'stays');
    expect(badges.all()).toHaveLength(1);
    expect(badges.findOne('stays')).toBe(stays);
    expect(changed).toHaveBeenCalledTimes(1);
    expect(client.user()).toBeDefined();
  });

  it('purges only what neither a running subscription nor the login holds', async () => {
    const { client, badges } = await connected('anna');
    client.subscribe('users.badges', {});
    // Null and {} encode differently, so this is a second server subscription and not another
    // owner of the first.
    const ended = client.subscribe('users.badges', null);
    deliver(subIds()[0], 'held');
    deliver(subIds()[1], 'loose');
    // Only documents marked when a connection was lost can be purged, so both stay for now.
    client.purge();
    expect(badges.all()).toHaveLength(2);
    server().hangUp();
    // Stopping takes this subscription's holds away with it. The other one keeps its holds while
    // the line is down, which saves 'held'.
    ended.stop();
    client.purge();
    expect([client.user()?._id, ...badges.all().map(({ _id }) => _id)]).toEqual(['anna', 'held']);
  });
});

describe('the login', () => {
  it('stores the token of any login method and resumes with it', async () => {
    const { client, storage } = await connected();
    // Reads the user inside the listener, to show that the person's own document is there by the
    // time 'login' is emitted.
    const loggedIn = jest.fn(() => client.user()?._id);
    client.on('login', loggedIn);
    void client.login('verifyPhone', '+47', '1234');
    expect(client.isLoggingIn()).toBe(true);
    server().admit('verifyPhone', 'anna');
    expect(client.isLoggingIn()).toBe(false);
    expect(loggedIn).toHaveLastReturnedWith('anna');

    server().hangUp();
    await comeBack();
    expect(await storage.read()).toBe('token-of-anna');
    expect(server().callsOf('login')[0]?.params).toEqual([{ resume: 'token-of-anna' }]);
  });

  it('changes nothing when a login method fails', async () => {
    const { client } = await connected('anna');
    const failed = jest.fn();
    client.on('loginFailed', failed);
    const login = failure(client.login('loginViaAzure', { token: 'bad' }));
    server().refuse('loginViaAzure', 403);
    expect(await login).toBe(403);
    expect([client.userId(), client.hasToken(), client.loginError()]).toEqual([
      'anna',
      true,
      undefined,
    ]);
    expect(failed).not.toHaveBeenCalled();
  });

  // Each row gives the title's ending, how the resume ends, the token expected in storage and the
  // number of 'loginFailed' events. Only the refusal with 403 costs the token.
  it.each([
    ['refused', () => server().refuse('login', 403), null, 1],
    ['met by a server error', () => server().refuse('login', 500), 'old', 0],
    ['cut off', () => server().hangUp(), 'old', 0],
  ])('with a resume that is %s', async (_, end, token, failures) => {
    const { client, storage } = await dialling('old');
    const failed = jest.fn();
    client.on('loginFailed', failed);
    server().accept();
    end();
    await pass();
    expect([await storage.read(), client.isLoggingIn()]).toEqual([token, false]);
    expect(failed).toHaveBeenCalledTimes(failures);
  });

  it('ignores a login that is answered after the logout, and does not resume it', async () => {
    const { client, storage } = await dialling('old');
    const loggedIn = jest.fn();
    client.on('login', loggedIn);
    server().accept();
    // Sent while the resume is still unanswered. The logout call gets no answer either and fails
    // when the line is cut, which `failure` catches.
    void failure(client.logout());
    server().admit('login', 'anna');
    server().hangUp();
    await comeBack();
    expect([client.user(), await storage.read(), traffic()]).toEqual([undefined, null, []]);
    expect(loggedIn).not.toHaveBeenCalled();
  });
});
