/*
 * Runs the event methods against a test server with demo people, and checks who may do what, who
 * hears of it and how series go on. Each test starts its own server, acts through logged-in
 * clients, and then reads the inbox, the SMS outbox or the database. Time passes only where a test
 * advances the server's clock, so dates are counted from the server's now and not from the real
 * one.
 */
import type { GroupFeature } from '@protocol';
import { DAY, HOUR, later, MINUTE } from '../../lib/clock';
import { demoId, demoIds, outcome, startTestServer, type TestServer } from '../../testing';

/**
 * Starts a day after the server's now, so it is still to come when a test begins. Seats of -1 mean
 * no limit. Tests spread this and override single fields.
 */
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
  // A function, so that each call fetches the list again.
  const news = async () => (await omar.call('notifications.list', { pageSize: 1 })).items[0];
  expect((await news())?.body.body).toBe('Anna Berg invites you to an event');
  // The same fields are refused for Omar, so it is the person that matters here and not the event.
  expect(await outcome(omar.call('v2:events.create', fields))).toBe('not-allowed');

  // The invitation reached Omar as a member; with a ticket he is also among those whom concernedBy
  // finds.
  await omar.call('v2:events.join', { eventId });
  const startDate = later(fields.startDate, HOUR);
  await anna.call('v2:events.update', { eventId, notify: true, startDate });
  expect((await news())?.body.body).toMatch('New time: ');
  expect(await outcome(omar.call('v2:events.delete', { eventId }))).toBe('not-allowed');

  await anna.call('v2:events.delete', { eventId });
  // Deleting twice is no error: the second call changes nothing for the caller.
  expect(await outcome(anna.call('v2:events.delete', { eventId }))).toBe('ok');
  // The event can't be opened any more, so its last news links to the list instead.
  expect(await news()).toMatchObject({ payload: { href: '/events' } });
  expect(await outcome(omar.call('v2:events.single', { eventId }))).toBe(404);
});

const TOVE = '+4740009999';

/** Kite day is P1’s. Omar goes, P6 only sends a friend, and Anna has added Tove by her number. */
async function setUpKiteDay() {
  // The four roles differ on purpose: P1 is host without a ticket, Omar holds his own, P6 has one
  // only for Bo, and Tove is a guest with nothing but a phone number.
  const server = await startTestServer();
  const [anna, omar, p1, p6] = [
    await server.logIn('Anna'),
    await server.logIn('Omar'),
    await server.logIn('P1'),
    await server.logIn('P6'),
  ];
  const eventId = await p1.call('v2:events.create', newEvent(server));
  await omar.call('v2:events.join', { eventId });
  await p6.call('v2:events.join', { eventId, excludeSelf: true, users: [{ firstname: 'Bo' }] });
  // Anna is Norwegian only while she adds Tove. Tove's later SMS must then come in Norwegian
  // although Anna is back to English, which shows that the ticket's own language is used.
  await anna.call('user.setLocale', 'nb');
  const tove = { firstname: 'Tove', selectedValue: TOVE };
  await anna.call('v2:events.addUsersViaContacts', { eventId, users: [tove] });
  await anna.call('user.setLocale', 'en');

  const { db, outbox } = server.context();
  // Taken after the set-up, so that heard leaves out the invitations and whatever else came
  // before.
  const known = new Set(db.notifications.find({}).map(({ _id }) => _id));
  // New messages are at the front of the outbox. With 1 sent before and 5 in all, heard takes
  // slice(0, 4). It then cuts each text after its last colon and space, which leaves the bare
  // sentence.
  const texted = outbox.sms.length;
  return {
    server,
    anna,
    eventId,
    /** Who has heard what since, in the inbox and by SMS. */
    heard: () => ({
      inbox: db.notifications
        .find({})
        .filter(({ _id, title }) => !known.has(_id) && title === 'Kite day')
        .map(({ userId, body }) => [userId, body]),
      sms: outbox.sms
        .slice(0, outbox.sms.length - texted)
        .map(({ phone, text }) => [phone, text.replace(/.*: /, '')]),
    }),
  };
}

/**
 * Turns each row into one string and sorts them, so that the order of sending does not matter.
 */
const inOrder = (rows: unknown[][]) => rows.map(String).sort();

test('whoever goes, brings somebody or is the host hears of the end once, by the name of who did it', async () => {
  const { server, anna, eventId, heard } = await setUpKiteDay();
  await anna.call('v2:events.cancel', { eventId, clearRepeat: true });
  const text = 'Anna Berg cancelled the event';
  const { inbox, sms } = heard();
  // P6 is here because of Bo. Anna is not, though she added Tove: a guest's ticket counts for the
  // guest, who has no inbox.
  expect(inOrder(inbox)).toEqual(inOrder(demoIds('P1, P6, Omar').map((id) => [id, text])));
  // Three people with accounts and one guest make four messages, each in the language of its
  // reader.
  expect(inOrder(sms)).toEqual(
    inOrder([
      ['+4740001001', text],
      ['+4740001006', text],
      ['+4740000003', text],
      [TOVE, 'Anna Berg avlyste arrangementet'],
    ]),
  );
  // Whoever changes it may still say so, but it has no new time.
  const startDate = later(server.context().now, 3 * DAY);
  // The start does move, but the event is cancelled, so the news is that it was changed and not
  // that it has a new time.
  await anna.call('v2:events.update', { eventId, startDate, notify: true });
  // The first three entries are the cancellations from above.
  expect(heard().inbox.slice(3)).toEqual(
    demoIds('P1, Omar, P6').map((id) => [id, 'Anna Berg changed the event']),
  );
  await anna.call('v2:events.delete', { eventId });
  // Still the four from the cancellation: tellOfEnd sends no SMS for what was cancelled before.
  expect(heard().sms).toHaveLength(4);
});

test('nobody gets an SMS about what is over', async () => {
  const { server, anna, eventId, heard } = await setUpKiteDay();
  // The event starts after one day, so after two it has ended, without having been cancelled.
  server.clock.advance(2 * DAY);
  await anna.call('v2:events.delete', { eventId });
  expect(heard().sms).toEqual([]);
});

test('whoever took a pass hears that it is gone', async () => {
  const { anna, eventId, heard } = await setUpKiteDay();
  const { items } = await anna.call('v2:events.listParticipants', { eventId });
  await anna.call('v2:events.removeUsers', { eventId, users: items.map(({ _id }) => _id) });
  // The wording depends on the ticket: Omar lost his own, P6 the one for Bo. P1 held none and
  // hears nothing, and Tove has no inbox.
  expect(heard().inbox).toEqual([
    [demoId('Omar'), 'Anna Berg took you off the list'],
    [demoId('P6'), 'Anna Berg took your guest off the list'],
  ]);
});

test('the people of a group that an event is added to are invited, the others hear of a change', async () => {
  const { anna, eventId, heard } = await setUpKiteDay();
  // One call gives two kinds of news: who is concerned already hears of the change, and who gains
  // sight of the event through G4 is invited. Nobody gets both.
  await anna.call('v2:events.update', { eventId, groupIds: demoIds('G1, G4'), notify: true });
  const changed = demoIds('P1, Omar, P6').map((id) => [id, 'Anna Berg changed the event']);
  // The others in G4 are in G1 too.
  expect(heard().inbox).toEqual([...changed, [demoId('P4'), 'Anna Berg invites you to an event']]);
});

// 8.64e15 milliseconds on either side of the epoch are the limits of a JavaScript Date. Both
// starts are thus valid dates by themselves, but from the last one any duration leads to an end
// that is no date, as 1e300 does from any start.
test.each([
  ['begins before any calendar', { startDate: new Date(-8.64e15) }],
  ['begins on the last day there is', { startDate: new Date(8.64e15) }],
  ['ends after it', { duration: 1e300 }],
  ['repeats each minute', { repeat: { frequency: 'RRULE:FREQ=WEEKLY;BYMINUTE=0,1,2' } }],
])('an event that %s is refused, or it would stop all lists and series', async (_, fields) => {
  const anna = await (await startTestServer()).logIn('Anna');
  // Not awaited here, since outcome turns the rejection into the code that is compared.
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
  // Puts the event into a third group and takes from Anna both her ownership and her membership
  // there.
  server.write(({ db }) => {
    db.events.update(eventId, { groupIds: [...demoIds('G1, G4'), outside] });
    db.groupOwners.removeAll({ groupId: outside, userId: demoId('Anna') });
    db.groupMemberships.removeAll({ groupId: outside, userId: demoId('Anna') });
  });
  // Anna names G4 alone. G1 goes, since she may remove it, while G8 stays although she left it
  // out.
  await anna.call('v2:events.update', { eventId, notify: false, groupIds: [demoId('G4')] });
  expect(server.context().db.events.require(eventId).groupIds).toEqual([demoId('G4'), outside]);
});

test('a series has one coming event, which takes the rule over, once', async () => {
  const server = await startTestServer({ TUVO_SERIES_HOURS: '0' });
  const { db, now } = server.context();
  const anna = await server.logIn('Anna');
  const start = later(now, 10 * MINUTE);
  // Strips dashes, colons and the fraction: YYYY-MM-DDTHH:MM:SS.mmmZ becomes YYYYMMDDTHHMMSSZ, the
  // form that iCalendar rules use.
  const line = `DTSTART:${start.toISOString().replace(/[-:]|\.\d+/g, '')}`;
  // COUNT includes the first date, so 2 leaves one more event to come.
  const frequency = `${line}\nRRULE:FREQ=WEEKLY;INTERVAL=1;COUNT=2`;
  const first = await anna.call('v2:events.create', {
    ...newEvent(server),
    startDate: start,
    repeat: { frequency },
  });
  const series = () => db.events.find({ name: 'Kite day' });
  server.clock.advance(5 * MINUTE);
  // Half way to the start there is still only the first event.
  expect(series()).toHaveLength(1);

  server.clock.advance(5 * MINUTE);
  server.clock.advance(MINUTE);
  // The second line of the rule is the RRULE. The first event has handed its rule on and has none
  // left; the next one carries it with the count down from 2 to 1.
  expect(series().map(({ repeat }) => repeat?.split('\n')[1])).toEqual([
    undefined,
    'RRULE:FREQ=WEEKLY;INTERVAL=1;COUNT=1',
  ]);
  expect(series()[0]?._id).toBe(first);

  server.clock.advance(8 * DAY);
  // The second event has begun as well. With a count of 1 no date was left, so its rule ends and
  // no third event appears.
  expect(series().map(({ repeat }) => repeat)).toEqual([null, null]);
});

test('where events are switched off none comes out and none is answered, until they are back', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const runs = () => db.events.find({ name: 'Morning run' });
  const [breakfast, party] = [{ eventId: demoId('E34') }, { eventId: demoId('E6') }];
  const setFeatures = (...enabledFeatures: GroupFeature[]) =>
    anna.call('v2:groups.update', { groupId: demoId('G1'), enabledFeatures });

  await setFeatures('TASK_SHARING');
  server.clock.advance(8 * DAY);
  // The next run was due within these days, but none was made and nobody was told.
  expect([runs().length, db.notifications.has({ title: 'Morning run' })]).toEqual([1, false]);
  const answers = [
    omar.call('v2:events.join', party),
    anna.call('v2:events.join', breakfast),
    anna.call('v2:events.addUsers', { ...party, users: demoIds('Omar') }),
    omar.call('v2:events.single', breakfast),
  ];
  // In the order of the calls above: joining and adding fail, while an event that Omar can see may
  // still be read.
  expect(await Promise.all(answers.map(outcome))).toEqual([404, 409, 409, 'ok']);

  await setFeatures('TASK_SHARING', 'EVENTS');
  server.clock.advance(MINUTE);
  const [last, next] = runs();
  expect(last?.repeat).toBeNull();
  // Dates that went by in the meantime are skipped, not made up for.
  expect(next?.startDate.getTime()).toBeGreaterThan(server.context().now.getTime());
  // Of ten dates, a Monday and a Thursday at least are gone.
  expect(next?.repeat).toMatch(/COUNT=[678];/);
  // The very call that gave 404 before.
  expect(await outcome(omar.call('v2:events.join', party))).toBe('ok');
});

test('start and deadline of a series keep their hour through summer and winter', async () => {
  const server = await startTestServer({ TUVO_SERIES_HOURS: '0', TUVO_TIME_ZONE: 'Europe/Oslo' });
  const { db, now } = server.context();
  const anna = await server.logIn('Anna');
  // Start and deadline are an hour apart, and both must keep their time of day. Europe/Oslo
  // changes its clocks twice within the year that follows.
  await anna.call('v2:events.create', {
    ...newEvent(server),
    startDate: later(now, 2 * HOUR),
    rsvpDate: later(now, HOUR),
    repeat: { frequency: 'RRULE:FREQ=WEEKLY;INTERVAL=13' },
  });
  // Thirteen weeks are 91 days, so each jump of 92 passes one date. Four jumps add four events to
  // the first, which makes five.
  for (let quarter = 0; quarter < 4; quarter++) server.clock.advance(92 * DAY);

  const clockTime = (date: Date | null) =>
    date?.toLocaleTimeString('en', { timeZone: 'Europe/Oslo' });
  const series = db.events.find({ name: 'Kite day' });
  expect(series).toHaveLength(5);
  // Read in Oslo time there is a single hour. Had the series counted in fixed steps of 24 hours,
  // summer and winter would give two.
  expect(new Set(series.map(({ startDate }) => clockTime(startDate))).size).toBe(1);
  expect(new Set(series.map(({ rsvpDate }) => clockTime(rsvpDate))).size).toBe(1);
});
