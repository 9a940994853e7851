/*
 * Joins the loaded feed, the cards and the seen marking into one list. Featured events come first,
 * then the items, then a footer that tells what the feed leaves out. The header is handed to the
 * list separately, and both it and the footer get the same function to scroll back to the top.
 */
import { useRef } from 'react';

import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { type ListHandle, MainViewStaticDataList } from '@/Interface/MainView';
import { CardEventPlaceholder } from '@/screens/events';

import { countMore, useFeedCards } from '../cards';
import { OlderCardRequestPlaceholder } from '../older/OlderCardRequestPlaceholder';
import { FeedHeader } from './FeedHeader';
import { FeedListItem, type FeedRow } from './FeedListItem';
import { useFeed } from './useFeed';
import { useSeenMarking } from './useSeenMarking';

/** Home's one list: what concerns the person, then what is new around them. It has no pages. */
export function Feed() {
  const { items, featuredEvents, isNewUser, total, isLoading, error, reloadData } = useFeed();
  const cards = useFeedCards();
  const seenMarking = useSeenMarking();

  const list = useRef<ListHandle>(null);
  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0, animated: true });

  const footer: FeedRow = { _id: 'ListFooter', stats: countMore(items, cards), scrollToTop };
  // Drives three things: the empty state, the placeholder and the scroll indicator. New people
  // never get the empty state, even with nothing to show.
  const isBare = featuredEvents.length + items.length === 0;
  // Only items decide on the footer: three featured events and one item make four rows without it,
  // while two items alone make three rows with it.
  const rows = [...featuredEvents, ...items, ...(items.length > 1 ? [footer] : [])];

  return (
    <MainViewStaticDataList<FeedRow>
      ref={list}
      data={rows}
      {...{ total, error, reloadData }}
      {...seenMarking}
      loading={isLoading}
      isEmpty={isBare && !isNewUser && !isLoading}
      ListHeaderComponent={
        <FeedHeader
          {...{ cards, isNewUser, scrollToTop }}
          hasFeatured={featuredEvents.length > 0}
        />
      }
      ItemComponent={FeedListItem}
      ItemPlaceholderComponent={isBare ? FeedPlaceholder : undefined}
      pageSize={1}
      emptyState={{
        illustration: <Illustration.Cat />,
        title: __('home.dashboard.empty.title'),
        body: __('home.dashboard.empty.description'),
      }}
      initialNumToRender={2}
      showsVerticalScrollIndicator={!isBare}
    />
  );
}

/**
 * Handed to the list only while there is nothing to show, so a reload over existing rows does not
 * bring it up.
 */
function FeedPlaceholder() {
  return (
    <>
      <OlderCardRequestPlaceholder />
      <CardEventPlaceholder />
    </>
  );
}
