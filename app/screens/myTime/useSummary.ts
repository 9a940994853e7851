import { useEffect, useState } from 'react';

import { useConnectedEffect, useMethod } from '@/api';
import { useBackToFocusEffect, useNow } from '@/hooks';
import { timeZone } from '@/utils';

import { type DurationSummary, kinds, type PeriodKind, rangeOf } from './periods';
import { totalPendingDuration } from './slices';

/** The hours around a period. Each answer also tells how many hours are awaited. */
export function useSummary(view: PeriodKind, offset: number) {
  const { period, startOf, slots, unit, neighbours } = kinds[view];
  const now = useNow();
  const { setTotalPendingDuration } = totalPendingDuration.useActions();
  const range = rangeOf(startOf(now, offset - neighbours), slots * (2 * neighbours + 1), unit);
  const { result, loading, err, fetch } = useMethod('v2:requests.durationSummary', {
    period,
    ...range,
    timezone: timeZone(),
  });
  // The last answer stays until there is a newer one.
  const [summary, setSummary] = useState<DurationSummary>();
  if (result && !loading && result.items !== summary?.items) setSummary({ ...result, ...range });
  useBackToFocusEffect(() => void fetch());
  useConnectedEffect(() => void (err && fetch()));

  const pending = result?.data.totalPendingDuration;
  useEffect(() => {
    if (pending !== undefined) setTotalPendingDuration(pending);
  }, [pending, setTotalPendingDuration]);

  return { summary, isLoading: loading, reload: () => void fetch() };
}

/** How many requests wait for the person's hours, as the present week's answer tells. */
export function useAwaitedHours() {
  const { summary, isLoading } = useSummary('Weekly', 0);
  const count = totalPendingDuration.useSelector();
  return { count, isLoading: isLoading && !summary };
}
