/*
 * Runs the groups feature against a test server with demo data, through the methods, followed
 * publications and badges that a client uses. Changes that are not themselves under test are made
 * with server.write, straight in the store, and what is being followed must then show them. The
 * tests cover who sees a group, what each role may do there, the badges, and what is announced
 * when somebody leaves. Each test starts its own server, so counts from one do not carry over to
 * another.
 */
import type { GroupRecord } from '@protocol';
import type { StoredInvite } from '../../store';
import {
  demoId,
  demoIds,
  followBadges,
  idsOf,
  outcome,
  startTestServer,
  type TestServer,
} from '../../testing';
import { leaveUnit } from '../units';
import { addInvite } from '../invites';
import { enterGroup } from './membership';

const G1 = demoId('G1');

/**
 * The person stands as their own inviter, for requests to join and invitations alike. The stored
 * invite is returned so that a test can change it later by its _id.
 */
const invite = (
  server: TestServer,
  kind: StoredInvite['kind'],
  person: string,
  group: string,
  unit: string,
) =>
  server.write((context) =>
    addInvite(context, {
      kind,
      groupId: demoId(group),
      teamId: demoId(unit),
      userId: demoId(person),
      invitedBy: demoId(person),
    }),
  );

test('a private group shows to members, admins of its units and the invited, while they are', async () => {
  const server = await startTestServer();
  const groupId = demoId('G4');
  const { _id } = invite(server, 'toGroup', 'Lise', 'G4', 'T1');
  // Seeing is checked in three ways that must agree: opening the group, liking it and finding it
  // in the list. The page size of 999 keeps a group from being absent merely because it is on a
  // later page.
  for (const [name, sees] of Object.entries({ P4: true, P2: true, Lise: true, Omar: false })) {
    const client = await server.logIn(name);
    expect([
      name,
      await outcome(client.call('v2:groups.single', { groupId })),
      await outcome(client.call('v2:users.like', { itemType: 'Groups', itemId: groupId })),
      idsOf(await client.call('v2:groups.list', { pageSize: 999 })).includes(groupId),
    ]).toEqual(sees ? [name, 'ok', 'ok', true] : [name, 'not-allowed', 404, false]);
  }

  // Lise liked the group in the loop above, which is why likedByUser is true here.
  const group = (await server.logIn('Lise')).follow('v2:groups.single', { groupId });
  expect(await group()).toMatchObject({
    likedByUser: true,
    faces: [],
    facesCount: 13,
    eventsCount: 0,
  });
  // The invite was all that let Lise see the group, so once its status changes the page she is
  // following must fail and not keep its last content.
  server.write(({ db }) => db.invites.update(_id, { status: 99 }));
  await expect(group()).rejects.toMatchObject({ error: 'not-allowed' });
});

test('each role gets its own flags, units and faces', async () => {
  const server = await startTestServer();
  // Lists the ids of the units for which a flag or count is truthy, so that a role's rights can be
  // written as one short string.
  const units = (
    group: GroupRecord,
    has: (unit: GroupRecord['sharedWithGroups'][number]) => unknown,
  ) => group.sharedWithGroups.filter(has).map(({ teamId }) => teamId);
  const cases = [
    // owner, may invite, units to set up, units to ask for, units whose people show
    ['Anna', true, true, 'T1, T3, T5', '', 'T1, T3, T5'],
    ['Kari', false, true, 'T5', 'T1, T3', 'T1, T3, T5'],
    ['Omar', false, false, '', 'T3', 'T1, T3'],
    ['P2', false, false, '', 'T1, T3', ''],
  ] as const;
  // The three strings left over in lists stand in the same order as the three filters below.
  for (const [name, canEdit, canInviteMembers, ...lists] of cases) {
    const group = await (await server.logIn(name)).call('v2:groups.single', { groupId: G1 });
    expect(group).toMatchObject({ canEdit, canInviteMembers, facesCount: 55 });
    expect([
      units(group, (unit) => unit.canUpdateSettings),
      units(group, (unit) => unit.canRequestToJoin),
      units(group, (unit) => unit.faces.length),
    ]).toEqual(lists.map(demoIds));
    // Of these four people, only P2 is offered a way in as admin, and only through T1.
    expect(units(group, (unit) => unit.canJoinAsAdmin)).toEqual(demoIds(name === 'P2' ? 'T1' : ''));
  }
});

test('an owner is pointed to a unit of their own only where it can be added', async () => {
  // All his units are of the first organisation.
  const erik = await (await startTestServer()).logIn('Erik');
  // Both groups are made by the same person with the same input except for the organisation, so
  // the organisation alone decides the flag.
  for (const organisation of ['O1', 'O2']) {
    const accountId = demoId(organisation);
    const made = { title: 'Kite day', accountId, visibility: 'PUBLIC' } as const;
    const group = { groupId: await erik.call('v2:groups.create', made) };
    const { canAddOwnUnit } = await erik.call('v2:groups.single', group);
    expect([organisation, canAddOwnUnit]).toEqual([organisation, organisation === 'O1']);
  }
});

test('an open group page follows membership and what is new', async () => {
  const server = await startTestServer();
  const lise = await server.logIn('Lise');
  // Followed before Lise is a member, so that the later expectations show the same page changing.
  const group = lise.follow('v2:groups.single', { groupId: G1 });
  expect(await group()).toMatchObject({ isMember: false, requestsCount: 0, newNoticesCount: 0 });

  server.write((context) =>
    enterGroup(context, { groupId: G1, teamId: demoId('T5'), userId: demoId('Lise') }),
  );
  expect(await group()).toMatchObject({
    isMember: true,
    canCreateNotice: false,
    eventsCount: 29,
    newNoticesCount: 26,
  });
  // Hiding one notice must lower the count by exactly that one, from 26 to 25.
  await lise.call('v2:notices.hide', { noticeId: demoId('N1') });
  expect(await group()).toMatchObject({ newNoticesCount: 25 });
});

test('the list for the push switches begins with the own groups', async () => {
  const omar = await (await startTestServer()).logIn('Omar');
  const [own, other] = (await omar.call('v2:groups.list', { page: 0, pageSize: 20 })).items;
  // Omar's own group comes first in spite of the titles' order, and carries the name of the unit
  // he is in it through.
  expect(own).toMatchObject({ _id: G1, isMember: true, team: { name: 'Harbour Volunteers' } });
  expect(other).toMatchObject({ title: 'Cliffside Walkers', isMember: false });
});

test('badges count the requests to join that a person may answer, and the checks and terms they owe', async () => {
  const server = await startTestServer();
  const badgesOf = async (name: string) => followBadges(await server.logIn(name));
  // These badges are followed before Sara asks to join, so the expected numbers include her
  // request only if the badges notice it.
  const [anna, kari, tor] = [await badgesOf('Anna'), await badgesOf('Kari'), await badgesOf('Tor')];
  invite(server, 'requestToJoin', 'Sara', 'G1', 'T5');

  expect(await anna('groupsRequestsToJoin')).toEqual({
    total: 4,
    groups: [{ groupId: G1, requestsToJoinCount: 4 }],
  });
  // Sara asked through T5. That leaves Kari with 1 request to answer where Anna has 4, and P2 with
  // none, so the count depends on who is looking.
  expect((await kari('groupsRequestsToJoin')).total).toBe(1);
  expect((await (await badgesOf('P2'))('groupsRequestsToJoin')).total).toBe(0);
  expect(await (await badgesOf('Hanna'))('teamsNewTerms')).toEqual({ new: 2 });
  expect(await anna('teamsNewTerms')).toEqual({ new: 0 });

  expect(await tor('userVerifications')).toMatchObject([
    { _id: 'ID_PORTEN_NO', groups: demoIds('G19, G20').map((_id) => ({ _id })) },
  ]);
  // Recording the check on the user must clear both groups from the badge at once, without a new
  // login.
  server.write(({ db, now }) => db.users.update(demoId('Tor'), { verifyByIdPorten: now }));
  expect(await tor('userVerifications')).toEqual([]);
});

test('leaving a unit ends what was entered through it, and tells of each', async () => {
  // One mock serves all three events, with a label as first argument, so a single call log shows
  // them and mockClear resets them together.
  const told = jest.fn();
  const server = await startTestServer({}, [
    {
      on: {
        leftUnit: (_, what) => told('unit', what),
        leftGroup: (_, what) => told('group', what),
        goneFromGroup: (_, what) => told('for good', what),
      },
    },
  ]);
  const { db } = server.context();
  const [userId, teamId, other] = [demoId('Omar'), demoId('T1'), demoId('T5')];
  // Omar is already in G1 through T1. The second way in through T5 makes it possible to end one
  // way without his leaving the group.
  server.write((context) => enterGroup(context, { groupId: G1, teamId: other, userId }));
  const through = () =>
    db.groupMemberships.find({ groupId: G1, userId }).map((each) => each.teamId);
  expect(through()).toEqual([teamId, other]);

  server.write((context) => leaveUnit(context, { teamId, userId }));
  expect(through()).toEqual([other]);
  expect(told.mock.calls).toContainEqual(['group', { groupId: G1, teamId, userId }]);
  expect(told.mock.calls).toContainEqual(['unit', { teamId, userId, isRemoved: false }]);
  const goneFromG1 = ['for good', { groupId: G1, userId, isRemoved: true }];
  expect(told.mock.calls).not.toContainEqual(goneFromG1);

  // Cleared so that the next expectation sees only what a second leaving of the same unit causes,
  // which must be nothing.
  told.mockClear();
  server.write((context) => leaveUnit(context, { teamId, userId }));
  expect(told).not.toHaveBeenCalled();

  // T5 is his last way in, so this time the group is gone for good. The isRemoved given here must
  // travel from leaving the unit, through leaveGroup, to that announcement.
  server.write((context) => leaveUnit(context, { teamId: other, userId, isRemoved: true }));
  expect(told.mock.calls).toContainEqual(goneFromG1);
});
