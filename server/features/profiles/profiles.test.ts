/*
 * Checks what a viewer gets to see of other people: profiles, their figures and the contact list.
 * Each test starts its own server, logs in people with different rights and compares what they
 * receive for the same person. Direct writes to the store change rights or settings midway, and
 * following a profile shows whether an open screen takes the change over.
 */
import { MINUTE } from '../../lib/clock';
import { demoId, demoIds, idsOf, outcome, startTestServer } from '../../testing';

const [P5, G1, T1] = [demoId('P5'), demoId('G1'), demoId('T1')];

test('what a unit keeps about a person goes to its admins, for as long as they are', async () => {
  const server = await startTestServer();
  server.write(({ db }) =>
    db.customFields.insert({ teamId: T1, userId: P5, values: { EmployeeId: '1042' } }),
  );
  const profileFor = async (name: string) =>
    (await server.logIn(name)).follow('v2:users.single', { userId: P5, groupId: G1, teamId: T1 });
  const [forAdmin, forMember] = [await profileFor('P1'), await profileFor('Omar')];
  // A tag, the custom field and the start of a phone number. They are searched for in the whole
  // profile as text, so it does not matter under which key one would turn up.
  const secrets = /Driver|1042|\+47/;

  // P1 administers T1 but not the second unit through which P5 is in the group, hence the two
  // different values of canViewDetails.
  expect(await forAdmin()).toMatchObject({
    phone: { number: '+4740001005' },
    groupUserTeams: [{ _id: T1, canViewDetails: true }, { canViewDetails: false }],
    groupUserRequests: { hasMore: true },
    teamUserTags: { items: [{ label: 'Driver' }, { label: 'First aid' }] },
    customFields: [{ _id: T1, EmployeeId: '1042' }],
  });
  expect((await forAdmin()).groupUserTeams?.[1]).not.toHaveProperty('teamUserTags');
  expect(await forMember()).toMatchObject({ groupDetails: { _id: G1 } });
  expect(JSON.stringify(await forMember())).not.toMatch(secrets);

  // P1 loses the admin role in every unit while the profile is being followed; the same reader
  // must then come back without the secrets.
  server.write(({ db }) => {
    for (const { _id } of db.unitMemberships.find({ userId: demoId('P1') }))
      db.unitMemberships.update(_id, { isAdmin: false });
  });
  expect(JSON.stringify(await forAdmin())).not.toMatch(secrets);
});

test('a group that is closed to the viewer counts as not asked for', async () => {
  const omar = await (await startTestServer()).logIn('Omar');
  // The closed group leaves no trace in the profile and raises no error, unlike the unknown person
  // below.
  expect(
    await omar.follow('v2:users.single', { userId: P5, groupId: demoId('G4') })(),
  ).not.toHaveProperty('groupDetails');
  await expect(omar.follow('v2:users.single', { userId: 'nobody' })()).rejects.toMatchObject({
    error: 404,
  });
});

test('a unit that hides its people is named to its own and to the owners only', async () => {
  const server = await startTestServer();
  const unitsFor = async (viewer: string, person: string) => {
    const client = await server.logIn(viewer);
    const profile = await client.follow('v2:users.single', {
      userId: demoId(person),
      groupId: G1,
    })();
    return profile.groupUserTeams?.map(({ _id }) => _id);
  };
  const hidden = [demoId('T5')];
  // P65 is in the group through T5, which hides its people. Anna and P66 are told so; Omar and
  // Lise get no list at all, because groupFields returns nothing once no unit is left to show.
  expect([await unitsFor('Anna', 'P65'), await unitsFor('P66', 'P65')]).toEqual([hidden, hidden]);
  expect([await unitsFor('Omar', 'P65'), await unitsFor('Lise', 'P65')]).toEqual([
    undefined,
    undefined,
  ]);
  // Omar does see P10's unit in the same group, so the missing list above comes from the hiding
  // and not from the group.
  expect(await unitsFor('Omar', 'P10')).toEqual([T1]);
});

test('a profile is sent again for its content, never for presence alone', async () => {
  const server = await startTestServer();
  const [anna, other] = [await server.logIn('Anna'), await server.logIn('P5')];
  const profile = anna.follow('v2:users.single', { userId: P5 });
  const first = await profile();
  expect(first.lastSeen).toBe('5 hours ago');

  await other.call('user.updateIdle', { online: false });
  // Equality covers updatedAt and the old text as well: P5 has gone offline, yet the profile still
  // says '5 hours ago'.
  expect(await profile()).toEqual(first);

  // The text is worked out anew once the bio gives the profile a new stamp. Five minutes after the
  // call above, the short form '5 min. ago' loses its dot and becomes '5 min ago'.
  server.clock.advance(5 * MINUTE);
  await other.call('user.settings', { bio: 'Carpenter' });
  const next = await profile();
  expect(next).toMatchObject({ userData: { bio: 'Carpenter' }, lastSeen: '5 min ago' });
  expect(next.updatedAt > first.updatedAt).toBe(true);
});

test('the numbers of a profile, and who may have them recounted', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  expect(await anna.call('v2:users.profileStats', {})).toMatchObject({
    requests: 16,
    agreements: 1,
  });
  expect(await omar.call('v2:users.profileStats', {})).toEqual({
    requests: 3,
    agreements: 29,
    invites: 0,
  });

  server.write(({ db }) => db.users.update(demoId('Omar'), { test: false }));
  // In order: Omar for himself, Omar for somebody else, Anna for somebody else, and Anna for a
  // person who does not exist. The expected answers stand in the same order.
  const recounts = [
    omar.call('admin.users.updateStats', demoId('Omar')),
    omar.call('admin.users.updateStats', P5),
    anna.call('admin.users.updateStats', P5),
    anna.call('admin.users.updateStats', 'nobody'),
  ];
  expect(await Promise.all(recounts.map(outcome))).toEqual(['ok', 'not-allowed', 'ok', 404]);
});

test('contacts page without gaps over a restart, and leave out hidden and blocked people', async () => {
  const server = await startTestServer();
  // The default page size is larger than the number of contacts, so one call returns them all.
  const contacts = async (name: string, page = 0, pageSize = 999) =>
    idsOf(await (await server.logIn(name)).call('v2:users.listContacts', { page, pageSize }));
  const [all, firstPage] = [await contacts('Anna'), await contacts('Anna', 0, 40)];
  // The second page is fetched after the restart, so the order must not depend on anything the old
  // process held in memory.
  await server.restart();

  expect(all).toHaveLength(76);
  // Page 0 gives 40 ids and page 1 the other 36, together the 76 in unchanged order.
  expect([...firstPage, ...(await contacts('Anna', 1, 40))]).toEqual(all);
  // Kari's unit hides its people, but she and Omar are in a chat.
  expect(
    (await contacts('Omar')).filter((id) => demoIds('Omar, Kari, P65, Ingrid').includes(id)),
  ).toEqual(demoIds('Ingrid, Kari'));
  expect(await contacts('P58')).not.toContain(demoId('Maria'));

  // P61 has to be there first, or the absence after T4 starts hiding its members would prove
  // nothing.
  expect(await contacts('P60')).toContain(demoId('P61'));
  server.write(({ db }) => db.units.update(demoId('T4'), { hideMembersList: true }));
  expect(await contacts('P60')).not.toContain(demoId('P61'));
});
