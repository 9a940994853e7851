/*
 * Checks the ways to bring people into a group: by phone number, from the members of a unit and by
 * link. Results are often read from both sides, in the lists of the sender and in those of the
 * person invited. Each run starts a fresh server, so counts and answers depend only on the demo
 * data and the steps before them in the same test.
 */
import { demoId, demoIds, idsOf, outcome, startTestServer } from '../../testing';
import { enterUnit } from '../units';

const groupId = demoId('G1');
const teamId = demoId('T1');
/**
 * A contact with its number as somebody would type it. The first name serves to label a person who
 * has no account yet.
 */
const number = (selectedValue: string, firstname = '') => ({ selectedValue, firstname });

test('people are invited by number, once, and told by SMS', async () => {
  const server = await startTestServer();
  const [anna, p47, lise] = [
    await server.logIn('Anna'),
    await server.logIn('P47'),
    await server.logIn('Lise'),
  ];
  const invite = (client: typeof anna, users: object[], more = {}) =>
    outcome(client.call('v2:groups.inviteContacts', { groupId, teamId, users, ...more }));
  const rows = async () => (await anna.call('v2:groups.listNewInvites', { groupId })).items;
  // The demo data has open invitations already, so the later counts are relative to this one.
  const before = (await rows()).length;

  // One bad number refuses the whole call: 400 00 004 is valid, yet next to 123 it is not invited
  // either, as the unchanged count below shows.
  expect(await invite(anna, [number('400 00 004'), number('123')])).toBe(400);
  expect(await invite(anna, [])).toBe(400);
  expect(await invite(p47, [number('400 00 004')])).toBe('not-allowed');
  expect(await invite(p47, [number('400 00 004')], { role: 20 })).toBe('not-allowed');
  expect(await rows()).toHaveLength(before);

  // Lise twice, Omar is in already, and one number has no account.
  const people = ['400 00 004', '+47 40000004', '400 00 003'].map((each) => number(each));
  // Four numbers give two rows: the two spellings of 40000004 are one person, 40000003 adds none,
  // and 41234567 becomes a person without an account.
  expect(await invite(anna, [...people, number('412 34 567', 'Per')])).toBe('ok');
  const [first, second, ...others] = await rows();
  expect(others).toHaveLength(before);
  // New rows lead the list, but the order between these two is left open.
  expect([first, second]).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ user: expect.objectContaining({ firstname: 'Lise' }) }),
      expect.objectContaining({ tempUser: expect.objectContaining({ firstname: 'Per' }) }),
    ]),
  );
  // The number was typed as 412 34 567 and is found here with its country code.
  const [sms] = server.context().outbox.sms.filter(({ phone }) => phone === '+4741234567');
  expect(sms?.text).toMatch(/^Anna Berg invited you to Woodside Neighbours: http.+\/a\/\w{8}$/);

  await invite(anna, [number('400 00 004')], { message: 'Please come' });
  // Inviting Lise again adds no row: the count stays at two more than before, and the invitation
  // she sees carries the new message.
  expect(await rows()).toHaveLength(before + 2);
  const [received] = (await lise.call('v2:users.listInvites', {})).items;
  const inviteId = received?._id ?? '';
  expect(await lise.call('v2:groups.inviteDetails', { inviteId })).toMatchObject({
    message: 'Please come',
  });
});

test('people of the unit are added at once, and invited where a check is missing', async () => {
  const server = await startTestServer();
  const [anna, p62] = [await server.logIn('Anna'), await server.logIn('P62')];
  const choice = { groupId, teamId, keyword: 'arne' };
  const candidates = await anna.call('v2:groups.listMembersForInvites', choice);
  // The keyword finds only P2 among those who can still be chosen. With includeExisting it finds
  // three, so two were held back here.
  expect(idsOf(candidates)).toEqual([demoId('P2')]);
  const all = await anna.call('v2:groups.listMembersForInvites', {
    ...choice,
    includeExisting: true,
  });
  expect(all.total).toBe(3);

  const message = 'Good to have you here';
  const add = (users: string, role?: 20) =>
    outcome(
      anna.call('v2:groups.inviteUsers', { groupId, teamId, users: demoIds(users), role, message }),
    );
  // Lise makes the whole call fail, although P2 is accepted without her further down.
  expect(await add('P2, Lise')).toBe(400);
  // Not of a unit in the group.
  const strangers = { groupId, teamId: demoId('T11'), users: demoIds('P72'), role: 20 as const };
  expect(await outcome(anna.call('v2:groups.inviteUsers', strangers))).toBe(400);
  // Without a role P2 is added at once. P4 is offered a role and therefore only invited, with the
  // answer still to come.
  expect([await add('P2, P3'), await add('P4', 20)]).toEqual(['ok', 'ok']);
  const p2 = await server.logIn('P2');
  const { items } = await p2.call('v2:users.listInvites', {});
  // Being added leaves an entry in the person's own list too, told apart from an invitation by
  // isAddedToGroup.
  expect(items).toMatchObject([{ isAddedToGroup: true }]);
  const inbox = await p2.call('notifications.list', {});
  expect(inbox.items[0]?.body.body).toBe(`Anna Berg added you: ${message}`);
  expect(await (await server.logIn('P4')).call('v2:users.listInvites', {})).toMatchObject({
    items: [{ isInviteToJoin: true, role: 20 }],
  });

  // Lise has to belong to the unit first, as inviteUsers takes its people from there.
  server.write((context) => enterUnit(context, { teamId: demoId('T10'), userId: demoId('Lise') }));
  const checked = { groupId: demoId('G19'), teamId: demoId('T10'), users: demoIds('Lise') };
  // No role is offered here, yet Lise is invited and not added, because she lacks a check that she
  // has to pass herself.
  await p62.call('v2:groups.inviteUsers', checked);
  expect(await (await server.logIn('Lise')).call('v2:users.listInvites', {})).toMatchObject({
    items: [{ isInviteToJoin: true }],
  });
});

test('an answer tells whether anybody was invited or added, or all were there already', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const place = { groupId, teamId };
  const byPhone = (user: string) =>
    anna.call('v2:groups.inviteContacts', { ...place, users: [number(user)] });
  const fromUnit = (people: string) =>
    anna.call('v2:groups.inviteUsers', { ...place, users: demoIds(people) });
  const toUnit = (user: string, role?: 10) =>
    anna.call('v2:groups.inviteContactsManyGroups', {
      teamId,
      groupIds: [groupId],
      users: [number(user)],
      role,
    });
  const [omar, lise, p1] = ['400 00 003', '400 00 004', '400 01 001'] as const;

  // The three possible answers. Both flags are false when the call had nothing left to do.
  const [invited, added, nothing] = [
    { invited: true, added: false },
    { invited: false, added: true },
    { invited: false, added: false },
  ];
  expect([await byPhone(lise), await byPhone(omar)]).toEqual([invited, nothing]);
  // Awaits in an array run one after the other, so the second call already finds the people whom
  // the first one added.
  expect([await fromUnit('P2, P1'), await fromUnit('P2, P1')]).toEqual([added, nothing]);
  // Lise has an open invitation from the first call, and inviting her again still counts as
  // invited. Only somebody who is in already gives nothing.
  expect([await toUnit(lise), await toUnit(omar)]).toEqual([invited, nothing]);
  // Omar is in the group but is offered a role that he lacks, so he is invited this time. For P1
  // the same role changes nothing.
  expect([await toUnit(omar, 10), await toUnit(p1, 10)]).toEqual([invited, nothing]);
});

// Spaces, a missing country code, letter case and blanks around the name must not matter: each
// keyword leads to the same person.
test.each(['+47 400 00 099', '400 00 099', '40000099', ' ola '])(
  'an invited person is found by "%s"',
  async (keyword) => {
    const anna = await (await startTestServer()).logIn('Anna');
    const { items } = await anna.call('v2:groups.listNewInvites', { groupId, keyword });
    // An array in toMatchObject must match in length too, so this also shows that nobody else was
    // found.
    expect(items).toMatchObject([{ tempUser: { firstname: 'Ola' } }]);
  },
);

test('a unit’s group admins make links and change them', async () => {
  const server = await startTestServer();
  const [anna, p1, kari] = [
    await server.logIn('Anna'),
    await server.logIn('P1'),
    await server.logIn('Kari'),
  ];
  const link = {
    title: 'Come along',
    message: '',
    requiresApproval: false,
    hideInviteeMessage: false,
    imageRef: 'UNITS_COVER_IMAGE' as const,
  };
  const fields = { groupId, teamId, ...link, expiryDuration: -1 } as const;
  const [made] = await p1.call('v2:groups.createInviteMembersLink', fields);
  const inviteId = made?._id ?? '';
  const change = { inviteId, title: 'Come and help' };
  // The refused change comes first, so the comparison below would also reveal a title that had
  // been written in spite of the refusal.
  expect(await outcome(kari.call('v2:groups.updateInvite', change))).toBe('not-allowed');
  const [changed] = await p1.call('v2:groups.updateInvite', change);
  // Only the title was sent, and every other field must come back as it was made.
  expect(changed).toEqual({ ...made, title: 'Come and help' });

  const list = async (client: typeof anna) =>
    idsOf(await client.call('v2:groups.listInviteLinks', { groupId }));
  // What is listed depends on who asks: Anna gets four links, P1 three, and Kari an empty list and
  // not an error.
  expect([(await list(anna)).length, (await list(p1)).length, await list(kari)]).toEqual([
    4,
    3,
    [],
  ]);
});
