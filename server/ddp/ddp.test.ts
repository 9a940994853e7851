import { once } from 'node:events';
import type { ServerMessage, UnitRecord } from '@protocol';
import { WebSocket } from 'ws';
import { type Feature, hasPassed } from '../context';
import { DAY, later } from '../lib/clock';
import { notFound } from '../lib/errors';
import { afterTest, callFrame, demoId, startTestServer } from '../testing';

const [ANNA, OMAR, UNIT] = [demoId('Anna'), demoId('Omar'), demoId('T5')];
const logInAs = (userId: string) => callFrame('autoLoginTestUser', { userId });
const whoAmI = callFrame('v2:users.isAuthenticated');
const sub = (id: string, name: string, ...params: unknown[]) => ({ msg: 'sub', id, name, params });
const unitSub = (id: string, teamId = UNIT) => sub(id, 'v2:teams.single', { teamId });

/** The frames in short, without the "updated" that follows every result. */
const outline = (frames: ServerMessage[]) =>
  frames.flatMap((frame) => {
    // A call is answered by `result` and then `updated`; the empty array makes flatMap drop the
    // second, so a call counts as one entry.
    if (frame.msg === 'updated') return [];
    if ('collection' in frame) return `${frame.msg} ${frame.collection}`;
    // A refused call reads `result 404`, a successful one `result`. Complaints about a bad frame
    // carry a `reason` and no `error`, so they come out as plain `error`.
    return 'error' in frame ? `${frame.msg} ${frame.error?.error}` : frame.msg;
  });

const times = <Item>(length: number, item: Item) => Array.from({ length }, () => item);

/** A stand-in publication: it depends on a document, on its viewer and on the time. */
const units: Feature = {
  publications: {
    'v2:teams.single'(context, { teamId }) {
      const unit = context.db.units.get(teamId);
      // Thrown while composing, this ends the subscription with `nosub 404`, at its start or when
      // the unit is removed later.
      if (!unit) throw notFound();
      return {
        _id: unit._id,
        name: unit.name,
        avatar: unit.avatar ?? undefined,
        canEdit: context.user._id === ANNA,
        showInviteMoreAdmins: hasPassed(context, later(unit.createdAt, 400 * DAY)),
      } as UnitRecord;
    },
  },
};

/**
 * The frames of the login are used up here, so a test sees what follows it. A test that needs
 * other handlers passes its own feature.
 */
async function setUp(feature = units) {
  const server = await startTestServer({}, [feature]);
  const client = await server.connectRaw();
  await client.exchange(logInAs(ANNA));
  const changeUnit = (fields: object) => server.write(({ db }) => db.units.update(UNIT, fields));
  return { server, client, changeUnit };
}

describe('calls', () => {
  test('the own documents come before the result of a login, and the next call is that user', async () => {
    const client = await (await startTestServer()).connectRaw();
    // The login sends Anna's own documents in full before its result is written. The second call
    // is handled after that, so it already runs as Anna.
    const frames = await client.exchange(logInAs(ANNA), whoAmI);
    expect(outline(frames)).toEqual([
      'added users',
      ...times(4, 'added userSettings'),
      'result',
      'result',
    ]);
    expect(frames[0]).toMatchObject({ fields: { createdAt: { $date: expect.any(Number) } } });
    expect(frames.slice(-2)).toEqual([
      { msg: 'result', id: whoAmI.id, result: ANNA },
      { msg: 'updated', methods: [whoAmI.id] },
    ]);
  });

  test('a call is checked for its name, its login and its arguments', async () => {
    const client = await (await startTestServer()).connectRaw();
    // Nobody is logged in here. `constructor` must miss although plain objects inherit that name.
    // The last three show that `user.updateIdle` needs no login but checks its argument: a text
    // for `online` or no argument gives 400, while an unknown field and a surplus argument pass.
    const frames = await client.exchange(
      callFrame('constructor'),
      callFrame('v2:users.tracking', { optIn: true }),
      sub('1', 'users.badges'),
      sub('2', 'nonsense'),
      callFrame('user.updateIdle', { online: 'yes' }),
      callFrame('user.updateIdle'),
      callFrame('user.updateIdle', { online: true, unknown: 1 }, 'one too many'),
    );
    expect(outline(frames).join()).toBe(
      'result 404,result 403,nosub 403,nosub 404,result 400,result 400,result',
    );
  });

  test('a handler that waits holds up its own connection only; one that breaks tells nothing', async () => {
    // Does nothing until the handler has run and put the promise's resolve in its place.
    let answerFromOutside = () => {};
    const log = jest.spyOn(console, 'error').mockImplementation(() => {});
    const { server, client } = await setUp({
      methods: {
        async 'v2:users.verify'() {
          await new Promise<void>((resolve) => (answerFromOutside = resolve));
          // The update comes before the throw, so the test can tell that the half-done name is not
          // kept.
          return ({ db, user }) => {
            db.users.update(user._id, { firstname: 'Half done' });
            throw new Error('inner secret');
          };
        },
      },
    });
    const verify = callFrame('v2:users.verify', {
      service: 'ID_PORTEN_NO',
      token: '',
      groupIds: [],
    });
    // Not awaited, because `verify` hangs until it is let go below and `whoAmI` queues behind it.
    // Awaiting here would block the test for good.
    const exchange = client.exchange(verify, whoAmI);
    // This login completes while the first connection still waits, which shows that others are not
    // held up.
    const other = await server.logIn('Anna');
    answerFromOutside();

    const frames = await exchange;
    expect(outline(frames)).toEqual(['result 500', 'result']);
    expect(JSON.stringify(frames)).not.toContain('inner secret');
    expect((await other.me()).firstname).toBe('Anna');
    expect(log).toHaveBeenCalledTimes(1);
    log.mockRestore();
  });
});

describe('publications', () => {
  test('only the fields that changed travel, and one that is gone travels as null', async () => {
    const { client, changeUnit } = await setUp();
    // Set before subscribing, so that the first document holds an avatar that can go later.
    changeUnit({ avatar: { secure_url: 'a' } });
    expect(outline(await client.exchange(unitSub('1')))).toEqual(['added teams', 'ready']);

    // The publication leaves `description` out, so the composed document stays equal and adds
    // nothing to the frame below.
    changeUnit({ description: 'not in the document' });
    changeUnit({ name: 'Renamed' });
    changeUnit({ avatar: null });
    // Three writes make one frame, since the mirror compares with what the client last got. The
    // publication turns the null avatar into undefined, and the mirror sends that as null.
    expect(await client.exchange()).toEqual([
      { msg: 'changed', collection: 'teams', id: UNIT, fields: { name: 'Renamed', avatar: null } },
    ]);
  });

  test('time alone sends a change, also weeks ahead', async () => {
    const { server, client } = await setUp();
    await client.exchange(unitSub('1'));
    const changesAfter = async (ms: number) => {
      server.clock.advance(ms);
      // The same clock drives the heartbeat, so pings may lie between; the filter leaves them out.
      return (await client.exchange()).filter(({ msg }) => msg === 'changed');
    };
    // The flag turns 400 days after the unit's creation, and 35 days are left, so the unit is 365
    // days old at the start. One millisecond short of that nothing is sent.
    expect(await changesAfter(35 * DAY - 1)).toEqual([]);
    expect(await changesAfter(1)).toMatchObject([{ fields: { showInviteMoreAdmins: true } }]);
  });

  test('each subscription sends its document whole; it goes with the last of them', async () => {
    const { client, changeUnit } = await setUp();
    const after = async (...frames: unknown[]) => outline(await client.exchange(...frames)).join();
    // The second subscription brings another `added`, because a share that is new to a document
    // sends it whole.
    expect(await after(unitSub('1'), unitSub('2'))).toBe('added teams,ready,added teams,ready');
    changeUnit({ name: 'Told once' });
    // Both subscriptions compose the new name, but the newest holder alone sends it, hence one
    // `changed`. The form that remains equals the client's copy, so nothing follows but `nosub`.
    expect(await after({ msg: 'unsub', id: '2' })).toBe('changed teams,nosub');
    changeUnit({ name: 'Still followed' });
    expect(await after({ msg: 'unsub', id: '1' })).toBe('changed teams,removed teams,nosub');
    changeUnit({ name: 'Nobody listens' });
    expect(await after()).toBe('');
  });

  test('of two forms of one document the newest holds, and the older one comes back', async () => {
    const { client } = await setUp({
      publications: {
        'v2:users.single': (_context, { userId, groupId }) => ({ _id: userId, groupId }) as never,
      },
    });
    // The group id is the subscription's id, too. Both subscriptions hold the same document of
    // Omar, in forms that differ in one field.
    const profile = (groupId: string) => sub(groupId, 'v2:users.single', { userId: OMAR, groupId });
    await client.exchange(profile('older'), profile('newer'));
    // The older form differs from what was sent last, so it travels whole as `added`, not as
    // `changed`.
    expect(await client.exchange({ msg: 'unsub', id: 'newer' })).toMatchObject([
      { msg: 'added', fields: { groupId: 'older' } },
      { msg: 'nosub' },
    ]);
  });

  test('a document that is missing, or goes, ends the subscription', async () => {
    const { server, client } = await setUp();
    // A copy under its own id, so that removing it leaves the demo unit alone.
    const { _id } = server.write(({ db }) => db.units.put({ ...db.units.require(UNIT), _id: 'u' }));
    // Composing fails during the start, so the subscription is gone before `ready` would be sent.
    expect(outline(await client.exchange(unitSub('1', 'nothing')))).toEqual(['nosub 404']);
    await client.exchange(unitSub('2', _id));
    server.write(({ db }) => db.units.remove(_id));
    expect(outline(await client.exchange())).toEqual(['removed teams', 'nosub 404']);
  });

  test('another login composes everything anew, and a logout ends it', async () => {
    const { client } = await setUp();
    await client.exchange(unitSub('1'));
    const frames = await client.exchange(logInAs(OMAR));
    // A share gives up what it no longer holds before it sends new documents, so Anna goes before
    // Omar comes.
    expect(frames[0]).toEqual({ msg: 'removed', collection: 'users', id: ANNA });
    expect(frames.slice(-3, -1)).toMatchObject([
      { msg: 'added', id: UNIT, fields: { canEdit: false } },
      { msg: 'result' },
    ]);
    // Without a user the own documents compose to nothing and are removed. Then the unit's
    // subscription fails with 403 and takes the team back, all before the result.
    expect(outline(await client.exchange(callFrame('logout')))).toEqual([
      'removed users',
      ...times(4, 'removed userSettings'),
      'removed teams',
      'nosub 403',
      'result',
    ]);
  });
});

describe('bad manners harm nobody else', () => {
  test('rubbish is answered with an error and changes nothing', async () => {
    const { client } = await setUp();
    // `null` parses but cannot be destructured, `7` and `[]` have no id, and the seed has 13
    // characters where 17 are the least. The last entry is well formed but comes after the
    // handshake.
    const rubbish = [
      ...['', '{', 'null', '7', '[]', '{"msg":"nonsense"}', '['.repeat(1e5) + ']'.repeat(1e5)],
      { msg: 'method', method: 'logout' },
      { msg: 'method', id: '1', method: 'logout', params: 'no list' },
      { msg: 'method', id: '1', method: 'logout', randomSeed: 'easy to guess' },
      { msg: 'sub', id: {}, name: 'users.badges' },
      { msg: 'connect', version: '1' },
    ];
    expect(outline(await client.exchange(...rubbish))).toEqual(times(rubbish.length, 'error'));
    // Three of the frames name `logout`; had one got through, the answer would not be Anna.
    expect((await client.exchange(whoAmI))[0]).toMatchObject({ result: ANNA });
  });

  test('nothing is served before the handshake, and an unknown version ends it', async () => {
    const socket = new WebSocket((await startTestServer()).socketUrl);
    const frames: ServerMessage[] = [];
    socket.on('message', (data) => frames.push(JSON.parse(String(data))));
    await once(socket, 'open');
    socket.send(JSON.stringify(logInAs(ANNA)));
    // The server speaks version 1, so it names that in `failed` and hangs up.
    socket.send(JSON.stringify({ msg: 'connect', version: '2', support: ['2'] }));
    await once(socket, 'close');
    expect(frames).toMatchObject([{ msg: 'error' }, { msg: 'failed', version: '1' }]);
  });

  test('a message of 50 MB costs its sender the connection', async () => {
    const { server, client } = await setUp();
    const rude = await server.connectRaw();
    // Far above the 4 MiB allowed for a frame, so the socket closes with 1009, the code for a
    // message that is too big.
    rude.send(callFrame('validateEmail', 'x'.repeat(50_000_000)));
    expect(await rude.closed).toBe(1009);
    expect((await client.exchange(whoAmI))[0]).toMatchObject({ result: ANNA });
  });

  test('a thousand calls at once are answered in order, and others get their turn meanwhile', async () => {
    const { server, client } = await setUp();
    const other = await server.connectRaw();
    await other.exchange(logInAs(ANNA));
    // A different `bio` makes each call a real change, and the ids from 0 to 999 show the order.
    const calls = times(1000, 0).map((_, n) => ({
      ...callFrame('user.settings', { bio: String(n) }),
      id: String(n),
    }));

    const flood = client.exchange(...calls);
    // This connection is Anna's as well, so changes of her profile reach it. The flooding line
    // yields after 50 frames in a row, which lets this exchange through early.
    const changesSeenBeforeItsAnswer = (await other.exchange()).length;
    const answered = (await flood).flatMap((frame) => (frame.msg === 'result' ? frame.id : []));
    expect(answered).toEqual(calls.map(({ id }) => id));
    expect(changesSeenBeforeItsAnswer).toBeLessThan(300);
  });

  test('a client that vanishes leaves no subscription behind', async () => {
    const compose = jest.fn(units.publications?.['v2:teams.single']);
    const { server, client, changeUnit } = await setUp({
      publications: { 'v2:teams.single': compose },
    });
    await client.exchange(unitSub('1'));
    client.send(callFrame('user.settings', { bio: 'Last words' }));
    client.socket.terminate();
    await client.closed;

    const other = await server.logIn('Anna');
    await other.sync();
    // Runs from before do not count. From here on, one would mean that a watcher had outlived its
    // connection.
    compose.mockClear();
    changeUnit({ name: 'Renamed' });
    expect(compose).not.toHaveBeenCalled();
    expect(await other.sync()).toBe(ANNA);
  });

  test('a silent client is pinged twice and then dropped; one that answers stays', async () => {
    const { server, client } = await setUp();
    const silent = await server.connectRaw();
    let pings = 0;
    silent.socket.on('message', () => pings++);
    // Nobody waits for as long as the clock has been set back.
    server.clock.set(server.clock.now() - DAY);
    // The silent line gets a ping at 25 and at 50 seconds, and at 75 it is cut. The other client's
    // exchange resets its count in every round, so it is pinged each time and stays.
    for (let round = 0; round < 3; round++) {
      server.clock.advance(25_000);
      expect(outline(await client.exchange())).toEqual(['ping']);
    }
    await silent.closed;
    expect(pings).toBe(2);
  });

  test('only the app’s own pages may open a line; phones name the server or nothing', async () => {
    const server = await startTestServer({ WEB_PORT: '8099' });
    const opens = (origin?: string) =>
      new Promise((resolve) => {
        const socket = new WebSocket(server.socketUrl, { origin });
        socket.on('open', () => resolve('open')).on('error', () => resolve('refused'));
        afterTest(() => socket.terminate());
      });
    const pages = ['http://localhost:8099', 'http://127.0.0.1:8099', server.url, undefined];
    expect(await Promise.all(pages.map(opens))).toEqual(times(4, 'open'));
    // The second differs by its port alone. The text `null` is what browsers send for a page
    // without an origin of its own; as a non-empty string it does not pass for a missing one.
    const others = ['https://example.org', 'http://localhost:8098', 'null'];
    expect(await Promise.all(others.map(opens))).toEqual(times(3, 'refused'));
  });

  test('a line holds 200 subscriptions, and takes new ones for old', async () => {
    const { client } = await setUp();
    // Ids 0 to 200: the first 200 fill the line, and the last finds it full and gets 409.
    const subs = Array.from({ length: 201 }, (_, index) => unitSub(String(index)));
    expect(outline(await client.exchange(...subs)).at(-1)).toBe('nosub 409');
    const frames = await client.exchange({ msg: 'unsub', id: '0' }, unitSub('new'));
    expect(outline(frames).at(-1)).toBe('ready');
  });
});
