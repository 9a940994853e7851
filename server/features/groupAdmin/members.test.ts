/*
 * Checks who sees whom in the member lists of a group, what a viewer may take away from a person,
 * and how admins of a unit are added. Each test starts its own server, so changes to units and
 * people do not leak from one test to the next. The expected counts and ids rest on the demo data
 * of one group.
 */
import type { MethodArgs } from '@protocol';
import { demoId, demoIds, idsOf, outcome, startTestServer } from '../../testing';

const groupId = demoId('G1');

test('members are searched, filtered and sorted; a closed unit shows its people to few', async () => {
  const server = await startTestServer();
  const list = async (name: string, filter: Partial<MethodArgs<'v2:groups.listMembers'>[0]>) =>
    (await server.logIn(name)).call('v2:groups.listMembers', { groupId, ...filter });

  const forAnna = await list('Anna', { keyword: 'ada' });
  expect([idsOf(forAnna), forAnna.data]).toEqual([
    demoIds('P1, P21, P41'),
    { visibleMembersCount: 55, hiddenMembersTeams: [] },
  ]);
  // Omar sees 50 people where Anna sees 55, and T5 is named as the unit behind the difference. The
  // visible count ignores the filter: nine rows match, yet it stays at 50.
  const forOmar = await list('Omar', { teams: demoIds('T3, T5'), sort: 'LAST_SEEN_DESC' });
  expect([forOmar.total, idsOf(forOmar).at(-1), forOmar.data]).toEqual([
    9,
    demoId('P51'),
    { visibleMembersCount: 50, hiddenMembersTeams: [{ _id: demoId('T5'), name: 'Park Choir' }] },
  ]);
  // An empty list of teams filters nothing, so the empty result comes from asking for a page
  // beyond his last one.
  expect((await list('Omar', { teams: [], page: 3 })).items).toEqual([]);
  // Some of its people are in the group through another unit as well.
  const woodside = { groupId, teamId: demoId('T3') };
  server.write(({ db }) => {
    db.collaborations.update(db.collaborations.findOne(woodside)!._id, { showMembers: false });
  });
  // Those who are also in through another unit stay visible to Omar, but asking for the closed
  // unit must not reveal that they belong to it. Hence zero, not a handful.
  expect((await list('Omar', { teams: [woodside.teamId] })).total).toBe(0);
  expect(await list('Lise', {})).toMatchObject({ total: 0, data: { visibleMembersCount: 0 } });

  const anna = await server.logIn('Anna');
  const admins = await anna.call('v2:groups.listAdmins', { groupId });
  expect(idsOf(admins).sort()).toEqual(demoIds('Anna, Kari, P1, P47, P71').sort());
  // With teams given, the list of admins keeps those who administer that very unit, which here
  // leaves two of the five.
  expect(
    idsOf(await anna.call('v2:groups.listAdmins', { groupId, teams: [demoId('T3')] })),
  ).toEqual(demoIds('Anna, P47'));
  expect(idsOf(await anna.call('v2:groups.listOwners', { groupId })).sort()).toEqual(
    demoIds('Anna, P71').sort(),
  );
});

test('a row offers what its viewer may take away, and the call holds to it', async () => {
  const server = await startTestServer();
  // Reads the offer from the viewer's own member list, with a page large enough to hold everybody.
  // A person who is not listed gives two undefined values, which match no row of the table.
  const options = async (viewer: string, person: string) => {
    const client = await server.logIn(viewer);
    const { items } = await client.call('v2:groups.listMembers', { groupId, pageSize: 999 });
    const { removeUserOptions } = items.find(({ _id }) => _id === demoId(person)) ?? {};
    return [
      removeUserOptions?.permissions.join(' '),
      removeUserOptions?.teams.map(({ _id }) => _id),
    ];
  };
  // Viewer, person, expected permissions, expected units. P5 is in through T1 and T3: Anna owns
  // the group and may end both, while P1 manages T1 alone and gets RemovePermitted for that one.
  // P71 owns the group without coming through a unit, so Anna is offered the role and no units.
  const cases: [string, string, string, string][] = [
    ['Anna', 'P5', 'RemoveAll', 'T1, T3'],
    ['Anna', 'P71', 'RemoveOwner', ''],
    ['P71', 'Anna', 'RemoveOwner RemoveAll', 'T1, T3'],
    ['P1', 'P5', 'RemovePermitted', 'T1'],
    ['P1', 'P6', 'RemoveAll', 'T1'],
    ['P1', 'Anna', 'RemovePermitted', 'T1'],
    ['P1', 'P1', '', ''],
    ['Omar', 'P6', '', ''],
  ];
  for (const [viewer, person, permissions, teams] of cases) {
    // Viewer and person stand on both sides so that a failing row names itself.
    expect([viewer, person, ...(await options(viewer, person))]).toEqual([
      viewer,
      person,
      permissions,
      demoIds(teams),
    ]);
  }

  const remove = async (viewer: string, person: string, teams: string, ways: object) =>
    outcome(
      (await server.logIn(viewer)).call('v2:groups.removeUser', {
        groupId,
        userId: demoId(person),
        teamIds: demoIds(teams),
        ...ways,
      }),
    );
  const asMember = { removeAsMember: true };
  // One unit outside the viewer's reach refuses the whole call. Nothing is taken away on the way,
  // since T1 can still be removed two calls later.
  expect(await remove('P1', 'P5', 'T1, T3', asMember)).toBe('not-allowed');
  expect(await remove('Omar', 'P5', 'T1', asMember)).toBe('not-allowed');
  expect(await remove('P1', 'P5', 'T1', asMember)).toBe('ok');
  expect(await options('Anna', 'P5')).toEqual(['RemoveAll', demoIds('T3')]);
  expect(await remove('Anna', 'P71', '', { removeAsOwner: true })).toBe('ok');
  // With P71's role gone Anna is the last owner, and this call does not let her drop the role.
  expect(await remove('Anna', 'Anna', '', { removeAsOwner: true })).toBe(409);
});

test('admins of a unit come in as its group admins, and hear of it', async () => {
  const server = await startTestServer();
  const [anna, p2] = [await server.logIn('Anna'), await server.logIn('P2')];
  const add = (people: string) =>
    outcome(
      anna.call('v2:groups.addAdmins', {
        groupId,
        teamId: demoId('T1'),
        userIds: demoIds(people),
      }),
    );
  // P3 is no admin of the unit, so P2 is not added either: the call takes everybody or nobody.
  expect(await add('P2, P3')).toBe(400);
  expect(await add('P1, P2')).toBe('ok');
  expect(await p2.call('v2:groups.single', { groupId })).toMatchObject({ isAdmin: true });
  expect(await p2.call('v2:users.listInvites', {})).toMatchObject({
    total: 1,
    items: [{ isAddedToGroup: true, canDismiss: true }],
  });
  // The note about having been added can be put away like an invitation, and then no longer
  // counts.
  const [note] = (await p2.call('v2:users.listInvites', {})).items;
  await p2.call('v2:groups.hideInvite', { inviteId: note?._id ?? '' });
  expect((await p2.call('v2:users.listInvites', {})).total).toBe(0);
});
