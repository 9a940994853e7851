/*
 * Tests reading and sending in a conversation against a fake server, with time under the tests'
 * control. The reading tests page through a stored list that can grow, fail or stall between
 * calls. The sending tests spoil the calls and then look at two things: what reached the server,
 * and how the waiting texts are marked in the store. The last one joins the chats of two tabs
 * without any server.
 */
import type { MessageRecord } from '@protocol';
import { fakeServer, pass } from '@test/fakeServer';

import { CallError, Cloudinary, serverClient } from '@/api';
import { appStore, registerSlices } from '@/core/store';

import { openMessages } from './chat/openMessages';
import { type Chat, chats, sendingMessages } from './chats';
import { plainTree } from './message/plainTree';
import { newMessage, newPicture, sendPicture, sendText, sendUnsent } from './sending';

const THREAD = 't1';
registerSlices(chats, sendingMessages);

const pendingTexts = () => {
  const all = chats.select(appStore.getState()) as Record<string, Chat>;
  return all[THREAD]?.pending ?? [];
};
const lost = () => new CallError({ error: 'connection', reason: 'The line broke' });

// Fake timers let minutes of retries pass at once. The void matters because Jest accepts only a
// promise or undefined from a hook.
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.restoreAllMocks());

/** A conversation on a server whose answers a test can hold back or spoil. */
function conversation(count: number) {
  // Newest first, as unshift puts it, so page 0 holds the latest messages. The times lie one
  // second apart: 0, 1000, 2000 and so on.
  const stored: MessageRecord[] = [];
  const write = (text: string, _id = text) =>
    void stored.unshift({
      _id,
      from: 'kari',
      createdAt: new Date(stored.length * 1000),
      body2: plainTree(text),
    });
  for (let number = 1; number <= count; number++) write(String(number));

  // A call takes one fault off the front of this queue and waits for it, so a fault pushed between
  // two calls strikes the next one. A call that fails is still noted in asked.
  const faults: (() => unknown)[] = [];
  const asked: number[] = [];
  fakeServer({});
  jest.spyOn(serverClient, 'call').mockImplementation(async (...call) => {
    const { page, pageSize } = call[1] as unknown as { page: number; pageSize: number };
    asked.push(page);
    await faults.shift()?.();
    const items = stored.slice(page * pageSize, (page + 1) * pageSize).map((each) => ({ ...each }));
    return { items, total: stored.length, page, pageSize } as never;
  });
  return { write, faults, asked };
}

const idsOf = ({ getState }: ReturnType<typeof openMessages>) =>
  getState().messages.map(({ _id }) => Number(_id));
/**
 * Both ends are included: from 70 down to 11 makes 60 numbers.
 */
const downFrom = (newest: number, oldest: number) =>
  Array.from({ length: newest - oldest + 1 }, (_, index) => newest - index);

test('older pages stay under a reader when news arrives, and no message is missing or doubled', async () => {
  const { write } = conversation(100);
  const open = openMessages(THREAD);
  await open.refresh();
  await open.loadOlder();
  expect(idsOf(open)).toEqual(downFrom(100, 41));

  // At 30 to a page, these 45 messages move number 41 from index 59 to index 104, that is from
  // page 1 to page 3. Page numbers counted before the news no longer fit.
  for (let number = 101; number <= 145; number++) write(String(number));
  await open.loadOlder();
  await open.refresh();
  await open.loadOlder();
  // The oldest loaded number is taken from the list itself, so the check holds for any depth but
  // fails on a gap or a double.
  expect(idsOf(open)).toEqual(downFrom(145, idsOf(open).at(-1) ?? 0));
  while (open.getState().hasMore) await open.loadOlder();
  expect(idsOf(open)).toEqual(downFrom(145, 1));
});

test('one older page at a time, and one that failed is asked for again', async () => {
  const { faults, asked } = conversation(70);
  const open = openMessages(THREAD);
  await open.refresh();
  faults.push(() => Promise.reject(lost()));
  // Two requests at once make one call, for page 1. Its failure leaves the 30 messages of page 0,
  // and hasMore stays true.
  await Promise.all([open.loadOlder(), open.loadOlder()]);
  expect([idsOf(open).length, open.getState().hasMore, asked]).toEqual([30, true, [0, 1]]);

  // No loadOlder is called here: the refresh alone has to bring the page that failed, which makes
  // 60 messages.
  await open.refresh();
  await pass();
  expect(idsOf(open)).toEqual(downFrom(70, 11));
});

test('news that comes while the newest page is on its way is fetched after it', async () => {
  const { write, faults } = conversation(3);
  const open = openMessages(THREAD);
  let answer = () => {};
  // The promise hands its resolver to the test, which keeps the first refresh open until answer is
  // called.
  faults.push(() => new Promise<void>((resolve) => (answer = resolve)));
  const first = open.refresh();
  write('4');
  void open.refresh();
  answer();
  await first;
  expect(idsOf(open)).toEqual([4, 3, 2, 1]);
});

test('over a line that breaks at random, every text arrives once and in order', async () => {
  fakeServer({});
  const arrived = new Map<string, string>();
  let seed = 7;
  // A generator with a fixed seed, so that a failing run can be repeated exactly. The first draw
  // is 117649 / 2147483647, far below 0.3, so the very first attempt is lost.
  const chance = () => (seed = (seed * 16807) % 2147483647) / 2147483647;
  jest.spyOn(serverClient, 'call').mockImplementation(async (...call) => {
    const [name, , content, id] = call as unknown as [string, string, { text: string }, string];
    if (name !== 'message.create2') return true as never;
    if (chance() < 0.3) throw lost();
    // A repeated id keeps its first text and its first place in the map, so the values stand in
    // the order of first arrival.
    arrived.set(id, arrived.get(id) ?? content.text);
    // Stored, but nobody hears of it.
    if (chance() < 0.3) throw lost();
    return true as never;
  });

  const texts = Array.from({ length: 200 }, (_, index) => `Text ${index}`);
  // Nothing is awaited between the texts, so only the queue in sendText keeps their order. About
  // half of the attempts fail, each costing a pause of 250 ms, which fits well into the simulated
  // five minutes.
  for (const text of texts) void sendText(THREAD, newMessage(text));
  await pass(300_000);
  expect([...arrived.values()]).toEqual(texts);
  expect(pendingTexts().filter(({ isStored }) => isStored)).toHaveLength(200);
});

test('what the server refuses stays, and goes again under the same id when the person says so', async () => {
  const ids: string[] = [];
  let isUp = false;
  fakeServer({
    'message.create2'(_thread: string, _content: object, id: string) {
      ids.push(id);
      if (!isUp) throw new CallError({ error: 'not-allowed', reason: 'Blocked' });
      return true;
    },
  });
  const message = newMessage('Hello');
  void sendText(THREAD, message);
  await pass(1000);
  expect(pendingTexts()).toEqual([{ ...message, isRefused: true }]);
  // A refused text must also leave the list of those being sent, or it would seem to be on its way
  // for good.
  expect(sendingMessages.select(appStore.getState())).toEqual([]);

  isUp = true;
  sendUnsent();
  // sendUnsent passes over refused texts, so there is still one call. Only the explicit sendText
  // below tries again.
  expect(ids).toHaveLength(1);
  void sendText(THREAD, message);
  await pass(1000);
  expect(pendingTexts()).toEqual([{ ...message, isStored: true }]);
  expect(new Set(ids)).toEqual(new Set([message._id]));
});

test.each([
  ['no line', lost()],
  ['a server that failed', new CallError({ error: 500, reason: 'Nothing can be stored now' })],
])('texts that met %s go by themselves later, each once', async (_, failure) => {
  const arrived: string[] = [];
  let isUp = false;
  fakeServer({
    'message.create2'(_thread: string, { text }: { text: string }) {
      if (!isUp) throw failure;
      arrived.push(text);
      return true;
    },
  });
  for (const text of ['One', 'Two']) void sendText(THREAD, newMessage(text));
  // Long enough for both texts to use up their 15 seconds of retries one after the other. Neither
  // ends up stored or refused, which is what lets sendUnsent pick them up.
  await pass(60_000);
  expect(pendingTexts().map(({ isStored }) => isStored)).toEqual([undefined, undefined]);

  isUp = true;
  sendUnsent();
  // The second call finds both texts marked as being sent, since sendText does that before it
  // first waits, and so sends nothing twice.
  sendUnsent();
  await pass(1000);
  expect(arrived).toEqual(['One', 'Two']);
});

test('a picture that is taken back while it is uploaded is not sent', async () => {
  const sent = jest.fn(() => true);
  fakeServer({ 'message.create2': sent });
  const preview = new AbortController();
  jest.spyOn(Cloudinary, 'upload').mockImplementation(async () => {
    // Taken back in the middle of the upload, which still succeeds: the signal has to be looked at
    // after it. The check that upload was called shows that sending got that far.
    preview.abort();
    return { secure_url: 'https://pictures/1', public_id: '1', width: 4, height: 3 };
  });
  void sendPicture(THREAD, newPicture({ path: '1.jpg' }), preview.signal);
  await pass(1000);
  expect(Cloudinary.upload).toHaveBeenCalled();
  expect(sent).not.toHaveBeenCalled();
});

// After the title come the state before, this tab, the other tab and the expected result. A letter
// is the id of both a chat and a waiting text. In the first row 'a' became 'ab' here and 'ac'
// there, and 'acb' keeps both additions, the other tab's first.
test.each([
  ['one is added in each', 'a', 'ab', 'ac', 'acb'],
  ['one is taken back here', 'ab', 'b', 'abc', 'bc'],
  ['one has gone there', 'ab', 'abc', 'b', 'bc'],
])(
  'of the chats and waiting texts of two tabs none is lost and none comes back when %s',
  (...lists) => {
    const chat: Chat = {};
    const [before, own, others, expected] = lists.slice(1).map((ids) => {
      const pending = [...ids].map((_id) => ({ _id, text: _id, createdAt: new Date(0) }));
      return { [THREAD]: { pending }, ...Object.fromEntries([...ids].map((id) => [id, chat])) };
    }) as Record<string, Chat>[];
    // Mind the order: join takes the common earlier state last, though the rows give it first.
    const joined = chats.join?.(own!, others!, before!) as Record<string, Chat>;
    expect(joined[THREAD]).toMatchObject(expected![THREAD]!);
    // The order of waiting texts is checked above; that of the chats does not matter, so their
    // keys are sorted.
    expect(Object.keys(joined).sort()).toEqual(Object.keys(expected!).sort());
  },
);
