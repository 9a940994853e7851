/*
 * Checks the lists of members and admins as different people see them. A viewer without the right
 * gets an empty list rather than an error, so the tests compare totals. The demo data supplies the
 * units and people, and one setting is changed directly in the store.
 */
import type { MethodArgs } from '@protocol';
import { demoId, demoIds, idsOf, startTestServer } from '../../testing';

test('a unit’s people show to its admins, its members and the owners of its groups', async () => {
  const server = await startTestServer();
  const teamId = demoId('T5');
  const count = async (name: string, list: 'v2:teams.listMembers' | 'v2:teams.listAdmins') =>
    (await (await server.logIn(name)).call(list, { teamId })).total;
  for (const [name, members, admins] of [
    ['Kari', 7, 1],
    ['P65', 7, 1],
    ['Anna', 7, 1],
    ['Omar', 0, 0],
  ] as const) {
    expect([
      name,
      await count(name, 'v2:teams.listMembers'),
      await count(name, 'v2:teams.listAdmins'),
    ]).toEqual([name, members, admins]);
  }
  server.write(({ db }) => db.units.update(teamId, { hideMembersList: true }));
  // P65 is an ordinary member, so hiding the list takes the total from 7 to 0.
  expect(await count('P65', 'v2:teams.listMembers')).toBe(0);
  // She is about to choose a contact person for her group.
  const [omar, anna] = [await server.logIn('Omar'), await server.logIn('Anna')];
  expect((await anna.call('v2:teams.listAdmins', { teamId: demoId('T6') })).total).toBe(1);
  expect((await omar.call('v2:teams.listAdmins', { teamId: demoId('T6') })).total).toBe(0);
});

test('members are filtered and sorted, and say what may be done with them', async () => {
  const anna = await (await startTestServer()).logIn('Anna');
  // Each row has a filter and the first three people expected. An empty list of groups filters
  // nothing.
  const cases: [Partial<MethodArgs<'v2:teams.listMembers'>[0]>, string][] = [
    [{ groups: demoIds('G4'), excludeAdmins: true, sort: 'LAST_SEEN_DESC' }, 'P4, P5, P6'],
    [{ groups: [], sort: 'LAST_SEEN_ASC' }, 'P3, P43, P42'],
    [{ keyword: 'ada' }, 'P1, P21, P41'],
  ];
  for (const [filter, first] of cases) {
    const list = await anna.call('v2:teams.listMembers', { teamId: demoId('T1'), ...filter });
    // The filter stands on both sides so that a failing row shows which one it was.
    expect([filter, idsOf(list).slice(0, 3)]).toEqual([filter, demoIds(first)]);
  }
  const admins = await anna.call('v2:teams.listAdmins', { teamId: demoId('T2') });
  // Demotion is not offered here, since she is the only admin of T2.
  expect(admins.items).toMatchObject([{ isAdmin: true, canBeDemoted: false, groupsCount: 0 }]);
});
