/*
 * Tests Home's counting, title and awaiting actions against the real store with a fake server.
 * Slices are registered once for the file, and time moves only when a test passes it.
 */
import type { FeedItem, HomeCard } from '@protocol';
import { fakeServer, pass } from '@test/fakeServer';
import { offer, sampleRequest, summary } from '@test/feedSamples';
import { act, fireEvent, render, screen } from '@test/render';

import { appStore, badgesActions, registerSlices } from '@/core/store';

import { countMore, readCards } from './cards';
import { FeedNotifications } from './feed/FeedNotifications';
import { HomeTitle } from './header/HomeTitle';
import { homeDashboard } from './slices';

registerSlices(homeDashboard);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Builds a help request with one offer for each given status; without arguments it has no offers.
 */
const request = (...states: string[]): FeedItem => ({
  ...sampleRequest,
  feedItemType: 'Requests',
  statusSummary: summary(...states.map((status) => offer(status, status))),
});

// The total is 3 throughout. Two counted requests leave 1 more, one leaves 2, and four would leave
// -1, which becomes 0. In the third case the request still counts although its second offer has
// expired.
test.each([
  ['requests without offers count', [request(), request()], { more: 1, hasMore: true }],
  ['an expired one does not', [request('expired'), request('agreed')], { more: 2, hasMore: true }],
  ['only the first offer decides', [request('agreed', 'expired')], { more: 2, hasMore: true }],
  ['a total that lags behind', Array(4).fill(request()), { more: 0, hasMore: false }],
])('what the feed leaves out of three help requests: %s', (_, feed, expected) => {
  const cards = readCards([
    { card: 'RequestsSummaryCard', content: { requestsCount: 3, canCreateRequest: true } },
  ]);
  // No events card is given, so its total falls back to 0 and nothing more is expected there.
  expect(countMore(feed, cards)).toMatchObject({ requests: expected, events: { hasMore: false } });
});

describe('the title', () => {
  const title = () => screen.getByRole('heading').textContent;
  function greet(message: string) {
    const card: HomeCard = { card: 'GreetingsCard', content: { message } };
    // act lets React finish the render and the effect that starts the greeting timer before the
    // test goes on.
    act(() => void appStore.dispatch(homeDashboard.actions.setItems([card])));
  }

  test('shows the last of quick greetings only, and outlasts an empty one', async () => {
    fakeServer({}, { _id: 'anna', teams: [{}] });
    render(<HomeTitle />);

    greet('Hello');
    await pass(1500);
    greet('Hei');
    await pass(1500);
    // 3000 ms have passed since the first greeting, but only 1500 since the second. The first
    // would show here if its timer had not been cleared.
    expect(title()).toBe('Home');
    await pass(500);
    expect(title()).toBe('Hei');

    greet('');
    await pass(3000);
    expect(title()).toBe('Hei');
  });

  test.each([
    [false, 'Welcome to Tuvo'],
    // Whoever owns a group may post there, with a unit or without.
    [true, 'Hello'],
  ])('a person without a unit who has a group (%s) reads "%s"', async (canCreateNotice, text) => {
    fakeServer({}, { _id: 'lise', canCreateNotice });
    render(<HomeTitle />);
    greet('Hello');
    await pass(3000);
    // The greeting's delay is long over by now, so the welcome is seen to win over a greeting that
    // is ready.
    expect(title()).toBe(text);
  });
});

test('awaiting actions name each kind that waits, and fold into their sum', async () => {
  const rows = () => screen.queryAllByRole('button').map((row) => row.textContent);
  const inviting = (invitesCount: number) => (
    <FeedNotifications cards={readCards([{ card: 'InvitesCard', content: { invitesCount } }])} />
  );
  fakeServer({});

  const { rerender } = render(inviting(0));
  expect(rows()).toEqual([]);
  rerender(inviting(2));
  // The first button is the section's own header; the row for requests is absent while their count
  // is 0.
  expect(rows()).toEqual(['Awaiting actions', 'Invites2 invites']);

  const waiting = { name: 'groupsRequestsToJoin', key: 'total', value: 3 } as const;
  act(() => void appStore.dispatch(badgesActions.setBadgeValue(waiting)));
  expect(rows()).toContain('Membership requests3 waiting');

  // Kept from before the first press, because the query by expanded state no longer fits once the
  // section is folded.
  const header = screen.getByRole('button', { expanded: true });
  fireEvent.click(header);
  await pass(100);
  // A second press so soon after the first is expected not to open the section again. Folded, it
  // shows only its header with 2 + 3 = 5.
  fireEvent.click(header);
  await pass(1000);
  expect(rows()).toEqual(['You have a few awaiting actions5']);
});
