/*
 * Follows a unit through its time in a group: being added by an owner, having its permissions and
 * presentation set, and being taken out again. The tests look at the answer to the caller and also
 * at what reaches the people of the unit, such as notes, notifications and phone numbers. The last
 * ones compare the warning before a removal with what the removal does to members, requests,
 * invitations and events.
 */
import type { MethodArgs } from '@protocol';
import { demoId, outcome, startTestServer } from '../../testing';
import { setAdmin } from '../units';

const G1 = demoId('G1');
const T1 = demoId('T1');

test('an owner adds a unit; its contact comes in, and its other admins may follow', async () => {
  const server = await startTestServer();
  const [anna, p1, p2] = [
    await server.logIn('Anna'),
    await server.logIn('P1'),
    await server.logIn('P2'),
  ];
  const groupId = demoId('G2');
  // Anna makes each of these calls, and canContribute is the one permission sent, so canRequest
  // shows its default.
  const add = (unit: string, contact: string, canContribute = false) =>
    anna.call('v2:groups.addCollab', {
      groupId,
      teamId: demoId(unit),
      contact: demoId(contact),
      canContribute,
    });
  // Omar is not accepted as the contact of T1, and the unit is not added.
  expect(await outcome(add('T1', 'Omar'))).toBe(400);
  expect(await add('T1', 'P1')).toEqual([{ _id: T1 }]);
  // It is in already, which is what was wanted.
  expect(await add('T1', 'P1', true)).toEqual([{ _id: T1 }]);

  const { sharedWithGroups } = await p1.call('v2:groups.single', { groupId });
  // One entry after two successful calls: the second did not add the unit again, but its
  // canContribute did take effect.
  expect(sharedWithGroups).toMatchObject([
    { teamId: T1, contact: { _id: demoId('P1') }, canContribute: true, canRequest: false },
  ]);
  // The contact is in the group at once, while another admin of the unit merely learns that it was
  // added and can follow.
  const notes = async (client: typeof p1) => (await client.call('v2:users.listInvites', {})).items;
  expect(await notes(p1)).toMatchObject([{ isAddedToGroup: true }]);
  expect(await notes(p2)).toMatchObject([{ isAddedToCollab: true }]);
  expect((await p2.call('notifications.list', {})).items).toMatchObject([
    { body: { body: 'Anna Berg added Harbour Volunteers' } },
  ]);
});

test('adding a unit is no reason to learn the numbers of its other admins', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const [teamId, userId] = [demoId('T4'), demoId('P58')];
  // Gives the unit a second admin next to the contact P57. That person has not joined the group,
  // so their number must stay closed to Anna.
  server.write((context) => setAdmin(context, { teamId, userId }, true));
  const place = { groupId: demoId('G2'), teamId };
  await anna.call('v2:groups.addCollab', { ...place, contact: demoId('P57') });
  expect((await anna.follow('v2:users.single', { userId })()).phone).toBeNull();
});

test('owners set what a unit may do, its group admins how it presents itself', async () => {
  const server = await startTestServer();
  // Always acts on T1 in G1, so the rows below differ in who calls and what they send. The result
  // is 'ok' or the error code.
  const permit = async (
    name: string,
    fields: Partial<MethodArgs<'v2:groups.updateCollabPermissions'>[0]>,
  ) => {
    const client = await server.logIn(name);
    const place = { groupId: G1, teamId: T1 };
    return outcome(client.call('v2:groups.updateCollabPermissions', { ...place, ...fields }));
  };
  const idPorten = { idVerifications: ['ID_PORTEN_NO' as const] };
  // Written straight to the store, to give the group an owner who is also an admin of the unit.
  server.write(({ db }) =>
    db.groupOwners.insert({ groupId: G1, userId: demoId('P1'), joinedAt: new Date() }),
  );
  // The rows run in order on one server. P1 may not introduce the ID requirement but may send it
  // again once Anna has set it. P2 is then refused as contact with 'verification-required', which
  // would not happen without the earlier rows.
  const cases: [string, Parameters<typeof permit>[1], unknown][] = [
    ['Omar', { canRequest: false }, 'not-allowed'],
    ['Kari', { contact: demoId('P1') }, 'not-allowed'],
    ['P1', idPorten, 'not-allowed'],
    ['Anna', idPorten, 'ok'],
    ['P1', idPorten, 'ok'],
    ['Anna', { contact: demoId('Omar') }, 400],
    ['Anna', { contact: demoId('P2') }, 'verification-required'],
    ['Anna', { contact: demoId('P1'), requestDelay: -1 }, 'ok'],
  ];
  for (const [name, fields, result] of cases) {
    // Name and fields are repeated on both sides so that a failure shows which row it was.
    expect([name, fields, await permit(name, fields)]).toEqual([name, fields, result]);
  }

  const kari = await server.logIn('Kari');
  // Kari's calls go to her own unit unless told otherwise. The same description is accepted for T5
  // and refused for T1, which she does not manage.
  const present = (fields: object, teamId = demoId('T5'), groupId = G1) =>
    outcome(kari.call('v2:groups.updateCollabSettings', { groupId, teamId, ...fields }));
  expect(await present({ description: 'We sing', access: 20 })).toBe('ok');
  expect(await present({ description: 'We sing' }, T1)).toBe('not-allowed');
  const lise = await server.logIn('Lise');
  const joining = { groupId: G1, teams: [{ teamId: demoId('T5') }] };
  // Lise can ask to join through T5 after Kari's change of access above.
  expect(await outcome(lise.call('v2:groups.requestToJoin', joining))).toBe('ok');

  const anna = await server.logIn('Anna');
  // The same access value that passed for T5 in G1 is turned down with 409 for this unit in G4,
  // although an owner asks.
  const closed = { groupId: demoId('G4'), teamId: T1, access: 20 as const };
  expect(await outcome(anna.call('v2:groups.updateCollabSettings', closed))).toBe(409);
});

test('a unit takes out of the group what the warning has counted, and nothing else', async () => {
  const server = await startTestServer();
  const [anna, kari] = [await server.logIn('Anna'), await server.logIn('Kari')];
  const place = { groupId: G1, teamId: demoId('T5') };
  // Used before and after the removal. It must also work when the unit has already gone, so it
  // cannot depend on the unit being found.
  const warn = () => anna.call('v2:groups.removeCollabWarning', place);
  expect(await warn()).toMatchObject({
    membersCount: 5,
    unclosedRequestsCount: 1,
    closedRequestsCount: 1,
    invitesCount: 1,
    futureEventsCount: 1,
  });
  // Being group admin of the unit is not enough to take it out; that is left to owners.
  expect(await outcome(kari.call('v2:groups.removeCollab', place))).toBe('not-allowed');

  await anna.call('v2:groups.removeCollab', place);
  // The second call finds no unit and returns without doing anything, which is why nobody is told
  // twice.
  await anna.call('v2:groups.removeCollab', place);
  // Four of the counts fall to zero. The closed request stays at one, because a removal takes just
  // the unsolved ones.
  expect(await warn()).toMatchObject({
    membersCount: 0,
    unclosedRequestsCount: 0,
    closedRequestsCount: 1,
    invitesCount: 0,
    futureEventsCount: 0,
  });
  // Five members have left, and 50 faces remain of the 55 people Anna could see before.
  expect(await kari.call('v2:groups.single', { groupId: G1 })).toMatchObject({
    isMember: false,
    facesCount: 50,
  });
  expect((await kari.call('notifications.list', {})).items[0]).toMatchObject({
    title: { body: 'Woodside Neighbours' },
    body: { body: 'Park Choir is no longer in the group' },
  });
  // Once for the unit, once for its concert.
  const p65 = await server.logIn('P65');
  expect((await p65.call('notifications.list', {})).items).toHaveLength(2);
});

test('a series of events ends with its unit’s part in the group', async () => {
  const server = await startTestServer();
  const { db } = server.context();
  const place = { groupId: G1, teamId: demoId('T5') };
  const concert = db.events.find({ teamId: place.teamId, removed: false })[0]!;
  // One minute in the past, so the event itself has begun and only its repetition still lies
  // ahead.
  const began = new Date(server.context().now.getTime() - 60_000);
  const rule = 'RRULE:FREQ=DAILY';
  // A started event without a rule would be passed over by the removal. The daily rule is what
  // makes it count as something still to come.
  server.write(() => db.events.update(concert._id, { startDate: began, repeat: rule }));

  await (await server.logIn('Anna')).call('v2:groups.removeCollab', place);
  // What has begun is not cancelled: the event stays and loses its rule, so no further ones
  // follow.
  expect(db.events.get(concert._id)).toMatchObject({ removed: false, repeat: null });
});
