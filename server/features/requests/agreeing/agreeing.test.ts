/*
 * Plays requests for help through between demo people: offers, agreements, closing and deleting,
 * group chats, tips and the choice of helpers. Each test starts its own server and logs in whom it
 * needs, then steers by method calls, by direct writes where the demo data does not fit, and in
 * places by moving the clock. Results are read as the people themselves get them, from the request
 * screen, conversations and notification lists, or from the stored rows when it matters that
 * nobody else was told.
 */
import { DeleteRequest } from '@protocol/constants';
import { DAY } from '../../../lib/clock';
import { randomId } from '../../../lib/secrets';
import {
  demoId,
  idsOf,
  outcome,
  startTestServer,
  type TestClient,
  type TestServer,
} from '../../../testing';
import { deleteAccount } from '../../accounts';

const requestId = demoId('R1');
const see = (person: TestClient, id = requestId) =>
  person.call('v2:requests.single', { requestId: id });
/**
 * The label sits on the first element of the status details and is worded for the person who asks,
 * so the same request reads differently to each side. A root that is not an element gives
 * undefined.
 */
const footerOf = async (person: TestClient, id?: string) => {
  const [root] = (await see(person, id)).statusDetails.elements;
  return root?.type === 'element' ? root.attributes?.label : undefined;
};
/**
 * A new message id on every call makes a second answer a new message and not a repeat of the
 * first.
 */
const answer = (person: TestClient, id = requestId) =>
  person.call('v2:requests.addOffer', { requestId: id, body: 'I can', messageId: randomId() });

async function start(...names: string[]): Promise<[TestServer, ...TestClient[]]> {
  const server = await startTestServer();
  const people: TestClient[] = [];
  // Logged in one after another, in the order of the names. The return type cannot promise how
  // many clients there are, which is why the tests check for undefined before going on.
  for (const name of names) people.push(await server.logIn(name));
  return [server, ...people];
}

test('somebody offers help, both agree, and the request is solved', async () => {
  const [, anna, omar] = await start('Anna', 'Omar');
  if (!anna || !omar) throw new Error('Nobody came');
  expect(await footerOf(omar)).toBe('Can you help Anna?');

  const { threadId } = await answer(omar);
  // A second offer leads back to the same conversation: there is one per helper and request.
  expect(await answer(omar)).toEqual({ threadId });
  expect(await omar.call('v2:requests.hasOffer', { requestId })).toEqual({ threadId });
  const { items } = await anna.call('v2:messages.list', { threadId });
  expect(items.map(({ from }) => from)).toEqual([
    demoId('Omar'),
    'SYSTEM',
    demoId('Omar'),
    demoId('Anna'),
  ]);

  // The helper cannot take the step to an agreement; it is for Anna, who asked.
  expect(await outcome(omar.call('v2:requests.nextAgreementStep', { threadId }))).toBe(
    'not-allowed',
  );
  await anna.call('v2:requests.nextAgreementStep', { threadId });
  expect(await footerOf(omar)).toBe('You have an agreement with Anna');
  // R1 has a single place, so one agreement leaves none.
  expect(await see(anna)).toMatchObject({ agreementsCount: 1, remainingAgreements: 0, status: 10 });

  // The helper can end the agreement on his own. He falls back to being in dialogue, so his offer
  // outlives it.
  await omar.call('v2:requests.undoAgreementStep', { threadId });
  expect(await footerOf(omar)).toBe('You are in dialogue with Anna');
  await anna.call('v2:requests.close', { requestId });
  expect(await footerOf(omar)).toBe('This request is solved');
  // The history runs from newest to oldest. The names come in bold tags, which are stripped before
  // comparing.
  expect((await see(anna)).changes.map(({ text }) => text.replace(/<\/?b>/g, ''))).toEqual([
    'Anna Berg closed the request',
    'Omar Ali ended the agreement with Anna Berg',
    'Anna Berg made an agreement with Omar Ali',
  ]);
});

test.each([
  ['Kari', false, ['Omar Ali', 'Anna Berg']],
  ['Kari', true, ['Omar Ali', 'Harbour Volunteers']],
  ['Anna', true, [null, 'Harbour Volunteers']],
])('what %s agrees and ends (for a unit: %s) names the other side', async (...row) => {
  // The last column names the other side as Anna and then Omar should read it, and null stands for
  // no notice. Anna is told about Omar when Kari acts for her, and hears nothing of what she does
  // herself.
  const [name, asTeamProfile, others] = row;
  const [server, manager] = await start(name);
  if (!manager) throw new Error('Nobody came');
  // With this flag on, the request is made in the name of the unit, so Omar reads Harbour
  // Volunteers where he would otherwise read Anna Berg.
  server.write(({ db }) => db.requests.update(requestId, { asTeamProfile }));
  const agreement = { requestId, users: [demoId('Omar')] };
  await manager.call('v2:requests.addAgreements', agreement);
  await manager.call('v2:requests.removeAgreements', agreement);

  const news = server.context().db.notifications.find({ aboutIds: requestId });
  const readBy = (reader: string) =>
    news.filter(({ userId }) => userId === demoId(reader)).map(({ body }) => body);
  // A name becomes two sentences, the agreement and its end, in that order; null becomes an empty
  // list, which also proves that nothing else was sent.
  expect([readBy('Anna'), readBy('Omar')]).toEqual(
    others.map((other) =>
      other
        ? [`You have an agreement with ${other}`, `Your agreement with ${other} has ended`]
        : [],
    ),
  );
});

test.each([
  ['Anna', 'Harbour Volunteers'],
  ['Kari', 'Kari Nordmann'],
])('what %s changes for a unit is told in the name of %s', async (name, speaker) => {
  const [server, manager] = await start(name);
  const drive = demoId('R4');
  // The request belongs to the unit in both rows. Its author Anna speaks as the unit, while Kari,
  // who steps in as group admin, appears under her own name.
  server.write(({ db }) => db.requests.update(drive, { asTeamProfile: true }));
  const startDate = new Date(server.clock.now() + 2 * DAY);
  await manager?.call('v2:requests.update', { requestId: drive, startDate });
  // Omar already has an agreement on R4 in the demo data, so a new time concerns him.
  const news = server.context().db.notifications.find({ aboutIds: drive, userId: demoId('Omar') });
  expect(news.map(({ body }) => body)).toEqual([`${speaker} changed the time`]);
});

test('a conversation is listed with a person’s last words, and asks the requester alone', async () => {
  const [, anna, omar] = await start('Anna', 'Omar');
  if (!anna || !omar) throw new Error('Nobody came');
  const { threadId } = await answer(omar);
  const rows = () =>
    Promise.all(
      [anna, omar].map(async (person) => {
        const { items } = await person.call('v2:threads.list', {});
        const row = JSON.stringify(items.find(({ _id }) => _id === threadId)?.subjectThread);
        // The words are tried in this order, so 'I can' wins if a row holds several. 'agreement'
        // would turn up if the system's line about the agreement took the place of what a person
        // said.
        return ['I can', 'withdrawn', 'agreement'].find((words) => row.includes(words));
      }),
    );
  // The question is part of the messages as Anna gets them; Omar reads the same conversation
  // without it.
  const isAsked = async (person: TestClient) =>
    JSON.stringify(await person.call('v2:messages.list', { threadId })).includes('Do you have');
  expect([await isAsked(anna), await isAsked(omar)]).toEqual([true, false]);

  expect(await rows()).toEqual(['I can', 'I can']);
  await anna.call('v2:requests.nextAgreementStep', { threadId });
  expect(await rows()).toEqual(['I can', 'I can']);
  await omar.call('v2:requests.undoAgreementStep', { threadId });
  // Once the agreement is undone, the row no longer holds 'I can' for either side.
  expect(await rows()).toEqual(['withdrawn', 'withdrawn']);
  await anna.call('v2:requests.nextAgreementStep', { threadId });
  // A new agreement brings the helper's own words back into the row.
  expect(await rows()).toEqual(['I can', 'I can']);
});

test.each([
  ['closed before its start', 'v2:requests.close', 'closed before'],
  ['deleted', 'v2:requests.delete', 'deleted'],
] as const)('all who have agreed hear that a request was %s', async (_, end, news) => {
  const [server, anna, omar, kari] = await start('Anna', 'Omar', 'Kari');
  if (!anna || !omar || !kari) throw new Error('Nobody came');
  const drive = { requestId: demoId('R4') };
  // Omar has answered R4 already, and the notices are expected to link to this conversation.
  const { threadId = '' } = await omar.call('v2:requests.hasOffer', drive);
  const inbox = async (person: TestClient) => {
    const { items } = await person.call('notifications.list', {});
    // Narrowed to the news in question, because the demo people have other notices in their lists.
    const about = items.filter(({ body }) => body.body.includes(news));
    return about.map(({ title, payload }) => [title?.body, payload.href]);
  };

  await kari.call(end, drive);
  // Ending it again, by Anna and by Kari, must add no second notice.
  for (const repeated of [anna, kari]) await repeated.call(end, drive);
  const told = [['Drive to the airport', `/messages/${threadId}`]];
  // Anna and Omar are told once each; Kari, who ended it, is not told.
  expect([await inbox(anna), await inbox(omar), await inbox(kari)]).toEqual([told, told, []]);

  // Nobody is asked for hours that were never worked.
  if (news === 'deleted') server.clock.advance(6 * DAY);
  // The news has to show in the row of the conversation list as well as in the first message of
  // the conversation itself.
  const { items } = await omar.call('v2:threads.list', {});
  expect(JSON.stringify(items.find(({ _id }) => _id === threadId))).toContain(news);
  const { items: messages } = await omar.call('v2:messages.list', { threadId });
  expect(JSON.stringify(messages[0]?.body2)).toContain(news);
});

// The columns are the method, the request, the text of the notice and where it leads. After a
// deletion there is no request left to open, so the link goes to the list of requests.
test.each([
  ['v2:requests.close', 'R1', 'Kari Nordmann closed the request', `/requests/${demoId('R1')}`],
  ['v2:requests.delete', 'R1', 'The request has been deleted', '/requests'],
  ['v2:requests.stopRepeat', 'R21', 'The request has been deleted', '/requests'],
  [
    'v2:requests.repost',
    'R7',
    'Kari Nordmann activated the request again',
    `/requests/${demoId('R7')}`,
  ],
] as const)(
  '%s by a group admin is told to the author alone',
  async (deed, request, body, href) => {
    const [server, anna, kari] = await start('Anna', 'Kari');
    // The search goes by sender and text and not by reader. As toMatchObject also compares the
    // length of arrays, a notice to anybody besides Anna would fail the test.
    const told = () => server.context().db.notifications.find({ fromUserId: demoId('Kari'), body });
    // Nobody has answered any date of the series.
    server.write(({ db }) => db.offers.removeAll({ requestId: demoId('R22') }));
    const whole = { requestId: demoId(request), deleteInstances: DeleteRequest.ALL };
    await kari?.call(deed, whole);
    expect(told()).toMatchObject([{ userId: demoId('Anna'), href }]);
    // Besides being stored, the notice has to be the first one in Anna's own list.
    const shown = (await anna?.call('notifications.list', {}))?.items[0];
    expect(shown).toMatchObject({ body: { body }, payload: { href } });
  },
);

test('a helper who deletes their account leaves the place to others, and the author is told', async () => {
  const [server, anna, kari] = await start('Anna', 'Kari');
  if (!anna || !kari) throw new Error('Nobody came');
  const drive = demoId('R4');
  // Kari finds the request full at first, which shows that the place offered to her later is the
  // one Omar gives up.
  expect(await footerOf(kari, drive)).toBe('No more helpers needed');
  server.write((context) => deleteAccount(context, demoId('Omar')));

  expect(await footerOf(kari, drive)).toBe('Can you help Anna?');
  // The offer goes together with the agreement, so both counts fall to zero.
  expect(await see(anna, drive)).toMatchObject({ agreementsCount: 0, offersCount: 0 });
  const { items } = await anna.call('notifications.list', {});
  const news = items.find(({ title }) => title?.body === 'Drive to the airport');
  expect(news?.body.body).toMatch('has deleted their account');
  // What he has done stays done, but he is not asked again.
  const gutters = demoId('R8');
  // R8 keeps its agreement although the helper's account is gone.
  expect(await see(anna, gutters)).toMatchObject({ agreementsCount: 1 });
  await anna.call('v2:requests.repost', { requestId: gutters });
  // Posted again, the request starts from nothing: the former helper is not carried over as an
  // offer.
  expect(await see(anna, gutters)).toMatchObject({ offersCount: 0, status: 0 });
});

test('the last place goes to one helper, and the other is told', async () => {
  const [server, omar, kari] = await start('Omar', 'Kari');
  // Direct agreements let a helper take the place without waiting for Anna's consent, which is
  // what makes a race for it possible.
  server.write(({ db }) => db.requests.update(requestId, { allowDirectAgreements: true }));
  // Both calls are on their way before either is awaited. Omar's is sent first and gets the place;
  // Kari's meets a full request and ends in 409.
  const taking = [omar, kari].map(
    (person) => person && outcome(person.call('v2:requests.directAgreement', { requestId })),
  );
  expect(await Promise.all(taking)).toEqual(['ok', 409]);
});

test('nobody is agreed with when there is no place for all', async () => {
  const [, anna] = await start('Anna');
  // Two people for the one place of R1. A person can be given as a bare id or as an object with an
  // _id.
  const users = [demoId('Omar'), { _id: demoId('P6') }];
  const agreeing = anna?.call('v2:requests.addAgreements', { requestId, users });
  expect(agreeing && (await outcome(agreeing))).toBe(409);
  // The refusal covers the whole list: Omar alone would have fitted, but no offer is left behind
  // for him either.
  expect(anna && (await see(anna))).toMatchObject({ offersCount: 0 });
});

test('a block holds for the conversations that a request opens', async () => {
  const [, anna, omar, kari] = await start('Anna', 'Omar', 'Kari');
  if (!anna || !omar || !kari) throw new Error('Nobody came');
  // Two answers about Omar: whether he is listed as a possible helper, and whether he is listed as
  // somebody to tip.
  const offered = async (person: TestClient) => {
    const scope = { groupId: demoId('G1'), requestId, pageSize: 0 };
    const lists = [
      await person.call('v2:groups.listCanContributeMembers', scope),
      await person.call('v2:groups.listMembersForTipRequest', scope),
    ];
    return lists.map((list) => idsOf(list).includes(demoId('Omar')));
  };
  // He has answered this one already.
  const firewood = demoId('R2');
  const { threadId = '' } = await omar.call('v2:requests.hasOffer', { requestId: firewood });
  // Two more answers: whether the conversation still holds the step to an agreement, and whether
  // the request screen still has Omar as a value to choose.
  const inDialogue = async () => {
    const messages = JSON.stringify(await anna.call('v2:messages.list', { threadId }));
    const screen = JSON.stringify((await see(anna, firewood)).statusDetails);
    return [messages.includes('nextAgreementStep'), screen.includes(`"value":"${demoId('Omar')}"`)];
  };
  // All four must be true before the block, so that all four being false afterwards can be put
  // down to it.
  expect([await offered(anna), await inDialogue()].flat()).not.toContain(false);
  await omar.call('user.block', demoId('Anna'));
  expect([await offered(anna), await inDialogue()].flat()).not.toContain(true);
  // Kari is not blocked herself. She can still tip Omar, but cannot pick him as a helper, since
  // that would bring him together with Anna.
  expect(await offered(kari)).toEqual([false, true]);
  const agreeing = anna.call('v2:requests.addAgreements', { requestId, users: [demoId('Omar')] });
  expect(await outcome(agreeing)).toBe(400);
  // The block binds the one who set it too: Omar can answer neither R1, which is new to him, nor
  // R4, where he has an agreement.
  for (const request of ['R1', 'R4']) {
    expect(await outcome(answer(omar, demoId(request)))).toBe('not-allowed');
  }
  // None of the refused attempts has left an offer on R1.
  expect(await see(anna)).toMatchObject({ offersCount: 0 });
});

// The last column is the refusal as the caller gets it. A request that the person cannot see is
// reported as not found, whereas one's own is known and simply not allowed.
test.each([
  ['a request for which all places are taken', 'Omar', 'R5', 409],
  ['an expired one', 'P9', 'R7', 409],
  ['one’s own', 'Anna', 'R1', 'not-allowed'],
  ['one that the person cannot see', 'Lise', 'R1', 404],
])('refuses help with %s', async (_, name, request, refusal) => {
  const [, person] = await start(name);
  expect(person && (await outcome(answer(person, demoId(request))))).toBe(refusal);
});

test('an open screen follows what the other side does', async () => {
  const [, anna, omar] = await start('Anna', 'Omar');
  if (!anna || !omar) throw new Error('Nobody came');
  // The same reader is used before and after, without subscribing again, so the new count must
  // come through the open subscription.
  const read = omar.follow('v2:requests.single', { requestId });
  expect(await read()).toMatchObject({ agreementsCount: 0 });
  await anna.call('v2:requests.addAgreements', { requestId, users: [demoId('Omar')] });
  expect(await read()).toMatchObject({ agreementsCount: 1 });
});

test('helpers are gathered in one chat, which only its moderators and managers fill', async () => {
  const [server, anna, omar] = await start('Anna', 'Omar');
  if (!anna || !omar) throw new Error('Nobody came');
  const gather = (person: TestClient, ...names: string[]) =>
    person.call('v2:requests.createGroupChat', {
      requestId: demoId('R2'),
      users: names.map(demoId),
    });
  const chat = await gather(anna, 'Omar');
  // The second call returns the chat that is already there, now with Kari added to the list: there
  // is one helpers' chat per request.
  expect(await gather(anna, 'Omar', 'Kari')).toBe(chat);
  // Omar is in the chat, but being in it does not entitle him to bring in others.
  expect(await outcome(gather(omar, 'Kari'))).toBe('not-allowed');
  // Being the manager is not enough either: Anna cannot draw in Lise.
  expect(await outcome(gather(anna, 'Lise'))).toBe('not-allowed');

  // Whoever opens it again after all have left looks after it.
  for (const name of ['Anna', 'Omar', 'Kari']) {
    await (await server.logIn(name)).call('channel.leave', chat);
  }
  await gather(anna, 'Omar');
  // Changing the subject serves as proof that Anna has become a moderator of the reopened chat.
  expect(await outcome(anna.call('channel.updateSubject', chat, 'Fence'))).toBe('ok');
});

test('nobody comes back into a chat with somebody who has blocked them', async () => {
  const [, omar, kari] = await start('Omar', 'Kari');
  if (!omar || !kari) throw new Error('Nobody came');
  const cellar = { requestId: demoId('R12') };
  const gather = (person: TestClient, users: string[]) =>
    outcome(person.call('v2:requests.createGroupChat', { ...cellar, users }));
  const chat = await kari.call('v2:requests.createGroupChat', {
    ...cellar,
    users: [demoId('Omar'), demoId('P6')],
  });
  await omar.call('user.block', demoId('Kari'));
  // Kari is still in the chat, so Omar's block does not stop her from calling for P6 again.
  expect(await gather(kari, [demoId('P6')])).toBe('ok');
  await kari.call('channel.leave', chat);
  // After leaving, the same call would bring her back to Omar, who has blocked her, and is
  // refused.
  expect(await gather(kari, [demoId('P6')])).toBe('not-allowed');
  // It fails from the other side too: Omar cannot fetch the person he has blocked.
  expect(await gather(omar, [demoId('Kari')])).toBe('not-allowed');
  // Having left, Kari cannot read the chat either; to her it does not exist.
  expect(await outcome(kari.call('v2:messages.list', { threadId: chat }))).toBe(404);
});

test('a tip goes to those who see the request, once with the same words', async () => {
  const [server, anna] = await start('Anna');
  if (!anna) throw new Error('Nobody came');
  const offered = async () =>
    idsOf(
      await anna.call('v2:groups.listMembersForTipRequest', {
        groupId: demoId('G1'),
        requestId,
        pageSize: 0,
      }),
    ).includes(demoId('Ingrid'));
  const tip = (message: string) =>
    outcome(
      anna.create('drawn as the form opened', 'v2:requests.suggest', {
        requestId,
        userIds: [demoId('Ingrid')],
        message,
      }),
    );
  // Counts the request cards that Anna has sent about R1, which tells a tip that was really
  // delivered from one that was merely answered with 'ok'.
  const cards = () =>
    server
      .context()
      .db.messages.find({ from: demoId('Anna') })
      .filter(({ content }) => content.kind === 'request' && content.requestId === requestId)
      .length;

  // The delay belongs to the place of T3 in G1 and is given in seconds: nine days in milliseconds
  // divided by 1000 make 777600.
  const setDelay = (requestDelay: number) =>
    server.write(({ db }) => {
      const unit = db.collaborations.findOne({ groupId: demoId('G1'), teamId: demoId('T3') });
      db.collaborations.update(unit?._id ?? '', { requestDelay });
    });
  setDelay((9 * DAY) / 1000);
  // While the delay lasts, Ingrid does not see the request, so she is neither listed nor can she
  // be tipped. The entries are awaited from left to right, so the cards are counted after the tip.
  expect([await offered(), await tip('For you?'), cards()]).toEqual([false, 'not-allowed', 0]);
  setDelay(0);
  expect([await offered(), await tip('For you?'), cards()]).toEqual([true, 'ok', 1]);
  // The repeated tip is answered with 'ok' but adds no card.
  expect([await tip('For you?'), cards()]).toEqual(['ok', 1]);
  // Other words make it a new tip, even from the same form.
  expect([await tip('This one is for you'), cards()]).toEqual(['ok', 2]);
});

test('those who have answered a request stand first among its helpers', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const { items } = await anna.call('v2:groups.listCanContributeMembers', {
    groupId: demoId('G1'),
    requestId: demoId('R2'),
  });
  // Kari and Omar have answered R2, and the rest of the list is of no interest here.
  expect(items.slice(0, 2).map(({ firstname }) => firstname)).toEqual(['Kari', 'Omar']);
});

test('helpers and people to tip are chosen from the members whom the viewer may see', async () => {
  const server = await startTestServer();
  // Asks for both lists without naming a request, so the result depends on the viewer and the
  // group alone.
  const choicesOf = async (name: string) => {
    const client = await server.logIn(name);
    const lists = [
      await client.call('v2:groups.listCanContributeMembers', {
        groupId: demoId('G1'),
        pageSize: 0,
      }),
      await client.call('v2:groups.listMembersForTipRequest', {
        groupId: demoId('G1'),
        pageSize: 0,
      }),
    ];
    return lists.map((list) => idsOf(list).includes(demoId('P65')));
  };
  // P65 is in G1 through T5, which hides its people: Anna may choose P65 in both lists, Omar in
  // neither.
  expect([await choicesOf('Anna'), await choicesOf('Omar')]).toEqual([
    [true, true],
    [false, false],
  ]);
});
