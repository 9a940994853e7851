/*
 * Runs comments through the server as clients do: their order when calls overlap, paging, who may
 * read, write, edit and delete, and who is told. The two helpers turn the short name of a demo
 * item into the arguments of a call. Results are read back through the lists, counts and inboxes
 * of several people, since a block or a missing right makes them differ.
 */
import type { CommentedItem } from '@protocol';
import { demoPicture } from '../../demo/pictures';
import { callFrame, demoId, idsOf, outcome, startTestServer, type TestClient } from '../../testing';

/**
 * E20 becomes an event, N1 a notice: the first letter decides.
 */
const on = (name: string): CommentedItem => ({
  itemType: name.startsWith('E') ? 'Events' : 'Notices',
  itemId: demoId(name),
});

const comment = (client: TestClient, name: string, message = 'Hello') =>
  client.call('v2:comments.create', { ...on(name), message });

test('two comments at once, one on a slow line: both stand once, in one order for everybody', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const slowLine = await server.connectRaw();
  await slowLine.exchange(callFrame('autoLoginTestUser', { userId: demoId('Omar') }));
  const call = callFrame('v2:comments.create', { ...on('N1'), message: 'Slow' });
  // The seed is the same in both sendings, so that the second can be told to be a repeat and not a
  // new comment.
  const frame = JSON.stringify({ ...call, randomSeed: 'that of his comment field' });

  // Omar starts first, but only half of his call is through when Anna's arrives. He taps again.
  slowLine.socket.send(frame.slice(0, 40), { fin: false });
  // Anna's call has to be answered before the second half leaves, or the order would be left to
  // chance.
  await comment(anna, 'N1', 'Quick');
  slowLine.socket.send(frame.slice(40), { fin: true });
  await slowLine.exchange(frame);

  await server.restart();
  for (const name of ['Anna', 'Omar']) {
    const client = await server.logIn(name);
    const { items } = await client.call('v2:comments.list', on('N1'));
    // The list starts with the newest: the comment on the slow line counts from when its call was
    // complete.
    expect(items.map(({ message }) => message)).toEqual(['Slow', 'Quick']);
    expect(await client.call('v2:notices.single', { noticeId: demoId('N1') })).toMatchObject({
      commentsCount: 2,
      comments: { count: 2 },
    });
  }
});

test('pages go back in time, and a highlighted comment comes along only from its own item', async () => {
  const anna = await (await startTestServer()).logIn('Anna');
  const page = (name: string, more: object) =>
    anna.call('v2:comments.list', { ...on(name), pageSize: 10, ...more });
  const [newest, oldest] = [await page('N5', { page: 0 }), await page('N5', { page: 1 })];
  // Of 12 comments, page 0 holds the newest ten and page 1 the other two, so index 1 is the very
  // first.
  const first = oldest.items[1];

  expect(newest.total).toBe(12);
  expect(newest.items[0]?.author).toMatchObject({ deletedBy: demoId('P79') });
  expect(first?.createdBy).toBe(demoId('P7'));
  expect((await page('N5', { commentMsgId: first?._id })).data).toEqual({ selectedComment: first });
  expect((await page('N6', { commentMsgId: first?._id })).data).toEqual({});
});

test('who may read and write', async () => {
  const server = await startTestServer();
  // The last two columns are reading and writing. 404 means that the item itself is out of sight;
  // not-allowed, that it is seen but this person may not do that with its comments.
  const cases = [
    ['Omar', 'N9', 'ok', 'not-allowed'],
    ['Omar', 'N13', 404, 404],
    ['Omar', 'E20', 'ok', 'ok'],
    ['Omar', 'E21', 'not-allowed', 'not-allowed'],
    ['Lise', 'E20', 'not-allowed', 'not-allowed'],
    ['Lise', 'E31', 404, 404],
  ] as const;
  for (const [name, item, ...expected] of cases) {
    const client = await server.logIn(name);
    const outcomes = [
      await outcome(client.call('v2:comments.list', on(item))),
      await outcome(comment(client, item)),
    ];
    expect([name, item, ...outcomes]).toEqual([name, item, ...expected]);
  }
});

test('its author edits a comment; managers of the item may only delete it', async () => {
  const server = await startTestServer();
  const [omar, anna, ingrid] = [
    await server.logIn('Omar'),
    await server.logIn('Anna'),
    await server.logIn('Ingrid'),
  ];
  const image = demoPicture(server.context(), 'park');
  expect(await outcome(comment(omar, 'N1', ''))).toBe(400);
  const commentMsgId = await omar.call('v2:comments.create', { ...on('N1'), message: '', image });
  const change = (client: TestClient, fields: object) =>
    outcome(client.call('comments.update', { commentMsgId, ...fields }));

  // There are no words yet, so the picture cannot go. The refused change must leave no trace: the
  // list below still has the picture.
  expect(await change(omar, { image: null })).toBe(400);
  expect(await change(omar, { message: 'This one' })).toBe('ok');
  expect(await change(anna, { message: 'Mine now' })).toBe('not-allowed');
  expect(await change(ingrid, { delete: true })).toBe('not-allowed');
  expect(await outcome(ingrid.call('comments.report', commentMsgId))).toBe('ok');
  expect((await anna.call('v2:comments.list', on('N1'))).items).toMatchObject([
    { message: 'This one', image, canEdit: false, canDelete: true },
  ]);

  expect([await change(anna, { delete: true }), await change(anna, { delete: true })]).toEqual([
    'ok',
    'ok',
  ]);
  expect(await change(omar, { message: 'Back' })).toBe(404);
  expect((await omar.call('v2:comments.list', on('N1'))).total).toBe(0);
  // Kari wrote the post and was told of the comment; her unread item goes with it.
  expect((await (await server.logIn('Kari')).call('notifications.list', {})).total).toBe(0);
});

test('the author and earlier commenters are told once each, but not across a block', async () => {
  const server = await startTestServer();
  const [omar, ingrid, emil] = [
    await server.logIn('Omar'),
    await server.logIn('Ingrid'),
    await server.logIn('Emil'),
  ];
  await comment(omar, 'N1', 'One');
  await comment(omar, 'N1', 'Two');
  await comment(emil, 'N1');
  await emil.call('user.block', demoId('Ingrid'));
  // Involved are Kari as the author, Omar with two comments, and Emil, who drops out through his
  // block.
  const id = await comment(ingrid, 'N1', 'Three');

  const href = `/posts/${demoId('N1')}/comments/${id}`;
  const told = server.context().outbox.push.filter((push) => push.href === href);
  expect(told.map(({ userId }) => userId).sort()).toEqual([demoId('Kari'), demoId('Omar')]);
  expect(told[0]).toMatchObject({
    title: 'Woodside Neighbours',
    alert: 'Ingrid Solberg commented: Three',
  });
  expect(idsOf(await emil.call('v2:comments.list', on('N1')))).not.toContain(id);
  // Omar's two and her own: the block hides Emil's comment from her too, though he set it.
  expect(await ingrid.call('v2:notices.single', { noticeId: demoId('N1') })).toMatchObject({
    commentsCount: 3,
  });
});
