/*
 * Sends one overlong name with line breaks through the calls that name a person, units, a tag, a
 * group, a thread and an invited contact, then reads the store directly to see that each kept the
 * same shortened line. A description sent along has to keep its line break.
 */
import { demoId, outcome, startTestServer } from '../testing';

test('whatever people give a name to, it is one line that fits into the rows of others', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const { db } = server.context();
  const [groupId, teamId] = [demoId('G1'), demoId('T1')];
  const name = ` Harbour\n\n\u2028${'x'.repeat(400)}`;
  const description = 'Two\nlines';

  await anna.call('user.settings', { firstname: name, bio: description });
  const unitId = await anna.call('v2:teams.create', { name, description });
  await anna.call('admin.teams.update', teamId, { name });
  const tagId = await anna.call('v2:tags.create', { teamId, label: name });
  const location = { custom: true, _id: 'Here', formattedAddress: 'Up\n\nthere' };
  await anna.call('v2:groups.update', { groupId, title: name, location });
  const threadId = await anna.call('channel.create', [demoId('Omar'), demoId('Kari')]);
  await anna.call('channel.updateSubject', threadId, name);
  const users = [{ firstname: name, selectedValue: '+4741234567' }];
  await anna.call('v2:groups.inviteContacts', { groupId, teamId, users });

  // 150 characters in all: "Harbour" and a space make 8, then come 141 of the 400 x and the
  // ellipsis.
  const oneLine = `Harbour ${'x'.repeat(141)}…`;
  expect([
    db.users.require(demoId('Anna')).firstname,
    db.units.require(unitId).name,
    db.units.require(teamId).name,
    db.tags.require(tagId).label,
    db.groups.require(groupId).title,
    db.threads.require(threadId).subject,
    db.tempUsers.findOne({ phone: '+4741234567' })?.firstname,
  ]).toEqual(Array(7).fill(oneLine));
  expect(db.groups.require(groupId).location?.formattedAddress).toBe('Up there');
  expect(db.units.require(unitId).description).toBe(description);
  // Nothing is left of this label without its white space, so it is refused, not saved empty.
  expect(await outcome(anna.call('v2:tags.create', { teamId, label: ' \n ' }))).toBe(400);
});
