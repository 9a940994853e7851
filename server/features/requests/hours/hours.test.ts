/*
 * Plays two stories against a test server, with people logged in and calling the same methods as
 * clients do. The first follows hours from awaited to registered and corrected, and compares the
 * pending list, the summary, the conversation and the store. The second asks a closed request
 * again and checks that each round keeps its own offer, conversation and hours.
 */
import { DAY, later } from '../../../lib/clock';
import { randomId } from '../../../lib/secrets';
import { demoId, outcome, startTestServer } from '../../../testing';

test('hours are awaited, registered and summed up, the same everywhere', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const { now } = server.context();
  const range = { fromDate: later(now, -7 * DAY), toDate: now };
  const summary = () => omar.call('v2:requests.durationSummary', { period: 'daily', ...range });
  const pending = await omar.call('v2:requests.listPendingDuration', {});
  expect(pending.total).toBe(3);
  expect((await summary()).data.totalPendingDuration).toBe(3);

  const [row] = pending.items;
  const threadId = row?.offer.channelId ?? '';
  // Taken before anything is registered, so that the test measures the increase and does not
  // depend on what the demo data adds up to.
  const before = (await summary()).items.reduce((sum, { duration }) => sum + duration, 0);
  const register = (duration: number | null, message?: string) => ({ threadId, duration, message });
  // A fraction below 5400 seconds, which has to count as the full hour and a half both in the sum
  // and in the message.
  await omar.call('v2:requests.updateDuration', register(5399.999, 'With the van'));
  const { items, data } = await summary();
  expect(items.reduce((sum, { duration }) => sum + duration, 0)).toBe(before + 5400);
  expect(data.totalPendingDuration).toBe(2);
  const { items: messages } = await omar.call('v2:messages.list', { threadId });
  expect(JSON.stringify(messages[0]?.body2)).toContain('Omar Ali registered 1 hour, 30 minutes');

  // A function, so that each call reads the offer as it is stored by then.
  const offer = () => server.context().db.offers.findOne({ threadId });
  // Anna corrects the duration without a message, and the words that Omar wrote have to stay.
  await anna.call('v2:requests.updateDuration', register(3600));
  expect(offer()?.time).toMatchObject({ duration: 3600, message: 'With the van' });
  // Ingrid is neither of the two in this conversation, so her try is refused.
  const ingrid = await server.logIn('Ingrid');
  expect(await outcome(ingrid.call('v2:requests.updateDuration', register(60)))).toBe(
    'not-allowed',
  );
});

test('a request that is asked again has hours of its own, beside those of the first time', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const requestId = await anna.call('v2:requests.create', {
    groupId: demoId('G1'),
    authorTeamId: demoId('T1'),
    description: 'Paint a door',
    timezone: 'Europe/Oslo',
    allowMultipleAgreements: false,
  });
  const { threadId } = await omar.call('v2:requests.addOffer', {
    requestId,
    body: 'I can',
    messageId: randomId(),
  });
  // Worked out at each call because the clock is moved on below; nine days reach back over both
  // rounds.
  const range = () => ({
    fromDate: later(server.context().now, -9 * DAY),
    toDate: server.context().now,
  });
  // One round: agreement, hours, closing. The repost further down needs the closing, since it
  // leaves a request alone that is still open.
  const help = async (hours: number) => {
    await anna.call('v2:requests.nextAgreementStep', { threadId });
    await omar.call('v2:requests.updateDuration', { threadId, duration: hours * 3600 });
    await anna.call('v2:requests.close', { requestId });
  };
  await help(1.5);
  server.clock.advance(2 * DAY);
  await anna.call('v2:requests.repost', { requestId });
  await help(3);

  const { items } = await omar.call('v2:requests.listWithDuration', range());
  const rounds = items.filter((row) => row.requestId === requestId);
  // The later round comes first: 10800 seconds, then 5400.
  expect(rounds.map(({ duration }) => duration)).toEqual([3 * 3600, 1.5 * 3600]);
  expect(new Set(rounds.map(({ _id }) => _id)).size).toBe(2);

  // The card of the first time still leads to its own hours.
  const { items: messages } = await omar.call('v2:messages.list', { threadId, pageSize: 0 });
  // The second row is the first round, which by now has a conversation id of its own.
  const first = rounds[1]?.offer.channelId ?? '';
  expect(JSON.stringify(messages)).toContain(first);
  await omar.call('v2:requests.updateDuration', { threadId: first, duration: 7200 });
  const { offers } = await omar.call('v2:requests.single', { requestId });
  // The request shows the current round alone, and its 10800 seconds are untouched by the
  // correction of the first round to 7200.
  expect(offers.map(({ duration }) => duration)).toEqual([3 * 3600]);
});
