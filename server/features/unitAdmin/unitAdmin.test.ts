/*
 * Plays through the work of a unit's admins from end to end: founding, terms, admins, invitations
 * and tags. Several people are logged in to one server, and one person's change is checked through
 * what another then sees. Followed queries and badges are read again after a change, and refusals
 * are compared by the outcome of the call. Within a test the steps build on each other, so their
 * order matters.
 */
import { demoId, demoIds, followBadges, idsOf, outcome, startTestServer } from '../../testing';

const T1 = demoId('T1');

test('who belongs to an organisation founds a unit there and edits it', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const fields = { name: 'Choir', description: '', accountId: demoId('O2') };
  // Omar does not belong to O2, so the organisation he names is refused.
  expect(await outcome(omar.call('v2:teams.create', fields))).toBe('not-allowed');
  const teamId = await anna.call('v2:teams.create', fields);

  const unit = anna.follow('v2:teams.single', { teamId });
  // The founder is the one member, which is why the count is already 1.
  expect(await unit(teamId)).toMatchObject({ facesCount: 1, showInviteMoreAdmins: true });
  const image = {
    secure_url: `${server.url}/cloudinary/tuvo/image/upload/v1/tuvo/logo.jpg`,
    public_id: 'tuvo/logo',
    width: 600,
    height: 600,
  };
  const change = (more: object) => outcome(anna.call('admin.teams.update', teamId, more));
  expect(await change({ name: '' })).toBe(400);
  // The same image under a foreign address is refused, so an address alone does not make a picture
  // one's own.
  expect(await change({ avatar: { ...image, secure_url: 'https://example.org/a.jpg' } })).toBe(400);
  expect(await change({ avatar: { ...image, uiKey: 'avatar' }, coverImage: image })).toBe('ok');
  expect(
    await change({ name: 'Singers', avatar: 'file:///a.jpg', coverImage: { uri: null } }),
  ).toBe('ok');
  // The avatar sent as text left the stored one in place, while the uri of null cleared the cover.
  expect(await unit(teamId)).toMatchObject({ name: 'Singers', avatar: image, coverImage: null });
  // Even an edit without any field is refused, since the rights are checked before the fields are
  // looked at.
  expect(await outcome(omar.call('admin.teams.update', teamId, {}))).toBe('not-allowed');
});

test('new terms are put to every member but their author, without scripts', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const [forAnna, forOmar] = [followBadges(anna), followBadges(omar)];
  const customAgreement = '<p>Be kind.<script>alert(1)</script></p>';
  await anna.call('team.updateAgreement', { teamId: T1, customAgreement });
  // Saving the terms also accepts them for Anna, so just Omar has something new to answer.
  expect([await forAnna('teamsNewTerms'), await forOmar('teamsNewTerms')]).toEqual([
    { new: 0 },
    { new: 1 },
  ]);
  const unit = omar.follow('v2:teams.single', { teamId: T1 });
  expect((await unit()).customAgreement).toBe('<p>Be kind.</p>');

  await anna.call('team.updateAgreement', { teamId: T1, customAgreement: '' });
  // Empty terms are stored as none, and with that the open question to Omar disappears.
  expect(await forOmar('teamsNewTerms')).toEqual({ new: 0 });
  expect(await unit()).toMatchObject({ customAgreement: '', customAgreementRequired: false });
});

test('admins come and go, and one always stays', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const group = omar.follow('v2:groups.single', { groupId: demoId('G1') });
  const place = { teamId: T1, userId: demoId('Omar') };
  expect(await outcome(omar.call('v2:teams.promoteAdmin', place))).toBe('not-allowed');
  await anna.call('v2:teams.promoteAdmin', place);
  expect(await group()).toMatchObject({ isAdmin: true });
  // Being an admin now, Omar may demote the very person who promoted him.
  await omar.call('v2:teams.demoteAdmin', { ...place, userId: demoId('Anna') });
  const entry = (await group()).sharedWithGroups.find(({ teamId }) => teamId === T1);
  // With Anna no longer an admin, the group's contact for this unit is P1.
  expect(entry?.contact).toMatchObject({ _id: demoId('P1') });
  // He may demote himself, because the unit still has another admin.
  await omar.call('v2:teams.demoteAdmin', place);
  expect(await group()).toMatchObject({ isAdmin: false });

  // She is the only admin of T2.
  const only = { teamId: demoId('T2'), userId: demoId('Anna') };
  // Both ways out meet the same check: the list of admins has one entry, and it is Anna.
  expect(await outcome(anna.call('v2:teams.leave', only))).toBe(409);
  expect(await outcome(anna.call('v2:teams.demoteAdmin', only))).toBe(409);

  await omar.call('v2:teams.leave', { teamId: T1 });
  // The repeat must go through without an error, as after a double tap.
  await omar.call('v2:teams.leave', { teamId: T1 });
  expect(await group()).toMatchObject({ isMember: false });
  expect((await omar.me()).teams).toEqual([]);
});

test('people are brought into several groups, or asked to administer the unit', async () => {
  const server = await startTestServer();
  const [anna, p1, lise] = [
    await server.logIn('Anna'),
    await server.logIn('P1'),
    await server.logIn('Lise'),
  ];
  const groupIds = demoIds('G1, G4');
  const addTo = (client: typeof anna, users: string) =>
    outcome(
      client.call('v2:groups.inviteUsersManyGroups', {
        teamId: T1,
        users: demoIds(users),
        groupIds,
      }),
    );
  // P1 has the rights, but Lise is not in the unit, which is bad input. Lise fails earlier, on the
  // rights to the groups.
  expect([await addTo(p1, 'Lise'), await addTo(lise, 'P3')]).toEqual([400, 'not-allowed']);
  expect(await addTo(p1, 'P3')).toBe('ok');
  // One call with two groups puts P3 into both at once, without an invitation to accept.
  expect((await (await server.logIn('P3')).call('v2:groups.listForUser', {})).total).toBe(2);

  const users = [{ selectedValue: '400 00 004' }];
  const byNumber = { teamId: T1, users, groupIds };
  await anna.call('v2:groups.inviteContactsManyGroups', byNumber);
  // For a member's role one number and two groups make two invitations. With role 10 there is a
  // single one, which carries both groups.
  await anna.call('v2:groups.inviteContactsManyGroups', { ...byNumber, role: 10 });
  const received = await lise.call('v2:users.listInvites', {});
  expect(received.items.map(({ inviteType }) => inviteType).sort()).toEqual([
    'GroupsInvite',
    'GroupsInvite',
    'TeamsInvite',
  ]);
  const { _id = '' } = received.items.find(({ inviteType }) => inviteType === 'TeamsInvite') ?? {};
  await lise.call('v2:teams.acceptInvite', { inviteId: _id, agreedToTeamTerms: true });
  // Accepting the one invitation makes Lise an admin in both groups and also settles the two group
  // invitations still open.
  expect((await lise.call('v2:groups.listForAdmin', {})).total).toBe(2);
  expect((await lise.call('v2:users.listInvites', {})).total).toBe(0);
});

test('an invitation to administer a unit does not outlive a promotion', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const place = { teamId: T1, userId: demoId('Omar') };
  await anna.call('v2:teams.inviteAdminsFromUsers', { teamId: T1, users: [place.userId] });
  // Kept from before the promotion, because afterwards the list no longer shows it.
  const [invite] = (await omar.call('v2:users.listInvites', {})).items;
  await anna.call('v2:teams.promoteAdmin', place);
  expect((await omar.call('v2:users.listInvites', {})).total).toBe(0);

  await anna.call('v2:teams.demoteAdmin', place);
  // The outcome is left unchecked on purpose of the next lines: what counts is that the old
  // invitation gives Omar no rights back.
  await outcome(omar.call('v2:teams.acceptInvite', { inviteId: invite?._id ?? '' }));
  const unit = omar.follow('v2:teams.single', { teamId: T1 });
  expect(await unit()).toMatchObject({ canEdit: false });
});

test('tags sort the members of a unit, for its admins', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const tagId = await anna.call('v2:tags.create', { teamId: T1, label: 'Bakers' });
  await anna.call('v2:tags.addUsers', { tagId, userIds: demoIds('Omar, Omar, P5, Lise') });
  await anna.call('v2:tags.removeUsers', { tagId, userIds: demoIds('P5') });
  // Omar was named twice but is listed once, Lise was never added, and P5 was taken out again.
  expect(idsOf(await anna.call('v2:tags.listMembers', { tagId }))).toEqual(demoIds('Omar'));
  expect((await anna.call('v2:tags.listNonMembers', { tagId })).total).toBe(44);
  expect(await anna.call('v2:tags.single', { tagId })).toMatchObject({ facesCount: 1 });

  // For a member who is no admin the list is merely empty, while asking for the tag by its id is
  // refused.
  expect((await omar.call('v2:tags.list', { teamId: T1 })).total).toBe(0);
  expect(await outcome(omar.call('v2:tags.single', { tagId }))).toBe('not-allowed');
  await omar.call('v2:teams.leave', { teamId: T1 });
  // Leaving the unit takes Omar out of its tags too, so the count falls from 1 to 0.
  expect(await anna.call('v2:tags.single', { tagId })).toMatchObject({ facesCount: 0 });
  await anna.call('v2:tags.delete', { tagId });
  // The tags that were there before remain, in the order of their labels.
  expect((await anna.call('v2:tags.list', { teamId: T1 })).items.map(({ label }) => label)).toEqual(
    ['Driver', 'First aid', 'Reserve'],
  );
});
