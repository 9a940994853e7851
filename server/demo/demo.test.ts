import { groupIdsOf, rightsIn } from '../features/groups';
import { demoId, demoIds, startTestServer } from '../testing';

test('the tables give the people the places that the journeys count on', async () => {
  const { db } = (await startTestServer()).context();
  const anna = demoId('Anna');
  const annasGroups = (role: 'isOwner' | 'isAdmin' | 'isMember') =>
    groupIdsOf(db, anna)
      .filter((id) => rightsIn(db, db.groups.require(id), anna)[role])
      .sort();
  const inMainGroup = db.users
    .find({})
    .filter(({ _id }) => groupIdsOf(db, _id).includes(demoId('G1')));
  const behindWithTerms = db.unitMemberships
    .find({})
    .filter(
      (one) =>
        one.acceptedAgreementVersion !== (db.units.require(one.teamId).terms?.version ?? null),
    );

  expect(annasGroups('isOwner')).toEqual(demoIds('G1-G3'));
  expect(annasGroups('isAdmin')).toEqual(demoIds('G1, G3-G5'));
  expect(annasGroups('isMember')).toEqual(demoIds('G1-G12'));
  expect(inMainGroup).toHaveLength(55);
  expect(db.unitMemberships.find({ teamId: demoId('T1') })).toHaveLength(45);
  expect(behindWithTerms.map(({ userId }) => userId)).toEqual(demoIds('Hanna, Hanna'));
  expect(db.users.get(demoId('P21'))).toMatchObject({ firstname: 'Ada', lastname: 'Dalen' });
  expect(db.groups.get(demoId('G34'))?.title).toBe('Winter Drivers');
  expect(db.units.get(demoId('T30'))?.name).toBe('Quilt Makers');
});

test('a start adds the parts that the file lacks, and leaves the others as people left them', async () => {
  const server = await startTestServer();
  const { createdAt } = server.context().db.groups.require(demoId('G1'));
  server.write(({ db }) => {
    db.users.update(demoId('Anna'), { firstname: 'Anne' });
    for (const table of [db.groups, db.groupOwners, db.collaborations]) table.removeAll({});
    db.demoParts.remove('groups');
  });
  server.clock.advance(5000);
  await server.restart();

  const { db } = server.context();
  expect(db.users.get(demoId('Anna'))?.firstname).toBe('Anne');
  expect(db.groups.get(demoId('G1'))).toMatchObject({ createdAt });
});
