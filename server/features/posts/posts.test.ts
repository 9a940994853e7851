/*
 * Checks posts from the outside: demo people log in to a test server, call methods, and the
 * results or error codes are compared. Two helpers carry much of it, one writing a post with
 * overridable defaults, the other trying seven ways of reaching one. Each test starts a server
 * before it writes. Expected ids, totals and orders rest on the demo data, so a change there can
 * break tests whose code is untouched.
 */
import type { MethodArgs } from '@protocol';
import { demoPicture } from '../../demo/pictures';
import { demoId, demoIds, idsOf, outcome, startTestServer, type TestClient } from '../../testing';
import { createPost } from './writing';

type Draft = Partial<MethodArgs<'v2:notices.create'>[0]>;

const G1 = demoId('G1');
const post = (name: string) => ({ noticeId: demoId(name) });

/**
 * The draft is spread last and wins over the defaults: `{ groupId: null, teamIds }` replaces G1
 * but still sends the message "Hello" with comments enabled.
 */
const write = (client: TestClient, draft: Draft = {}) =>
  client.call('v2:notices.create', {
    groupId: G1,
    message: 'Hello',
    commentsEnabled: true,
    ...draft,
  });

/** Whether each of the roads to a post leads to it. */
async function roadsTo(client: TestClient, noticeId: string) {
  const item = { itemType: 'Notices', itemId: noticeId } as const;
  // Any answer but 404 counts as open, a refusal such as "not-allowed" too, because it reveals
  // that the post exists. One of the calls below is a like, so trying the roads leaves a mark on a
  // post that can be reached.
  const opens = async (call: Promise<unknown>) => (await outcome(call)) !== 404;
  return [
    await opens(client.call('v2:notices.single', { noticeId })),
    await opens(client.call('v2:comments.list', item)),
    await opens(client.call('v2:notices.listSeenBy', { noticeId })),
    await opens(client.call('v2:notices.listLikes', { noticeId })),
    await opens(client.call('v2:users.like', item)),
    idsOf(await client.call('v2:notices.list', {})).includes(noticeId),
    idsOf(await client.call('v2:users.feed')).includes(noticeId),
  ];
}

describe('who sees a post', () => {
  // A row holds the case name, the author, the draft and the people by role. The roles are
  // "manage" (may edit), "read" (sees but may not edit) and "miss" (gets 404).
  test.each<[string, string, Draft, Record<string, string>]>([
    [
      'to a group',
      'Omar',
      {},
      { manage: 'Omar, Anna, Kari, P71', read: 'Ingrid, P65', miss: 'Lise, P2' },
    ],
    [
      'to one unit of a group',
      'Anna',
      { teamIds: demoIds('T3') },
      { manage: 'Anna, Kari, P71', read: 'Ingrid, P5', miss: 'Omar, P52' },
    ],
    [
      'to units outside any group',
      'Anna',
      { groupId: null, teamIds: demoIds('T1, T3') },
      { manage: 'Anna, P2', read: 'Omar, P47, P52', miss: 'Kari, P71' },
    ],
  ])('%s', async (_case, author, draft, people) => {
    const server = await startTestServer();
    const noticeId = await write(await server.logIn(author), draft);

    for (const [role, names] of Object.entries(people)) {
      for (const name of names.split(', ')) {
        const client = await server.logIn(name);
        // The set folds seven answers into one when they agree: all open gives `[true]`, all
        // closed `[false]`. A single road that differs gives two entries and fails the comparison.
        const roads = [...new Set(await roadsTo(client, noticeId))];
        // A manager's edit really goes through and puts their name in the message, but leaves the
        // audience alone, so the people after them can still be checked on the same post.
        const change = await outcome(client.call('v2:notices.update', { noticeId, message: name }));
        const expected = { manage: 'ok', read: 'not-allowed', miss: 404 }[role];
        // The name stands on both sides so that a failure shows whose access was wrong.
        expect([name, roads, change]).toEqual([name, [role !== 'miss'], expected]);
        // For these people the next call would reject with 404.
        if (role === 'miss') continue;
        expect(await client.call('v2:notices.single', { noticeId })).toMatchObject({
          canEdit: role === 'manage',
        });
      }
    }
  });

  test('every road closes with leaving, with a block either way, and with blocking the post', async () => {
    const server = await startTestServer();
    const noticeId = await write(await server.logIn('Anna'));
    // Some ways finish at once and others return a promise; `unknown` admits both, and awaiting
    // the result below handles either.
    const ways: Record<string, (client: TestClient) => unknown> = {
      Omar: () =>
        server.write(({ db }) => db.groupMemberships.removeAll({ userId: demoId('Omar') })),
      Ingrid: (client) => client.call('user.block', demoId('Anna')),
      Emil: async () => (await server.logIn('Anna')).call('user.block', demoId('Emil')),
      // The second call proves that blocking again neither fails nor lifts the block.
      Kari: async (client) => {
        await client.call('v2:notices.block', { noticeId });
        await client.call('v2:notices.block', { noticeId });
      },
    };
    for (const [name, close] of Object.entries(ways)) {
      const client = await server.logIn(name);
      // One piece of news beforehand shows that the zero further down comes from closing the road,
      // not from news that never arrived.
      expect((await client.call('notifications.list', {})).total).toBe(1);
      await close(client);
      // Seven is the number of answers `roadsTo` gives, so a road added there must be counted here
      // too.
      expect([name, await roadsTo(client, noticeId)]).toEqual([name, Array(7).fill(false)]);
      expect((await client.call('notifications.list', {})).total).toBe(0);
    }
  });

  test('an author who leaves takes no post along, and hears of no comment on it', async () => {
    const server = await startTestServer();
    const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
    const noticeId = await write(omar);
    // One post goes to the group and the other straight to a unit, so leaving T1 is tried against
    // both kinds of address.
    const toUnit = await write(anna, { groupId: null, teamIds: demoIds('T1') });
    await omar.call('v2:teams.leave', { teamId: demoId('T1') });
    await anna.call('v2:teams.leave', { teamId: demoId('T1') });

    const comment = { itemType: 'Notices', itemId: noticeId, message: 'He is gone' } as const;
    await (await server.logIn('Kari')).call('v2:comments.create', comment);
    expect((await omar.call('notifications.list', {})).total).toBe(0);
    expect(await roadsTo(omar, noticeId)).not.toContain(true);
    expect(await roadsTo(anna, toUnit)).not.toContain(true);
    // The answer is 404 and not "not-allowed" because the edit looks for a visible post before it
    // asks who manages it. Having written the post gives no way round that.
    expect(await outcome(omar.call('v2:notices.update', { noticeId, notify: true }))).toBe(404);
  });

  test('a welcome post has one reader, whoever wrote it', async () => {
    const server = await startTestServer();
    // Written straight into the store, since the create method passes no `onlyForUserId` on. This
    // also skips the news that the method would send.
    const { _id } = server.write((context) =>
      createPost(context, {
        groupId: G1,
        createdBy: demoId('Anna'),
        message: 'Welcome',
        onlyForUserId: demoId('Omar'),
      }),
    );
    expect(await roadsTo(await server.logIn('Omar'), _id)).not.toContain(false);
    expect(await roadsTo(await server.logIn('Anna'), _id)).not.toContain(true);
  });
});

test('who may write where, and the chooser of groups says the same', async () => {
  const server = await startTestServer();
  // All but the address comes from a valid demo picture, so the address alone must cause the 400
  // below.
  const foreign = {
    ...demoPicture(server.context(), 'park'),
    secure_url: 'https://evil.example/a.jpg',
  };
  // A single space passes, as only a text with nothing left is refused; the script becomes empty
  // once stripped and gets 400. Rights are checked before the text, so Anna's 400 answers also
  // show that she may write to G1. With T1 and T4 together, one unit she may not address is enough
  // to refuse the whole post.
  const cases: [string, Draft, string | number][] = [
    ['Omar', { message: ' ' }, 'ok'],
    ['Omar', { teamIds: demoIds('T1') }, 'not-allowed'],
    ['Omar', { groupId: null, teamIds: demoIds('T1') }, 'not-allowed'],
    ['Omar', { groupId: demoId('G4') }, 'not-allowed'],
    ['P65', {}, 'not-allowed'],
    ['Kari', { teamIds: demoIds('T1') }, 'ok'],
    ['Anna', { teamIds: demoIds('T2') }, 'not-allowed'],
    ['Anna', { groupId: demoId('G6') }, 'not-allowed'],
    ['Anna', { groupId: null }, 'not-allowed'],
    ['Anna', { groupId: null, teamIds: demoIds('T1, T4') }, 'not-allowed'],
    ['Anna', { message: '' }, 400],
    ['Anna', { message: '<script>alert(1)</script>' }, 400],
    ['Anna', { image: foreign }, 400],
  ];
  for (const [name, draft, expected] of cases) {
    expect([name, draft, await outcome(write(await server.logIn(name), draft))]).toEqual([
      name,
      draft,
      expected,
    ]);
  }

  // The large page size keeps all the groups on one page, so the lists below are complete.
  const choices = async (name: string) =>
    (await server.logIn(name)).call('v2:groups.listForNewNotices', { pageSize: 999 });
  // The order is that of the group titles, not of the ids.
  expect(idsOf(await choices('Anna'))).toEqual(demoIds('G2, G3, G5, G4, G1'));
  // An array given to `toMatchObject` must match in length too, so G1 is the one group offered to
  // Omar. The false flag agrees with his refusal above when he names T1 within G1.
  expect((await choices('Omar')).items).toMatchObject([
    { _id: G1, canCreateNoticeForTeams: false },
  ]);
  expect((await choices('P65')).items).toEqual([]);
});

test('an edit keeps what it does not name; a double tap writes and tells once', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const image = demoPicture(server.context(), 'park');
  const noticeId = await write(anna, { image, commentsEnabled: false });

  const edit = { noticeId, message: '<b onclick="x()">New</b>', notify: true };
  // Both edits carry the same content. The first changes the post and tells the audience; the
  // second finds nothing changed so soon afterwards and returns before telling anyone.
  await Promise.all([anna.call('v2:notices.update', edit), anna.call('v2:notices.update', edit)]);
  // The edit named neither picture nor comments, so both keep the values given at creation, while
  // the `onclick` is stripped from the message.
  expect(await omar.call('v2:notices.single', { noticeId })).toMatchObject({
    message: '<b>New</b>',
    image,
    canComment: false,
  });

  // Null removes the picture, whereas leaving the field out, as above, keeps it.
  await anna.call('v2:notices.update', { noticeId, image: null, notify: false });
  expect(await omar.call('v2:notices.single', { noticeId })).toMatchObject({ image: null });
  // Two entries, newest first: one for the post and one for the pair of equal edits. The last edit
  // asked for no news and adds none.
  expect((await omar.call('notifications.list', {})).items.map(({ body }) => body.body)).toEqual([
    'Anna Berg: New',
    'Anna Berg: Hello',
  ]);
});

test('news of an edit name who wrote the words, and reach the author whose words they were', async () => {
  const server = await startTestServer();
  const [omar, kari] = [await server.logIn('Omar'), await server.logIn('Kari')];
  const noticeId = await write(omar);
  await kari.call('v2:notices.update', { noticeId, message: 'I stole it', notify: true });
  for (const name of ['Omar', 'Ingrid']) {
    // Ingrid already has the news of the original post, so the newest entry, which comes first, is
    // the one compared.
    const { items } = await (await server.logIn(name)).call('notifications.list', {});
    expect([name, items[0]?.body.body]).toEqual([name, 'Kari Nordmann: I stole it']);
  }
});

test('deleting takes a post from everybody, with its unread news but not the read ones', async () => {
  const server = await startTestServer();
  const [omar, ingrid, emil] = [
    await server.logIn('Omar'),
    await server.logIn('Ingrid'),
    await server.logIn('Emil'),
  ];
  const noticeId = await write(omar);
  // Emil's news becomes read before the deletion, while Ingrid's stays unread. That is why she
  // ends with none and he still has one.
  await emil.call('v2:notifications.readAll');

  expect(await outcome(ingrid.call('v2:notices.delete', { noticeId }))).toBe('not-allowed');
  await omar.call('v2:notices.delete', { noticeId });
  // Deleting again must succeed quietly, although the post can no longer be found by then.
  await omar.call('v2:notices.delete', { noticeId });

  expect(await roadsTo(omar, noticeId)).not.toContain(true);
  expect((await ingrid.call('notifications.list', {})).total).toBe(0);
  expect((await emil.call('notifications.list', {})).total).toBe(1);
});

test('the archive is one person’s, and lasts', async () => {
  const server = await startTestServer();
  await (await server.logIn('Anna')).call('v2:notices.hide', post('N1'));
  // The restart comes before any reading, so the archive has to come from what was stored.
  await server.restart();
  const anna = await server.logIn('Anna');

  // This test hides N1 alone; N14 is in Anna's archive from the demo data.
  expect(idsOf(await anna.call('v2:notices.listHidden', {}))).toEqual(demoIds('N1, N14'));
  expect(idsOf(await anna.call('v2:notices.list', { pageSize: 2 }))).toEqual(demoIds('N2, N3'));
  expect(idsOf(await anna.call('v2:notices.list', { groupIds: demoIds('G5') }))).toEqual(
    demoIds('N3'),
  );
  expect(idsOf(await anna.call('v2:users.feed'))).not.toContain(demoId('N1'));
  // An archived post leaves the lists but still opens by its id, with `canHide` false since it is
  // hidden already.
  expect(await anna.call('v2:notices.single', post('N1'))).toMatchObject({ canHide: false });
  expect(await roadsTo(await server.logIn('Omar'), demoId('N1'))).not.toContain(false);
});

test('only owners get every name of who has seen a post; others their units and a number', async () => {
  const server = await startTestServer();
  const [anna, omar, kari] = [
    await server.logIn('Anna'),
    await server.logIn('Omar'),
    await server.logIn('Kari'),
  ];
  const [all, ofOmar] = [
    await anna.call('v2:notices.listSeenBy', post('N4')),
    await omar.call('v2:notices.listSeenBy', post('N4')),
  ];

  expect(all).toMatchObject({ total: 8, data: { isGroupOwner: true, hiddenMembersCount: 0 } });
  expect(idsOf(ofOmar)).toEqual(demoIds('P6, P7, Omar'));
  // The 3 names Omar gets and the 5 hidden ones make up the 8 that Anna sees in full.
  expect(ofOmar.data).toEqual({ isGroupOwner: false, hiddenMembersCount: 5 });
  expect(ofOmar.items.map(({ phone }) => Boolean(phone))).toEqual([false, false, true]);
  expect(await kari.call('v2:notices.listSeenBy', post('N4'))).toMatchObject({
    total: 2,
    data: { isGroupOwner: false },
  });
  // A search must not tell whether a hidden name is among them.
  expect(
    await omar.call('v2:notices.listSeenBy', { ...post('N4'), keyword: 'kari' }),
  ).toMatchObject({ total: 0, data: ofOmar.data });
  // The 8 is the total from the seen list above, which leaves 55 - 1 - 8 = 46 names here.
  expect((await anna.call('v2:notices.listNotSeen', post('N4'))).total).toBe(55 - 1 - 8);
});

test('seen marks and likes count once, and an author has seen without counting', async () => {
  const server = await startTestServer();
  const [kari, omar] = [await server.logIn('Kari'), await server.logIn('Omar')];
  const own = { itemType: 'Notices', itemId: demoId('N1') } as const;
  const hidden = { ...own, itemId: demoId('N13') };
  // Omar goes through twice, so three rounds must end in two likes.
  for (const client of [kari, omar, omar]) {
    // The batch mixes a post Omar may not see, an id under another item type and a good one. The
    // first two must not stop the last from being marked.
    await client.call('v2:users.itemsSeenBy', {
      items: [hidden, { ...own, itemType: 'Events' }, own],
    });
    await client.call('v2:users.like', own);
  }

  const seen = { seenByUser: true, seenBy: { facesCount: 6, seenByUser: true } };
  expect(await kari.call('v2:notices.single', post('N1'))).toMatchObject({
    ...seen,
    likesCount: 2,
    userLiked: true,
  });
  // Kari liked first and Omar after her; the newest like is listed first, and Omar's repeat adds
  // no entry.
  expect(idsOf(await kari.call('v2:notices.listLikes', post('N1')))).toEqual(demoIds('Omar, Kari'));
  expect(server.context().db.marks.has({ userId: demoId('Omar'), itemId: hidden.itemId })).toBe(
    false,
  );

  // Taking back a like must leave the seen mark alone, so the same `seen` values are expected
  // again.
  await omar.call('v2:users.unlike', own);
  expect(await omar.call('v2:notices.single', post('N1'))).toMatchObject({
    ...seen,
    likesCount: 1,
    userLiked: false,
  });
});

test('whoever is no longer in the group hears so when they publish a post there', async () => {
  const lise = await (await startTestServer()).logIn('Lise');
  // The error itself is compared, not just its code, because a plain refusal has the same code;
  // the description shows that the membership check ran first.
  await expect(write(lise)).rejects.toMatchObject({
    error: 'not-allowed',
    description: 'You are no longer in this group.',
  });
});
