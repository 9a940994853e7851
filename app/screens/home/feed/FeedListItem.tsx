/*
 * Draws one row of Home's list, either a feed card or the closing footer.
 */
import type { FeedItem } from '@protocol';

import { FeedCard } from '@/screens/feed';
import { FeedListFooter, type FeedStats } from '@/screens/groups';

interface FooterRow {
  _id: 'ListFooter';
  /**
   * Declared as undefined so that testing this one field separates the footer from feed items for
   * the type checker.
   */
  feedItemType?: undefined;
  stats: FeedStats;
  scrollToTop: () => void;
}

export type FeedRow = FeedItem | FooterRow;

export const FeedListItem = (row: FeedRow) =>
  row.feedItemType ? (
    <FeedCard {...row} />
  ) : (
    <FeedListFooter stats={row.stats} scrollToTop={row.scrollToTop} />
  );
