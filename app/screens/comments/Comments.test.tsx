/*
 * Drives the comment section against a fake server and fake timers: what is sent, how a failed or
 * interrupted draft comes back, and what is drawn while the list is loading, refused or out of
 * reach. The helpers show and press each let 100 ms pass, which adds to the waits written in a
 * test. Two tests run the draft reducer alone and one checks rightsOn, without rendering. Whether
 * two sends are the same comment is judged by their seed.
 */
import type { UserRecord } from '@protocol';
import { NavigationRouteContext } from '@react-navigation/native';
import { after, fakeServer, pass, setOnline } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';

import { Network, serverClient } from '@/api';
import { appStore, userActions } from '@/core/store';

import './start';

import { Comments, type CommentsProps } from './Comments';
import type { CommentRow } from './data';
import { commentDrafts } from './input/useCommentDraft';
import { rightsOn } from './row/CommentActionDrawer';

const { write, putBack } = commentDrafts.actions;

/**
 * Written by Omar and without rights by default. The given fields are spread last, so they
 * override these.
 */
const comment = (number: number, fields?: Partial<CommentRow>): CommentRow => ({
  _id: `c${number}`,
  message: `Remark ${number}`,
  image: null,
  author: { _id: 'omar', firstname: 'Omar', lastname: 'Ali', avatar: null },
  createdBy: 'omar',
  createdAt: new Date(),
  canEdit: false,
  canDelete: false,
  ...fields,
});

/**
 * Answers like the server, newest first and ten to a page, with pages counted from 0. With a total
 * of 11, page 0 holds c11 to c2 and page 1 only c1; a page past the end is empty.
 */
const listOf =
  (total: number) =>
  ({ page }: { page: number }) => {
    const all = Array.from({ length: total }, (_, index) => comment(total - index));
    return { total, items: all.slice(page * 10, page * 10 + 10), data: {} };
  };

/**
 * Gives each rendered section an item of its own, so that no draft or cached list of an earlier
 * test shows up in it. A test that passes an itemId overrides this, because the props are spread
 * later.
 */
let posts = 0;

/**
 * Resolves with unmount, so that a test can leave the section while something is still being sent.
 */
async function show(props?: Partial<CommentsProps>) {
  const { unmount } = render(
    <NavigationRouteContext value={{ key: 'post', name: 'Notice' }}>
      <Comments itemType="Notices" itemId={`post${++posts}`} canComment {...props} />
    </NavigationRouteContext>,
  );
  await pass(100);
  return unmount;
}

const shown = () => [...document.querySelectorAll('article')].map((row) => row.textContent);
const field = () => screen.getByLabelText<HTMLTextAreaElement>('Write a comment');
const placeholder = () => document.querySelector('[role=progressbar]');
const type = (value: string) => fireEvent.change(field(), { target: { value } });

/**
 * Looks for a label first and for visible text second. The second lookup throws when there is no
 * match, so a missing button fails the test here.
 */
async function press(name: string) {
  fireEvent.click(screen.queryByLabelText(name) ?? screen.getByText(name));
  await pass(100);
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

test('a sent comment stands last and leaves alone what was typed meanwhile', async () => {
  const calls = fakeServer({
    'v2:comments.list': listOf(10),
    'v2:comments.create': () => after(1000, 'new'),
  });
  const onCommentAdded = jest.fn();
  await show({ onCommentAdded });

  type('First');
  await press('Send');
  type('Second');
  await press('Send');
  await pass(1000);

  // The second press comes about 100 ms into a create that takes 1000 ms, so it must not start
  // another one.
  expect(calls.filter(([method]) => method === 'v2:comments.create')).toHaveLength(1);
  // The ten listed comments fill the places 0 to 9, oldest first, which puts the sent one at 10.
  expect(shown()[0]).toContain('Remark 1');
  expect(shown()[10]).toContain('First');
  expect(field().value).toBe('Second');
  const stored = JSON.parse(localStorage.getItem('state/commentDrafts anna') ?? '{}');
  // The array must match in length too, so this also proves that the sent draft has left the
  // storage.
  expect(Object.values(stored)).toMatchObject([{ message: 'Second' }]);
  expect(onCommentAdded).toHaveBeenCalledTimes(1);
  // Eleven make two pages, but all of them are on screen.
  expect(screen.queryByText('Load more comments...')).toBeNull();
});

test('the list catches up with an item that counts more comments', async () => {
  let total = 2;
  // Reads total anew for each request, so raising it below changes the next answer.
  fakeServer({ 'v2:comments.list': (request) => listOf(total)(request) });
  const section = (expectedCount: number) => (
    <NavigationRouteContext value={{ key: 'post', name: 'Notice' }}>
      <Comments itemType="Notices" itemId="discussed" expectedCount={expectedCount} />
    </NavigationRouteContext>
  );
  const { rerender } = render(section(2));
  await pass(100);
  total = 3;
  // Only the expected count differs. Key and item stay the same, so the mounted section itself has
  // to notice and ask again.
  rerender(section(3));
  await pass(100);
  expect(shown()).toHaveLength(3);
});

test('a refused list offers another try', async () => {
  // Only the first request is refused. Later ones fall back to the list of one comment.
  const list = jest.fn(listOf(1)).mockImplementationOnce(() => {
    throw Object.assign(new Error('Refused'), { error: 'not-allowed' });
  });
  fakeServer({ 'v2:comments.list': list });
  await show();
  expect(placeholder()).toBeNull();

  await press('Try again');
  expect(shown()).toHaveLength(1);
});

test('offline, the placeholder gives way to the reason and a comment comes back soon', async () => {
  fakeServer({});
  jest.spyOn(Network, 'isOnline').mockResolvedValue(false);
  setOnline(false);
  await show();
  expect(placeholder()).toBeTruthy();

  type('Hello');
  await press('Send');
  expect(field().value).toBe('');
  await pass(4000);
  expect(field().value).toBe('Hello');

  // Together with show, press and the wait above this makes 10200 ms, by which time the wait must
  // have turned into a reason.
  await pass(6000);
  expect(placeholder()).toBeNull();
  expect(screen.getByText(/connect your device/)).toBeTruthy();
});

test('a comment that failed waits for its author, and is the same one until its words change', async () => {
  let isDown = true;
  fakeServer({
    'v2:comments.list': listOf(0),
    // Looks at isDown only after its 1000 ms, so the value at the end of the wait decides.
    async 'v2:comments.create'() {
      await after(1000, undefined);
      if (isDown) throw new Error('Lost');
      return 'new';
    },
  });
  const send = async (text: string) => {
    // Leaves the field alone when the words already stand there, so that the draft that came back
    // is sent untouched.
    if (text !== field().value) type(text);
    await press('Send');
    await pass(2000);
  };
  const leave = await show({ itemId: 'left' });
  type('Hello');
  await press('Send');
  // The create still has most of its 1000 ms to go, so its failure arrives when the section is
  // gone.
  leave();
  await pass(2000);

  const leaveOther = await show({ itemId: 'another' });
  expect(field().value).toBe('');
  leaveOther();
  await show({ itemId: 'left' });
  expect(field().value).toBe('Hello');
  await send('Hello');
  await send('Something else');
  // What is written while it is on its way comes after it, and makes it another comment.
  await press('Send');
  type('And more');
  await pass(2000);
  expect(field().value).toBe('Something else\nAnd more');
  isDown = false;
  await press('Send');
  await pass(2000);
  const seeds = jest.mocked(serverClient.create).mock.calls.map(([seed]) => seed);
  // Each seed is replaced by the place where it first occurred. The five sends are Hello twice,
  // Something else twice and then the joined words, so the repeats point back to 0 and 2, and the
  // last one is new at 4.
  expect(seeds.map((seed) => seeds.indexOf(seed))).toEqual([0, 0, 2, 2, 4]);
});

test('what is on its way is neither sent nor kept for somebody who has logged in meanwhile', async () => {
  const calls = fakeServer({
    'v2:comments.list': listOf(0),
    'v2:images.signUpload': () => after(1000, { timestamp: 7, signature: 'signed' }),
  });
  const picture = {
    ok: true,
    blob: async () => new Blob(),
    json: async () => ({ secure_url: '1' }),
  };
  // The same response serves for reading the picked file as a blob and for the upload's answer as
  // JSON.
  globalThis.fetch = jest.fn().mockResolvedValue(picture);
  await show({ itemId: 'shared' });
  // The picture makes the send wait 1000 ms for its signature, which leaves time to change the
  // user before the comment itself would be created.
  act(() => void appStore.dispatch(write('shared', { message: 'By Anna', image: { path: '1' } })));
  await press('Send');
  act(() => void appStore.dispatch(userActions.setUser({ _id: 'omar' } as UserRecord)));
  await pass(2000);
  expect(calls.map(([method]) => method)).not.toContain('v2:comments.create');
  expect(field().value).toBe('');
});

test('a draft is the same comment only until it changes', () => {
  const { reducer, initialState } = commentDrafts;
  const drafts = reducer(initialState, write('post', { message: 'Cake' }));
  // Equality covers the seed, so writing the same words again must not make a new one.
  expect(reducer(drafts, write('post', { message: 'Cake' }))).toEqual(drafts);

  // Another tab has sent the same, and has it back already.
  const back = putBack({ itemId: 'post', draft: { seed: 'sent', message: 'Cake' } });
  const once = reducer(initialState, back);
  // Putting the same draft back twice must not join its words to themselves, as different words
  // would be.
  expect(reducer(once, back)).toEqual(once);
});

const tea = { seed: 'sent', message: 'Tea', sender: 'earlier' };
const cake = { seed: 'typed', message: 'Cake' };
test.each([
  ['is the same comment', { 'early sent': tea }, 'Tea', true],
  // Both may stand already.
  ['is another one with more words', { 'early sent': tea, early: cake }, 'Tea\nCake', false],
])('what an earlier start was sending %s', async (_, commentDrafts, expected, isSame) => {
  fakeServer({ 'v2:comments.list': listOf(0), 'v2:comments.create': () => 'new' });
  act(() => resetStore({ user: { _id: 'anna' }, commentDrafts }));
  setOnline(true);
  await show({ itemId: 'early' });
  expect(field().value).toBe(expected);
  await press('Send');
  const seeds = jest.mocked(serverClient.create).mock.calls.map(([seed]) => seed);
  expect(seeds).toHaveLength(1);
  // Tea alone goes out under its old seed. The joined text matches neither stored draft, so it
  // needs a seed that is neither 'sent' nor 'typed'.
  expect([tea.seed, cake.seed].includes(`${seeds[0]}`)).toBe(isSame);
});

test('drafts that have waited long give up their pictures to newer ones, but not their words', () => {
  const image = { path: 'x'.repeat(500_000) };
  const put = (all: typeof commentDrafts.initialState, id: string) =>
    commentDrafts.reducer(all, write(id, { message: id, image }));
  const before = ['a', 'b', 'c', 'd'].reduce(put, commentDrafts.initialState);
  // Three of the four drafts can keep their pictures. Writing d took the one of a; writing a again
  // gives it a picture and the last place, at the expense of b.
  const drafts = put(before, 'a');
  const kept = Object.values(drafts).map((draft) => [draft?.message, !!draft?.image]);
  expect(kept).toEqual([
    ['b', false],
    ['c', true],
    ['d', true],
    ['a', true],
  ]);
  // A draft that gains or loses its picture is another comment, so b and a get new seeds while c
  // and d keep theirs.
  const changed = Object.keys(drafts).filter((id) => drafts[id]?.seed !== before[id]?.seed);
  expect(changed).toEqual(['b', 'a']);
});

test('the comments on an event are not asked for without the right to read them', async () => {
  const calls = fakeServer({});
  await show({ itemType: 'Events', canViewComments: false, canComment: false });
  expect(placeholder()).toBeNull();
  await pass(1000);
  expect(calls).toEqual([]);
});

// The right to edit brings the right to remove. Reporting is left to somebody who is not the
// author and may not remove the comment either.
test.each([
  ['omar', { canEdit: true }, ['canEdit', 'canRemove']],
  ['anna', { canDelete: true }, ['canRemove']],
  ['anna', {}, ['canReport']],
  ['omar', {}, []],
])("what %s may do with Omar's comment %j", (userId, flags, expected) => {
  const rights = Object.entries(rightsOn(comment(1, flags), userId));
  expect(rights.flatMap(([name, holds]) => (holds ? [name] : []))).toEqual(expected);
});
