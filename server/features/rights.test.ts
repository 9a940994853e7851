// Who may do what in a group, as tables. A row says who somebody is, what has happened before, and what
// works for them then. Everything else that the table knows must be refused.
import { GroupMemberAccess } from '@protocol/constants';
import { randomId } from '../lib/secrets';
import {
  demoId,
  demoIds,
  idsOf,
  outcome,
  startTestServer,
  type TestClient,
  type TestServer,
} from '../testing';

/**
 * The second text serves only the test's title. `may` is compared letter for letter with what
 * `whatWorks` returns, so its deeds must stand in the order of their table, joined by a comma and
 * a space.
 */
type Row = [person: string, is: string, before: string, may: string];
/**
 * Deeds are functions, so that naming one sends nothing. The order of the keys is the order in
 * which they are tried.
 */
type Deeds = Record<string, () => Promise<unknown>>;

/** Makes a story true, such as "Anna removes Omar from G1, Omar blocks Anna", by the ordinary calls. */
async function happen(server: TestServer, story: string) {
  // An empty story splits into one empty sentence, which the filter drops, so nothing happens
  // before such a row.
  for (const sentence of story.split(', ').filter(Boolean)) {
    // Words count by their position. "Anna removes Omar from G1" gives Anna, removes, Omar and G1,
    // with "from" skipped. "Omar leaves G1" has no fifth word: G1 is then the object and the place
    // stays empty.
    const [subject = '', verb = '', object = '', , place = ''] = sentence.split(' ');
    const client = await server.logIn(subject);
    // The object's id is looked up as a person's here, whatever it is. Verbs that act on a group,
    // such as `leaves`, read the same word as their `groupId`.
    const [userId, placeId] = [demoId(object), place && demoId(place)];
    const verbs: Deeds = {
      blocks: () => client.call('user.block', userId),
      // Works on the one request in `cellar`, whatever the story says. That constant stands
      // further down, which is fine as long as stories are told from within tests, after the whole
      // module has loaded.
      hires: () => client.call('v2:requests.addAgreements', { ...cellar, users: [userId] }),
      silences: () =>
        client.call('v2:groups.update', { groupId: demoId(object), enabledFeatures: [] }),
      leaves: () => client.call('v2:groups.leaveFromMany', { groupIds: [demoId(object)] }),
      deletes: () => client.call('v2:groups.delete', { groupId: demoId(object) }),
      demotes: () => client.call('v2:teams.demoteAdmin', { teamId: placeId, userId }),
      dismisses: () => client.call('v2:teams.removeUser', { teamId: placeId, userId }),
      // Membership is held per unit, so the places somebody has in the group are read first and
      // their units sent along. Both flags are set, so that the removal covers them as member and
      // as admin.
      removes() {
        const from = { groupId: placeId, userId };
        const places = server.context().db.groupMemberships.find(from);
        return client.call('v2:groups.removeUser', {
          ...from,
          teamIds: places.map(({ teamId }) => teamId),
          removeAsMember: true,
          removeAsAdmins: true,
        });
      },
      excludes: () =>
        client.call('v2:groups.removeCollab', { groupId: placeId, teamId: demoId(object) }),
      // People come back through T1, whatever the sentence says, so a story cannot use this verb
      // for another unit.
      adds: () =>
        client.call('v2:groups.inviteUsers', {
          groupId: placeId,
          teamId: demoId('T1'),
          users: [userId],
        }),
    };
    // A misspelt verb must stop the test. Skipped, it would leave the row testing a story that did
    // not happen.
    if (!verbs[verb]) throw new Error(`How does somebody "${verb}"?`);
    // Sentences wait for each other because later ones build on earlier ones: P6 has to be hired
    // before Anna removes them.
    await verbs[verb]();
  }
}

/** Tries everything, in the order of the table. */
async function whatWorks(deeds: Deeds) {
  // The deeds run one after another on the same server, so each meets what those before it have
  // changed. A table therefore puts deeds that end something, such as closing and deleting, behind
  // those that need it intact.
  const works: string[] = [];
  for (const [name, deed] of Object.entries(deeds)) {
    // Whatever is not 'ok' counts as refused, also an error that a deed throws itself, such as
    // 'Hidden' or 'No numbers'.
    if ((await outcome(deed())) === 'ok') works.push(name);
  }
  // When nothing works this is the empty text, which is how a row says that somebody may do
  // nothing.
  return works.join(', ');
}

/** Omar asks for help in G1, and P6 has answered. */
const cellar = { requestId: demoId('R12') };

/**
 * The order matters: closing comes before asking again, and deleting comes last, since the other
 * deeds need the request. A new deed has to be put in the same place in the lists of the rows.
 */
const withRequest = (person: TestClient): Deeds => ({
  read: () => person.call('v2:requests.single', cellar),
  'see who has not': () => person.call('v2:requests.listNotSeen', cellar),
  tip: () =>
    person.call('v2:requests.suggest', { ...cellar, userIds: demoIds('P47'), message: '' }),
  rewrite: () => person.call('v2:requests.update', { ...cellar, title: 'Send money' }),
  // The message id is made anew at each call, so that an answer is not taken for one sent before.
  answer: () =>
    person.call('v2:requests.addOffer', { ...cellar, body: 'I can', messageId: randomId() }),
  agree: () => person.call('v2:requests.addAgreements', { ...cellar, users: demoIds('P6') }),
  gather: () => person.call('v2:requests.createGroupChat', { ...cellar, users: demoIds('P6') }),
  close: () => person.call('v2:requests.close', cellar),
  'ask again': () => person.call('v2:requests.repost', cellar),
  delete: () => person.call('v2:requests.delete', cellar),
});

/** What the request's own screen offers them by. */
const buttons = {
  tip: '/tip"',
  rewrite: '/edit"',
  answer: '/addOffer"',
  agree: 'v2:requests.addAgreements"',
  gather: '/groupChat"',
  close: 'v2:requests.close"',
  'ask again': '/repost"',
  delete: 'v2:requests.delete"',
};

/**
 * Answering is left out, as the author does not answer their own request. The row for Anna puts it
 * back with `replace`, just before 'agree', because that is its place in the table.
 */
const asManager = 'read, see who has not, tip, rewrite, agree, gather, close, ask again, delete';

/** Somebody who looks after the group sees and ends what is asked by who has blocked them. */
const asShunned = 'read, see who has not, close, delete';
/** Nobody comes into a chat with somebody from whom a block parts them. */
const withoutChat = asManager.replace('gather, ', '');

test.each<Row>([
  ['Omar', 'its author', '', asManager],
  ['Omar', 'its author, removed', 'Anna removes Omar from G1', 'read, close, delete'],
  ['Omar', 'its author, gone', 'Omar leaves G1', 'read, close, delete'],
  ['Anna', 'an owner', '', asManager.replace('agree', 'answer, agree')],
  [
    'Anna',
    'an owner, its author gone',
    'Omar leaves G1',
    'read, see who has not, tip, rewrite, gather, close, delete',
  ],
  ['Anna', 'an owner whom its author blocks', 'Omar blocks Anna', asShunned],
  ['Kari', 'a group admin whom its author blocks', 'Omar blocks Kari', asShunned],
  ['Kari', 'a group admin who blocks its author', 'Kari blocks Omar', withoutChat],
  ['P71', 'an owner in no unit', '', asManager],
  ['P1', 'a group admin no more', 'Anna demotes P1 in T1', 'read, tip, answer'],
  ['P1', 'a unit admin, removed', 'Anna removes P1 from G1', ''],
  ['Ingrid', 'a helper', '', 'read, tip, answer'],
  ['Ingrid', 'a helper whom its author blocks', 'Omar blocks Ingrid', ''],
  ['Ingrid', 'a helper who blocks its author', 'Ingrid blocks Omar', 'read, tip'],
  ['P6', 'in dialogue', '', 'read, tip, answer'],
  ['P6', 'in dialogue, removed', 'Anna removes P6 from G1', ''],
  ['P6', 'agreed with, removed', 'Omar hires P6, Anna removes P6 from G1', 'read, answer'],
  ['Lise', 'a stranger', '', ''],
  [
    'Omar',
    'its author, requests off',
    'Anna silences G1',
    'read, see who has not, rewrite, agree, gather, close, delete',
  ],
  ['Ingrid', 'a helper, requests off', 'Anna silences G1', ''],
  ['P6', 'in dialogue, requests off', 'Anna silences G1', 'read, answer'],
])('a help request: %s, %s (%s)', async (name, _is, before, may) => {
  // Each row gets its own server, since its deeds close and delete the request that the next row
  // needs.
  const server = await startTestServer();
  await happen(server, before);
  const person = await server.logIn(name);
  // The screen is fetched before the deeds are tried, as they change what it would offer. If
  // reading is refused the text is empty and no button is found in it.
  const screen = await person.call('v2:requests.single', cellar).then(JSON.stringify, () => '');
  const works = await whatWorks(withRequest(person));
  expect(works).toBe(may);
  // Links are sought in the JSON text. The quote at the end of each is the one that closes a JSON
  // string, so '/tip"' matches only where the address ends there.
  const offered = Object.entries(buttons).flatMap(([deed, link]) =>
    screen.includes(link) ? deed : [],
  );
  // This goes one way: a button for something that is refused fails the test, while a deed that
  // works without a button passes. If P6 may 'read, answer' and the screen holds '/tip"', the list
  // is ['tip'] and not empty.
  expect(offered.filter((deed) => !works.split(', ').includes(deed))).toEqual([]);
});

/**
 * Omar's comment hangs on this post and not on his own. Otherwise 'delete', which takes his post
 * away, would spoil the two deeds on the comment that follow it.
 */
const kariPost = { itemType: 'Notices', itemId: demoId('N1') } as const;

/**
 * The first five deeds concern the post in `noticeId`, the last two the comment in `commentMsgId`,
 * which stands under `kariPost`.
 */
const withPost = (person: TestClient, noticeId: string, commentMsgId: string): Deeds => ({
  read: () => person.call('v2:notices.single', { noticeId }),
  like: () => person.call('v2:users.like', { itemType: 'Notices', itemId: noticeId }),
  comment: () =>
    person.call('v2:comments.create', { itemType: 'Notices', itemId: noticeId, message: 'Hi' }),
  rewrite: () => person.call('v2:notices.update', { noticeId, message: 'Bye', notify: false }),
  delete: () => person.call('v2:notices.delete', { noticeId }),
  'read the comment': async () => {
    const { items } = await person.call('v2:comments.list', kariPost);
    const { commentsCount } = await person.call('v2:notices.single', { noticeId: kariPost.itemId });
    // The count on the post has to agree with the list that the same person gets, so a hidden
    // comment may not show through the number. A mismatch throws, and the deed then counts as one
    // that does not work.
    expect(commentsCount).toBe(items.length);
    if (!idsOf({ items }).includes(commentMsgId)) throw new Error('Hidden');
  },
  'delete the comment': () => person.call('comments.update', { commentMsgId, delete: true }),
});

const everything = 'read, like, comment, rewrite, delete, read the comment, delete the comment';
/**
 * Liking, commenting and rewriting are missing: who is blocked by the author can still take things
 * away, but not join in or change the words.
 */
const asModerator = 'read, delete, read the comment, delete the comment';

test.each<Row>([
  ['Omar', 'their author', '', everything],
  ['Omar', 'their author, removed', 'Anna removes Omar from G1', ''],
  ['Anna', 'an owner whom Omar blocks', 'Omar blocks Anna', asModerator],
  ['Anna', 'the same, later', 'Omar blocks Anna, P71 removes Omar from G1', asModerator],
  ['Anna', 'an owner who blocks Omar', 'Anna blocks Omar', everything],
  ['P1', 'a group admin whom Omar blocks', 'Omar blocks P1', asModerator],
  ['P1', 'the same, demoted', 'Omar blocks P1, Anna demotes P1 in T1', ''],
  ['Ingrid', 'a member', '', 'read, like, comment, read the comment'],
  ['Ingrid', 'a member whom Omar blocks', 'Omar blocks Ingrid', ''],
])('Omar’s post and comment: %s, %s (%s)', async (name, _is, before, may) => {
  const server = await startTestServer();
  const omar = await server.logIn('Omar');
  const message = 'Hello';
  const post = { groupId: demoId('G1'), message, commentsEnabled: true };
  // Post and comment are written before the story, because some stories remove Omar from the group
  // and he could not write there afterwards.
  const noticeId = await omar.call('v2:notices.create', post);
  const commentMsgId = await omar.call('v2:comments.create', { ...kariPost, message });
  await happen(server, before);
  expect(await whatWorks(withPost(await server.logIn(name), noticeId, commentMsgId))).toBe(may);
});

/** In G1 and G4, by P1. Birger is a guest, known by his number. */
const breakfast = { eventId: demoId('E34') };

/**
 * Two comments are needed: `ownId` is by the person who tries the deeds, `commentMsgId` by P7. P7
 * is taken off the event only after the deed on their comment, and deleting the event comes last.
 */
const withEvent = (person: TestClient, commentMsgId: string, ownId: string): Deeds => ({
  read: () => person.call('v2:events.single', breakfast),
  'see who comes': () => person.call('v2:events.listParticipants', breakfast),
  comment: () =>
    person.call('v2:comments.create', {
      itemType: 'Events',
      itemId: breakfast.eventId,
      message: 'Hi',
    }),
  'rewrite a comment': () => person.call('comments.update', { commentMsgId: ownId, message: 'Ho' }),
  'call the guests': async () => {
    // This is the same list as in 'see who comes', but it must also hold the guest's number.
    // Somebody who gets the list without numbers passes there and fails here, which is the
    // difference between `takingPart` and `organising` in this respect.
    const guests = await person.call('v2:events.listParticipants', { ...breakfast, pageSize: 0 });
    if (!JSON.stringify(guests).includes('+4740000096')) throw new Error('No numbers');
  },
  'delete P7’s comment': () => person.call('comments.update', { commentMsgId, delete: true }),
  rename: () => person.call('v2:events.update', { ...breakfast, name: 'Lunch', notify: true }),
  'take people off': () =>
    person.call('v2:events.removeUsers', { ...breakfast, users: demoIds('P7') }),
  cancel: () => person.call('v2:events.cancel', { ...breakfast, clearRepeat: true }),
  delete: () => person.call('v2:events.delete', breakfast),
});

const takingPart = 'read, see who comes, comment, rewrite a comment';
const organising =
  'read, see who comes, comment, rewrite a comment, call the guests, delete P7’s comment, rename, take people off, cancel, delete';

test.each<Row>([
  ['P1', 'its author', '', organising],
  ['P1', 'its author, no admin any more', 'Anna demotes P1 in T1', organising],
  ['P1', 'its author, removed from one group', 'Anna removes P1 from G1', organising],
  ['P1', 'its author, in neither', 'Anna removes P1 from G1, P1 leaves G4', 'read'],
  [
    'Anna',
    'an owner whom both block',
    'P1 blocks Anna, P7 blocks Anna',
    organising.replace('comment, rewrite a comment, ', ''),
  ],
  ['P48', 'a member', '', takingPart],
  ['Omar', 'going, and gone from its group', 'Omar leaves G1', takingPart],
  ['Omar', 'going, and removed from its group', 'Anna removes Omar from G1', 'read'],
  ['Omar', 'going, and gone with his unit', 'Anna excludes T1 from G1', 'read'],
  ['P6', 'going, and removed from one of its groups', 'Anna removes P6 from G1', takingPart],
  ['P6', 'the same, and gone from the other', 'Anna removes P6 from G1, P6 leaves G4', 'read'],
  ['P6', 'the same, the other deleted', 'Anna removes P6 from G1, P71 deletes G4', 'read'],
  ['P6', 'going, one of its groups deleted', 'P71 deletes G4', takingPart],
])('an event: %s, %s (%s)', async (name, _is, before, may) => {
  const server = await startTestServer();
  const fields = { createdBy: demoId('P1'), groupIds: demoIds('G1, G4') };
  // Written straight into the store, so that the rows can rely on P1 as author and on both groups.
  // Much in the table turns on this: P6, removed from G1, still takes part through G4 until that
  // is left or deleted as well.
  server.write(({ db }) => db.events.update(breakfast.eventId, fields));
  const comment = { itemType: 'Events', itemId: breakfast.eventId, message: 'Hello' } as const;
  const commentMsgId = await (await server.logIn('P7')).call('v2:comments.create', comment);
  const person = await server.logIn(name);
  // The person comments before the story, while they still may. Everybody in the table must
  // therefore be able to comment at this point, or the test stops here.
  const ownId = await person.call('v2:comments.create', comment);
  await happen(server, before);
  expect(await whatWorks(withEvent(person, commentMsgId, ownId))).toBe(may);
});

const harbour = { groupId: demoId('G1'), teamId: demoId('T1') };

/**
 * Both ways lead to the same place, T1 in G1: one by an invitation that exists already, the other
 * by asking at a unit whose access is open.
 */
const roadsIn = (person: TestClient): Deeds => ({
  link: () =>
    person.call('v2:groups.acceptInvite', { inviteId: demoId('I22'), agreedToTeamTerms: true }),
  'open door': () =>
    person.call('v2:groups.requestToJoin', {
      groupId: harbour.groupId,
      teams: [{ teamId: harbour.teamId, agreedToTeamTerms: true }],
    }),
});

test.each([
  ['Lise', 'is new', '', 'is in'],
  ['Omar', 'left', 'Omar leaves G1', 'is in'],
  ['Omar', 'was removed', 'Anna removes Omar from G1', 'asks'],
  ['Omar', 'was removed from the unit', 'Anna dismisses Omar from T1', 'asks'],
  ['P1', 'was removed as its admin', 'Anna removes P1 from G1', 'asks'],
  [
    'Omar',
    'was let in again, and left',
    'Anna removes Omar from G1, Anna adds Omar to G1, Omar leaves G1',
    'is in',
  ],
])('coming into a group: %s %s (%s), and %s', async (name, _was, before, result) => {
  // Each road starts on a fresh server. Somebody let in by the link would otherwise already be a
  // member when trying the door.
  for (const road of ['link', 'open door']) {
    const server = await startTestServer();
    const { db } = server.context();
    const isOpen = { ...harbour, access: GroupMemberAccess.PUBLIC_OPEN };
    // The door is opened before the story, so a row that ends in 'asks' shows that a removal
    // outweighs open access.
    await (await server.logIn('Anna')).call('v2:groups.updateCollabSettings', isOpen);
    await happen(server, before);

    const person = await server.logIn(name);
    // Read before the road is taken, because it has to show what the app promises beforehand and
    // not how things stand afterwards.
    const { sharedWithGroups } = await person.call('v2:groups.single', harbour);
    const unit = sharedWithGroups.find(({ teamId }) => teamId === harbour.teamId);
    await roadsIn(person)[road]?.();
    const place = { ...harbour, userId: demoId(name) };
    const asks = db.invites.has({ ...place, kind: 'requestToJoin', status: 0 });
    // The road stands on both sides so that a failure names it. Membership is looked at first.
    // With neither a membership nor a request the value is `false`, which matches no row.
    expect([road, db.groupMemberships.has(place) ? 'is in' : asks && 'asks']).toEqual([
      road,
      result,
    ]);
    // The app promises what will happen.
    const isAtOnce = unit?.canJoinAsAdmin || unit?.access === GroupMemberAccess.PUBLIC_OPEN;
    // The promise must hold both ways. For Omar after his removal the result is 'asks', so the
    // unit may not be shown to him as open, although Anna has set it so for the group.
    expect(isAtOnce).toBe(result === 'is in');
  }
});

/** P6 is in G1 through T1. Each way sends something that leads there too, and gives the step back in. */
const otherRoads: Record<string, (anna: TestClient, p6: TestClient) => Promise<() => unknown>> = {
  // The invitation is sent at once, but accepting it is returned as a function, so that the test
  // can put a removal between the two.
  async 'an invitation as owner'(anna, p6) {
    const users = [{ selectedValue: '+4740001006' }];
    await anna.call('v2:groups.inviteContacts', { ...harbour, role: 20, users });
    const inviteId = await newestInvite(p6);
    return () => p6.call('v2:groups.acceptInvite', { inviteId });
  },
  async 'an invitation through another unit'(anna, p6) {
    const users = [{ selectedValue: '+4740001006' }];
    await anna.call('v2:groups.inviteContacts', { ...harbour, teamId: demoId('T3'), users });
    const inviteId = await newestInvite(p6);
    return () => p6.call('v2:groups.acceptInvite', { inviteId });
  },
  async 'an invitation to administer another unit'(anna, p6) {
    await anna.call('v2:groups.inviteContactsManyGroups', {
      role: 10,
      teamId: demoId('T3'),
      groupIds: [harbour.groupId],
      users: [{ selectedValue: '+4740001006' }],
    });
    const inviteId = await newestInvite(p6);
    return () => p6.call('v2:teams.acceptInvite', { inviteId });
  },
  // Here the way back is in Anna's hands: she accepts the request that she declined earlier. Its
  // id is taken from P6's list before she declines it.
  async 'a request that was rejected'(anna, p6) {
    const teams = [{ teamId: demoId('T3') }];
    await p6.call('v2:groups.requestToJoin', { groupId: harbour.groupId, teams });
    const inviteId = await newestInvite(p6);
    await anna.call('v2:groups.declineRequestToJoin', { inviteId });
    return () => anna.call('v2:groups.acceptRequestToJoin', { inviteId });
  },
};

/**
 * Takes the first of the list as the newest. Without any invitation the id is empty, and the step
 * back is then left to fail by itself.
 */
const newestInvite = async (person: TestClient) =>
  idsOf(await person.call('v2:users.listInvites', {}))[0] ?? '';

test.each(Object.keys(otherRoads))('%s ends as somebody is removed', async (road) => {
  // Plays the steps in the order given, on a server of its own. The step that equals the road
  // sends the invitation or request; any other is a sentence for `happen`. The way back is tried
  // after the last of them.
  async function isBack(...steps: string[]) {
    const server = await startTestServer();
    const [anna, p6] = [await server.logIn('Anna'), await server.logIn('P6')];
    let comeBack: (() => unknown) | undefined;
    for (const step of steps) {
      if (step === road) comeBack = await otherRoads[road]?.(anna, p6);
      else await happen(server, step);
    }
    // A refusal is an expected result here, so `outcome` catches it and the membership is what
    // decides.
    await outcome(Promise.resolve(comeBack?.()));
    return (await p6.call('v2:groups.single', harbour)).isMember;
  }
  // Only a removal by somebody else ends what was sent before it. Leaving, or the unit being
  // excluded, does not, and neither does a removal that came before the sending, as the last line
  // shows.
  expect(await isBack(road, 'Anna removes P6 from G1')).toBe(false);
  expect(await isBack(road, 'P6 leaves G1')).toBe(true);
  expect(await isBack(road, 'Anna excludes T1 from G1')).toBe(true);
  expect(await isBack('Anna removes P6 from G1', road)).toBe(true);
});

test('the names of a unit that hides its members stay with its admins and the owners', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  await anna.call('team.updateTeam', harbour.teamId, {}, { hideMembersList: 1 });
  await anna.call('v2:groups.updateCollabSettings', { ...harbour, showMembers: false });
  // Gives one answer per list, true as soon as either of the two names is in it. The long pages
  // are there so that a name is not missed for standing on a later page.
  const namesFor = async (name: string) => {
    const person = await server.logIn(name);
    const notice = { noticeId: demoId('N4'), pageSize: 999 };
    const lists = [
      await person.call('v2:notices.listSeenBy', notice),
      await person.call('v2:notices.listNotSeen', notice),
      await person.call('v2:groups.listMembers', { ...harbour, pageSize: 999 }),
    ];
    // P6 has seen the post, P8 has not.
    return lists.map((list) => idsOf(list).some((id) => demoIds('P6, P8').includes(id)));
  };
  // Omar is in the unit himself, but being a member is not enough. P1 sees the names as its admin
  // and P71 as an owner without a unit.
  expect(await namesFor('Omar')).toEqual([false, false, false]);
  expect(await namesFor('P1')).toEqual([true, true, true]);
  expect(await namesFor('P71')).toEqual([true, true, true]);
});

test('a welcome post is read by newcomers, and in the settings by those who may change it', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const post = {
    welcomeNotice: 'Door code 4711',
    welcomeNoticeAuthorId: demoId('Anna'),
    welcomeNoticeEnabled: true,
  };
  // The group and its unit T1 each get the post, through separate calls, so that the right to read
  // one can be told from the right to read the other.
  await anna.call('v2:groups.update', { groupId: harbour.groupId, ...post });
  await anna.call('v2:groups.updateCollabSettings', { ...harbour, ...post });
  const readBy = async (name: string) => {
    const group = await (await server.logIn(name)).call('v2:groups.single', harbour);
    // The group comes first, then its units in the order the server gives. Only `null` counts as
    // hidden; a field left out would count as readable and fail the test.
    return [group, ...group.sharedWithGroups].map(({ welcomeNotice }) => welcomeNotice !== null);
  };
  // Four values: the group, T1 and two units that were given no post. Anna may change both posts,
  // P1 only that of T1, hence `false` in P1's first place.
  expect(await readBy('Anna')).toEqual([true, true, false, false]);
  expect(await readBy('P1')).toEqual([false, true, false, false]);
  for (const name of ['Kari', 'Omar', 'Lise']) {
    // The name is compared along with the values so that a failure tells whose view was wrong.
    expect([name, await readBy(name)]).toEqual([name, Array(4).fill(false)]);
  }
});
