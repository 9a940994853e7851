// What is left of help requests, and of the work done on them, when something ends or somebody goes.
import { DAY, HOUR, later } from '../../lib/clock';
import { randomId } from '../../lib/secrets';
import { demoId, demoIds, outcome, startTestServer, type TestClient } from '../../testing';
import { deleteAccount } from '../accounts';

/**
 * Both calls that take a period get the same year, so their sums can be compared.
 */
const always = { fromDate: new Date('2026-12-01'), toDate: new Date('2027-12-01') };
const fence = { requestId: demoId('R3') };
const gutters = { requestId: demoId('R8') };
const drive = { requestId: demoId('R4') };
const G1 = demoId('G1');

/** What My time says in all its places. */
async function timeOf(person: TestClient) {
  const { items, data } = await person.call('v2:requests.durationSummary', {
    ...always,
    period: 'daily',
  });
  const rows = await person.call('v2:requests.listWithDuration', { ...always, pageSize: 0 });
  const missing = await person.call('v2:requests.listPendingDuration', { pageSize: 0 });
  const hours = items.reduce((sum, { duration }) => sum + duration, 0) / 3600;
  // The summary and the list must agree on the hours, and the count of missing entries on both
  // sides too. These checks run wherever a test asks for the time, so a mismatch fails there
  // before its own expectations.
  expect(rows.items.reduce((sum, { duration = 0 }) => sum + duration, 0) / 3600).toBe(hours);
  expect(missing.total).toBe(data.totalPendingDuration);
  // Titles are sorted so that comparisons do not depend on the order of the list. The unsorted
  // records go along for tests that need their ids.
  return { hours, missing: missing.items.map(({ title }) => title).sort(), rows: missing.items };
}

/**
 * The message gets a fresh id on each call, so several people can answer the same request. Callers
 * take the threadId from the result.
 */
const answer = (person: TestClient, requestId: string) =>
  person.call('v2:requests.addOffer', { requestId, body: 'I can', messageId: randomId() });

/**
 * Puts each notification into one line, such as "Carry firewood: The request has been deleted", so
 * that tests can look for a title and its news together.
 */
const news = async (person: TestClient) =>
  (await person.call('notifications.list', { pageSize: 0 })).items.map(
    ({ title, body }) => `${title?.body}: ${body.body}`,
  );

type People = Awaited<ReturnType<typeof setUp>>;
/**
 * Each call starts a server of its own, so what one case deletes or how far it moves the clock
 * does not reach the next.
 */
async function setUp() {
  const server = await startTestServer();
  const [anna, omar, owner] = [
    await server.logIn('Anna'),
    await server.logIn('Omar'),
    await server.logIn('P71'),
  ];
  return { server, anna, omar, owner };
}

/** Omar has put up Anna's fence, and not said yet how long it took. Her gutters took him 1.5 hours. */
test.each<[string, (people: People) => unknown]>([
  [
    'are deleted',
    async ({ anna }) => {
      // The requests go one after the other, the fence without hours and the gutters with them, so
      // both kinds of done work are tried.
      for (const request of [fence, gutters]) await anna.call('v2:requests.delete', request);
    },
  ],
  [
    'are asked again',
    async ({ anna, server }) => {
      // The fence is closed before it is asked again, while the gutters are asked again as they
      // stand. The new start is a day ahead, so the requests lie in the future while the work on
      // them is done.
      await anna.call('v2:requests.close', fence);
      const startDate = later(server.context().now, DAY);
      for (const request of [fence, gutters]) {
        await anna.call('v2:requests.repost', { ...request, startDate });
      }
    },
  ],
  [
    'are closed in an older data file',
    async ({ anna, server }) => {
      await anna.call('v2:requests.close', fence);
      server.write(({ db }) => {
        // The constant fence holds just a requestId, so it serves as the filter for the offers
        // too. Clearing dueSince imitates data saved without that field, and the hours must still
        // be awaited.
        for (const { _id } of db.offers.find(fence)) db.offers.update(_id, { dueSince: null });
      });
    },
  ],
  [
    'lose their author',
    ({ server }) => server.write((context) => deleteAccount(context, demoId('Anna'))),
  ],
  [
    'leave the group with their unit',
    ({ owner }) => owner.call('v2:groups.removeCollab', { groupId: G1, teamId: demoId('T1') }),
  ],
  ['go with their group', ({ owner }) => owner.call('v2:groups.delete', { groupId: G1 })],
  [
    'stand in a group that the helper has left',
    ({ omar }) => omar.call('v2:groups.leaveFromMany', { groupIds: [G1] }),
  ],
])('done work stays with whoever did it when the requests %s', async (_, end) => {
  const people = await setUp();
  const { omar } = people;
  // The rows are split off, so `before` holds just the hours and the missing titles. The records
  // themselves may change when the request goes.
  const { rows, ...before } = await timeOf(omar);
  expect(before.missing).toContain('Put up a fence');
  // The thread is looked up before the end comes, because afterwards the request or its whole
  // group may be gone.
  const { threadId = '' } = await omar.call('v2:requests.hasOffer', fence);

  await end(people);
  const after = await timeOf(omar);
  expect(after).toMatchObject(before);
  // The list of missing hours gives the id to register with. The prompt in the conversation must
  // carry the same one, so that both ways lead to the same help.
  const own = after.rows.find(({ title }) => title === 'Put up a fence')?.offer.channelId ?? '';
  const { items: messages } = await omar.call('v2:messages.list', { threadId, pageSize: 0 });
  const prompt = messages.find(({ body2 }) => JSON.stringify(body2).includes('How long did it'));
  expect(JSON.stringify(prompt)).toContain(`"data.threadId":"${own}"`);
  // 7200 seconds are the 2 hours by which the sum must grow, and the fence must leave the missing
  // titles while the others stay.
  await omar.call('v2:requests.updateDuration', { threadId: own, duration: 7200 });
  expect(await timeOf(omar)).toMatchObject({
    hours: before.hours + 2,
    missing: before.missing.filter((title) => title !== 'Put up a fence'),
  });
});

// Two endings are tried: a request deleted by its author, and a helper's account deleted after the
// work.
test('who has answered hears of the end of what lies ahead, and nobody of what is over', async () => {
  const { server, anna, omar } = await setUp();
  const told = async (person: TestClient) =>
    (await news(person)).filter((text) => text.endsWith('The request has been deleted'));
  // The firewood still lies ahead and the fence is over. Omar had a part in both, so his list
  // would hold a second line if finished work were announced.
  for (const requestId of demoIds('R2, R3')) await anna.call('v2:requests.delete', { requestId });
  const firewood = ['Carry firewood: The request has been deleted'];
  expect([await told(omar), await told(await server.logIn('Kari'))]).toEqual([firewood, firewood]);

  // Anna gave the chair a new leg yesterday.
  server.write((context) => deleteAccount(context, demoId('Anna')));
  expect((await news(omar)).join()).not.toContain('Repair a chair');
  // The agreement with a deleted helper must still count for the work that was done.
  const { agreementsCount } = await omar.call('v2:requests.single', { requestId: demoId('R13') });
  expect(agreementsCount).toBe(1);
});

test.each([
  ['v2:requests.removeAgreements', 'Your agreement with Anna Berg has ended'],
  ['v2:requests.close', 'The request was closed before its start'],
  ['v2:requests.delete', 'The request has been deleted'],
] as const)('who has left the group hears of the end of an agreement by %s', async (end, told) => {
  const { anna, omar } = await setUp();
  // The thread must be known before Omar leaves and the agreement ends, since the notification is
  // expected to lead to exactly this one.
  const { threadId = '' } = await omar.call('v2:requests.hasOffer', drive);
  await omar.call('v2:groups.leaveFromMany', { groupIds: [G1] });
  // The three methods are called with the same arguments. The users say whose agreement ends where
  // removeAgreements is the method.
  await anna.call(end, { ...drive, users: demoIds('Omar') });
  const [newest] = (await omar.call('notifications.list', {})).items;
  const payload = { href: `/messages/${threadId}` };
  expect(newest).toMatchObject({ body: { body: told }, payload });
  // News that leads to a conversation is of use only if the conversation opens, also for somebody
  // outside the group.
  expect(await outcome(omar.call('v2:messages.list', { threadId }))).toBe('ok');
});

test.each<[string, (people: People) => unknown]>([
  ['closed', ({ anna }) => anna.call('v2:requests.close', drive)],
  ['deleted', ({ anna }) => anna.call('v2:requests.delete', drive)],
  ['deleted with its group', ({ owner }) => owner.call('v2:groups.delete', { groupId: G1 })],
  [
    'closed while no hours are registered, asked again and deleted',
    async ({ server, anna, omar, owner }) => {
      const { threadId = '' } = await omar.call('v2:requests.hasOffer', drive);
      // Registration is off while the request is closed and on again an hour later. The request is
      // then asked and agreed on anew before it is deleted, so neither the first round nor the
      // second may leave hours waiting.
      await owner.call('v2:groups.update', { groupId: G1, trackRequestDuration: false });
      await anna.call('v2:requests.close', drive);
      server.clock.advance(HOUR);
      await owner.call('v2:groups.update', { groupId: G1, trackRequestDuration: true });
      const startDate = later(server.context().now, DAY);
      await anna.call('v2:requests.repost', { ...drive, startDate });
      await anna.call('v2:requests.nextAgreementStep', { threadId });
      await anna.call('v2:requests.delete', drive);
    },
  ],
])('help whose request is %s before its start awaits no hours, but takes them', async (_, end) => {
  const people = await setUp();
  const { server, omar } = people;
  // What was missing beforehand is the measure, since Omar has other work without hours, such as
  // the fence.
  const { missing } = await timeOf(omar);
  const { threadId = '' } = await omar.call('v2:requests.hasOffer', drive);
  await end(people);
  // In the last case the new start is one day ahead, so six days carry the clock past it. Hours
  // would be asked for by then if the ended help still counted.
  server.clock.advance(6 * DAY);

  expect((await timeOf(omar)).missing).toEqual(missing);
  const { items } = await omar.call('v2:messages.list', { threadId });
  expect(JSON.stringify(items)).not.toContain('How long did it take');
  // There is no expectation around this call: a refusal would throw and fail the test.
  await omar.call('v2:requests.updateDuration', { threadId, duration: 3600 });
});

test('who has helped before the agreed day finds the way to register it', async () => {
  const { anna, omar } = await setUp();
  // The method name stands in the link that registerTime builds, so finding it anywhere in the
  // record shows that the way is offered.
  const offersIt = async () =>
    JSON.stringify(await omar.call('v2:requests.single', drive)).includes('updateDuration');
  expect(await offersIt()).toBe(false);
  // The clock does not move here, so closing alone makes the difference.
  await anna.call('v2:requests.close', drive);
  expect(await offersIt()).toBe(true);
});

test('who takes back work of their own takes back its hours', async () => {
  const { server } = await setUp();
  const p6 = await server.logIn('P6');
  const { hours } = await timeOf(p6);
  // P6 deletes the request themselves, and 2 of their hours go with it. In the first test of this
  // file the hours stay, because there somebody else ends the request.
  await p6.call('v2:requests.delete', { requestId: demoId('R56') });
  expect((await timeOf(p6)).hours).toBe(hours - 2);
});

test('time registration counts for what is done while it is on, whenever it was asked', async () => {
  const { server, anna, owner } = await setUp();
  const groupId = demoId('G4');
  const { now } = server.context();
  // Days are counted from the start of the test. One number gives just a start, two a start and an
  // end, and none leaves both undefined.
  const ask = async (title: string, ...days: number[]) => {
    const [startDate, endDate] = days.map((count) => later(now, count * DAY));
    const requestId = await anna.call('v2:requests.create', {
      groupId,
      authorTeamId: demoId('T1'),
      title,
      description: 'Please.',
      timezone: 'Europe/Oslo',
      startDate,
      endDate,
      allowMultipleAgreements: false,
    });
    await anna.call('v2:requests.addAgreements', { requestId, users: demoIds('P6') });
    return requestId;
  };
  // The switch is turned on at day 2, off at day 4 and on again at day 6, and the test looks at
  // day 8. "Before" on day 1 is too early, and "While off" on day 5 falls into the gap. "Going on"
  // counts because it ends on day 3, though it starts before the switch.
  const before = await ask('Before', 1);
  await ask('Going on', 1, 3);
  const requestId = await ask('While on', 3);
  await ask('While off', 5);
  await ask('On again', 7);
  await ask('Without a date');
  // Both are closed on day 0, before registration is on. "Ended early" would have run until day 3,
  // so the closing has to count and not the planned end.
  for (const solved of [await ask('Solved before'), await ask('Ended early', -1, 3)]) {
    await anna.call('v2:requests.close', { requestId: solved });
  }
  for (const trackRequestDuration of [true, false, true]) {
    server.clock.advance(2 * DAY);
    await owner.call('v2:groups.update', { groupId, trackRequestDuration });
    // "While on" took place on day 3 and is closed on day 4, just after the switch went off. Its
    // hours must still be awaited, since closing it late does not move the work into the time
    // without registration.
    if (!trackRequestDuration) await owner.call('v2:requests.close', { requestId });
  }
  server.clock.advance(2 * DAY);

  const p6 = await server.logIn('P6');
  const { missing } = await timeOf(p6);
  // The plants stand in another group.
  const counted = ['Going on', 'On again', 'Water the plants', 'While on', 'Without a date'];
  // The titles come sorted from timeOf, so this list has to be in alphabetical order.
  expect(missing).toEqual(counted);
  // "Before" has passed without registration, so it is neither asked about nor open to hours: the
  // conflict in updateDuration answers with 409.
  const { threadId = '' } = await p6.call('v2:requests.hasOffer', { requestId: before });
  const { items } = await p6.call('v2:messages.list', { threadId });
  expect(JSON.stringify(items)).not.toContain('How long did it take');
  const registering = p6.call('v2:requests.updateDuration', { threadId, duration: 3600 });
  const description = 'No hours can be registered for this help any more.';
  await expect(registering).rejects.toMatchObject({ error: 409, description });
});

/** P5 asks for help as Woodside Volunteers, of whom Anna and P47 are the admins. */
const asVolunteers = {
  groupId: demoId('G4'),
  authorTeamId: demoId('T3'),
  title: 'Set the tables',
  description: 'For forty guests.',
  timezone: 'Europe/Oslo',
  allowMultipleAgreements: true,
};

test.each<[string, (people: People) => unknown]>([
  [
    'is dismissed from it',
    ({ anna }) => anna.call('v2:teams.removeUser', { teamId: demoId('T3'), userId: demoId('P5') }),
  ],
  [
    'deletes their account',
    ({ server }) => server.write((context) => deleteAccount(context, demoId('P5'))),
  ],
])('what a unit has asked stays the unit’s when whoever typed it %s', async (_, go) => {
  const people = await setUp();
  const { server, anna } = people;
  const [p5, p6, p7] = [
    await server.logIn('P5'),
    await server.logIn('P6'),
    await server.logIn('P7'),
  ];
  const startDate = later(server.context().now, 2 * DAY);
  const requestId = await p5.call('v2:requests.create', {
    ...asVolunteers,
    startDate,
    repeat: 'WEEKLY',
  });
  const { threadId } = await answer(p6, requestId);
  // Counts the open dates of the series by title, read afresh on each call.
  const dates = () => server.context().db.requests.find({ title: asVolunteers.title, status: 0 });
  const count = dates().length;

  await go(people);
  const { items } = await anna.call('v2:messages.list', { threadId });
  expect(JSON.stringify(items)).toContain('I can');
  await anna.call('v2:requests.nextAgreementStep', { threadId });
  // P7 answers after P5 has gone. The new thread must be unread for Anna, which shows that answers
  // now reach her and not just that she can read the old ones.
  const { threadId: second } = await answer(p7, requestId);
  expect((await anna.call('v2:threads.listUnread', {})).items.map(({ _id }) => _id)).toContain(
    second,
  );
  // A week brings the next date of a weekly series, so one more open request shows that the series
  // outlives whoever typed it.
  server.clock.advance(7 * DAY);
  expect(dates()).toHaveLength(count + 1);

  const rewriting = { requestId, title: 'Bring cash to my door' };
  // These are functions and not running calls, so one attempt ends before the next begins. P5 must
  // be refused for writing, deleting and reading alike.
  for (const deed of [
    () => p5.call('v2:requests.update', rewriting),
    () => p5.call('v2:requests.delete', { requestId }),
    () => p5.call('v2:messages.list', { threadId }),
  ]) {
    expect(await outcome(deed())).not.toBe('ok');
  }
});

// The columns give the blocks, who then holds the dialogue with P6, and who reads the group chat.
// The first two rows differ in who blocks whom and expect the same, so a block counts in both
// directions.
test.each([
  ['one admin', 'P6 blocks Anna', 'P47', 'P6, P7, P47'],
  ['one admin, who wants it so', 'Anna blocks P6', 'P47', 'P6, P7, P47'],
  ['every admin', 'P6 blocks Anna, P6 blocks P47', 'P5', 'P6, P7'],
  ['one admin, and another helper the other', 'P6 blocks Anna, P8 blocks P47', 'P5', 'P6, P7, P47'],
])('a block keeps %s from inheriting chats with a helper', async (_, blocks, heir, inGroup) => {
  const { server, anna } = await setUp();
  const people = new Map([['Anna', anna]]);
  for (const name of ['P5', 'P6', 'P7', 'P8', 'P47']) people.set(name, await server.logIn(name));
  const as = (name: string) => people.get(name) ?? anna;
  const requestId = await as('P5').call('v2:requests.create', asVolunteers);
  const { threadId } = await answer(as('P6'), requestId);
  const users = demoIds('P6, P7');
  // P8 answers but is not among the users of the group chat. In the last row P8's block rules out
  // P47 as author of the request, and P6's rules out Anna. The dialogue with P6 therefore stays
  // with P5, while P47 can still take the group chat, which P8 is not in.
  for (const name of ['P7', 'P8']) await answer(as(name), requestId);
  const gathered = await as('P5').call('v2:requests.createGroupChat', { requestId, users });
  for (const block of blocks.split(', ')) {
    const [who = '', whom = ''] = block.split(' blocks ');
    await as(who).call('user.block', demoId(whom));
  }

  // The blocks are in place before P5 is dismissed, because passOn looks at them while it chooses
  // who inherits.
  await anna.call('v2:teams.removeUser', { teamId: demoId('T3'), userId: demoId('P5') });
  for (const [chat, expected] of [
    [threadId, `P6, ${heir}`],
    [gathered, inGroup],
  ] as const) {
    const readers = [];
    // Readers are collected in this order, so the names in the expected texts have to follow it.
    for (const name of ['P6', 'P7', 'Anna', 'P47', 'P5']) {
      const reading = as(name).call('v2:messages.list', { threadId: chat });
      if ((await outcome(reading)) === 'ok') readers.push(name);
    }
    expect(readers.join(', ')).toBe(expected);
  }
  // Somebody still in the group chat must be its moderator, also when no admin could take it and
  // P5 has left it.
  const looksAfterIt = { threadId: gathered, hasLeft: false, isModerator: true };
  expect(server.context().db.participants.has(looksAfterIt)).toBe(true);
  // Whom nobody of the unit can answer is in no dialogue with it.
  const { threadId: own } = await as('P6').call('v2:requests.hasOffer', { requestId });
  // Where the dialogue stays with P5, passOn sets P6's offer to removed, and hasOffer gives no
  // thread. Elsewhere the thread is the old one.
  expect(own).toBe(heir === 'P5' ? undefined : threadId);
});

// In the first row the request is deleted before P5 leaves, and Anna takes over the conversation.
// In the second P6 has blocked both admins, so the agreed help stays with P5, and the deletion
// comes after P5 has left the unit.
test.each<[string, string, string[]]>([
  ['has passed on', 'answers', []],
  ['stayed with whoever left', 'agrees', ['Anna', 'P47']],
])('no news leads into a conversation that %s', async (_, step, blocked) => {
  const { server, anna, owner } = await setUp();
  const [p5, p6] = [await server.logIn('P5'), await server.logIn('P6')];
  const requestId = await p5.call('v2:requests.create', asVolunteers);
  const { threadId } = await answer(p6, requestId);
  if (step === 'agrees') await p5.call('v2:requests.nextAgreementStep', { threadId });
  for (const name of blocked) await p6.call('user.block', demoId(name));
  const leave = () => p5.call('v2:teams.leave', { teamId: demoId('T3') });
  const remove = () => owner.call('v2:requests.delete', { requestId });
  for (const act of blocked.length > 0 ? [leave, remove] : [remove, leave]) await act();

  const unread = await anna.call('v2:threads.listUnread', { pageSize: 0 });
  expect(unread.items.some(({ _id }) => _id === threadId)).toBe(blocked.length === 0);
  for (const person of [anna, p5, p6]) {
    const { items } = await person.call('notifications.list', { pageSize: 0 });
    for (const { payload } of items) {
      // Links that lead elsewhere do not match, and leave chat undefined.
      const [, chat] = /^\/messages\/(.+)/.exec(payload.href) ?? [];
      // Opening the conversation is the check itself, since a refusal throws and fails the test.
      if (chat) await person.call('v2:messages.list', { threadId: chat });
    }
  }
});

test('who inherits a request has not answered themselves, and keeps what was written about it', async () => {
  const { server, anna } = await setUp();
  const p5 = await server.logIn('P5');
  const requestId = await p5.call('v2:requests.create', asVolunteers);
  const withAnna = { requestId, users: demoIds('Anna') };
  await p5.call('v2:requests.addAgreements', withAnna);
  // Ending the agreement leaves Anna with an answer and a thread on the request that she is about
  // to inherit.
  await p5.call('v2:requests.removeAgreements', withAnna);
  const { threadId } = await anna.call('v2:requests.hasOffer', { requestId });

  // The steps build on each other: Anna inherits the request first and leaves the group
  // afterwards. The same must hold after both.
  for (const go of [
    () => anna.call('v2:teams.removeUser', { teamId: demoId('T3'), userId: demoId('P5') }),
    () => anna.call('v2:groups.leaveFromMany', { groupIds: [asVolunteers.groupId] }),
  ]) {
    await go();
    expect(await anna.call('v2:requests.single', { requestId })).toMatchObject({ offersCount: 0 });
    // Anna would be on both sides of this agreement, as author and as helper, so it has to be
    // refused.
    const agreeing = anna.call('v2:requests.nextAgreementStep', { threadId: String(threadId) });
    expect(await outcome(agreeing)).toBe('not-allowed');
    const { items } = await anna.call('v2:threads.list', {});
    // The thread must still show whom she wrote with, and not herself as the new author.
    expect(JSON.stringify(items.find(({ _id }) => _id === threadId))).toContain('"Daniel Foss"');
  }
});

test('the only admin of a unit speaks for it also once they have left the group', async () => {
  const { server, anna } = await setUp();
  const p6 = await server.logIn('P6');
  // With P47 demoted Anna is the only admin left, which is the case that speaksFor in stopAsking
  // keeps.
  await anna.call('v2:teams.demoteAdmin', { teamId: demoId('T3'), userId: demoId('P47') });
  const startDate = later(server.context().now, 2 * DAY);
  const fields = { ...asVolunteers, startDate, repeat: 'WEEKLY' };
  const requestId = await anna.call('v2:requests.create', fields);
  const { threadId } = await answer(p6, requestId);
  await anna.call('v2:groups.leaveFromMany', { groupIds: [asVolunteers.groupId] });
  // This is the text for helpers whose asker has gone. It must not reach P6, since the request
  // goes on.
  expect((await news(p6)).join()).not.toContain('no longer in the group');
  await anna.call('v2:requests.nextAgreementStep', { threadId });
  // After a week the series has to call for helpers again, although its author is outside the
  // group.
  server.clock.advance(7 * DAY);
  expect(await news(p6)).toContainEqual(expect.stringContaining('Volunteers needs help: Set the'));
});

test('a unit that leaves a group with its people leaves them their conversations', async () => {
  const { server, anna, owner } = await setUp();
  const [p5, p6] = [await server.logIn('P5'), await server.logIn('P6')];
  const requestId = await p5.call('v2:requests.create', asVolunteers);
  const { threadId } = await answer(p6, requestId);
  const place = { groupId: asVolunteers.groupId, teamId: asVolunteers.authorTeamId };
  await owner.call('v2:groups.removeCollab', place);
  const reading = [p5, p6, anna].map((person) =>
    outcome(person.call('v2:messages.list', { threadId })),
  );
  // The results keep the order of the people. P5 and P6 go on reading, while Anna, who would
  // inherit if P5 alone had left, gets 404: passOn hands nothing over once the unit is no longer
  // in the group.
  expect(await Promise.all(reading)).toEqual(['ok', 'ok', 404]);
});

test('who has left a group asks for nothing there any more, but what was agreed on stands', async () => {
  const { server, anna, omar } = await setUp();
  const [p6, p7, p8] = [
    await server.logIn('P6'),
    await server.logIn('P7'),
    await server.logIn('P8'),
  ];
  const { now } = server.context();
  const fields = { ...asVolunteers, groupId: G1, authorTeamId: demoId('T1') };
  // The start is nine days ahead and the test moves the clock by three, so none of these dates
  // passes meanwhile. The last argument overrides the shared fields.
  const ask = (title: string, more: object = {}) =>
    omar.call('v2:requests.create', { ...fields, title, startDate: later(now, 9 * DAY), ...more });
  // Nobody has answered these two. One is repeated and the other not yet published, so stopAsking
  // removes them without telling anybody.
  await ask('Weekly', { repeat: 'WEEKLY' });
  await ask('Scheduled', { publishDate: later(now, 2 * DAY) });
  const agreed = await ask('Agreed');
  const { threadId } = await answer(p7, agreed);
  // P7 has an agreement now, and P8, who answers next, is still waiting. They have to be treated
  // differently when Omar leaves.
  await omar.call('v2:requests.nextAgreementStep', { threadId });
  await answer(p8, agreed);

  await omar.call('v2:groups.leaveFromMany', { groupIds: [fields.groupId] });
  const gone = 'Omar Ali is no longer in the group, and needs no more help there';
  // Whoever waits for an answer is told, on the older request as well as the new one, but P7 is
  // not, because the agreement stands.
  expect(await news(p6)).toContain(`Empty the cellar: ${gone}`);
  expect(await news(p8)).toContain(`Agreed: ${gone}`);
  expect((await news(p7)).join()).not.toContain(gone);

  const told = (await news(anna)).length;
  // Three days go past the second day, on which "Scheduled" would have been published, so Anna
  // would hear of it if it were still there.
  server.clock.advance(3 * DAY);
  expect(await news(anna)).toHaveLength(told);
  const open = await anna.call('v2:requests.list', { filter: 'active', pageSize: 0 });
  const his = open.items.filter(({ author }) => author._id === demoId('Omar'));
  expect(his.map(({ title }) => title)).toEqual(['Repair a chair', 'Agreed']);
  // The agreed request is closed to new offers, so P8 cannot answer again, while Omar can still
  // close it from outside the group.
  expect(await outcome(answer(p8, agreed))).toBe(409);
  expect(await outcome(omar.call('v2:requests.close', { requestId: agreed }))).toBe('ok');
});
