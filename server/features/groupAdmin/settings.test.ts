/*
 * Exercises the life of a group through its settings: founding it, changing it, deleting it, and
 * greeting newcomers. Besides the answers to the calls it checks what others see on pages they
 * already have open, and who receives a welcome post. Within a test the calls build on each other,
 * so a change early on shapes what is expected later.
 */
import type { MethodArgs } from '@protocol';
import { demoId, idsOf, outcome, startTestServer } from '../../testing';
import { enterGroup } from '../groups';

const G1 = demoId('G1');

test('who belongs to an organisation founds a group in it', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const fields = { title: 'Bread', accountId: demoId('O2'), visibility: 'PRIVATE' } as const;
  // Omar sends the very fields that work for Anna below, so the refusal is about him and not about
  // the input.
  expect(await outcome(omar.call('v2:groups.create', fields))).toBe('not-allowed');
  expect(await outcome(anna.call('v2:groups.create', { ...fields, title: '' }))).toBe(400);

  const groupId = await anna.call('v2:groups.create', fields);
  // The organisation allows no help requests, and the last one is none of ours.
  const enabledFeatures = ['EVENTS', 'TASK_SHARING', 'UNDEFINED'];
  expect(await anna.call('v2:groups.update', { groupId, enabledFeatures })).toBe(groupId);
  expect(await anna.call('v2:groups.single', { groupId })).toMatchObject({
    isOwner: true,
    isPrivate: true,
    featureEventsEnabled: true,
    featureRequestsEnabled: false,
  });
});

test('only owners change a group, and open pages follow', async () => {
  const server = await startTestServer();
  const [anna, omar, lise] = [
    await server.logIn('Anna'),
    await server.logIn('Omar'),
    await server.logIn('Lise'),
  ];
  const change = (fields: Partial<MethodArgs<'v2:groups.update'>[0]>) =>
    outcome(anna.call('v2:groups.update', { groupId: G1, ...fields }));
  // Follow returns a function that can be called again for the present state of the page. Both
  // pages are opened before the changes, which is what lets the test see them follow.
  const [forOmar, forLise] = [omar, lise].map((client) =>
    client.follow('v2:groups.single', { groupId: G1 }),
  );
  expect(await forLise?.()).toMatchObject({ isPrivate: false });

  expect(await change({ title: '' })).toBe(400);
  // A contact must look after the group, and Omar does not.
  expect(await change({ contact: demoId('Omar') })).toBe(400);
  // Self-registration needs time tracking. The pair is checked together, so this call is refused
  // although each value alone is a valid one.
  expect(await change({ allowSelfRegistration: true, trackRequestDuration: false })).toBe(400);
  const image = { secure_url: 'https://example.org/a.jpg', public_id: 'a', width: 9, height: 9 };
  // A picture from an address elsewhere is not accepted as a cover.
  expect(await change({ coverImage: image })).toBe(400);
  expect(await outcome(omar.call('v2:groups.update', { groupId: G1, title: 'Mine' }))).toBe(
    'not-allowed',
  );

  // An empty list switches every feature off, which differs from leaving the field out, and null
  // clears the contact. The title is not sent and stays as it was, as the next check shows.
  expect(await change({ enabledFeatures: [], visibility: 'PRIVATE', contact: null })).toBe('ok');
  expect(await forOmar?.()).toMatchObject({
    title: 'Woodside Neighbours',
    canRequest: false,
    featureRequestsEnabled: false,
    contact: null,
    isPrivate: true,
  });
  // Lise is not in the group. Her open page worked while the group was public and is refused once
  // it is private.
  await expect(forLise?.()).rejects.toMatchObject({ error: 'not-allowed' });

  const owner = await server.logIn('P71');
  // Reads Omar's phone as the other owner sees it. The number is open to P71 through the group, so
  // it must disappear when the group is deleted.
  const number = async () =>
    (await owner.follow('v2:users.single', { userId: demoId('Omar') })()).phone;
  expect(await number()).toEqual({ number: '+4740000003' });
  await anna.call('v2:groups.delete', { groupId: G1 });
  expect(await number()).toBeNull();
  // A deleted group is reported as not found even to somebody who was in it with the page open.
  await expect(forOmar?.()).rejects.toMatchObject({ error: 404 });
  expect(idsOf(await omar.call('v2:groups.listForUser', {}))).toEqual([]);
});

test('newcomers alone see the welcome posts of the group and of their unit', async () => {
  const server = await startTestServer();
  const [anna, lise] = [await server.logIn('Anna'), await server.logIn('Lise')];
  // Switches the post on in every call, so the two refusals below come from the author or the
  // text.
  const welcome = (author: string, text: string | null) => ({
    groupId: G1,
    welcomeNotice: text,
    welcomeNoticeAuthorId: demoId(author),
    welcomeNoticeEnabled: true,
  });
  // Omar does not manage the group and cannot sign its greeting; the next call fails because an
  // enabled post needs a text.
  expect(await outcome(anna.call('v2:groups.update', welcome('Omar', 'Hello!')))).toBe(400);
  expect(await outcome(anna.call('v2:groups.update', welcome('Anna', '')))).toBe(400);
  await anna.call('v2:groups.update', welcome('Anna', 'Hello!'));

  // Lise has to come in after the post is switched on, since the greeting is handed out on entry.
  await lise.call('v2:groups.acceptInvite', { inviteId: demoId('I22'), agreedToTeamTerms: true });
  // Keeps messages that begin with the greeting, so that other notices in the group do not disturb
  // the comparison.
  const posts = async (client: typeof lise) =>
    (await client.call('v2:notices.list', { groupIds: [G1] })).items
      .map(({ message }) => message)
      .filter((message) => message.startsWith('Hello'));
  expect([await posts(lise), await posts(anna)]).toEqual([['Hello!'], []]);

  // Switching the post off keeps its text, so it can be switched on again without writing it anew.
  await anna.call('v2:groups.update', { groupId: G1, welcomeNoticeEnabled: false });
  expect(await anna.call('v2:groups.single', { groupId: G1 })).toMatchObject({
    welcomeNotice: 'Hello!',
    welcomeNoticeEnabled: false,
  });

  // The group's other owner greets in place of one who has left.
  await anna.call('v2:groups.leaveFromMany', { groupIds: [G1] });
  // P71 has saved nothing here: the post changes its signature because Anna left.
  const owner = await server.logIn('P71');
  expect(await owner.call('v2:groups.single', { groupId: G1 })).toMatchObject({
    welcomeNotice: 'Hello!',
    welcomeNoticeAuthor: { _id: demoId('P71') },
  });
});

test('the welcome post of a unit without admins waits for the next one to sign it', async () => {
  const server = await startTestServer();
  const [anna, kari] = [await server.logIn('Anna'), await server.logIn('Kari')];
  const place = { groupId: G1, teamId: demoId('T5') };
  // Kari signs the greeting of her own unit, T5. She is its sole admin in the group at this point,
  // which is why her leaving can silence it.
  await kari.call('v2:groups.updateCollabSettings', {
    ...place,
    welcomeNotice: 'Hello, singers!',
    welcomeNoticeAuthorId: demoId('Kari'),
    welcomeNoticeEnabled: true,
  });
  // Read through Anna, who stays in the group, so that the answer does not depend on Kari's
  // membership.
  const sender = async () => {
    const { sharedWithGroups } = await anna.call('v2:groups.single', { groupId: G1 });
    return sharedWithGroups.find(({ teamId }) => teamId === place.teamId)?.welcomeNoticeAuthor;
  };
  // Puts the person into the group directly in the store, without an invitation, then counts the
  // copies of this greeting among their notices.
  const greetings = async (name: string) => {
    server.write((context) => enterGroup(context, { ...place, userId: demoId(name) }));
    const newcomer = await server.logIn(name);
    const { items } = await newcomer.call('v2:notices.list', { groupIds: [G1] });
    return items.filter(({ message }) => message === 'Hello, singers!').length;
  };

  await kari.call('v2:groups.leaveFromMany', { groupIds: [G1] });
  // With nobody to sign it the post has no author and is not sent: Lise comes in and gets nothing.
  expect([await sender(), await greetings('Lise')]).toEqual([null, 0]);

  // Kari has left the group but still administers the unit, so she can appoint P65. The post gets
  // its new author without being saved again, and the next newcomer, Sofie, is greeted once.
  await kari.call('v2:teams.promoteAdmin', { teamId: place.teamId, userId: demoId('P65') });
  expect(await sender()).toMatchObject({ _id: demoId('P65') });
  expect(await greetings('Sofie')).toBe(1);
});
