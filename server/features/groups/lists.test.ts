/*
 * Checks which groups the list methods return and in which order, for people with different roles
 * in the demo data. Expected results are written as short names that demoIds turns into ids, so
 * each string fixes content and order at once.
 */
import type { MethodArgs } from '@protocol';
import { demoId, demoIds, idsOf, startTestServer } from '../../testing';

test('each list holds its groups by title', async () => {
  const anna = await (await startTestServer()).logIn('Anna');
  const lists = {
    'v2:groups.listLikes': 'G8, G7',
    'v2:groups.listForAdmin': 'G2, G3, G5, G4, G1',
  } as const;
  for (const [name, groups] of Object.entries(lists)) {
    const list = await anna.call(name as keyof typeof lists, { limit: 6 });
    expect([name, idsOf(list)]).toEqual([name, demoIds(groups)]);
  }

  const plain = { excludeForAdmin: true, limit: 6 };
  const asMember = await anna.call('v2:groups.listForUser', plain);
  // The page stops at the limit of 6 while total counts all 7 matches. With the 5 groups of
  // listForAdmin above, that makes the 12 expected below without the filter.
  expect([asMember.items.length, asMember.total]).toEqual([6, 7]);
  expect((await anna.call('v2:groups.listForUser', {})).total).toBe(12);
});

test('the groups of a unit, and those to which its admin may invite', async () => {
  const anna = await (await startTestServer()).logIn('Anna');
  const list = (canInviteMembers: boolean) =>
    anna.call('v2:teams.listGroups', { teamId: demoId('T3'), canInviteMembers });
  expect(idsOf(await list(false))).toEqual(demoIds('G3, G5, G4, G18, G1'));
  // G18 drops out because Anna is no group admin for the unit there, though she sees the group.
  expect(idsOf(await list(true))).toEqual(demoIds('G3, G5, G4, G1'));
  // The organisation of the first allows no help requests.
  expect((await list(true)).items.map(({ canContribute }) => canContribute)).toEqual([
    false,
    true,
    true,
    true,
  ]);
});

test('discovery shows what a person could join, near the place they look at', async () => {
  const server = await startTestServer();
  const discover = { excludeForAdmin: true, excludeForUser: true };
  // A box around one city, which only G17 and G16 of the eight groups found without a place lie
  // in.
  const bergen = { north: 60.5, south: 60.3, west: 5.2, east: 5.5 };
  const cases: [string, MethodArgs<'v2:groups.list'>[0], string][] = [
    ['Anna', { ...discover, lat: 0, lon: 0, box: {} }, 'G20, G15, G14, G13, G19, G18, G17, G16'],
    ['Anna', { ...discover, box: bergen }, 'G17, G16'],
    ['Anna', { ...discover, lat: 59.7, lon: 10.8 }, 'G20, G15, G14, G13, G19'],
    ['Anna', { ...discover, keyword: 'CIRCLE' }, 'G15, G13'],
    // Only who administers the unit finds a group that is closed to others.
    ['Lise', { ...discover, keyword: 'kitchen' }, ''],
    ['Lise', { keyword: 'sports' }, 'G3'],
    ['Lise', { ids: demoIds('G14, G4, G1'), limit: 999, pageSize: 999 }, 'G14, G1'],
    ['Lise', { ids: [] }, ''],
  ];
  // The cases also show that zero coordinates with an empty box exclude nothing, that G4 stays
  // hidden from Lise even when asked for by id, and that an empty list of ids finds nothing where
  // leaving it out would not filter.
  for (const [name, filter, groups] of cases) {
    const list = await (await server.logIn(name)).call('v2:groups.list', filter);
    expect([name, filter, idsOf(list)]).toEqual([name, filter, demoIds(groups)]);
  }
});
