/*
 * Checks who gets to see which events, and how much of an event's record. Some tests go through
 * the server's methods as a logged-in person, while others call upcomingEvents and eventRecord
 * directly.
 */
import { demoId, demoIds, idsOf, outcome, startTestServer, type TestServer } from '../../testing';
import { eventRecord } from './record';
import { upcomingEvents } from './rights';

/**
 * Builds the record as this person would get it, by placing them in the context instead of logging
 * them in.
 */
function recordFor(server: TestServer, name: string, event: string) {
  const context = server.context();
  const { db } = context;
  return eventRecord(
    { ...context, user: db.users.require(demoId(name)) },
    db.events.require(demoId(event)),
  );
}

test('an event outside any group is its unit’s alone, and a blocked one is gone', async () => {
  const server = await startTestServer();
  const eventId = demoId('E31');
  const listedFor = (name: string) =>
    idsOf({ items: upcomingEvents(server.context(), demoId(name)) });
  // To somebody without access the event answers as if it didn't exist.
  expect(await outcome((await server.logIn('Anna')).call('v2:events.report', { eventId }))).toBe(
    404,
  );
  expect(listedFor('P72')).toEqual(demoIds('E30, E31'));

  await (await server.logIn('P72')).call('v2:events.block', { eventId });
  expect(listedFor('P72')).toEqual(demoIds('E30'));
});

test('a card tells the count to all, hidden attendees to organisers, and tickets to who took them', async () => {
  const server = await startTestServer();
  const holders = (name: string) =>
    recordFor(server, name, 'E34').tickets.map(({ user }) => user.firstname);

  expect(recordFor(server, 'Omar', 'E22')).toMatchObject({
    participantCount: 3,
    participantFaces: [{ _id: 'hidden' }],
    canEdit: false,
  });
  // The same event read by Kari, who gets the real faces.
  expect(idsOf({ items: recordFor(server, 'Kari', 'E22').participantFaces })).toEqual(
    demoIds('P10-P12'),
  );
  expect(recordFor(server, 'Anna', 'E34').participantCount).toBe(45);
  // P5 sees the three tickets, while Anna gets an empty list although her count is 45.
  expect(['P5', 'Anna'].map(holders)).toEqual([['Daniel', 'Liv', 'Max'], []]);
});

test('a public event is shown to everybody for as long as its group is', async () => {
  const server = await startTestServer();
  const [anna, lise] = [await server.logIn('Anna'), await server.logIn('Lise')];
  const featured = async () => idsOf(await lise.call('v2:events.listFeatured', {}));
  expect(await featured()).toEqual(demoIds('E20, E30'));
  // Only E20 disappears with its group; E30 doesn't depend on G1.
  await anna.call('v2:groups.update', { groupId: demoId('G1'), visibility: 'PRIVATE' });
  expect(await featured()).toEqual(demoIds('E30'));
});
