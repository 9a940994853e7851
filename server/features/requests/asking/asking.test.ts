/*
 * Checks whom a request calls and when, and how requests are created, changed, repeated, activated
 * again and brought out early. The tests go through the endpoints of a server started for each of
 * them, and write to the store directly for states such as a paused unit or a record in an older
 * form. Calls are read from the stored notifications by whoIsCalled, so they show both who was
 * told and in what order. Order matters in the tests: a state is written first, then the clock
 * moves, and the announcing acts on what it finds.
 */
import type { Context } from '../../../context';
import { DAY, HOUR, later } from '../../../lib/clock';
import { randomId } from '../../../lib/secrets';
import type { StoredCollaboration, StoredRequest } from '../../../store';
import {
  demoId,
  demoIds,
  idsOf,
  outcome,
  startTestServer,
  type TestServer,
} from '../../../testing';
import { enterGroup } from '../../groups';

/**
 * The start is two days ahead. A test in which a unit waits that long, or a publish date lies
 * further off, has to move or clear it.
 */
const newRequest = (server: TestServer) => ({
  groupId: demoId('G1'),
  authorTeamId: demoId('T1'),
  title: 'Paint a door',
  description: 'Blue, please.',
  timezone: 'Europe/Oslo',
  allowMultipleAgreements: false,
  startDate: later(server.context().now, 2 * DAY),
});

/**
 * Turns 2030-05-01T10:00:00.000Z into DTSTART:20300501T100000Z and puts the rule on the line
 * below, the form in which iCalendar writes a repeating date.
 */
const ruleFrom = (start: Date, rule: string) =>
  `DTSTART:${start.toISOString().replace(/[-:]|\.\d+/g, '')}\nRRULE:${rule}`;

test('a request reaches those who may help, once, and its author alone while it waits', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const fields = newRequest(server);
  const publishDate = later(server.context().now, DAY);
  const requestId = await anna.call('v2:requests.create', { ...fields, publishDate });

  const opening = () => outcome(omar.call('v2:requests.single', { requestId }));
  const news = async () =>
    (await omar.call('notifications.list', {})).items.map(({ body }) => body.body);
  expect(await opening()).toBe(404);
  // One hour past publication leaves time for the announcing to run again. A second round must not
  // repeat the call, which is why the matching news are counted and not just looked for.
  server.clock.advance(DAY + HOUR);
  expect(await opening()).toBe('ok');
  const told = 'Anna Berg needs help: Paint a door';
  expect((await news()).filter((body) => body === told)).toHaveLength(1);
});

/** Omar is in T1, Ingrid in T3, Kari in T5, and P5 in the first two. Lise is new. */
const neighbours = ['Omar', 'P5', 'Ingrid', 'Kari', 'Lise'];

/** Who has heard of a request, as often as they have and in the order of the telling. */
const whoIsCalled = ({ context }: TestServer, requestId: string) =>
  context()
    .db.notifications.find({ aboutIds: requestId })
    .filter(({ body }) => body.includes('needs help'))
    .flatMap(({ userId }) => neighbours.filter((name) => demoId(name) === userId))
    .join(', ');

/**
 * Serves both as a filter for the stored collaboration of a unit and, with a user added, as what
 * enterGroup needs.
 */
const place = (unit: string) => ({ groupId: demoId('G1'), teamId: demoId(unit) });
/**
 * Returns a function of the context, so that the result can stand among the steps or go straight
 * to server.write.
 */
const setUnit = (unit: string, fields: Partial<StoredCollaboration>) => (context: Context) =>
  context.db.collaborations
    .find(place(unit))
    .forEach(({ _id }) => context.db.collaborations.update(_id, fields));

/**
 * Changes to the store that a row can name, before or after the request exists. The one for a
 * passing day writes nothing, because the loop moves the clock after each later step anyway. With
 * satisfies the keys stay literal while the parameters still get their types.
 */
const steps = {
  'T3 stops': setUnit('T3', { canContribute: false }),
  'T3 solves': setUnit('T3', { canContribute: true }),
  'T5 stops': setUnit('T5', { canContribute: false }),
  'T5 solves': setUnit('T5', { canContribute: true }),
  'requests off': ({ db }) => db.groups.update(demoId('G1'), { enabledFeatures: [] }),
  'requests on': ({ db }) => db.groups.update(demoId('G1'), { enabledFeatures: ['TASK_SHARING'] }),
  'Lise comes': (context) => enterGroup(context, { ...place('T3'), userId: demoId('Lise') }),
  'it is full': ({ db }, requestId) => db.requests.update(requestId, { maxAgreements: 0 }),
  'it is over': ({ db, now }, requestId) => db.requests.update(requestId, { endDate: now }),
  'a day passes': () => undefined,
  'there is room': ({ db }, requestId) => db.requests.update(requestId, { maxAgreements: 1 }),
} satisfies Record<string, (context: Context, requestId: string) => unknown>;

/**
 * Built from the keys, so a misspelt step in a row fails to compile.
 */
type Steps = (keyof typeof steps)[];

/** T3 waits for two days. What happens before Anna asks and afterwards, a day apart. */
test.each<[string, Steps, Steps, string]>([
  ['everybody once, whatever units they are in', [], [], 'Omar, P5, Kari, Ingrid'],
  ['nobody while it is full', [], ['it is full'], 'Omar, P5, Kari'],
  ['nobody once it is over', [], ['it is over'], 'Omar, P5, Kari'],
  [
    'who has waited, once there is room',
    [],
    ['it is full', 'a day passes', 'there is room'],
    'Omar, P5, Kari, Ingrid',
  ],
  ['no unit that solves later', ['T5 stops'], ['T5 solves'], 'Omar, P5, Ingrid'],
  ['no unit that has paused', [], ['T3 stops', 'T3 solves'], 'Omar, P5, Kari'],
  ['nobody once requests were off', [], ['requests off', 'requests on'], 'Omar, P5, Kari'],
  ['nobody who comes later', [], ['Lise comes'], 'Omar, P5, Kari, Ingrid'],
])('a request calls %s', async (_, before, after, called) => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  // The delay is stored in seconds while DAY is in milliseconds: two days become 172800. T1 and T5
  // are called at once, which puts Ingrid last. P5 is in T1 as well as T3 and is not called again
  // when T3's turn comes.
  server.write(setUnit('T3', { requestDelay: (2 * DAY) / 1000 }));
  // There is no request yet, so a step listed here must be one that ignores the id.
  for (const step of before) server.write((context) => steps[step](context, ''));
  // The longest row takes three days of steps and three more at the end. A start nine days off
  // keeps the request ahead throughout, so that its date is not what silences a call.
  const startDate = later(server.context().now, 9 * DAY);
  const requestId = await anna.call('v2:requests.create', { ...newRequest(server), startDate });
  // A day passes after each step, so the announcing sees every state before the next one replaces
  // it. When T3 stops, it drops out of waitingTeamIds, and solving again a day later does not
  // bring it back. When the request is full, T3 stays in waitingTeamIds and is called once there
  // is room.
  for (const step of after) {
    server.write((context) => steps[step](context, requestId));
    server.clock.advance(DAY);
  }
  // Three days outlast T3's delay of two, even in a row without later steps.
  server.clock.advance(3 * DAY);
  expect(whoIsCalled(server, requestId)).toBe(called);
});

test.each<[string, Partial<StoredRequest>, string]>([
  ['no unit whose people have heard of it', { announcedTeamIds: demoIds('T1, T3, T5') }, ''],
  ['a unit that still waits', { announcedTeamIds: demoIds('T1, T5') }, 'Ingrid'],
  ['whoever still waits', { uncalledIds: demoIds('P5, Kari') }, 'P5, Kari'],
  ['nobody for somebody who has left the group', { createdBy: demoId('Lise') }, ''],
])('an open request of an older data file calls %s', async (_, fields, called) => {
  // Without uncalledIds, callHelpers works out the circle from the units and leaves out the people
  // of announcedTeamIds. With T1 and T5 told, P5 has heard through T1, so Ingrid alone remains of
  // T3. If uncalledIds is given, that list is taken as it stands.
  const server = await startTestServer();
  const requestId = demoId('R1');
  server.write(({ db }) => {
    // The field is taken out and the whole record put back, so that it is absent and not merely
    // null: circleOf ignores announcedTeamIds when uncalledIds is null.
    const { uncalledIds: __, ...request } = db.requests.require(requestId);
    db.requests.put({ ...request, ...fields });
  });
  server.clock.advance(HOUR);
  expect(whoIsCalled(server, requestId)).toBe(called);
});

// A number is the status of a refused input, and not-allowed the answer where the input is fine
// but the right is lacking. The epoch lies before any start and the year 2999 after it, so these
// two rows hold wherever the server's clock stands.
test.each([
  ['without words', { description: '  ' }, 400],
  ['that ends before it starts', { endDate: new Date(0) }, 400],
  ['published after its start', { publishDate: new Date('2999-01-01') }, 400],
  ['repeated without a start', { startDate: null, repeat: 'WEEKLY' }, 400],
  ['repeated by a rule that is none', { repeat: 'now and then' }, 400],
  ['repeated each minute', { repeat: 'RRULE:FREQ=WEEKLY;BYMINUTE=0,1,2' }, 400],
  ['as a unit of others', { authorTeamId: demoId('T9') }, 'not-allowed'],
  ['as done work where that is not wanted', { allowSelfRegistration: true }, 'not-allowed'],
])('refuses a request %s', async (_, changes, refusal) => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  // Spread after the valid fields, a row's changes replace them, also with null as in the row
  // without a start.
  const creating = anna.call('v2:requests.create', { ...newRequest(server), ...changes });
  expect(await outcome(creating)).toBe(refusal);
});

test('a manager copies what a unit of others has asked, as one of their own', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const { authorTeam } = await anna.call('v2:requests.single', { requestId: demoId('R14') });
  // T5 is sent although Anna asks for T1. Since parentRequestId names the request being copied,
  // the server replaces the unit and does not refuse it.
  const requestId = await anna.call('v2:requests.create', {
    ...newRequest(server),
    authorTeamId: authorTeam?._id,
    parentRequestId: demoId('R14'),
  });
  const copy = await anna.call('v2:requests.single', { requestId });
  expect([authorTeam?._id, copy.authorTeam?._id]).toEqual(demoIds('T5, T1'));
});

test('work that somebody did alone is not asked for again', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const requestId = await anna.call('v2:requests.create', {
    ...newRequest(server),
    groupId: demoId('G5'),
    allowSelfRegistration: true,
    duration: 3600,
  });
  const { statusDetails } = await anna.call('v2:requests.single', { requestId });
  // Neither word may occur anywhere in the details, however deep, and the call itself has to fail
  // too.
  expect(JSON.stringify(statusDetails)).not.toMatch(/repost|groupChat/);
  expect(await outcome(anna.call('v2:requests.repost', { requestId }))).toBe('not-allowed');
});

test('who has left a group closes what they asked there, and asks no more', async () => {
  const server = await startTestServer();
  const omar = await server.logIn('Omar');
  // Omar asked R11 through T1. Once he has left, he may still close it and open it, but the
  // details no longer offer the repost.
  const request = { requestId: demoId('R11') };
  await omar.call('v2:teams.leave', { teamId: demoId('T1') });
  expect(await outcome(omar.call('v2:requests.close', request))).toBe('ok');
  expect(await outcome(omar.call('v2:requests.repost', request))).toBe('not-allowed');
  const { statusDetails } = await omar.call('v2:requests.single', request);
  expect(JSON.stringify(statusDetails)).not.toContain('repost');
});

test('a series has its occurrences ahead, and can be changed, left and stopped', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const fields = newRequest(server);
  // COUNT=5 bounds the series, so the list can be checked for its exact length.
  const repeat = ruleFrom(fields.startDate, 'FREQ=WEEKLY;INTERVAL=1;COUNT=5');
  const requestId = await anna.call('v2:requests.create', { ...fields, repeat });
  const { repeatId } = await anna.call('v2:requests.single', { requestId });
  const all = async () => (await anna.call('v2:requests.list', { repeatId, pageSize: 0 })).items;
  const [first, second, third] = idsOf({ items: await all() });
  expect(await all()).toHaveLength(5);
  expect(first).toBe(requestId);
  const lise = await server.logIn('Lise');
  // Somebody without access gets an empty summary, so the answer does not give away that the
  // series exists.
  expect((await lise.call('v2:requests.list', { repeatId })).data).toEqual({
    requestsCount: 0,
    withStartDate: 0,
    withoutStartDate: 0,
  });
  if (!second || !third) throw new Error('No series');

  await anna.call('v2:requests.updateRepeat', { requestId: second, title: 'Paint two doors' });
  expect((await all()).map(({ title }) => title)).toEqual([
    'Paint a door',
    ...Array<string>(4).fill('Paint two doors'),
  ]);

  // The second occurrence starts 7 days after the first; 8 days moves it off its slot and out of
  // the series, but still before the third at 14.
  const startDate = later(fields.startDate, 8 * DAY);
  await anna.call('v2:requests.update', { requestId: second, startDate });
  expect(idsOf({ items: await all() })).not.toContain(second);

  // The third and those after it leave the list but are not deleted: the third still opens by its
  // id.
  await anna.call('v2:requests.stopRepeat', { requestId: third });
  expect(idsOf({ items: await all() })).toEqual([first]);
  expect(await outcome(anna.call('v2:requests.single', { requestId: third }))).toBe('ok');
});

test('people hear of the dates of a series in turn, also once it has stopped, but for those who know', async () => {
  const server = await startTestServer();
  const [anna, p5] = [await server.logIn('Anna'), await server.logIn('P5')];
  // Several agreements are allowed, so that Kari's does not fill the request and keep the others
  // from being called.
  const fields = { ...newRequest(server), allowMultipleAgreements: true, repeat: 'WEEKLY' };
  const first = await anna.call('v2:requests.create', fields);
  const { repeatId } = await anna.call('v2:requests.single', { requestId: first });
  // The ids are taken before the series stops, because stopped occurrences are no longer listed
  // under repeatId.
  const dates = idsOf(await anna.call('v2:requests.list', { repeatId, pageSize: 4 }));
  // P5 and Kari are now tied to the four dates. For the first this comes too late to spare them a
  // call, since it went out on creation; for later ones whoKnows leaves them out.
  for (const requestId of dates) {
    await p5.call('v2:requests.addOffer', { requestId, body: 'I can', messageId: randomId() });
    await anna.call('v2:requests.addAgreements', { requestId, users: demoIds('Kari') });
  }
  await anna.call('v2:requests.stopRepeat', { requestId: first });

  const called = () => dates.map((id) => whoIsCalled(server, id));
  const everybody = 'Omar, P5, Ingrid, Kari';
  server.clock.advance(HOUR);
  // The later dates are open too, but inTurn holds them back while an earlier one of the series is
  // ahead. It still knows them as a series after the stop, by formerRepeatId.
  expect(called()).toEqual([everybody, '', '', '']);
  // The dates start on days 2, 9, 16 and 23. After a week the first is over and the second is
  // next, so Omar and Ingrid hear of it and the last two stay silent.
  server.clock.advance(7 * DAY);
  expect(called()).toEqual([everybody, 'Omar, Ingrid', '', '']);
});

test('a series goes on while its author is in the group, and no longer', async () => {
  const server = await startTestServer();
  const omar = await server.logIn('Omar');
  const fields = newRequest(server);
  const repeat = ruleFrom(fields.startDate, 'FREQ=WEEKLY;INTERVAL=1');
  await omar.call('v2:requests.create', { ...fields, repeat });
  // Omar's demo requests count too, so growth is what is tested and not a number.
  const count = () => server.context().db.requests.find({ createdBy: demoId('Omar') }).length;
  const atFirst = count();
  server.clock.advance(14 * DAY);
  const byThen = count();
  expect(byThen).toBeGreaterThan(atFirst);

  await omar.call('v2:groups.leaveFromMany', { groupIds: [fields.groupId] });
  server.clock.advance(14 * DAY);
  // The same time that brought new occurrences before must bring none now, nor take any away.
  expect(count()).toBe(byThen);
});

test('an expired request can be activated again, with its helpers back in dialogue', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const requestId = demoId('R7');
  await anna.call('v2:requests.repost', { requestId });
  const request = await anna.call('v2:requests.single', { requestId });
  expect(request).toMatchObject({ status: 10, startDate: null, isQueued: false });
  // With no start left to expire after, the request needs an expiry of its own that lies ahead.
  expect(request.expiry > server.context().now).toBe(true);
});

test('what somebody else has activated meanwhile is active, with what was agreed since then', async () => {
  const server = await startTestServer();
  const [anna, kari] = [await server.logIn('Anna'), await server.logIn('Kari')];
  const request = { requestId: demoId('R7') };
  await kari.call('v2:requests.repost', request);
  // Kari is missing because she activated the request herself. The clock has not moved: the call
  // goes out with the activation.
  expect(whoIsCalled(server, request.requestId)).toBe('Omar, P5, Ingrid');
  await kari.call('v2:requests.addAgreements', { ...request, users: demoIds('Omar') });
  const before = server.context().db.notifications.find({}).length;

  // The request is active already, so this second activation must change nothing: no further news,
  // and Omar's agreement is kept.
  await anna.call('v2:requests.repost', request);
  expect(server.context().db.notifications.find({})).toHaveLength(before);
  expect(await anna.call('v2:requests.single', request)).toMatchObject({ agreementsCount: 1 });
  // Closed in between, the request really does start afresh, and the agreement from before no
  // longer counts.
  await anna.call('v2:requests.close', request);
  await anna.call('v2:requests.repost', request);
  expect(await anna.call('v2:requests.single', request)).toMatchObject({ agreementsCount: 0 });
});

// Numbers are days from the moment of the call. The change comes a day after the asking, and the
// last number counts from then: a start in 5 days gives 6, a publish date in 40 gives 40 + 30 =
// 70, and without either the 30 days run from the change itself.
test.each([
  ['a day after its start', { publishDate: 2 }, { startDate: 5 }, 6],
  ['a month after a later publish date', { publishDate: 2 }, { publishDate: 40 }, 70],
  ['a month after it is published at once', { publishDate: 2 }, { publishDate: null }, 30],
  ['a month after it loses its start', { startDate: 3 }, { startDate: null }, 30],
])('an edited request is open until %s', async (_, asked, change, days) => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  // A function, because the clock moves between asking and changing, and each date must count from
  // its own moment.
  const now = () => server.context().now;
  const inDays = (dates: Record<string, number | null>) =>
    Object.fromEntries(
      Object.entries(dates).map(([name, count]) => [name, count && later(now(), count * DAY)]),
    );
  const flexible = { ...newRequest(server), startDate: null };
  const requestId = await anna.call('v2:requests.create', { ...flexible, ...inDays(asked) });
  server.clock.advance(DAY);
  await anna.call('v2:requests.update', { requestId, ...inDays(change) });
  const { expiry } = await anna.call('v2:requests.single', { requestId });
  expect(Math.round((expiry.getTime() - now().getTime()) / DAY)).toBe(days);
});

test('a waiting request comes out anew, also where it can no longer be made to wait', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const { now } = server.context();
  const fields = { ...newRequest(server), startDate: later(now, 9 * DAY) };
  const publishDate = later(now, 5 * DAY);
  const ask = () => anna.call('v2:requests.create', { ...fields, publishDate });
  // The second is asked a day after the first, while publishDate stays the fixed day 5 for both.
  const [first, second] = [await ask(), (server.clock.advance(DAY), await ask())];
  // Publishing at once gives the first a publish date of day 1, the moment of the change, and not
  // of day 0 when it was asked.
  await anna.call('v2:requests.update', { requestId: first, publishDate: null });

  const startDate = later(now, 3 * DAY);
  const moveUp = () => outcome(anna.call('v2:requests.update', { requestId: second, startDate }));
  // A start on day 3 would lie before the publish date on day 5, so the change is refused while
  // the group lets requests wait.
  expect(await moveUp()).toBe(400);
  server.write(({ db }) => {
    const { _id, requestOptions } = db.groups.require(fields.groupId);
    // The other options are copied along, since requestOptions is replaced as a whole. With
    // waiting switched off, the same change passes and the request comes out immediately.
    db.groups.update(_id, { requestOptions: { ...requestOptions, allowPublishDate: false } });
  });
  expect(await moveUp()).toBe('ok');
  for (const requestId of [first, second]) {
    const request = await anna.call('v2:requests.single', { requestId });
    expect(request.isQueued).toBe(false);
    // Number turns a missing publish date into 0 or NaN, and either would fail the comparison.
    expect(Number(request.publishDate)).toBeGreaterThanOrEqual(Number(later(now, DAY)));
  }
});
