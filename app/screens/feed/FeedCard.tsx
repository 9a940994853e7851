import type { FeedItem } from '@protocol';

import { Navigate } from '@/navigation';
import { CardEvent } from '@/screens/events';
import { CardNotice } from '@/screens/notices';
import { CardRequest } from '@/screens/requests';

/** A help request, an event or a post among others. It opens the thing itself. */
export function FeedCard(item: FeedItem) {
  const { _id } = item;
  switch (item.feedItemType) {
    case 'Requests':
      return <CardRequest {...item} onPress={() => Navigate.to('Request', { _id })} />;
    case 'Events':
      return <CardEvent {...item} tab="Upcoming" onPress={() => Navigate.to('Event', { _id })} />;
    case 'Notices':
      return <CardNotice {...item} onPress={() => Navigate.to('Notice', { _id })} />;
  }
}
