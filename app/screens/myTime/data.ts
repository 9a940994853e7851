import type { MyTimeRow } from '@protocol';

import { defineList } from '@/api';
import { timeZone } from '@/utils';

export interface Range {
  fromDate: Date;
  toDate: Date;
}

/** The person's hours in a stretch of time. */
export const myTimeList = defineList({
  key: 'myTimeRequestsList',
  name: 'v2:requests.listWithDuration',
  params: (range: Range) => ({ ...range, timezone: timeZone() }),
});

/** The work whose hours are still missing. */
export const myTimeAwaitingList = defineList({
  key: 'myTimeAwaitingList',
  name: 'v2:requests.listPendingDuration',
  refreshOnScreen: 'MyTimeAwaiting',
});

/** When the work was done, or since when its hours are awaited. */
export const dateOf = ({ offer, updatedAt }: MyTimeRow) =>
  offer.durationDate ?? offer.durationCreatedAt ?? updatedAt;
