/*
 * Checks the notices screens from the outside: what a card reads aloud, how the draft reducer
 * reacts to choices, and how list and post share data. The card and data tests use the real app
 * store. The data tests replace the server with handlers keyed by method name and move a fake
 * clock forward with pass, so each wait decides which answers have arrived by the time of the next
 * check.
 */
import type { NoticeRecord } from '@protocol';
import { NavigationContext } from '@react-navigation/native';
import { after as later, fakeServer, pass, setOnline } from '@test/fakeServer';
import { sampleNotice } from '@test/feedSamples';
import { act, render, screen } from '@test/render';
import { renderHook } from '@testing-library/react';
import type { ContextType, ReactNode } from 'react';
import { Provider } from 'react-redux';

import { alreadyTold, CallError, Network, useDataFetch } from '@/api';
import { appStore, coreStateActions } from '@/core/store';

import { noticeServerActions } from './actions';
import { CardNotice } from './card/CardNotice';
import { hasEntries, lacksAudience, noticeCreate, type NoticeDraft } from './create/draft';
import { noticesList } from './data';
import { useNotice } from './post/useNotice';

const unit = (name: string) => ({ _id: name, name, avatar: null });
const group = { _id: 'g', title: 'Neighbours', coverImage: null, canCreateNoticeForTeams: true };

/**
 * Created two and a half hours before the faked now, which the card reads as 2 h. The tests spread
 * this record and override only the fields they are about.
 */
const post: NoticeRecord = {
  ...sampleNotice,
  _id: 'n1',
  createdAt: new Date('2030-01-01T10:00:00Z'),
  message: 'Hello',
  group,
  comments: { count: 1 },
  seenBy: { facesCount: 0, seenByUser: false },
};

// The clock is fixed because ages and waits are both measured against it.
beforeEach(() => jest.useFakeTimers({ now: new Date('2030-01-01T12:30:00Z') }));
afterEach(() => {
  // Also undoes the spy that one test puts on Network.isOnline.
  jest.restoreAllMocks();
  jest.useRealTimers();
});

describe('the card', () => {
  // Reads the label of the link, which is the whole card in one string, so the order of its parts
  // is checked along with the words.
  const spoken = () => screen.getByRole('link', { name: /Post by/ }).getAttribute('aria-label');
  const show = (fields: Partial<NoticeRecord>, showUnreadBadge = false) =>
    render(<CardNotice {...post} {...fields} {...{ showUnreadBadge }} onPress={jest.fn()} />);

  // The texts are fragments of the label. The rows cover a group with its unit, units without a
  // group, a line with a video link that is left out, markup turned into plain text, and ages. A
  // time 90 seconds ahead of the clock reads as just now, six days and a half hour as 6 d, and
  // twelve days as a date.
  test.each<[Partial<NoticeRecord>, string]>([
    [{ teams: [unit('A')] }, 'Neighbours, Post by Kari Nordmann · 2 h, Hello,'],
    [{ group: null, teams: ['A', 'B', 'C'].map(unit), ownerTeam: unit('A') }, 'A, B and C, Post'],
    [{ group: null, ownerTeam: unit('Choir') }, 'Choir, Post'],
    [{ message: 'One\n\nSee youtu.be/abcdefghijk\nTwo' }, '2 h, One\nTwo, 1 comment, Seen by 0'],
    [{ message: '<p>A <b>bold</b> plan</p><p>1 &lt; 2</p>' }, '2 h, A bold plan\n1 < 2, 1 comment'],
    [{ createdAt: new Date('2030-01-01T12:31:30Z') }, '· just now,'],
    [{ createdAt: new Date('2029-12-26T12:00:00Z') }, '· 6 d,'],
    [{ createdAt: new Date('2029-12-20T12:00:00Z') }, '· Dec 20, 2029,'],
  ])('with %j reads %j', (fields, text) => {
    show(fields);
    expect(spoken()).toContain(text);
  });

  // The record itself says unseen throughout; only the id put into the store makes the badge go.
  test('is unread until this device has marked it seen', () => {
    fakeServer({});
    show({}, true);
    expect(spoken()).toMatch(/Unread$/);
    act(() => void appStore.dispatch(coreStateActions.setSeenItems({ items: ['n1'] })));
    expect(spoken()).not.toMatch(/Unread/);
  });
});

describe('the draft', () => {
  // The order in forGroup matters: the kind comes first, then the group, then the units, because a
  // changed kind or group empties the units.
  const { setVariant, setGroup, setUnits, setContent } = noticeCreate.actions;
  const forGroup = [setVariant('MembersInGroup'), setGroup(group), setUnits([unit('A')])];
  // Runs the actions one by one through the reducer from the initial state, so no store is needed.
  const after = (actions: { type: string }[]): NoticeDraft =>
    actions.reduce(noticeCreate.reducer, noticeCreate.initialState);

  // Each choice is made on a draft that already has one unit. Choosing the same value again keeps
  // it, and a different value drops it.
  test.each([
    ['the same kind', setVariant('MembersInGroup'), 1],
    ['the same group', setGroup(group), 1],
    ['another kind', setVariant('MembersInUnit'), 0],
    ['another group', setGroup({ ...group, _id: 'other' }), 0],
  ])('after choosing %s', (_, choice, unitsKept) => {
    expect(after([...forGroup, choice]).units).toHaveLength(unitsKept);
  });

  // The two flags fill the second and third %s of the title. A group alone does not count as an
  // entry, but together with a kind it does. A kind without a group has no audience, while a kind
  // with a group needs no units.
  test.each([
    ['a kind alone', false, true, [setVariant('MembersInGroup')]],
    ['a group that was given', false, false, [setGroup(group)]],
    ['a group that was chosen', true, false, forGroup.slice(0, 2)],
    ['no units', true, true, [setVariant('MembersInUnit'), setContent({ description: ' ' })]],
    ['comments switched off', true, false, [setContent({ commentsEnabled: false })]],
  ])('with %s: worth a question %s, for nobody %s', (_, isWorthAsking, isForNobody, actions) => {
    const draft = after(actions);
    expect([hasEntries(draft), lacksAudience(draft)]).toEqual([isWorthAsking, isForNobody]);
  });
});

describe('the post screen’s data', () => {
  // Stands in for a screen that is in front and never loses focus. It has just the two methods
  // given here, hence the cast below.
  const inFront = { isFocused: () => true, addListener: () => () => undefined };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={appStore}>
      <NavigationContext value={inFront as unknown as ContextType<typeof NavigationContext>}>
        {children}
      </NavigationContext>
    </Provider>
  );

  test('starts from the card, refreshes it, outlasts the connection but not a refusal', async () => {
    // A mock rather than a plain function, so that the same method can refuse later in the test.
    const single = jest.fn(() => ({ ...post, message: 'Edited' }));
    const calls = fakeServer({
      'v2:notices.list': () => ({ items: [post], total: 1 }),
      'v2:notices.single': single,
      'v2:users.itemsSeenBy': () => true,
    });
    // The list is fetched first, so that the post is already known when its own screen opens.
    const list = renderHook(() => useDataFetch(noticesList, {}), { wrapper }).result;
    await pass(1000);

    const shown = renderHook(() => useNotice('n1'), { wrapper }).result;
    // Checked before any time has passed: the text can only come from the list, as the single call
    // answers Edited.
    expect(shown.current).toMatchObject({ isLoading: false, notice: { message: 'Hello' } });
    await pass(1000);
    expect(shown.current.notice?.message).toBe('Edited');
    // The refreshed post reaches the list as well, without a new call for the list being awaited.
    expect(list.current.data[0]?.message).toBe('Edited');
    await pass(1000);
    // One visit is reported once, even though the post was shown first from the card and then from
    // the server.
    expect(calls.filter(([method]) => method === 'v2:users.itemsSeenBy')).toHaveLength(1);

    jest.spyOn(Network, 'isOnline').mockResolvedValue(false);
    setOnline(false);
    act(() => void shown.current.reload());
    await pass(11_000);
    // Offline, the error is set while the post stays on screen.
    expect(shown.current).toMatchObject({ error: expect.any(Error), notice: { _id: 'n1' } });

    setOnline(true);
    single.mockImplementation(() => {
      throw new CallError({ error: 404, reason: 'Not found' });
    });
    act(() => void shown.current.reload());
    await pass(1000);
    // With a 404 the post goes, although it was still shown after the failed connection.
    expect(shown.current).toMatchObject({ isLoading: false, notice: undefined });
  });

  test('a post that is gone leaves the list with the first refusal', async () => {
    const list = jest.fn(() => ({ items: [post], total: 1 }));
    // The server drops the post from its list in the same step as it refuses, so a later fetch
    // finds nothing either.
    const gone = () => {
      list.mockReturnValue({ items: [], total: 0 });
      throw new CallError({ error: 404, reason: 'Not found' });
    };
    fakeServer({ 'v2:notices.list': list, 'v2:notices.hide': gone });
    const shown = renderHook(() => useDataFetch(noticesList, {}), { wrapper }).result;
    await pass(1000);
    // The refusal rejects the promise; the catch keeps that from failing the test by itself.
    act(() => void noticeServerActions.hide('n1').catch(alreadyTold));
    await pass(1000);
    expect(shown.current.data).toEqual([]);
  });

  // The screen closes after 100 ms, and the last call is checked at 1100 ms, well before the
  // single call would answer at 2000 ms. The mark therefore cannot depend on that answer.
  test('marks as seen what was left before the server had answered', async () => {
    const calls = fakeServer({
      'v2:notices.list': () => ({ items: [post], total: 1 }),
      'v2:notices.single': () => later(2000, post),
      'v2:users.itemsSeenBy': () => true,
    });
    renderHook(() => useDataFetch(noticesList, {}), { wrapper });
    await pass(1000);

    const { unmount } = renderHook(() => useNotice('n1'), { wrapper });
    await pass(100);
    unmount();
    await pass(1000);
    expect(calls.at(-1)?.[0]).toBe('v2:users.itemsSeenBy');
  });
});
