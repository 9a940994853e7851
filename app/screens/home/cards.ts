/*
 * Turns the server's flat list of home cards into an object with one entry for each kind, and
 * compares the totals in those cards with what the feed really shows. The cards come from the home
 * slice, and the resulting stats go to the feed's footer.
 */
import type { FeedItem, HomeCard } from '@protocol';

import type { FeedStats } from '@/screens/groups';
import { isRequestExpired } from '@/screens/requests';

import { homeDashboard } from './slices';

type Content<Name> = Extract<HomeCard, { card: Name }>['content'];

/** The server's cards by what Home does with them. */
export function readCards(items: readonly HomeCard[]) {
  // The first card of that name wins, and an absent one gives undefined. The cast is needed
  // because find does not narrow the union by name.
  const content = <Name extends HomeCard['card']>(name: Name) =>
    items.find(({ card }) => card === name)?.content as Content<Name> | undefined;

  return {
    greetingsCard: content('GreetingsCard'),
    invitesCard: content('InvitesCard'),
    requestSummaryCard: content('RequestsSummaryCard'),
    eventsSummaryCard: content('EventsSummaryCard'),
    noticesSummaryCard: content('NoticesSummaryCard'),
  };
}

export type FeedCards = ReturnType<typeof readCards>;

export function useFeedCards() {
  'use memo';
  return readCards(homeDashboard.useSelector(({ items }) => items));
}

/** Holds the feed against the cards' totals, which leave expired help requests out. */
export function countMore(feed: readonly FeedItem[], cards: FeedCards): FeedStats {
  const counted = feed.filter(
    (item) => item.feedItemType !== 'Requests' || !isRequestExpired(item.statusSummary),
  );

  // A missing card leaves the total at 0. With a total of 3 and 1 in the feed, more is 2; with 4
  // in the feed, the difference of -1 is held at 0.
  function compare(kind: FeedItem['feedItemType'], total = 0) {
    const inFeed = counted.filter(({ feedItemType }) => feedItemType === kind).length;
    return { total, inFeed, more: Math.max(total - inFeed, 0), hasMore: total > inFeed };
  }

  return {
    requests: compare('Requests', cards.requestSummaryCard?.requestsCount),
    events: compare('Events', cards.eventsSummaryCard?.upcomingEvents),
    notices: compare('Notices', cards.noticesSummaryCard?.noticesCount),
  };
}
