/*
 * Sends creating calls to a test server again under the same seed, as an app does when the answer
 * got lost. One table of calls serves the first test, which counts stored documents by the words
 * they hold; the next checks that another place gets a thing of its own. The group at the end
 * shares a set-up with one published notice and looks at what may happen between two tries, such
 * as edits, deletion, a lost right or passing time. Each test starts its own server, so none
 * depends on what another stored.
 */
import { RequestStatus } from '@protocol/constants';
import { demoId, outcome, startTestServer, type TestClient, type TestServer } from '../testing';
import { DAY, later } from './clock';

const [G1, T1] = [demoId('G1'), demoId('T1')];
const accountId = demoId('O1');
const onPost = { itemType: 'Notices', itemId: demoId('N1') } as const;
const eventId = demoId('E7');
const tomorrow = later(new Date(), DAY);

const post = { groupId: G1, teamIds: [], message: 'First words', commentsEnabled: true };
const event = {
  name: 'Kite day',
  description: 'Bring string.',
  groupIds: [G1],
  startDate: tomorrow,
  duration: 7200,
  location: { _id: 'The hill', formattedAddress: 'The hill', custom: true },
  seats: -1,
  maxTickets: 1,
  showParticipants: true,
  isPublic: false,
  commentsEnabled: true,
  notifyOnJoin: true,
};
const request = {
  groupId: G1,
  authorTeamId: T1,
  title: 'First words',
  description: 'Blue, please.',
  timezone: 'Europe/Oslo',
  allowMultipleAgreements: false,
  startDate: tomorrow,
};
const link = {
  groupId: G1,
  teamId: T1,
  message: '',
  requiresApproval: false,
  hideInviteeMessage: false,
  imageRef: 'GROUPS_COVER_IMAGE',
  expiryDuration: -1,
} as const;

/** A form that was opened once. Its tries differ in a word. */
type Try = (client: TestClient, words: string) => Promise<unknown>;

/**
 * The shared seed is what makes a call a retry: the same person sending it again reaches the same
 * id, while another person with this seed gets a thing of their own.
 */
const SEED = 'drawn as the form opened';

/**
 * The keys are read by `count`: the first word is the table to look in, and a second word, where
 * there is one, is the kind of document. Renaming a key therefore changes what is counted.
 */
const creations: Record<string, Try> = {
  groups: ({ create }, title) =>
    create(SEED, 'v2:groups.create', { title, accountId, visibility: 'PRIVATE' }),
  units: ({ create }, name) =>
    create(SEED, 'v2:teams.create', { name, description: '', accountId }),
  events: ({ create }, name) => create(SEED, 'v2:events.create', { ...event, name }),
  notices: ({ create }, message) => create(SEED, 'v2:notices.create', { ...post, message }),
  comments: ({ create }, message) => create(SEED, 'v2:comments.create', { ...onPost, message }),
  requests: ({ create }, title) => create(SEED, 'v2:requests.create', { ...request, title }),
  invites: ({ create }, title) =>
    create(SEED, 'v2:groups.createInviteMembersLink', { ...link, title }),
  tags: ({ create }, label) => create(SEED, 'v2:tags.create', { teamId: T1, label }),
  notes: ({ create }, message) =>
    create(SEED, 'v2:users.createNote', { teamId: T1, userId: demoId('P73'), message }),
  'tickets guest': ({ create }, firstname) =>
    create(SEED, 'v2:events.addUsersViaContacts', { eventId, users: [{ firstname }] }),
  'tickets named': ({ create }, firstname) =>
    create(SEED, 'v2:events.addTickets', { eventId, users: [{ firstname }] }),
};

const [FIRST, LAST] = ['First words', 'Last words'];

/** How many stored things of a kind hold the words. */
function count({ context }: TestServer, what: string, words: string) {
  // "tickets guest" gives the table `tickets` and the kind `guest`; "tags" gives an empty kind.
  const [table = '', kind = ''] = what.split(' ');
  const texts = context()
    .db[table as 'notices'].find({})
    .map((doc) => JSON.stringify(doc));
  // The kind must begin some string value in the JSON, as in `:"guest`. With an empty kind the
  // second test is only `:"`, which any document with a string value passes.
  return texts.filter((text) => text.includes(words) && text.includes(`:"${kind}`)).length;
}

test('whatever is sent again after a lost answer stands once, with its last words', async () => {
  const server = await startTestServer();
  const found = async (name: string, words: string) => {
    const client = await server.logIn(name);
    for (const send of Object.values(creations)) await send(client, words);
    return Object.keys(creations).map((what) => [
      what,
      count(server, what, FIRST),
      count(server, what, LAST),
    ]);
  };
  const all = (first: number, last: number) =>
    Object.keys(creations).map((what) => [what, first, last]);

  expect(await found('Anna', FIRST)).toEqual(all(1, 0));
  const { db, outbox } = server.context();
  // A retry that stored nothing new could still tell people twice, so notifications and text
  // messages are counted as well.
  const news = () => [db.notifications.find({}).length, outbox.sms.length];
  const before = news();
  expect(await found('Anna', FIRST)).toEqual(all(1, 0));
  expect(news()).toEqual(before);

  // Ids must come out the same after a restart. Otherwise the last words would make a second thing
  // beside the first, and the counts would be 1 and 1 instead of 0 and 1.
  await server.restart();
  expect(await found('Anna', LAST)).toEqual(all(0, 1));
  // Somebody else's form may have drawn the same seed.
  expect(await found('P1', FIRST)).toEqual(all(1, 1));
});

test.each<[string, Try, Try]>([
  [
    'tags',
    ({ create }, label) => create(SEED, 'v2:tags.create', { teamId: T1, label }),
    ({ create }, label) => create(SEED, 'v2:tags.create', { teamId: demoId('T3'), label }),
  ],
  [
    'notes',
    ({ create }, message) =>
      create(SEED, 'v2:users.createNote', { teamId: T1, userId: demoId('P73'), message }),
    ({ create }, message) =>
      create(SEED, 'v2:users.createNote', { teamId: T1, userId: demoId('Omar'), message }),
  ],
  [
    'comments',
    ({ create }, message) => create(SEED, 'v2:comments.create', { ...onPost, message }),
    ({ create }, message) =>
      create(SEED, 'v2:comments.create', { ...onPost, itemId: demoId('N2'), message }),
  ],
])(
  '%s stay where they were made, whatever the form makes elsewhere',
  async (table, here, there) => {
    const server = await startTestServer();
    const anna = await server.logIn('Anna');
    // Both calls come from one person with one seed and differ in team, user or item besides the
    // words. If the place did not count towards the id, the second call would meet the first thing
    // instead of making another.
    await here(anna, FIRST);
    await there(anna, LAST);
    expect([count(server, table, FIRST), count(server, table, LAST)]).toEqual([1, 1]);
  },
);

describe('what happened between two tries', () => {
  // Publishes one notice as Anna. Each further `publish` is a retry of that same form, with the
  // given fields changed, and `first` is the id that it should find again.
  async function setUp() {
    const server = await startTestServer();
    const anna = await server.logIn('Anna');
    const publish = (changes: Partial<typeof post> = {}) =>
      anna.create(SEED, 'v2:notices.create', { ...post, ...changes });
    return { server, anna, publish, first: await publish() };
  }

  test('the server may have been upgraded: its next version gives the same ids', async () => {
    // The id is written out so that a change in how ids are derived fails here. After such a
    // change, a form sent before an upgrade and again after it would leave two notices.
    expect((await setUp()).first).toBe('exmxC9G2B5tdG7ePW');
  });

  test('another’s edit stays, but for the words that are new', async () => {
    const { server, publish, first } = await setUp();
    const owner = await server.logIn('P71');
    const edit = { noticeId: first, message: 'Mended', commentsEnabled: false };
    await owner.call('v2:notices.update', edit);
    // A try is compared with the try before it, not with the stored notice. Nothing differs
    // between the two, so "Mended" is left alone.
    expect(await publish()).toBe(first);
    const stored = () => server.context().db.notices.require(first);
    expect(stored()).toMatchObject({ message: 'Mended', commentsEnabled: false });
    // Only the message differs from the last try, so only the message is passed on.
    // `commentsEnabled` was sent as true both times and does not undo the owner's false.
    await publish({ message: 'Last words' });
    expect(stored()).toMatchObject({ message: 'Last words', commentsEnabled: false });
  });

  test('so does a colleague’s edit of a recruitment link', async () => {
    const { server, anna } = await setUp();
    const publish = (message: string) =>
      anna.create(SEED, 'v2:groups.createInviteMembersLink', { ...link, title: 'Old', message });
    // This call answers with a list of links rather than an id, hence the first element.
    const [made] = await publish('');
    const inviteId = made?._id ?? '';
    const edit = { title: 'Mended', requiresApproval: true };
    const colleague = await server.logIn('P1');
    await colleague.call('v2:groups.updateInvite', { inviteId, ...edit });
    // The title was "Old" in both tries and so counts as unchanged, which leaves "Mended" in
    // place.
    expect(await publish('Welcome')).toMatchObject([
      { _id: inviteId, message: 'Welcome', ...edit },
    ]);
  });

  test('what was deleted is made anew, and so is what now has another audience', async () => {
    const { server, anna, publish, first } = await setUp();
    await anna.call('v2:notices.delete', { noticeId: first });
    const second = await publish();
    // The removed notice still holds the first id, so the search goes on to the next round and
    // makes one there. The repeated call passes over the removed one again and ends at the same
    // second id.
    expect([second === first, await publish()]).toEqual([false, second]);
    // Another group cannot be given to the notice in place: the second one is removed, and the
    // loop goes round once more to make a third.
    const third = await publish({ groupId: demoId('G2') });
    const { db } = server.context();
    expect(db.notices.get(second)?.removed).toBe(true);
    expect(db.notices.get(third)).toMatchObject({ groupId: demoId('G2'), removed: false });
  });

  test('who has lost the right finds what is there, and changes nothing', async () => {
    const { server, publish, first } = await setUp();
    server.write(({ db }) => {
      db.groupOwners.removeAll({ groupId: G1 });
      db.groupMemberships.removeAll({ groupId: G1 });
    });
    // With no field changed, the id is answered before `make` or `change` runs, so the right is
    // not asked for. New words do reach `change`, which refuses.
    expect(await publish()).toBe(first);
    expect(await outcome(publish({ message: 'Last words' }))).toBe(404);
  });

  test('an event that has begun is still the one that was published', async () => {
    const { server, anna } = await setUp();
    const publish = () => anna.create(SEED, 'v2:events.create', event);
    const made = await publish();
    // The start was one day ahead and is now past. The retry changes no field, so the event is
    // found without its start being judged again.
    server.clock.advance(2 * DAY);
    expect(await publish()).toBe(made);
  });

  test('a guest list of another event gets guests of its own', async () => {
    const { server, anna } = await setUp();
    const lists: ((at: string, firstname: string) => Promise<unknown>)[] = [
      (at, firstname) =>
        anna.create(SEED, 'v2:events.addTickets', { eventId: at, users: [{ firstname }] }),
      (at, firstname) =>
        anna.create(SEED, 'v2:events.addUsersViaContacts', { eventId: at, users: [{ firstname }] }),
    ];
    for (const add of lists) {
      await add(eventId, 'Ola');
      await add(demoId('E6'), 'Per');
    }
    const at = (id: string, name: string) =>
      server
        .context()
        .db.tickets.find({ eventId: id })
        .filter(({ guest }) => guest?.firstname === name).length;
    // Each name was added through both methods, hence two tickets per event. The two methods share
    // the seed as well and still do not take each other's tickets.
    expect([at(eventId, 'Ola'), at(demoId('E6'), 'Per')]).toEqual([2, 2]);
  });

  test('a series that changes takes the place of the first', async () => {
    const { server, anna } = await setUp();
    const publish = (description: string) =>
      anna.create(SEED, 'v2:requests.create', { ...request, description, repeat: 'WEEKLY' });
    const open = (description: string) =>
      server.context().db.requests.find({ description, status: RequestStatus.OPEN }).length;
    const first = await publish('Blue');
    const length = open('Blue');
    expect(await publish('Blue')).toBe(first);
    // Without this, a call that made a single request would pass the test too.
    expect(length).toBeGreaterThan(1);
    await publish('Green');
    // The whole series is replaced: no "Blue" request is left open, and as many "Green" ones are
    // open as there were "Blue".
    expect([open('Blue'), open('Green')]).toEqual([0, length]);
  });

  test('after a month nobody tries again, and how the thing was asked for is forgotten', async () => {
    const { server } = await setUp();
    // The steps add up: the try is still kept after 29 days, and one day later it is exactly 30
    // days old, which already counts as too old.
    const kept = [29, 1].map((days) => {
      server.clock.advance(days * DAY);
      return server.context().db.tries.find({}).length;
    });
    expect(kept).toEqual([1, 0]);
  });
});
