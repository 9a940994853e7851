import type { RequestListData } from '@protocol';
import { useEffect } from 'react';

import { requestsFilterTabsBadges } from '../slices';

/** Keeps the counts that came with a list, for the row that leads to the flexible requests. */
export function useCounts({
  requestsCount,
  withStartDate = 0,
  withoutStartDate = 0,
}: Partial<RequestListData>) {
  const { setBadges } = requestsFilterTabsBadges.useActions();
  useEffect(() => {
    if (requestsCount !== undefined) setBadges({ requestsCount, withStartDate, withoutStartDate });
  }, [setBadges, requestsCount, withStartDate, withoutStartDate]);
}
