import type { FeedItem } from '@protocol';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { defineList, useConnectedEffect, useDataFetch, useMethod } from '@/api';
import { useIsNewUser, useSelector, useUser } from '@/core/store';
import { useBackToFocusEffect, usePrevious, useUpdateEffect } from '@/hooks';

import { homeDashboard } from '../slices';

const THROTTLE = 3000;
const SHOWN_KINDS: readonly string[] = ['Requests', 'Events', 'Notices'];

interface Watched {
  /** When the server last changed this person's feed. */
  feedUpdatedAt?: number;
  isFocused: boolean;
}

/** A change that comes while Home is away, or as it returns, is caught by the return's reload. */
const changedInFront = (before: Watched | undefined, now: Watched) =>
  !!before?.isFocused &&
  now.isFocused &&
  !!before.feedUpdatedAt &&
  !!now.feedUpdatedAt &&
  before.feedUpdatedAt !== now.feedUpdatedAt;

const homeFeed = defineList<'v2:users.feed', Watched>({
  key: 'Home.Feed',
  name: 'v2:users.feed',
  forceParams: [],
  refreshOnScreen: 'HomeRoot',
  shouldReloadOnUpdate: ({ prevProps, props }) => changedInFront(prevProps, props),
});

/** Loads Home's three sources and keeps them fresh: the feed, the cards, the featured events. */
export function useFeed() {
  const isNewUser = useIsNewUser();
  const feedUpdatedAt = useSelector(({ badges }) => badges.feed.updatedAt?.getTime());
  const watched = { feedUpdatedAt, isFocused: useIsFocused() };

  const list = useDataFetch(homeFeed, watched);
  const featured = useMethod(
    'v2:events.listFeatured',
    {},
    { throttle: THROTTLE, skip: !isNewUser },
  );
  // The greeting follows name and language, and a first group brings the first shortcuts.
  const user = useUser();
  const deps = [user?._id, user?.firstname, user?.locale, isNewUser];
  const dashboard = useMethod('v2:home.feed', {}, { throttle: THROTTLE, deps });

  const { setItems } = homeDashboard.useActions();
  const answer = dashboard.result;
  useEffect(() => {
    if (answer?._id) setItems(answer.items ?? []);
  }, [answer, setItems]);

  function refreshCards() {
    void dashboard.fetch();
    if (isNewUser) void featured.fetch();
  }
  useBackToFocusEffect(refreshCards);
  useConnectedEffect(() => (dashboard.err ?? featured.err) && refreshCards());
  const before = usePrevious(watched);
  useUpdateEffect(() => {
    if (changedInFront(before, watched)) refreshCards();
  }, [feedUpdatedAt]);

  const items: FeedItem[] = list.data.filter((item) => SHOWN_KINDS.includes(item.feedItemType));
  const featuredEvents: FeedItem[] = (featured.result?.items ?? [])
    .filter((event) => !items.some(({ _id }) => _id === event._id))
    .map((event) => ({ ...event, feedItemType: 'Events' }));

  // What an earlier load brought stays in sight, whatever becomes of a later one.
  const isBare = items.length + featuredEvents.length === 0;
  const error = isBare ? (list.error ?? (isNewUser ? featured.err : undefined)) : undefined;

  return {
    items,
    featuredEvents,
    isNewUser,
    total: list.total,
    error,
    isLoading: isBare && !error && (list.total < 0 || (featured.loading && !featured.result)),
    reloadData() {
      void list.fetch({ reload: true });
      refreshCards();
    },
  };
}
