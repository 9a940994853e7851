/*
 * Plays the joining, guest and check-in calls of events from end to end: each test starts a
 * server, logs people in by name and compares the answers to their calls. Events, people and
 * tickets come from the demo data through demoId, so the expected counts depend on that data. The
 * outcome helper turns a call into 'ok' or its refusal, a status number or 'not-allowed', so that
 * refusals compare like plain values. Some steps go past the calls and use server.write,
 * server.context or a plain fetch.
 */
import { announce } from '../../context';
import { demoId, idsOf, outcome, startTestServer, type TestClient } from '../../testing';

const eventId = demoId('E7');

test('people join, bring others along and leave; the organiser’s list agrees', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const seen = async () => anna.call('v2:events.single', { eventId });
  expect(await seen()).toMatchObject({ canJoin: true, isParticipant: false, participantCount: 1 });

  await anna.call('v2:events.join', { eventId, users: [{ firstname: ' Ola ' }] });
  // This repeat asks for the own ticket alone, which is already held, so it succeeds and changes
  // nothing: one participant at the start plus Anna and Ola makes 3.
  await anna.call('v2:events.join', { eventId });
  const { tickets, participantCount } = await seen();
  expect(tickets.map(({ user }) => user.firstname)).toEqual(['Anna', 'Ola']);
  expect(participantCount).toBe(3);
  expect(idsOf(await anna.call('v2:events.listYours', { keyword: 'harvest' }))).toEqual([eventId]);
  // Per is not among the names already held, so this does not pass for a repeated call and is
  // refused as a whole.
  const again = anna.call('v2:events.join', { eventId, users: [{ firstname: 'Per' }] });
  expect(await outcome(again)).toBe(409);

  const ola = { ticketId: tickets[1]?._id ?? '' };
  expect(await outcome(anna.call('v2:events.updateTicket', { ...ola, firstname: '  ' }))).toBe(400);
  // A named ticket is open to whoever took it and to the organisers, and Omar is neither.
  expect(await outcome(omar.call('v2:events.removeTicket', ola))).toBe('not-allowed');

  // Leaving gives up the own ticket alone, so Ola stays on the list as somebody Anna brought.
  await anna.call('v2:events.leave', { eventId });
  const { items } = await anna.call('v2:events.listParticipants', { eventId, pageSize: 40 });
  expect(items).toMatchObject([
    { firstname: 'Daniel', isPending: false },
    { firstname: 'Ola', isPending: true, addedToEventBy: { firstname: 'Anna' } },
  ]);
});

test('the last place goes to one person only', async () => {
  const server = await startTestServer();
  const people = [await server.logIn('Anna'), await server.logIn('Omar')];
  const joining = people.map((person) =>
    outcome(person.call('v2:events.join', { eventId: demoId('E8') })),
  );
  // Promise.all keeps the order of the calls, so the first one sent is expected to win, not just
  // either of the two.
  expect(await Promise.all(joining)).toEqual(['ok', 409]);
});

// Several rules answer 409, so the number does not tell full, closed and too many tickets apart.
// Joining as nobody gives 400 before the event is looked up. Lise can see E7 without being in its
// group, hence 'not-allowed', while E31 is hidden from her and counts as missing.
test.each([
  ['a full one', 'Anna', 'E9', {}, 409],
  ['one that takes nobody any more', 'Omar', 'E12', {}, 409],
  ['a cancelled one', 'Anna', 'E16', {}, 409],
  ['with more tickets than allowed', 'Anna', 'E13', { users: [{ firstname: 'Ola' }] }, 409],
  ['as nobody', 'Anna', 'E7', { excludeSelf: true }, 400],
  ['in a group of others', 'Lise', 'E7', {}, 'not-allowed'],
  ['one that is closed to the person', 'Lise', 'E31', {}, 404],
])('refuses to join %s', async (_, name, event, more, refusal) => {
  const person = await (await startTestServer()).logIn(name);
  const joining = person.call('v2:events.join', { eventId: demoId(event), ...more });
  expect(await outcome(joining)).toBe(refusal);
});

test('an event tells the uninvited what is closed and what is gone', async () => {
  const server = await startTestServer();
  const lise = await server.logIn('Lise');
  const opening = (id: string) => outcome(lise.call('v2:events.single', { eventId: id }));
  // Opening tells closed (403) from missing (404), whereas joining the same E31 answers 404.
  expect(await Promise.all([opening(demoId('E31')), opening('nothing')])).toEqual([403, 404]);

  // The page is fetched without a login, so these are the answers a stranger gets.
  const visit = (id: string) => fetch(`${server.url}/events/${id}`).then(({ status }) => status);
  const visits = [eventId, demoId('E31'), 'nothing'].map(visit);
  expect(await Promise.all(visits)).toEqual([200, 403, 404]);
});

test('a guest added by number holds the ticket once they have an account', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const guest = { firstname: 'Per Olav', lastname: 'Hansen', selectedValue: '+47 400 09 999' };
  // A function, because the same guest is added three times: first with success, then refused with
  // 409, and once more after the claim, where the answer is not checked.
  const adding = () =>
    outcome(anna.call('v2:events.addUsersViaContacts', { eventId, users: [guest] }));
  expect([await adding(), await adding()]).toEqual(['ok', 409]);
  expect(server.context().outbox.sms[0]).toMatchObject({ phone: '+4740009999' });

  const userId = demoId('Lise');
  const claim = () =>
    server.write((context) => {
      // The lookup uses the number without its spaces, the form in which the text message went out
      // above.
      const tempUserId = context.db.tempUsers.findOne({ phone: '+4740009999' })?._id ?? '';
      announce(context, 'numberClaimed', { tempUserId, userId });
    });
  claim();
  const lise = await server.logIn('Lise');
  expect(await lise.call('v2:events.single', { eventId })).toMatchObject({ isParticipant: true });

  // Whoever is going already keeps one place.
  await adding();
  claim();
  expect((await lise.call('v2:events.single', { eventId })).tickets).toHaveLength(1);
});

test('a guest is in the hands of the organisers, not of whoever was one once', async () => {
  const server = await startTestServer();
  const helper = await server.logIn('P1');
  const event = { eventId: demoId('E32') };
  await helper.call('v2:events.addUsersViaContacts', { ...event, users: [{ firstname: 'Tove' }] });
  const { items } = await helper.call('v2:events.listParticipants', event);
  // The guest added last is expected at the end of the list.
  const tove = { ticketId: items.at(-1)?.ticketId ?? '' };
  await helper.call('v2:events.updateTicket', { ...tove, firstname: 'Tuva' });

  await helper.call('v2:teams.leave', { teamId: demoId('T1') });
  // The helper could rename this guest a moment ago. Having added a guest gives no lasting right
  // to it: whether the caller organises the event is asked again on every call.
  expect(await outcome(helper.call('v2:events.removeTicket', tove))).toBe('not-allowed');
});

test('only organisers learn a name from a code, and one pass lets one person in', async () => {
  const server = await startTestServer();
  const [anna, kari, omar] = [
    await server.logIn('Anna'),
    await server.logIn('P1'),
    await server.logIn('Omar'),
  ];
  const ticket = { ticketId: demoId('K1') };
  expect(await outcome(omar.call('v2:events.validateCheckin', ticket))).toBe('not-allowed');
  // Rows without a ticketId drop out through the empty array, so the length counts the passes this
  // client is shown. Omar does get an answer, but one without IDs.
  const passesFor = async (client: TestClient) =>
    (await client.call('v2:events.listParticipants', { eventId: demoId('E32') })).items.flatMap(
      (row) => row.ticketId ?? [],
    );
  expect([(await passesFor(anna)).length, await passesFor(omar)]).toEqual([4, []]);
  expect(await anna.call('v2:events.validateCheckin', ticket)).toMatchObject({
    eventId: demoId('E32'),
  });
  await anna.call('v2:events.checkin', ticket);
  expect(await outcome(anna.call('v2:events.checkin', ticket))).toBe('ok');
  // A second check-in succeeds for Anna, who did the first, but is a conflict for Kari.
  expect(await outcome(kari.call('v2:events.checkin', ticket))).toBe(409);
});
