/*
 * Tries out blocking, the rule on contact data and the address book lookup against a test server
 * with demo people. Some tests go through client calls, others ask maySeeContactData directly on
 * the server's store. The expected names, numbers and refusals rest on the demo data, so a change
 * there can break them.
 */
import { demoId, outcome, startTestServer } from '../../testing';
import { maySeeContactData } from './privacy';

test('blocks are one’s own, count once, and show a number only to those who may see it', async () => {
  const server = await startTestServer();
  const [anna, maria] = [await server.logIn('Anna'), await server.logIn('Maria')];
  const block = (name: string) => outcome(anna.call('user.block', demoId(name)));
  const blocked = async (client = anna) => (await client.call('v2:users.listBlocked', {})).items;
  // The calls start together. Omar's second block is answered like the first but adds no row, Anna
  // cannot block herself, and 'G1' is the id of a group, so no user is found.
  const outcomes = await Promise.all(['Omar', 'Omar', 'Lise', 'Anna', 'P79', 'G1'].map(block));
  expect(outcomes).toEqual(['ok', 'ok', 'ok', 400, 404, 404]);
  // Sorted by name, not by time of blocking: Lise was blocked after Omar and still comes first.
  expect(await blocked()).toMatchObject([
    { firstname: 'Lise', phone: null },
    { firstname: 'Omar', phone: { number: '+4740000003' } },
  ]);

  // P58 was not on the list, and unblocking him passes all the same.
  for (const name of ['Omar', 'P58']) await anna.call('user.unblock', demoId(name));
  expect(await blocked()).toMatchObject([{ firstname: 'Lise' }]);
  expect(await blocked(maria)).toHaveLength(2);
});

test('contact data goes to owners and admins over a person, not to their equals', async () => {
  const { db } = (await startTestServer()).context();
  const cases: [viewer: string, person: string, sees: boolean][] = [
    ['P71', 'Omar', true],
    ['P2', 'Omar', true],
    ['Kari', 'Omar', false],
    ['Omar', 'Anna', false],
  ];
  for (const [viewer, person, sees] of cases) {
    // The viewer's name stands on both sides so that a failure shows which case broke.
    expect([viewer, maySeeContactData(db, demoId(viewer), demoId(person))]).toEqual([viewer, sees]);
  }
});

test('a request to join shows the number to the unit’s admins in the group, and to no other', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  const lise = await server.logIn('Lise');
  const sees = (viewer: string) => maySeeContactData(db, demoId(viewer), demoId('Lise'));
  expect(['Anna', 'P1', 'P2'].map(sees)).toEqual([false, false, false]);

  await lise.call('v2:groups.requestToJoin', {
    groupId: demoId('G1'),
    teams: [{ teamId: demoId('T1'), agreedToTeamTerms: true }],
  });
  // P2 stays out, neither owning the group nor being an admin of the unit who is in the group with
  // it.
  expect(['Anna', 'P1', 'P2'].map(sees)).toEqual([true, true, false]);
});

test('an address book comes back in its order, with the accounts behind its numbers', async () => {
  const anna = await (await startTestServer()).logIn('Anna');
  const names = { company: '', firstname: 'A', middlename: '', lastname: '' };
  const contacts = [['*100#', '400 00 003'], ['+47 400 00 099'], []].map((phoneNumbers, index) => ({
    ...names,
    _id: String(index),
    phoneNumbers,
  }));
  // '*100#' cannot be read as a phone number and stays as typed. toEqual overlooks undefined, so
  // contacts without an account need no tuvoUserId here.
  expect(await anna.call('user.matchContacts', 'no', contacts)).toEqual([
    { ...contacts[0], phoneNumbers: ['*100#', '+4740000003'], tuvoUserId: demoId('Omar') },
    { ...contacts[1], phoneNumbers: ['+4740000099'] },
    contacts[2],
  ]);
  // 'XX' is no country, so the national number cannot be read and Omar is not found.
  expect((await anna.call('user.matchContacts', 'XX', contacts))[0]).toEqual(contacts[0]);

  // One number more than the limit, all in a single contact.
  const endless = { ...names, _id: 'x', phoneNumbers: Array<string>(10_001).fill('1') };
  expect(await outcome(anna.call('user.matchContacts', 'no', [endless]))).toBe(400);
});
