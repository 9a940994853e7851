import { DAY, HOUR, later, MINUTE } from '../../lib/clock';
import { demoId, demoIds, outcome, startTestServer, type TestServer } from '../../testing';

const newEvent = (server: TestServer) => ({
  name: 'Kite day',
  description: 'Bring string.',
  groupIds: [demoId('G1')],
  startDate: later(server.context().now, DAY),
  duration: 7200,
  location: { _id: 'The hill', formattedAddress: 'The hill', custom: true },
  seats: -1,
  maxTickets: 1,
  showParticipants: true,
  isPublic: false,
  commentsEnabled: true,
  notifyOnJoin: true,
});

test('an event is published once, and the members hear of it and of each change', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const fields = newEvent(server);
  const eventId = await anna.call('v2:events.create', fields);
  const news = async () => (await omar.call('notifications.list', { pageSize: 1 })).items[0];
  expect((await news())?.body.body).toBe('Anna Berg invites to an event');
  expect(await outcome(omar.call('v2:events.create', fields))).toBe('not-allowed');

  await omar.call('v2:events.join', { eventId });
  const startDate = later(fields.startDate, HOUR);
  await anna.call('v2:events.update', { eventId, notify: true, startDate });
  expect((await news())?.body.body).toMatch('New time: ');
  expect(await outcome(omar.call('v2:events.delete', { eventId }))).toBe('not-allowed');

  await anna.call('v2:events.delete', { eventId });
  expect(await outcome(anna.call('v2:events.delete', { eventId }))).toBe('ok');
  expect(await news()).toMatchObject({ payload: { href: '/events' } });
  expect(await outcome(omar.call('v2:events.single', { eventId }))).toBe(404);
});

test.each([
  ['begins before any calendar', { startDate: new Date(-8.64e15) }],
  ['begins on the last day there is', { startDate: new Date(8.64e15) }],
  ['ends after it', { duration: 1e300 }],
  ['repeats each minute', { repeat: { frequency: 'RRULE:FREQ=WEEKLY;BYMINUTE=0,1,2' } }],
])('an event that %s is refused, or it would stop all lists and series', async (_, fields) => {
  const anna = await (await startTestServer()).logIn('Anna');
  const changing = anna.call('v2:events.update', {
    eventId: demoId('E5'),
    notify: true,
    ...fields,
  });
  expect(await outcome(changing)).toBe(400);
});

test('an event stays in the groups of which its editor may not dispose', async () => {
  const server = await startTestServer();
  const eventId = demoId('E26');
  const anna = await server.logIn('Anna');
  const outside = demoId('G8');
  server.write(({ db }) => {
    db.events.update(eventId, { groupIds: [...demoIds('G1, G4'), outside] });
    db.groupOwners.removeAll({ groupId: outside, userId: demoId('Anna') });
    db.groupMemberships.removeAll({ groupId: outside, userId: demoId('Anna') });
  });
  await anna.call('v2:events.update', { eventId, notify: false, groupIds: [demoId('G4')] });
  expect(server.context().db.events.require(eventId).groupIds).toEqual([demoId('G4'), outside]);
});

test('a series has one coming event, which takes the rule over, once', async () => {
  const server = await startTestServer({ TUVO_SERIES_HOURS: '0' });
  const { db, now } = server.context();
  const anna = await server.logIn('Anna');
  const start = later(now, 10 * MINUTE);
  const line = `DTSTART:${start.toISOString().replace(/[-:]|\.\d+/g, '')}`;
  const frequency = `${line}\nRRULE:FREQ=WEEKLY;INTERVAL=1;COUNT=2`;
  const first = await anna.call('v2:events.create', {
    ...newEvent(server),
    startDate: start,
    repeat: { frequency },
  });
  const series = () => db.events.find({ name: 'Kite day' });
  server.clock.advance(5 * MINUTE);
  expect(series()).toHaveLength(1);

  server.clock.advance(5 * MINUTE);
  server.clock.advance(MINUTE);
  expect(series().map(({ repeat }) => repeat?.split('\n')[1])).toEqual([
    undefined,
    'RRULE:FREQ=WEEKLY;INTERVAL=1;COUNT=1',
  ]);
  expect(series()[0]?._id).toBe(first);

  server.clock.advance(8 * DAY);
  expect(series().map(({ repeat }) => repeat)).toEqual([null, null]);
});

test('start and deadline of a series keep their hour through summer and winter', async () => {
  const server = await startTestServer({ TUVO_SERIES_HOURS: '0', TUVO_TIME_ZONE: 'Europe/Oslo' });
  const { db, now } = server.context();
  const anna = await server.logIn('Anna');
  await anna.call('v2:events.create', {
    ...newEvent(server),
    startDate: later(now, 2 * HOUR),
    rsvpDate: later(now, HOUR),
    repeat: { frequency: 'RRULE:FREQ=WEEKLY;INTERVAL=13' },
  });
  for (let quarter = 0; quarter < 4; quarter++) server.clock.advance(92 * DAY);

  const clockTime = (date: Date | null) =>
    date?.toLocaleTimeString('en', { timeZone: 'Europe/Oslo' });
  const series = db.events.find({ name: 'Kite day' });
  expect(series).toHaveLength(5);
  expect(new Set(series.map(({ startDate }) => clockTime(startDate))).size).toBe(1);
  expect(new Set(series.map(({ rsvpDate }) => clockTime(rsvpDate))).size).toBe(1);
});
