/*
 * Runs the ways into and out of a group against a test server with demo data: open units, requests
 * that wait for an answer, withdrawal and leaving. Each test starts its own server, so what one
 * changes is not seen by the next, but within a test the steps build on each other. Expected
 * refusals are turned into values by outcome. The other calls stand bare, so a refusal there fails
 * the test.
 */
import type { MethodArgs } from '@protocol';
import {
  demoId,
  demoIds,
  followBadges,
  idsOf,
  outcome,
  startTestServer,
  type TestClient,
} from '../../testing';
import { enterUnit } from '../units';

/**
 * One entry of the teams list: the unit, with the consent and the message that go with it.
 */
type Wish = MethodArgs<'v2:groups.requestToJoin'>[0]['teams'][number];

/**
 * Asks for a single unit at a time. The method throws when all its units refuse, so here that one
 * unit's refusal becomes the answer of the call.
 */
const ask = (client: TestClient, group: string, unit: string, more: Partial<Wish> = {}) =>
  client.call('v2:groups.requestToJoin', {
    groupId: demoId(group),
    teams: [{ teamId: demoId(unit), ...more }],
  });

test('a unit lets people in as it says, after its terms and its identity check', async () => {
  const server = await startTestServer();
  const agreed = { agreedToTeamTerms: true };
  // The columns are person, group, unit, what is added to the wish, and the expected outcome. The
  // rows share one server and run in order, so Lise is first refused at T13 for want of consent
  // and then let in with it.
  const cases: [string, string, string, Partial<Wish>, unknown][] = [
    ['Lise', 'G14', 'T12', {}, 'ok'],
    ['Lise', 'G14', 'T11', {}, 'not-allowed'],
    ['Lise', 'G17', 'T13', {}, 'terms-required'],
    ['Lise', 'G17', 'T13', agreed, 'ok'],
    ['Lise', 'G19', 'T10', agreed, 'verification-required'],
    ['Anna', 'G19', 'T10', agreed, 'ok'],
    ['Lise', 'G6', 'T4', {}, 'not-allowed'],
    ['P57', 'G6', 'T4', {}, 'ok'],
    ['Anna', 'G18', 'T3', agreed, 'ok'],
    ['Lise', 'G21', 'T11', {}, 'not-allowed'],
  ];
  for (const [name, group, unit, more, result] of cases) {
    const client = await server.logIn(name);
    const answer = await outcome(ask(client, group, unit, more));
    const place = { userId: demoId(name), groupId: demoId(group), teamId: demoId(unit) };
    // An answer of ok is not enough, since a request that merely waits is answered the same way.
    // The store tells whether the person is really in.
    const isIn = server.context().db.groupMemberships.has(place);
    // The row's own names are compared as well, so that a failure shows which case it was.
    expect([name, group, unit, answer, isIn]).toEqual([name, group, unit, result, result === 'ok']);
  }
  const lise = await server.logIn('Lise');
  // Getting into a group through a unit puts the person into the unit too: T12 and T13 come from
  // Lise's two rows that end in ok.
  expect((await lise.me()).teams.map(({ _id }) => _id)).toEqual(demoIds('T12, T13'));
});

test('a request to join waits for the unit’s group admins and the owners', async () => {
  const server = await startTestServer();
  const [lise, anna, p1, kari] = [
    await server.logIn('Lise'),
    await server.logIn('Anna'),
    await server.logIn('P1'),
    await server.logIn('Kari'),
  ];
  const groupId = demoId('G1');
  const toAnswer = followBadges(p1);
  const requests = async (client: TestClient, filter = 'NEW_INVITES' as const) =>
    (await client.call('v2:groups.listRequestsToJoin', { groupId, filter })).items;
  const group = lise.follow('v2:groups.single', { groupId });
  // The demo data may hold requests already, so later counts are compared with this one and not
  // with a fixed number.
  const waiting = (await requests(p1)).length;

  await ask(lise, 'G1', 'T1', { agreedToTeamTerms: true, message: 'Hello!' });
  // Asking again without a message keeps the earlier words, which is why Hello! is still expected
  // below.
  await ask(lise, 'G1', 'T1', { agreedToTeamTerms: true });
  const [first] = await requests(p1);
  expect(first).toMatchObject({ message: 'Hello!' });
  await ask(lise, 'G1', 'T1', { agreedToTeamTerms: true, message: 'Hello again!' });
  const [request] = await requests(p1);
  expect(request).toMatchObject({ user: { firstname: 'Lise' }, message: 'Hello again!' });
  // Three calls have made one request, because askToJoin updates the open one instead of adding
  // another.
  expect((await requests(p1)).length).toBe(waiting + 1);
  expect((await toAnswer('groupsRequestsToJoin')).total).toBe(waiting + 1);
  // Kari may not answer requests here; she gets an empty list, not a refusal.
  expect(await requests(kari)).toEqual([]);
  expect((await group()).userPendingRequestsToJoin).toMatchObject([{ _id: request?._id }]);
  expect(idsOf(await lise.call('v2:groups.listForUserPending', {}))).toEqual([groupId]);
  expect(await lise.call('v2:users.listInvites', {})).toMatchObject({
    items: [{ isRequestToJoin: true, group: { _id: groupId } }],
  });
  const [news] = (await anna.call('notifications.list', {})).items;
  // The same address that hrefOf builds for a request to join.
  const href = `/groups/${groupId}/membershipRequests/${request?._id}`;
  expect(news).toMatchObject({ body: { body: 'Lise Dahl wants to join' }, payload: { href } });

  const answer = { inviteId: request?._id ?? '' };
  // Two different refusals: Kari cannot see the request, so for her it does not exist, while Lise
  // sees her own but may not answer it.
  expect(await outcome(kari.call('v2:groups.acceptRequestToJoin', answer))).toBe(404);
  expect(await outcome(lise.call('v2:groups.acceptRequestToJoin', answer))).toBe('not-allowed');
  // A rejected one can still be accepted, an accepted one no longer be rejected.
  await p1.call('v2:groups.declineRequestToJoin', answer);
  // A declined request leaves the asker's pending list, though its row stays and can be accepted
  // next.
  expect((await group()).userPendingRequestsToJoin).toEqual([]);
  await anna.call('v2:groups.acceptRequestToJoin', answer);
  expect(await outcome(anna.call('v2:groups.declineRequestToJoin', answer))).toBe(409);
  expect(await group()).toMatchObject({ isMember: true, userPendingRequestsToJoin: [] });
  // The array must match in length too, so Lise has this one notification and no other.
  expect((await lise.call('notifications.list', {})).items).toMatchObject([
    { body: { body: 'You are now a member' } },
  ]);

  // Clearing it off the list leaves the person in.
  await p1.call('v2:groups.deleteInvite', answer);
  expect(await group()).toMatchObject({ isMember: true });
});

test('whoever has got in waits for nobody else', async () => {
  const server = await startTestServer();
  const [lise, anna] = [await server.logIn('Lise'), await server.logIn('Anna')];
  const group = lise.follow('v2:groups.single', { groupId: demoId('G1') });
  // Two open requests for the same group, one through each unit.
  for (const unit of ['T1', 'T3']) await ask(lise, 'G1', unit, { agreedToTeamTerms: true });
  const [request] = (await group()).userPendingRequestsToJoin;
  const toAnswer = followBadges(anna);
  const before = (await toAnswer('groupsRequestsToJoin')).total;

  await anna.call('v2:groups.acceptRequestToJoin', { inviteId: request?._id ?? '' });
  expect(await group()).toMatchObject({ isMember: true, userPendingRequestsToJoin: [] });
  // Accepting one request takes two off the count, since settleOpenInvites also ends the one
  // through the other unit.
  expect((await toAnswer('groupsRequestsToJoin')).total).toBe(before - 2);
});

test('people withdraw a request, and leave a group unit by unit or altogether', async () => {
  const server = await startTestServer();
  const lise = await server.logIn('Lise');
  await ask(lise, 'G15', 'T11');
  const [request] = (await lise.call('v2:users.listInvites', {})).items;
  await lise.call('v2:groups.deleteInvite', { inviteId: request?._id ?? '' });
  // Withdrawing the same request a second time must go through without a refusal.
  await lise.call('v2:groups.deleteInvite', { inviteId: request?._id ?? '' });
  expect((await lise.call('v2:users.listInvites', {})).total).toBe(0);

  const p5 = await server.logIn('P5');
  // Each call gives up every role, so what is left afterwards depends on the units alone.
  const everything = { removeAsAdmins: true, removeAsMember: true, removeAsOwner: true };
  const leave = (teams: string) =>
    p5.call('v2:groups.leave', { groupId: demoId('G1'), teamIds: demoIds(teams), ...everything });
  const isMember = async () =>
    (await p5.call('v2:groups.single', { groupId: demoId('G1') })).isMember;
  // P5 is still in through T3 after this, and stops being a member only when that unit is left as
  // well.
  await leave('T1, T5');
  expect(await isMember()).toBe(true);
  await leave('T3');
  expect(await isMember()).toBe(false);
  // Two units remain in the person's own list, so leaving the group does not empty it.
  expect((await p5.me()).teams).toHaveLength(2);

  const tor = await server.logIn('Tor');
  await tor.call('v2:groups.leaveFromMany', { groupIds: demoIds('G19, G20, G1') });
  expect((await tor.call('v2:groups.listForUser', {})).total).toBe(0);
  // Once the groups are left, no identity check is asked for any more.
  expect(await followBadges(tor)('userVerifications')).toEqual([]);
});

test('nothing that was left open brings somebody back into a unit', async () => {
  const server = await startTestServer();
  const [anna, p77] = [await server.logIn('Anna'), await server.logIn('P77')];
  const teamId = demoId('T1');
  // Written straight into the store, so that P77 has a unit to leave without going through a
  // request.
  server.write((context) => enterUnit(context, { teamId, userId: demoId('P77') }));
  await p77.call('v2:teams.leave', { teamId });
  // Rejected before, and until now still there to be accepted.
  const request = { inviteId: demoId('I21') };
  // A declined request can otherwise still be accepted, so the 404 shows that leaving the unit has
  // put an end to it.
  expect(await outcome(anna.call('v2:groups.acceptRequestToJoin', request))).toBe(404);
});
