/*
 * Checks the demo data through a running test server. The first test compares the stored tables
 * with fixed ids and counts, the second starts the server at awkward moments and asks through the
 * API, and the third removes one part and restarts. The expected values follow from the demo
 * tables, so a change of rows there can mean a change here.
 */
import { groupIdsOf, rightsIn } from '../features/groups';
import { DAY, HOUR, later } from '../lib/clock';
import { dayIn } from '../lib/localTime';
import { demoId, demoIds, startTestServer } from '../testing';

test('the tables give the people the places that the journeys count on', async () => {
  const { db } = (await startTestServer()).context();
  const anna = demoId('Anna');
  // Sorted, so the comparison does not depend on the order in which the groups are found.
  const annasGroups = (role: 'isOwner' | 'isAdmin' | 'isMember') =>
    groupIdsOf(db, anna)
      .filter((id) => rightsIn(db, db.groups.require(id), anna)[role])
      .sort();
  const inMainGroup = db.users
    .find({})
    .filter(({ _id }) => groupIdsOf(db, _id).includes(demoId('G1')));
  // A unit without terms counts as version null, so a membership that has accepted nothing is up
  // to date there.
  const behindWithTerms = db.unitMemberships
    .find({})
    .filter(
      (one) =>
        one.acceptedAgreementVersion !== (db.units.require(one.teamId).terms?.version ?? null),
    );

  // Anna created G1 to G3. G2 has no units and is missing from the admin list, while G6 to G12
  // have only T4.
  expect(annasGroups('isOwner')).toEqual(demoIds('G1-G3'));
  expect(annasGroups('isAdmin')).toEqual(demoIds('G1, G3-G5'));
  expect(annasGroups('isMember')).toEqual(demoIds('G1-G12'));
  // The three units of G1 bring 42, 7 and 5 different people, which makes 54; P71 comes in as an
  // owner.
  expect(inMainGroup).toHaveLength(55);
  expect(db.unitMemberships.find({ teamId: demoId('T1') })).toHaveLength(45);
  // Hanna stands here twice because each of her two memberships is behind.
  expect(behindWithTerms.map(({ userId }) => userId)).toEqual(demoIds('Hanna, Hanna'));
  expect(db.users.get(demoId('P21'))).toMatchObject({ firstname: 'Ada', lastname: 'Dalen' });
  // The last row of the groups table: a row put in before it shifts the number and fails here.
  expect(db.groups.get(demoId('G34'))?.title).toBe('Winter Drivers');
  expect(db.units.get(demoId('T30'))?.name).toBe('Quilt Makers');
});

// The first moment is still Sunday in UTC and leaves only twenty minutes of the day behind it. The
// last leaves eighty minutes ahead, and two hours later it is another year.
test.each([
  ['2027-02-01T00:20+01:00', 'a Monday'],
  ['2027-01-10T20:30+01:00', 'a Sunday evening'],
  ['2026-12-31T22:40+01:00', 'the last evening of a year'],
])('whoever starts at %s, %s, finds work, hours to submit and a pass', async (moment) => {
  const now = new Date(moment);
  const server = await startTestServer({}, [], now);
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  // Reaches a day to each side, so isToday still has to pick out the rows of the same day in Oslo.
  const today = { fromDate: later(now, -DAY), toDate: later(now, DAY) };
  const day = dayIn('Europe/Oslo', now);
  const isToday = (date?: Date | null) => date && dayIn('Europe/Oslo', date) === day;

  const requests = await omar.call('v2:requests.list', { filter: 'active', ...today });
  expect(requests.items.some(({ startDate }) => isToday(startDate) && startDate! > now)).toBe(true);
  const hours = await omar.call('v2:requests.listWithDuration', today);
  expect(hours.items.some((row) => !row.hasDuration && isToday(row.updatedAt))).toBe(true);
  const passes = await anna.call('v2:events.listYours', {});
  // This is the coffee morning. The plant swap starts sooner, but Anna has no ticket for it.
  expect(passes.items[0]?.startDate).toEqual(later(now, 2 * HOUR));
});

test('a start adds the parts that the file lacks, and leaves the others as people left them', async () => {
  const server = await startTestServer();
  const { createdAt } = server.context().db.groups.require(demoId('G1'));
  server.write(({ db }) => {
    // Stands for a change made by a user: if the people were written again, the old name would be
    // back.
    db.users.update(demoId('Anna'), { firstname: 'Anne' });
    for (const table of [db.groups, db.groupOwners, db.collaborations]) table.removeAll({});
    // Without this mark the next start takes the groups for missing and adds them again.
    db.demoParts.remove('groups');
  });
  // A creation time counted from the new start would be five seconds off, and the last expectation
  // would fail.
  server.clock.advance(5000);
  await server.restart();

  const { db } = server.context();
  expect(db.users.get(demoId('Anna'))?.firstname).toBe('Anne');
  expect(db.groups.get(demoId('G1'))).toMatchObject({ createdAt });
});
