import type { FeedItem } from '@protocol';

import { Navigate } from '@/navigation';
import { CardEvent } from '@/screens/events';
import { FeedListFooter, type FeedStats } from '@/screens/groups';
import { CardNotice } from '@/screens/notices';
import { CardRequest } from '@/screens/requests';

interface FooterRow {
  _id: 'ListFooter';
  feedItemType?: undefined;
  stats: FeedStats;
  scrollToTop: () => void;
}

export type FeedRow = FeedItem | FooterRow;

export function FeedListItem(row: FeedRow) {
  const { _id } = row;
  switch (row.feedItemType) {
    case 'Requests':
      return <CardRequest {...row} onPress={() => Navigate.to('Request', { _id })} />;
    case 'Events':
      return <CardEvent {...row} tab="Upcoming" onPress={() => Navigate.to('Event', { _id })} />;
    case 'Notices':
      return <CardNotice {...row} onPress={() => Navigate.to('Notice', { _id })} />;
    default:
      return <FeedListFooter stats={row.stats} scrollToTop={row.scrollToTop} />;
  }
}
