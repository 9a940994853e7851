/*
 * Checks that people who have blocked Anna are out of her reach without her being told. A table
 * holds the ways to reach somebody; each entry prepares what its call needs and hands the call
 * back unsent, so that the block can fall in between. Every way is tried on a person who has not
 * blocked her and on one who has, and counts of rows and messages before and after show whether
 * something arrived. The last test follows what the sender of an invitation can read about the
 * person invited.
 */
import { DAY, later } from '../lib/clock';
import { demoId, outcome, startTestServer, type TestClient, type TestServer } from '../testing';

/**
 * The invitations lead to G4, since the people tried are members of G1 already and could not be
 * invited there.
 */
const [groupId, teamId] = [demoId('G4'), demoId('T1')];
const groupIds = [groupId];

interface Scene {
  server: TestServer;
  anna: TestClient;
  /** Whom Anna tries to reach: a member of her unit and of G1. */
  name: string;
  userId: string;
  /**
   * The person's phone number, in the shape that the methods for contacts take.
   */
  byPhone: { selectedValue: string };
}

/**
 * The event belongs to G1, where the people tried are members, and starts a day ahead by the
 * server's own clock.
 */
const createEvent = ({ server, anna }: Scene) =>
  anna.call('v2:events.create', {
    name: 'I know where you live',
    description: 'Hello',
    groupIds: [demoId('G1')],
    startDate: later(server.context().now, DAY),
    duration: 3600,
    location: { custom: true, formattedAddress: 'Here', _id: 'Here' },
    seats: -1,
    maxTickets: 1,
    showParticipants: true,
    isPublic: false,
    commentsEnabled: true,
    notifyOnJoin: false,
  });

const createRequest = ({ anna }: Scene) =>
  anna.call('v2:requests.create', {
    groupId: demoId('G1'),
    authorTeamId: teamId,
    description: 'I know where you live',
    timezone: 'Europe/Oslo',
    allowMultipleAgreements: true,
  });

/** A help request of Anna's that the person has answered. */
async function requestWithOffer(scene: Scene) {
  const requestId = await createRequest(scene);
  const person = await scene.server.logIn(scene.name);
  // The person's id doubles as the id of the message. That works because a person answers just
  // once in this test.
  const offer = { requestId, body: 'I can', messageId: scene.userId };
  await person.call('v2:requests.addOffer', offer);
  return requestId;
}

/** Each way gives Anna's call that would reach the person, after whatever has to be there before. */
const ways: Record<string, (scene: Scene) => Promise<() => Promise<unknown>>> = {
  'puts them on an event': async (scene) => {
    // The event is made during preparation; adding the person is the one call left for later.
    const eventId = await createEvent(scene);
    return () => scene.anna.call('v2:events.addUsers', { eventId, users: [scene.userId] });
  },
  'puts them on an event by number': async (scene) => {
    const eventId = await createEvent(scene);
    return () =>
      scene.anna.call('v2:events.addUsersViaContacts', { eventId, users: [scene.byPhone] });
  },
  'cancels an event that they go to': async (scene) => {
    const eventId = await createEvent(scene);
    const person = await scene.server.logIn(scene.name);
    // The person joins during preparation, before any block, so that there is something to cancel
    // for them.
    await person.call('v2:events.join', { eventId });
    return () => scene.anna.call('v2:events.cancel', { eventId });
  },
  'adds them to a group': async ({ anna, userId }) => {
    return () => anna.call('v2:groups.inviteUsers', { groupId, teamId, users: [userId] });
  },
  'adds them to groups': async ({ anna, userId }) => {
    const choice = { teamId, groupIds, users: [userId] };
    return () => anna.call('v2:groups.inviteUsersManyGroups', choice);
  },
  'invites them by number': async ({ anna, byPhone }) => {
    return () => anna.call('v2:groups.inviteContacts', { groupId, teamId, users: [byPhone] });
  },
  'asks them to administer a unit': async ({ anna, userId }) => {
    return () => anna.call('v2:teams.inviteAdminsFromUsers', { teamId, users: [userId] });
  },
  'sends the invitation of somebody else again': async ({ server, anna, byPhone }) => {
    // P1 sends the first invitation, so the one that Anna repeats is not her own. She has to look
    // up its id in the group's list.
    const p1 = await server.logIn('P1');
    await p1.call('v2:groups.inviteContacts', { groupId, teamId, users: [byPhone] });
    const [invite] = (await anna.call('v2:groups.listNewInvites', { groupId })).items;
    return () => anna.call('v2:groups.notifyInvite', { inviteId: invite?._id ?? '' });
  },
  'tips them off': async (scene) => {
    const requestId = await createRequest(scene);
    const tip = { requestId, userIds: [scene.userId], message: 'Hello' };
    return () => scene.anna.call('v2:requests.suggest', tip);
  },
  'agrees on their help': async (scene) => {
    // The object literal waits for the request and the offer, so both exist before the call is
    // handed back.
    const choice = { requestId: await requestWithOffer(scene), users: [scene.userId] };
    return () => scene.anna.call('v2:requests.addAgreements', choice);
  },
  'draws them into a group chat': async (scene) => {
    const choice = { requestId: await requestWithOffer(scene), users: [scene.userId] };
    return () => scene.anna.call('v2:requests.createGroupChat', choice);
  },
  'publishes a post': async ({ anna }) => {
    // The post names nobody: it reaches the person through their membership of G1.
    const post = { groupId: demoId('G1'), message: 'Hello', commentsEnabled: true };
    return () => anna.call('v2:notices.create', post);
  },
};

/** All that a person has, and all that was sent to them. */
function belongings({ server, userId, byPhone }: Scene) {
  // The result is a list of counts in a fixed order. A row that is altered in place does not show,
  // except among the offers, where the filter on status makes a change of status count too.
  const { db, outbox } = server.context();
  return [
    db.notifications.find({ userId }),
    db.invites.find({ userId }),
    db.groupMemberships.find({ userId }),
    db.tickets.find({ userId }),
    db.participants.find({ userId }),
    db.offers.find({ userId, status: 10 }),
    outbox.push.filter((push) => push.userId === userId),
    outbox.sms.filter(({ phone }) => phone === byPhone.selectedValue),
  ].map(({ length }) => length);
}

test.each(Object.keys(ways))('nobody who has blocked Anna notices that she %s', async (way) => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');

  // Runs one way on one person and reports both what Anna is answered and whether anything changed
  // for the person.
  async function tryWith(name: string, hasBlocked: boolean) {
    const userId = demoId(name);
    const selectedValue = server.context().db.users.require(userId).phone ?? '';
    const scene = { server, anna, name, userId, byPhone: { selectedValue } };
    // Or the same again would count as a double tap.
    server.clock.advance(2000);
    // Preparation comes before the block, since the person has to join or offer help in some of
    // the ways.
    const call = await ways[way]?.(scene);
    if (hasBlocked) await (await server.logIn(name)).call('user.block', demoId('Anna'));
    // Counted after preparation and block, so that a difference can come from the held-back call
    // alone.
    const before = belongings(scene);
    // A way missing from the table ends in a rejection, so it cannot pass as 'ok'.
    const answer = await outcome(call?.() ?? Promise.reject(new Error(way)));
    // Joined as text, 1,0,1,0,0,0,0,0 and 2,0,1,0,0,0,0,0 differ, so one more notification is
    // enough to count as reached.
    return { answer, isReached: belongings(scene).join() !== before.join() };
  }
  // The run without a block proves that the way does reach people; otherwise the run with one
  // would pass for a call that does nothing.
  expect(await tryWith('P20', false)).toEqual({ answer: 'ok', isReached: true });
  // Anna gets the same 'ok' as before, so the answer does not give the block away.
  expect(await tryWith('P21', true)).toEqual({ answer: 'ok', isReached: false });
});

test('an invitation shows its sender no more of a person than the sender has typed', async () => {
  const server = await startTestServer();
  const p57 = await server.logIn('P57');
  const { phone, email } = server.context().db.users.require(demoId('Omar'));
  const organisation = { accountId: demoId('O1'), visibility: 'PRIVATE' } as const;
  const ownGroup = await p57.call('v2:groups.create', { title: 'Mine', ...organisation });
  const rights = {
    canRequest: true,
    canContribute: true,
    canCreateEvents: true,
    canCreateNotices: true,
    requestDelay: 0,
  };
  const place = { groupId: ownGroup, teamId };
  // T1 joins P57's new group with P1 as its contact, so that Omar can be invited through that unit
  // below.
  await p57.call('v2:groups.addCollab', { ...place, contact: demoId('P1'), ...rights });

  /** All that P57 can read about Omar. */
  async function learned() {
    const { items } = await p57.call('v2:groups.listNewInvites', { groupId: ownGroup });
    const [inviteId = ''] = items.map(({ _id }) => _id);
    // The search by number is tried as well, because a hit would confirm a guessed number even if
    // the number itself were not shown.
    const byNumber = { groupId: ownGroup, keyword: '40000003' };
    const profile = p57.follow('v2:users.single', { userId: demoId('Omar') });
    const found = (await p57.call('v2:groups.listNewInvites', byNumber)).total;
    const all = [items, await p57.call('v2:groups.inviteDetails', { inviteId }), await profile()];
    // Invitation list, invitation details and profile are searched as one text, so a leak counts
    // in whichever field it appears.
    const text = JSON.stringify(all);
    return { phone: text.includes(String(phone)), email: text.includes(String(email)), found };
  }

  // Omar is picked by id here and P57 has typed nothing, so neither phone nor email may show, and
  // the search finds nobody.
  await p57.call('v2:groups.inviteUsers', { ...place, role: 20, users: [demoId('Omar')] });
  expect(await learned()).toEqual({ phone: false, email: false, found: 0 });
  const typed = { selectedValue: '400 00 003' };
  server.clock.advance(2000);
  // The number is typed with blanks and still leads to Omar. From now on P57 may read it and
  // search by it, but the email was never typed and stays hidden.
  await p57.call('v2:groups.inviteContacts', { groupId: ownGroup, role: 20, users: [typed] });
  expect(await learned()).toEqual({ phone: true, email: false, found: 1 });
});
