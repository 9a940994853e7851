/*
 * Checks the inbox through the calls of a client, and pushes through the server's outbox, where
 * the newest stands first. The first two tests follow inboxes as items are read, hidden and taken
 * back; the others cover when badges are counted, how many items are kept and which switches hold
 * back a push. Where a case needs news of an exact kind, it calls notify itself inside
 * server.write.
 */
import { randomId } from '../../lib/secrets';
import { demoId, demoIds, followBadges, outcome, startTestServer } from '../../testing';
import { type News, notify } from './notify';

test('the inbox and its badge agree at every step', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const badge = followBadges(anna);
  const { items, total } = await anna.call('notifications.list', { page: 0, pageSize: 4 });
  const id = items[0]?._id ?? '';

  expect(total).toBe(26);
  expect(items).toMatchObject([
    { status: 'NEW', avatar: { firstname: 'Kari' }, payload: { href: `/posts/${demoId('N1')}` } },
    { status: 'NEW' },
    {
      status: 'NEW',
      teamObj: { name: 'Park Choir' },
      body: { body: 'Park Choir needs help: Carry the piano' },
    },
    { status: 'READ' },
  ]);
  // The item is Anna's: the call fails as if there were none, and her count is still 3 afterwards.
  expect(await outcome(omar.call('notifications.read', id))).toBe(404);
  expect((await badge('notifications')).new).toBe(3);

  await anna.call('notifications.read', id);
  // Reading it again must not lower the count a second time: 3 goes to 2, not to 1.
  await anna.call('notifications.read', id);
  expect((await badge('notifications')).new).toBe(2);

  await omar.call('v2:notices.create', {
    groupId: demoId('G1'),
    message: 'Hi',
    commentsEnabled: true,
  });
  // A visit moves only the date. The new notice has brought the count from 2 to 3, and there it
  // stays.
  await anna.call('notifications.seen');
  expect(await badge('notifications')).toEqual({ new: 3, lastVisited: server.context().now });

  await anna.call('v2:notifications.readAll');
  expect((await badge('notifications')).new).toBe(0);
  expect((await omar.call('notifications.list', {})).total).toBe(0);
});

test('news goes with the right to act on it, from the number on the icon too', async () => {
  const server = await startTestServer();
  const [anna, p1, lise] = [
    await server.logIn('Anna'),
    await server.logIn('P1'),
    await server.logIn('Lise'),
  ];
  const [groupId, teamId] = [demoId('G1'), demoId('T1')];
  const news = async () =>
    (await p1.call('notifications.list', {})).items.map(({ body }) => body.body);
  const teams = [{ teamId, agreedToTeamTerms: true }];
  await lise.call('v2:groups.requestToJoin', { groupId, teams });
  for (const message of ['One', 'Two']) {
    await anna.call('v2:notices.create', { groupId, message, commentsEnabled: true });
  }
  expect(await news()).toEqual(['Anna Berg: Two', 'Anna Berg: One', 'Lise Dahl wants to join']);

  // Without the role of an admin P1 no longer sees the request, while the posts stay.
  await anna.call('v2:teams.demoteAdmin', { teamId, userId: demoId('P1') });
  expect(await news()).toEqual(['Anna Berg: Two', 'Anna Berg: One']);

  await p1.call('v2:groups.leaveFromMany', { groupIds: [groupId] });
  await anna.call('contacts.startChannel', demoId('P1'), 'Hello', randomId());
  const { push } = server.context().outbox;
  // numberOnIcon gives the larger of the counts for news and threads. The unread message makes 1;
  // if the three items above still counted, it would be 3.
  expect(push[0]).toMatchObject({ userId: demoId('P1'), badge: 1 });

  // P6, who has answered a request there, is told of its end before the rest of the group's news goes.
  await anna.call('v2:groups.delete', { groupId });
  const p6 = await server.logIn('P6');
  const { items } = await p6.call('notifications.list', {});
  const unread = items.filter(({ status }) => status === 'NEW');
  // Both sides have to leave out the news that went with the group; a number fixed at the moment
  // of the push could still include it.
  expect(push.find(({ userId }) => userId === demoId('P6'))?.badge).toBe(unread.length);
});

test('news for many goes through nobody’s inbox', async () => {
  let counts = 0;
  const notifications = () => ({ new: ++counts, lastVisited: new Date() });
  const server = await startTestServer({}, [{ badges: { notifications } }]);
  const anna = await server.logIn('Anna');
  const post = { groupId: demoId('G1'), message: 'Hello', commentsEnabled: true };
  await anna.call('v2:notices.create', post);
  expect(server.context().outbox.push.length).toBeGreaterThan(40);
  // The badge of a push is a getter, and creating the push must not run it. Copying the object
  // with a spread would, once for each receiver.
  expect(counts).toBe(0);
});

test('a full inbox lets go of what is oldest', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const news = { kind: 'post', fromUserId: demoId('Kari'), title: null, href: '/' } as const;
  // addInboxItem keeps only the newest 499 before it inserts, so the item numbered 501 pushes out
  // the one numbered 1.
  for (let count = 1; count <= 501; count++) {
    server.write((context) =>
      notify(context, [demoId('Anna')], { ...news, body: () => String(count) }),
    );
  }
  const { items, total } = await anna.call('notifications.list', { pageSize: 999 });
  expect([total, items[0]?.body.body, items.at(-1)?.body.body]).toEqual([500, '501', '2']);
});

test('a switch holds back the push of its kind, never the inbox item', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  await anna.call('settings.set', 'noticesPushNotifications', false);
  await anna.call('settings.set', `perChannelEventsPushNotification.${demoId('G1')}`, false);
  await anna.call('user.setLocale', 'sv');
  // holdingSwitch looks at the general switch first, then at those of the groups that the receiver
  // belongs to, which must all be off. With G1 off, adding G14 changes nothing, but G4 lets the
  // push through. A comment has no switch at all.
  const cases: [News['kind'], string, string | null][] = [
    ['post', 'G1', 'noticesPushNotifications'],
    ['comment', 'G1', null],
    ['request', 'G1', null],
    ['event', 'G1', 'perChannelEventsPushNotification'],
    ['event', 'G1, G14', 'perChannelEventsPushNotification'],
    ['event', 'G1, G4', null],
  ];
  for (const [kind, groups, heldBackBy] of cases) {
    const news = {
      kind,
      groupIds: demoIds(groups),
      fromUserId: demoId('P43'),
      title: null,
      href: '/',
    };
    // Only Anna is told: P43 is the sender, and P79 is passed over as well. That makes one push
    // for each case, as the count at the end requires.
    server.write((context) =>
      notify(context, demoIds('Anna, P43, P79'), {
        ...news,
        body: (locale, name) => `${locale} ${name}`,
      }),
    );
    // The item is there even when the push is held back, and the push carries its id.
    const [newest] = (await anna.call('notifications.list', {})).items;
    expect(server.context().outbox.push[0]).toMatchObject({
      kind,
      heldBackBy,
      msgId: newest?._id,
      alert: 'sv Anonym',
    });
  }
  expect(server.context().outbox.push).toHaveLength(cases.length);
});
