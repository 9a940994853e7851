/*
 * Checks the Home feed, its cards, the feed badge and the search through calls to a test server,
 * logged in as different demo people. Each test starts a server of its own and then compares ids,
 * counts or dates with the demo data. Many expectations fix exact numbers and orders, so a change
 * to the demo data can break them without any change in behaviour.
 */
import type { RestResult } from '@protocol';
import { DAY, HOUR } from '../../lib/clock';
import {
  demoId,
  demoIds,
  followBadges,
  idsOf,
  outcome,
  startTestServer,
  type TestClient,
} from '../../testing';

const G1 = demoId('G1');

/**
 * Keys the contents by card name. The keys keep the order of the answer, so tests on `Object.keys`
 * check the order of the cards as well.
 */
async function cardsOf(client: TestClient) {
  const { items } = await client.call('v2:home.feed', {});
  return Object.fromEntries(items.map(({ card, content }) => [card, content]));
}

test('Anna’s Home has the latest of all kinds, and her request that nobody took', async () => {
  const anna = await (await startTestServer()).logIn('Anna');
  const feed = await anna.call('v2:users.feed');
  const ids = idsOf(feed);

  // Thirty different ids means the feed is filled to its limit and repeats nothing.
  expect(new Set(ids).size).toBe(30);
  expect(new Set(feed.items.map(({ feedItemType }) => feedItemType)).size).toBe(3);
  // R7 comes last because reminders are kept before the cut to thirty, and only afterwards is
  // everything sorted by date.
  expect([ids[0], ids.at(-1)]).toEqual(demoIds('N1, R7'));
  expect(ids.filter((id) => demoIds('R22-R25, R55, R56').includes(id))).toEqual([]);
  // The cards count whole lists: 25 requests, 30 events and 29 notices are far more than the feed
  // has room for.
  expect(await cardsOf(anna)).toMatchObject({
    GreetingsCard: { message: 'Hello, Anna' },
    RequestsSummaryCard: { requestsCount: 25, canCreateRequest: true },
    EventsSummaryCard: { upcomingEvents: 30, canCreateEvent: true },
    NoticesSummaryCard: { noticesCount: 29, newNoticesCount: 3, canCreateNotice: true },
  });
});

test('somebody new has the public events and nothing of any group', async () => {
  const lise = await (await startTestServer()).logIn('Lise');
  const featured = await lise.call('v2:events.listFeatured', {});

  expect(idsOf(featured)).toEqual(demoIds('E20, E30'));
  // The count stays complete at 3, while the people themselves shrink to one hidden face.
  expect(featured.items[0]).toMatchObject({
    participantCount: 3,
    participantFaces: [{ _id: 'hidden' }],
    canEdit: false,
  });
  expect(Object.keys(await cardsOf(lise))).toEqual([
    'GreetingsCard',
    'InvitesCard',
    'ExploreGroupsCard',
  ]);
  expect(await lise.call('v2:users.feed')).toEqual({ items: [], total: 0 });
  // For somebody outside, G1 answers with an empty feed but G4 with a refusal; the two must stay
  // distinct.
  expect(await lise.call('v2:groups.feed', { groupId: G1 })).toEqual({ items: [], total: 0 });
  expect(await outcome(lise.call('v2:groups.feed', { groupId: demoId('G4') }))).toBe('not-allowed');
});

test('a kind that is switched off leaves the feed and the cards', async () => {
  const server = await startTestServer();
  const omar = await server.logIn('Omar');
  // Only G1 is changed, so the test relies on Omar having no other group with these features: one
  // would be enough to bring the cards back.
  server.write(({ db }) => db.groups.update(G1, { enabledFeatures: [] }));

  const { items } = await omar.call('v2:users.feed');
  expect(new Set(items.map(({ feedItemType }) => feedItemType))).toEqual(new Set(['Notices']));
  // The notices card stays because it hangs on having a group or unit and not on an enabled
  // feature.
  expect(Object.keys(await cardsOf(omar)).filter((card) => card.includes('Summary'))).toEqual([
    'NoticesSummaryCard',
  ]);
});

test('the feed badge moves with the items of that person’s feed, and with nothing else', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const badge = followBadges(omar);
  const N1 = { itemType: 'Notices', itemId: demoId('N1') } as const;
  const write = (teamIds: string[]) =>
    anna.call('v2:notices.create', {
      groupId: G1,
      teamIds,
      message: 'News',
      commentsEnabled: true,
    });
  // Each step has a name, an action and whether Omar's date should move. The steps share one
  // server and run in this order, so later ones build on earlier ones. Marks and comments hang on
  // an item without being part of it, so the first three leave the date alone. The last step
  // writes nothing: time alone takes an event out of the feed.
  const steps: [string, () => unknown, boolean][] = [
    ['seen', () => omar.call('v2:users.itemsSeenBy', { items: [N1] }), false],
    ['liked', () => anna.call('v2:users.like', N1), false],
    ['commented', () => anna.call('v2:comments.create', { ...N1, message: 'Yes' }), false],
    ['for another unit', () => write(demoIds('T3')), false],
    ['for his unit', () => write(demoIds('T1')), true],
    [
      'edited',
      () => anna.call('v2:notices.update', { noticeId: N1.itemId, message: 'Found' }),
      true,
    ],
    ['archived', () => omar.call('v2:notices.hide', { noticeId: N1.itemId }), true],
    ['an event is over', () => server.clock.advance(5 * HOUR), true],
  ];
  for (const [name, step, moves] of steps) {
    // Read anew before each step, so that a move caused by the previous step is not credited to
    // this one.
    const before = (await badge('feed')).updatedAt;
    await step();
    // The name stands on both sides only so that a failure shows which step it was.
    expect([name, (await badge('feed')).updatedAt > before]).toEqual([name, moves]);
  }
});

test('the cards get a new date when one of them changes', async () => {
  const anna = await (await startTestServer()).logIn('Anna');
  const before = await anna.call('v2:home.feed', {});
  await anna.call('v2:users.itemsSeenBy', {
    items: [{ itemType: 'Notices', itemId: demoId('N1') }],
  });

  // Seeing N1 lowers the unseen notices from 3 to 2, which changes the content of one card and so
  // the date of them all.
  expect((await anna.call('v2:home.feed', {})).updatedAt).not.toEqual(before.updatedAt);
  expect(await cardsOf(anna)).toMatchObject({ NoticesSummaryCard: { newNoticesCount: 2 } });
});

test('the search finds help requests, events and groups, but only what the person may see', async () => {
  const server = await startTestServer();
  // Uses plain `fetch` because the status matters too: the result is a list of ids on success and
  // otherwise the status number. Without a client the header carries no valid token, which leads
  // to the 401 below.
  async function search(client: TestClient | null, prompt: string) {
    const response = await fetch(`${server.url}/v2:users.recommend`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${await client?.token()}` },
      body: JSON.stringify({ prompt }),
    });
    return response.ok
      ? idsOf((await response.json()) as RestResult<'POST /v2:users.recommend'>)
      : response.status;
  }
  const [ingrid, lise] = [await server.logIn('Ingrid'), await server.logIn('Lise')];

  for (const locale of ['nb', 'sv', 'da', 'de', 'fr']) {
    const samples = await ingrid.call('v2:users.recommendSamples', { locale });
    const hits = await Promise.all(samples.map(({ prompt }) => search(ingrid, prompt)));
    // The samples must come as exactly three in every locale, and in this order: the first finds
    // E8, the second R14, the third G9. Further hits are allowed.
    expect(hits).toEqual(demoIds('E8, R14, G9').map((id) => expect.arrayContaining([id])));
  }
  const cases: [TestClient, string, string][] = [
    [ingrid, 'carry PIANO', 'R14, R2'],
    [ingrid, 'ÓTTE', 'G7'],
    [lise, 'strandgaten swim', 'G17, G7, G16'],
    [ingrid, 'to my dog', 'R16'],
    [ingrid, 'Tax', 'E21, R11'],
    [ingrid, 'xyzzy, to the og', ''],
    [ingrid, 'Locked accordion presents gutters', ''],
    [lise, 'piano film taster', 'E30'],
  ];
  for (const [client, prompt, best] of cases) {
    // Compares the whole list, so an extra hit or another order fails, unlike with the samples
    // above.
    expect([prompt, await search(client, prompt)]).toEqual([prompt, demoIds(best)]);
  }
  expect(await search(null, 'yoga')).toBe(401);

  // The search depends on the clock: a week later the word `film` finds nothing more for Ingrid.
  server.clock.advance(7 * DAY);
  expect(await search(ingrid, 'film')).toEqual([]);
});
