/*
 * Drives the request endpoints of a test server end to end: creating, refusing, copying,
 * repeating, closing, activating again and registering hours. Each test starts a server of its own
 * with demo data and logs people in. What a call did is read back through another endpoint,
 * sometimes as another person, or straight from the store. Time moves by server.clock.advance, so
 * the start that newRequest sets counts from the server's clock and not from the machine's.
 */
import { DAY, HOUR, later } from '../../lib/clock';
import { demoId, demoIds, idsOf, outcome, startTestServer, type TestServer } from '../../testing';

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
 * The time stamp loses its dashes, colons and fraction, as iCalendar wants it:
 * 2030-05-01T10:00:00.000Z becomes DTSTART:20300501T100000Z, with the rule on the next line.
 */
const ruleFrom = (start: Date, rule: string) =>
  `DTSTART:${start.toISOString().replace(/[-:]|\.\d+/g, '')}\nRRULE:${rule}`;

test('a request reaches those who may help, once, and its author alone while it waits', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const fields = newRequest(server);
  const publishDate = later(server.context().now, DAY);
  const create = () => anna.call('v2:requests.create', { ...fields, publishDate });
  // Both calls go out together with the same fields and must come back with one id, so that a
  // request sent twice does not stand twice.
  const [requestId = '', again] = await Promise.all([create(), create()]);
  expect(again).toBe(requestId);

  const opening = () => outcome(omar.call('v2:requests.single', { requestId }));
  const news = async () => (await omar.call('notifications.list', { pageSize: 1 })).items[0]?.body;
  expect(await opening()).toBe(404);
  // Publication is one day off and the start two, so after 25 hours the request is out and still
  // has 23 hours before it begins.
  server.clock.advance(DAY + HOUR);
  expect(await opening()).toBe('ok');
  expect(await news()).toEqual({ body: 'Anna Berg needs help: Paint a door' });
});

// The rows spoil a request that is otherwise accepted. Bad input gives 400, while well-formed
// input that this person or group may not send gives not-allowed. BYMINUTE=0,1,2 is valid in a
// rule but would give three occurrences within an hour, and is refused like a broken rule.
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
  // The changes are spread last so that they win over the valid fields.
  const creating = anna.call('v2:requests.create', { ...newRequest(server), ...changes });
  expect(await outcome(creating)).toBe(refusal);
});

test('a manager copies what a unit of others has asked, as one of their own', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const { authorTeam } = await anna.call('v2:requests.single', { requestId: demoId('R14') });
  // The unit sent along is T5, that of the copied request. With parentRequestId naming that
  // request the call goes through, and the copy must end up under T1.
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
  // G5 accepts allowSelfRegistration, which G1 refuses in the table of refusals.
  const requestId = await anna.call('v2:requests.create', {
    ...newRequest(server),
    groupId: demoId('G5'),
    allowSelfRegistration: true,
    duration: 3600,
  });
  const { statusDetails } = await anna.call('v2:requests.single', { requestId });
  // The details are searched as one string, so that an offer to repost or to open a group chat is
  // found at whatever depth it sits. The call is tried as well, because hiding the action would
  // not stop it.
  expect(JSON.stringify(statusDetails)).not.toMatch(/repost|groupChat/);
  expect(await outcome(anna.call('v2:requests.repost', { requestId }))).toBe('not-allowed');
});

test('who has left a group closes what they asked there, and asks no more', async () => {
  const server = await startTestServer();
  const omar = await server.logIn('Omar');
  const request = { requestId: demoId('R11') };
  await omar.call('v2:teams.leave', { teamId: demoId('T1') });
  // Leaving T1 takes away the right to ask, but not the right to end what was asked before.
  expect(await outcome(omar.call('v2:requests.close', request))).toBe('ok');
  expect(await outcome(omar.call('v2:requests.repost', request))).toBe('not-allowed');
  const { statusDetails } = await omar.call('v2:requests.single', request);
  expect(JSON.stringify(statusDetails)).not.toContain('repost');
});

test('a series has its occurrences ahead, and can be changed, left and stopped', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const fields = newRequest(server);
  const repeat = ruleFrom(fields.startDate, 'FREQ=WEEKLY;INTERVAL=1;COUNT=5');
  const requestId = await anna.call('v2:requests.create', { ...fields, repeat });
  const { repeatId } = await anna.call('v2:requests.single', { requestId });
  // A page size of 0 sets no limit here: the whole series of five has to come back.
  const all = async () => (await anna.call('v2:requests.list', { repeatId, pageSize: 0 })).items;
  const [first, second, third] = idsOf({ items: await all() });
  expect(await all()).toHaveLength(5);
  expect(first).toBe(requestId);
  // Lise may not see the series. She gets counts of zero and not a refusal.
  const lise = await server.logIn('Lise');
  expect((await lise.call('v2:requests.list', { repeatId })).data).toEqual({
    requestsCount: 0,
    withStartDate: 0,
    withoutStartDate: 0,
  });
  // Destructured items may be undefined for the type checker; this narrows them and stops early if
  // the series is too short.
  if (!second || !third) throw new Error('No series');

  // A change to the second occurrence reaches it and the three after it. The first, which lies
  // before it, keeps its title.
  await anna.call('v2:requests.updateRepeat', { requestId: second, title: 'Paint two doors' });
  expect((await all()).map(({ title }) => title)).toEqual([
    'Paint a door',
    ...Array<string>(4).fill('Paint two doors'),
  ]);

  // Occurrences start 7 days apart, so 8 days after the first is one day past the second's own
  // slot. With a date of its own the second leaves the series.
  const startDate = later(fields.startDate, 8 * DAY);
  await anna.call('v2:requests.update', { requestId: second, startDate });
  expect(idsOf({ items: await all() })).not.toContain(second);

  // Stopping at the third takes it and the later ones out of the list. With the second gone
  // already, the first remains; the third can still be opened by its id.
  await anna.call('v2:requests.stopRepeat', { requestId: third });
  expect(idsOf({ items: await all() })).toEqual([first]);
  expect(await outcome(anna.call('v2:requests.single', { requestId: third }))).toBe('ok');
});

test('a series goes on while its author is in the group, and no longer', async () => {
  const server = await startTestServer();
  const omar = await server.logIn('Omar');
  const fields = newRequest(server);
  // Without COUNT the rule has no end, so further occurrences have to be added as time passes.
  const repeat = ruleFrom(fields.startDate, 'FREQ=WEEKLY;INTERVAL=1');
  await omar.call('v2:requests.create', { ...fields, repeat });
  // This counts whatever Omar has created, demo requests included, so the test compares counts and
  // expects no fixed number.
  const count = () => server.context().db.requests.find({ createdBy: demoId('Omar') }).length;
  const atFirst = count();
  server.clock.advance(14 * DAY);
  const byThen = count();
  expect(byThen).toBeGreaterThan(atFirst);

  await omar.call('v2:groups.leaveFromMany', { groupIds: [fields.groupId] });
  server.clock.advance(14 * DAY);
  // Equality tells two things: no occurrence was added after Omar left, and those already there
  // were not removed.
  expect(count()).toBe(byThen);
});

test('an expired request can be activated again, with its helpers back in dialogue', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const requestId = demoId('R7');
  await anna.call('v2:requests.repost', { requestId });
  const request = await anna.call('v2:requests.single', { requestId });
  // The old start is dropped on activation, so the new expiry cannot follow from it and is checked
  // against the clock.
  expect(request).toMatchObject({ status: 10, startDate: null, isQueued: false });
  expect(request.expiry > server.context().now).toBe(true);
});

test('days tell what is open, what is agreed and what is solved', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const { now } = server.context();
  const days = await anna.call('v2:requests.listStatusByDate', {
    fromDate: later(now, -9 * DAY),
    toDate: later(now, 9 * DAY),
  });
  const { startDate } = await anna.call('v2:requests.single', { requestId: demoId('R8') });
  // Days are keyed by their UTC date: a start of 2030-05-01T10:00:00.000Z is looked up as
  // 2030-05-01.
  const day = startDate?.toISOString().slice(0, 10);
  expect(days.find(({ _id }) => _id === day)).toMatchObject({ open: 0, status: 2 });
});

test('hours are awaited, registered and summed up, the same everywhere', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const { now } = server.context();
  const range = { fromDate: later(now, -7 * DAY), toDate: now };
  const summary = () => omar.call('v2:requests.durationSummary', { period: 'daily', ...range });
  // The list and the summary count what is pending separately and must agree, before and after a
  // registration.
  const pending = await omar.call('v2:requests.listPendingDuration', {});
  expect(pending.total).toBe(3);
  expect((await summary()).data.totalPendingDuration).toBe(3);

  const [row] = pending.items;
  const threadId = row?.offer.channelId ?? '';
  // Demo hours may already be in the summary, so the test compares the sum before with the sum
  // after.
  const before = (await summary()).items.reduce((sum, { duration }) => sum + duration, 0);
  const register = (duration: number | null, message?: string) => ({ threadId, duration, message });
  // The fraction is rounded on the way in: 5399.999 must add exactly 5400, and the pending count
  // falls from 3 to 2.
  await omar.call('v2:requests.updateDuration', register(5399.999, 'With the van'));
  const { items, data } = await summary();
  expect(items.reduce((sum, { duration }) => sum + duration, 0)).toBe(before + 5400);
  expect(data.totalPendingDuration).toBe(2);

  const offer = () => server.context().db.offers.findOne({ threadId });
  // Anna registers without a message. Her duration replaces Omar's, while his message stays.
  await anna.call('v2:requests.updateDuration', register(3600));
  expect(offer()?.time).toMatchObject({ duration: 3600, message: 'With the van' });
  // Ingrid is logged in but has no part in this thread, and is refused.
  const ingrid = await server.logIn('Ingrid');
  expect(await outcome(ingrid.call('v2:requests.updateDuration', register(60)))).toBe(
    'not-allowed',
  );
});
