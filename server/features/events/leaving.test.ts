/*
 * Checks what becomes of events, tickets and news when people, units or groups go away. Hosts
 * leave, are removed or delete their account, and the tests look at who takes over, what is
 * cancelled and who is told. Each test starts its own server, so changes don't carry over. Where
 * the demo data doesn't fit, server.write changes it directly, and the clock is moved on to let a
 * series reach its next date.
 */
import { DAY } from '../../lib/clock';
import { demoId, outcome, startTestServer, type TestClient, type TestServer } from '../../testing';
import { deleteAccount } from '../accounts';
import { enterGroup } from '../groups';

const [G1, G4, T1] = [demoId('G1'), demoId('G4'), demoId('T1')];
const [breakfast, quiz, run] = [demoId('E34'), demoId('E4'), demoId('E17')];

/**
 * Logs in and reads the messages as the app would. Tests that take only the first one depend on
 * the order of the list.
 */
const newsOf = async (server: TestServer, name: string) => {
  const { items } = await (await server.logIn(name)).call('notifications.list', {});
  return items.map(({ body }) => body.body);
};

test('a deleted account frees its places and its guests’, but for those of past events', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  const [anna, p6] = [await server.logIn('Anna'), await server.logIn('P6')];
  // P6 holds a place and brings a guest, so that deleting the account has to free both.
  await p6.call('v2:events.addTickets', { eventId: breakfast, users: [{ firstname: 'Bo' }] });
  const taken = (eventId: string) => db.tickets.find({ eventId }).length;
  const [seats, attended] = [taken(breakfast), taken(quiz)];
  // Sets the seats to exactly the number taken. The event is now full, and Anna's attempt with a
  // guest must fail with 409.
  server.write(() => db.events.update(breakfast, { seats }));
  const joining = () =>
    outcome(anna.call('v2:events.join', { eventId: breakfast, users: [{ firstname: 'Ola' }] }));
  expect(await joining()).toBe(409);

  server.write((context) => deleteAccount(context, demoId('P6')));
  expect(await joining()).toBe('ok');
  // The upcoming event is full again, since as many places were freed as Anna and Ola took. The
  // past one still has every ticket, P6's included.
  expect([taken(breakfast), taken(quiz)]).toEqual([seats, attended]);
});

/**
 * Three ways for P1 to stop being part of things, under the words that complete a test's title.
 * Other tests pick single ones by these keys.
 */
const waysOut = {
  'who leaves': async (server: TestServer) =>
    (await server.logIn('P1')).call('v2:teams.leave', { teamId: T1 }),
  'who is removed': async (server: TestServer) =>
    (await server.logIn('P71')).call('v2:groups.removeUser', {
      groupId: G1,
      userId: demoId('P1'),
      teamIds: [T1],
      removeAsMember: true,
      removeAsAdmins: true,
    }),
  'whose account is deleted': async (server: TestServer) =>
    server.write((context) => deleteAccount(context, demoId('P1'))),
};

test.each(Object.entries(waysOut))(
  'a series ends with its host %s, and an owner takes over the date that is announced',
  async (_, leave) => {
    const server = await startTestServer();
    const { db } = server.context();
    await (await server.logIn('Omar')).call('v2:events.join', { eventId: run });
    await leave(server);
    // Read after the host has gone, so that it is the owner at that point. The expected name
    // further down follows from it.
    const owner = db.groupOwners.find({ groupId: G1 })[0]?.userId;
    expect(db.events.get(run)).toMatchObject({
      createdBy: owner,
      repeat: null,
      isCancelled: false,
    });
    const [toOmar] = await newsOf(server, 'Omar');
    // Omar only joined, so he is told who took over and that no further dates follow.
    expect(toOmar).toMatch('taken over the event, which is the last');
    const toOwner = await newsOf(server, owner === demoId('Anna') ? 'Anna' : 'P71');
    const takenOver = /^You have taken over: .*Morning run/;
    // Exactly one message: taking over must not be announced twice to the new host.
    expect(toOwner.filter((text) => takenOver.test(text))).toHaveLength(1);

    // Long enough for a further date if the series were still running; one event by that name
    // shows that it isn't.
    server.clock.advance(20 * DAY);
    expect(db.events.find({ name: 'Morning run' })).toHaveLength(1);
  },
);

test('who deletes their account takes over nothing that a unit of theirs alone has organised', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const unit = { name: 'Choir', description: '', accountId: demoId('O2') };
  const teamId = await anna.call('v2:teams.create', unit);
  // Puts the run under a unit that Anna has just created, with her as host, so that deleting her
  // account takes away host and unit at once.
  server.write(() => db.events.update(run, { createdBy: demoId('Anna'), teamId }));
  await omar.call('v2:events.join', { eventId: run });

  server.write((context) => deleteAccount(context, demoId('Anna')));
  expect(db.events.get(run)).toMatchObject({ createdBy: demoId('P71'), teamId: null });
  const toOmar = db.notifications.find({ userId: demoId('Omar'), title: 'Morning run' });
  // The whole list is compared, so a message naming anybody else on the way to the final host
  // would fail here.
  expect(toOmar.map(({ body }) => body)).toEqual([
    'Jon Myhre has taken over the event, which is the last of its series',
  ]);
});

// Each row ends the event's link to G4 in its own way: the group is deleted, or the event is
// edited to be in G1 only.
test.each<[string, (p71: TestClient) => Promise<unknown>]>([
  ['is deleted', (p71) => p71.call('v2:groups.delete', { groupId: G4 })],
  [
    'is taken off it',
    (p71) => p71.call('v2:events.update', { eventId: breakfast, groupIds: [G1], notify: false }),
  ],
])('an event passes on when the one group that its host was still in %s', async (_, end) => {
  const server = await startTestServer();
  const { db } = server.context();
  const hosted = { createdBy: demoId('P1'), groupIds: [G1, G4] };
  server.write((context) => {
    // P71 joins G4 too, since both ways of ending it are carried out by P71.
    enterGroup(context, { groupId: G4, userId: demoId('P71'), teamId: T1 });
    db.events.update(breakfast, hosted);
  });
  await waysOut['who is removed'](server);
  // Removed from G1, P1 is still in G4, which is enough to remain the host.
  expect(db.events.get(breakfast)).toMatchObject(hosted);
  await end(await server.logIn('P71'));
  // With G4 gone the host has no group left in common with the event, so it passes to Anna in G1.
  expect(db.events.get(breakfast)).toMatchObject({ createdBy: demoId('Anna'), groupIds: [G1] });
  const [toAnna] = await newsOf(server, 'Anna');
  expect(toAnna).toMatch('You have taken over');
});

test('whoever takes over an event hears of it across a block', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  const heirId = db.groupOwners.find({ groupId: G1 })[0]?.userId;
  // Makes sure that the one who takes over is also the one who blocks P1; otherwise the block
  // would play no part.
  expect(heirId).toBe(demoId('Anna'));
  await (await server.logIn('Anna')).call('user.block', demoId('P1'));
  await waysOut['who leaves'](server);
  expect(await newsOf(server, 'Anna')).toContainEqual(expect.stringMatching('You have taken over'));
});

test('whoever loses a ticket with their place in the group hears of it across a block', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  // Anna must be the event's host as well as the one who blocks and removes Omar, so that the
  // message has to cross that block.
  expect(server.context().db.events.get(breakfast)?.createdBy).toBe(demoId('Anna'));
  await anna.call('user.block', demoId('Omar'));
  const removal = { groupId: G1, userId: demoId('Omar'), teamIds: [T1], removeAsMember: true };
  await anna.call('v2:groups.removeUser', removal);
  expect(await newsOf(server, 'Omar')).toContain('You are no longer on the list');
});

test('a series of a unit goes on under its next admin, without a word', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  server.write((context) => {
    // The run now belongs to the unit T1 and not just to its host.
    db.events.update(run, { teamId: T1 });
    // P1 stays in the group, and has no more to say about what the unit organises.
    enterGroup(context, { groupId: G1, userId: demoId('P1'), teamId: demoId('T3') });
  });
  await (await server.logIn('Omar')).call('v2:events.join', { eventId: run });
  const before = await newsOf(server, 'Omar');
  await waysOut['who leaves'](server);
  // The lists are equal, so the change of host caused no message at all.
  expect(await newsOf(server, 'Omar')).toEqual(before);
  const cancelling = (await server.logIn('P1')).call('v2:events.cancel', { eventId: run });
  // Having created the event gives P1 no right to cancel it once they are out of the unit.
  expect(await outcome(cancelling)).toBe('not-allowed');

  // Far enough for the next date to be announced, and the invitation must bear the new host's
  // name.
  server.clock.advance(8 * DAY);
  expect(await newsOf(server, 'Omar')).toContain('Anna Berg invites you to an event');
  expect(db.events.get(run)?.createdBy).toBe(demoId('Anna'));
});

test('nor is it announced in the name of an admin whom the group has removed', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  server.write(() => db.events.update(run, { teamId: T1 }));
  await waysOut['who is removed'](server);
  // Removal from the group leaves P1 an admin of the unit. Choosing by unit role alone could
  // therefore still pick P1, which the invitation below rules out.
  expect(db.unitMemberships.has({ teamId: T1, userId: demoId('P1'), isAdmin: true })).toBe(true);
  server.clock.advance(8 * DAY);
  expect(await newsOf(server, 'Omar')).toContain('Anna Berg invites you to an event');
});

test('unread comments on an event go with the right to read them', async () => {
  const server = await startTestServer();
  // P7 comments last, so both Omar and P6 have an unread message about it before they go.
  for (const name of ['Omar', 'P6', 'P7']) {
    const comment = { itemType: 'Events', itemId: breakfast, message: 'Hello' } as const;
    await (await server.logIn(name)).call('v2:comments.create', comment);
  }
  await (await server.logIn('Omar')).call('v2:groups.leaveFromMany', { groupIds: [G1] });
  const removal = { groupId: G1, userId: demoId('P6'), teamIds: [T1], removeAsMember: true };
  await (await server.logIn('Anna')).call('v2:groups.removeUser', removal);
  const fromP7 = 'Finn Lien commented: Hello';
  // The two ways out differ: Omar left by himself and still has the message, while P6 was removed
  // by an organiser and has lost it.
  expect(await newsOf(server, 'Omar')).toContain(fromP7);
  expect(await newsOf(server, 'P6')).not.toContain(fromP7);
});

test('whoever goes with their unit hears once of each event', async () => {
  const server = await startTestServer();
  await (await server.logIn('P71')).call('v2:groups.removeCollab', { groupId: G1, teamId: T1 });
  const { items } = await (await server.logIn('P6')).call('notifications.list', {});
  const titles = items.map(({ title }) => title?.body);
  // Counts titles and not texts, so two differently worded messages about the same event would
  // fail too.
  expect(titles.filter((title) => title === 'Town walk')).toHaveLength(1);
});

test('what is still to come goes with its group, and whoever was going is told', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  // Gives breakfast a second group, while the run stays with G1 alone. This sets apart an event
  // that must go from one that must live on.
  server.write(() => db.events.update(breakfast, { groupIds: [G1, G4] }));
  await (await server.logIn('Omar')).call('v2:events.join', { eventId: run });
  await (await server.logIn('P71')).call('v2:groups.delete', { groupId: G1 });
  expect(await newsOf(server, 'Omar')).toContainEqual(expect.stringMatching('deleted the event'));
  expect(db.events.get(run)).toMatchObject({ removed: true });
  expect(db.events.get(breakfast)).toMatchObject({ removed: false, groupIds: [G4] });
  // The quiz is in the past, and deleting the group leaves it in place.
  expect(db.events.get(quiz)).toMatchObject({ removed: false });
});

// Each row gives the rest of the title, what happens to P1 before the group is deleted, and how
// P1's attempt to rename the quiz must end. The const assertion keeps the keys literal, so that
// they can index waysOut.
test.each([
  ['stays its host’s', [], 'ok'],
  ['does not come back to a host whom that had removed', ['who is removed'], 404],
] as const)('when a group is deleted, a past event %s', async (_, before, result) => {
  const server = await startTestServer();
  for (const way of before) await waysOut[way](server);
  await (await server.logIn('P71')).call('v2:groups.delete', { groupId: G1 });
  const p1 = await server.logIn('P1');
  const renaming = p1.call('v2:events.update', { eventId: quiz, name: 'Quiz', notify: false });
  expect(await outcome(renaming)).toBe(result);
});

test('what nobody looks after any more is cancelled, and guests hear it too', async () => {
  const server = await startTestServer();
  const { db, outbox } = server.context();
  const anna = await server.logIn('Anna');
  // A guest reached by number and without an account can only hear of it by text.
  const guest = { firstname: 'Tove', selectedValue: '+47 400 09 999' };
  await anna.call('v2:events.addUsersViaContacts', { eventId: breakfast, users: [guest] });
  // Without any group there is nobody to take the event over when Anna goes.
  server.write(() => db.events.update(breakfast, { groupIds: [] }));

  server.write((context) => deleteAccount(context, demoId('Anna')));
  expect(db.events.get(breakfast)?.isCancelled).toBe(true);
  const cancelled = 'The event is cancelled, since nobody looks after it any more';
  expect(await newsOf(server, 'Omar')).toContain(cancelled);
  // The number was typed with spaces but is stored without them, so the search uses the compact
  // form.
  const texts = outbox.sms.filter(({ phone }) => phone === '+4740009999');
  expect(texts.map(({ text }) => text)).toEqual([
    expect.stringContaining(cancelled),
    expect.stringContaining('/events/'),
  ]);
});

test('a series whose host went long ago ends at its next date', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  // Sets the host directly, so none of the handling for somebody leaving has run. The series
  // itself has to notice when its next date comes.
  server.write(() => db.events.update(run, { createdBy: demoId('P79') }));
  server.clock.advance(20 * DAY);
  // The array form also checks the length: there is one event, with its repetition ended, and no
  // new date.
  expect(db.events.find({ name: 'Morning run' })).toMatchObject([{ repeat: null }]);
});
