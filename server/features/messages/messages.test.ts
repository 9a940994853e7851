/*
 * Tests conversations through clients logged in as people of the demo data: sending, reading,
 * changing group chats, blocking, and finding a conversation again. Each test starts a server of
 * its own and talks to it by the same calls as a client. outcome turns a call into 'ok', an error
 * name or a status number, so refusals can be compared as values. Lists of messages come newest
 * first, which the expectations on the first items rely on.
 */
import type { CompositionNode, MessageRecord, ServerComposition } from '@protocol';
import { randomId } from '../../lib/secrets';
import {
  demoId,
  demoIds,
  followBadges,
  idsOf,
  outcome,
  startTestServer,
  type TestClient,
} from '../../testing';
import { deleteAccount } from '../accounts';

/**
 * Joins the text of all nested nodes in order; a node with neither text nor elements gives an
 * empty string.
 */
const textOf = (node: CompositionNode): string =>
  node.type === 'text' ? node.text : (node.elements ?? []).map(textOf).join('');
const read = ({ elements }: ServerComposition) => elements.map(textOf).join('');

const texts = async (client: TestClient, threadId: string) =>
  (await client.call('v2:messages.list', { threadId, pageSize: 30 })).items.map(({ body2 }) =>
    read(body2),
  );

/**
 * Each call gets a fresh id unless one is passed, so only tests that mean to repeat a message do
 * so.
 */
const send = (client: TestClient, threadId: string, text: string, id = randomId()) =>
  client.call('message.create2', threadId, { text }, id);

test('a message sent again under its id stands once, and no id can be taken over', async () => {
  const server = await startTestServer();
  const [chat, group, id] = [demoId('C1'), demoId('C2'), randomId()];
  const before = await server.logIn('Anna');
  // The same id is sent twice at once here and a third time after the restart, so neither a race
  // nor a restart may produce a second copy.
  await Promise.all([send(before, chat, 'Hello', id), send(before, chat, 'Hello', id)]);
  await server.restart();

  const [anna, kari] = [await server.logIn('Anna'), await server.logIn('Kari')];
  const omar = await server.logIn('Omar');
  await send(anna, chat, 'Hello', id);
  // The newest two are enough: a duplicate would push the demo's voice message out of second
  // place.
  expect((await texts(kari, chat)).slice(0, 2)).toEqual([
    'Hello',
    expect.stringContaining('voice'),
  ]);
  // The id is tried in another chat, by another sender, and for starting a new conversation; each
  // is refused.
  expect(await outcome(send(anna, group, 'Hello', id))).toBe('not-allowed');
  expect(await outcome(send(kari, chat, 'Mine', id))).toBe('not-allowed');
  expect(await outcome(omar.call('contacts.startChannel', demoId('Anna'), 'Hi', id))).toBe(
    'not-allowed',
  );
  expect(await outcome(send(anna, chat, 'Hello', 'short'))).toBe(400);
  expect(await outcome(send(anna, chat, ''))).toBe(400);
  // Only a text of no length is refused; one of mere white space is accepted.
  expect(await outcome(send(anna, chat, ' \n'))).toBe('ok');
});

test('a message moves the open chat on and is news to the others; reading is neither', async () => {
  const server = await startTestServer();
  const [anna, kari] = [await server.logIn('Anna'), await server.logIn('Kari')];
  const threadId = demoId('C1');
  const chat = anna.follow('v2:threads.single', { threadId });
  const badge = followBadges(kari);
  const before = (await chat()).updatedAt;
  expect((await badge('threads')).new).toBe(0);

  // Both archive the chat first, so finding it on top of their lists further down shows that a new
  // message brings it back.
  for (const person of [anna, kari]) {
    await person.call('v2:threads.archive', { threadId, archive: true });
  }
  await send(anna, threadId, 'One');
  // Taken between the two messages. The number of unread threads is 1 both times, so the later
  // badge can differ only by its last message.
  const afterOne = await badge('threads');
  await send(anna, threadId, 'Two');
  const after = (await chat()).updatedAt;
  const { items } = await kari.call('v2:messages.list', { threadId });
  expect(Number(after)).toBeGreaterThan(Number(before));
  // The two are sent right after each other and still need different times, or their order would
  // be open.
  expect(Number(items[0]?.createdAt)).toBeGreaterThan(Number(items[1]?.createdAt));

  for (const person of [anna, kari]) {
    expect((await person.call('v2:threads.list', {})).items[0]?._id).toBe(threadId);
  }
  // The second one changes the badge too, or open lists would not ask for it.
  expect(afterOne).toMatchObject({ new: 1, threads: [threadId] });
  expect(await badge('threads')).not.toEqual(afterOne);
  // The newest push stands first in the outbox, hence the text of the second message.
  expect(server.context().outbox.push[0]).toMatchObject({
    userId: demoId('Kari'),
    title: 'Anna Berg',
    alert: 'Two',
    href: `/messages/${threadId}`,
  });
  // A message reaches the others as a push and a badge, but leaves no entry among the
  // notifications.
  expect((await kari.call('notifications.list', {})).total).toBe(0);

  await kari.call('v2:threads.read', { threadId });
  expect(await badge('threads')).toMatchObject({ new: 0, threads: [] });
  // Reading clears the badge of the reader and must not move the chat for anybody.
  expect((await chat()).updatedAt).toEqual(after);
});

test('a conversation is for its people alone, and a group chat for its moderators to change', async () => {
  const server = await startTestServer();
  const threadId = demoId('C2');
  const users = [demoId('P8')];
  // The order matters to the last expectation: the first five are open to everybody in the chat,
  // the other five only to its moderators.
  const attempts = (client: TestClient) => [
    client.call('v2:messages.list', { threadId }),
    client.call('v2:threads.read', { threadId }),
    client.call('v2:threads.archive', { threadId, archive: true }),
    send(client, threadId, 'Hello'),
    client.follow('v2:threads.single', { threadId })(),
    client.call('channel.addUsers', threadId, users),
    client.call('channel.removeUsers', threadId, users),
    client.call('channel.addModerators', threadId, users),
    client.call('channel.removeModerators', threadId, users),
    client.call('channel.updateSubject', threadId, 'Mine'),
  ];
  const outcomes = async (name: string) =>
    Promise.all(attempts(await server.logIn(name)).map(outcome));

  // P7 was in it once.
  for (const name of ['Lise', 'P7']) expect(new Set(await outcomes(name))).toEqual(new Set([404]));
  // Omar is in the chat without being a moderator, so his results split into five and five.
  expect(await outcomes('Omar')).toEqual([
    ...Array.from({ length: 5 }, () => 'ok'),
    ...Array.from({ length: 5 }, () => 'not-allowed'),
  ]);
});

test('people come, go and take over in a group chat, and it says so', async () => {
  const server = await startTestServer();
  const [anna, kari] = [await server.logIn('Anna'), await server.logIn('Kari')];
  const threadId = demoId('C2');
  const chat = anna.follow('v2:threads.single', { threadId });
  const karisChat = kari.follow('v2:threads.single', { threadId });
  // Opened while Kari is still in the chat, so that the later 404 shows an already followed thread
  // closing to her.
  await karisChat();

  // Kari is in the chat already. Only P8 is new, and the pattern for this line below makes sure
  // that Kari is not named in it.
  await anna.call('channel.addUsers', threadId, demoIds('Kari, P8'));
  await anna.call('channel.updateSubject', threadId, 'Party');
  await anna.call('channel.removeUsers', threadId, [demoId('Kari')]);
  // Removing her again changes nothing and must not add a second line.
  await anna.call('channel.removeUsers', threadId, [demoId('Kari')]);
  expect(await outcome(karisChat())).toBe(404);
  expect(idsOf(await kari.call('v2:threads.list', {}))).not.toContain(threadId);
  expect(await chat()).toMatchObject({
    subject: { text: 'Party' },
    pastParticipants: [{ _id: demoId('Kari') }, { _id: demoId('P7') }],
    participants: expect.arrayContaining([
      { userId: demoId('P8'), addedBy: demoId('Anna'), addedAt: expect.any(Date) },
    ]),
  });

  // Anna is the only moderator at this point, so demoting her would leave none. She may still
  // leave, and then Omar takes over.
  expect(await outcome(anna.call('channel.removeModerators', threadId, [demoId('Anna')]))).toBe(
    409,
  );
  await anna.call('channel.leave', threadId);
  await anna.call('channel.leave', threadId);
  // Newest first: Omar's new role comes on top because it follows from Anna leaving. Leaving and
  // removing were each called twice but appear once.
  expect((await texts(await server.logIn('Omar'), threadId)).slice(0, 5)).toEqual([
    'Omar Ali is now an administrator',
    'Anna Berg left the conversation',
    'Anna Berg removed Kari Nordmann',
    'Anna Berg named the chat “Party”',
    expect.stringMatching(/^Anna Berg added (?!.*Kari)/),
  ]);
});

test('who is blocked or gone can not be written to, and the others can', async () => {
  const server = await startTestServer();
  const [anna, kari] = [await server.logIn('Anna'), await server.logIn('Kari')];
  const annaId = demoId('Anna');
  await anna.call('user.block', demoId('Kari'));

  // Catches the error itself, because the description is checked here as well as the name.
  const refusal = await send(kari, demoId('C1'), 'Hi').catch((error: unknown) => error);
  expect(refusal).toMatchObject({
    error: 'not-allowed',
    description: 'You can not write to this person.',
  });
  // The block holds in both directions: Anna, who made it, can't write to Kari either.
  expect(await outcome(send(anna, demoId('C1'), 'Hi'))).toBe('not-allowed');
  expect(await outcome(kari.call('contacts.startChannel', annaId, 'Hi', randomId()))).toBe(
    'not-allowed',
  );
  expect(await outcome(kari.call('channel.create', [annaId]))).toBe('not-allowed');
  // A group chat that both are in stays open to them.
  expect(await outcome(send(kari, demoId('C2'), 'Hi'))).toBe('ok');

  server.write((context) => deleteAccount(context, demoId('P8')));
  expect(await outcome(send(anna, demoId('C6'), 'Hi'))).toBe('not-allowed');
  // The conversation with the deleted person can still be read, and the refused message was not
  // stored in it.
  expect(await texts(anna, demoId('C6'))).toHaveLength(3);
  // A deleted person and an unknown id are both not found, while writing to oneself is an invalid
  // request.
  for (const [id, expected] of [
    [demoId('P8'), 404],
    ['nobody', 404],
    [annaId, 400],
  ] as const) {
    expect(await outcome(anna.call('contacts.startChannel', id, 'Hi', randomId()))).toBe(expected);
  }
});

// Three ways for Anna to bring people together; each returns the id of the thread, which the test
// then opens as Omar.
test.each<[string, (anna: TestClient) => Promise<string>]>([
  ['a new chat', (anna) => anna.call('channel.create', demoIds('Omar, Kari'))],
  [
    'a chat that goes on',
    async (anna) => {
      const threadId = await anna.call('channel.create', demoIds('Omar, P8'));
      await anna.call('channel.addUsers', threadId, demoIds('P9, Kari'));
      return threadId;
    },
  ],
  [
    'the chat of those who have answered a request',
    (anna) => {
      const choice = { requestId: demoId('R2'), users: demoIds('Omar, Kari') };
      return anna.call('v2:requests.createGroupChat', choice);
    },
  ],
])('a block between two others keeps neither out of %s', async (_, gather) => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  // The block is between Omar and Kari, and Anna, who gathers them, has no part in it.
  await omar.call('user.block', demoId('Kari'));
  const threadId = await gather(anna);
  const { users } = await omar.follow('v2:threads.single', { threadId })();
  expect(idsOf({ items: users })).toEqual(expect.arrayContaining(demoIds('Omar, Kari')));
});

test('the same people get the same conversation back', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  // Gives undefined when these people have no conversation that counts.
  const latest = async (people: string) =>
    (await anna.call('v2:messages.findLatest', { participants: demoIds(people) })).data.threadId;
  const start = (text: string) =>
    anna.call('contacts.startChannel', demoId('P40'), text, randomId());

  expect(await latest('P40')).toBeUndefined();
  const threadId = await start('Hello');
  // Starting again with another text, searching, and asking for the channel must all lead to the
  // first thread.
  expect([
    await start('Again'),
    await latest('P40'),
    await anna.call('contacts.getChannel', demoId('P40')),
  ]).toEqual([threadId, threadId, threadId]);

  // Omar also has conversations about help requests with her, which are none of these.
  expect(await latest('Omar')).toBeUndefined();
  expect(await latest('P1, P7')).toBe(demoId('C3'));
  const people = demoIds('P40, P41');
  const group = await anna.call('channel.create', people);
  // Naming oneself among the people makes no difference, and a group chat nobody has written in
  // yet is handed out again.
  expect(await anna.call('channel.create', [...people, demoId('Anna')])).toBe(group);
  // The empty chat is not found by a search until it has a message. From then on, creating one
  // with the same people gives a new chat.
  expect(await latest('P40, P41')).toBeUndefined();
  await send(anna, group, 'Hello, both');
  expect(await latest('P40, P41')).toBe(group);
  expect(await anna.call('channel.create', people)).not.toBe(group);
});

test('the demo gives Anna every kind of conversation and of message', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const list = (keyword?: string) => anna.call('v2:threads.list', { keyword });
  // Finds the thread through the offer that the responder made on the request, and turns its
  // messages round so that the oldest comes first.
  const messagesOf = async (client: TestClient, request: string, responder: string) => {
    const offer = server
      .context()
      .db.offers.findOne({ requestId: demoId(request), userId: demoId(responder) });
    const threadId = String(offer?.threadId);
    return (await client.call('v2:messages.list', { threadId })).items.reverse();
  };
  // Reduces each message to the names, types and modes in its JSON, leaving out values that begin
  // with element or text. From "type":"element","name":"box" only box remains, as the part after
  // the last quotation mark.
  const shapes = (messages: MessageRecord[]) =>
    messages.map(({ body2 }) =>
      JSON.stringify(body2)
        .match(/"(name|type|mode)":"(?!element|text)[^"]+/g)
        ?.map((each) => each.split('"').at(-1))
        .join(' '),
    );

  expect((await list()).total).toBeGreaterThan(20);
  expect(idsOf(await anna.call('v2:threads.listUnread', {}))).toEqual(demoIds('C6-C8'));
  expect(idsOf(await anna.call('v2:threads.listArchives', {}))).toEqual(demoIds('C16, C17'));
  expect(idsOf(await list('SUMMER'))).toEqual([demoId('C2')]);
  expect(idsOf(await list('deleted'))).toEqual([]);

  expect(shapes(await messagesOf(anna, 'R2', 'Kari'))).toEqual([
    'message request',
    'message box user-message body',
    'message box action-message body action positiv',
    'message box action-message label positive',
    'message box action-message label negative',
  ]);
  expect(shapes(await messagesOf(anna, 'R13', 'Anna'))).toContain(
    'message box RequestDurationPrompt label body action',
  );
  // With the oldest first, slice(-2) takes the two latest: a prompt without an action, then the
  // update that carries one.
  expect(shapes(await messagesOf(omar, 'R8', 'Omar')).slice(-2)).toEqual([
    'message box RequestDurationPrompt label body',
    'message box RequestDurationUpdate body action',
  ]);
  expect((await messagesOf(anna, 'R55', 'P20'))[0]?.body).toEqual([
    { post: { _id: demoId('R55'), description: '' } },
  ]);
});
