import { useEffect, useState } from 'react';

import { isConnectionError } from '@/api';

import { useIsStalled } from './failures';

export interface ListFacts {
  rowCount: number;
  isSectioned?: boolean;
  /** The number of rows on the server; -1 until it is known. */
  total?: number;
  /** Decides emptiness in place of `total`, unless it is 0. */
  dataTotal?: number;
  loading?: boolean;
  refreshing?: boolean;
  error?: unknown;
  isEmpty?: boolean;
}

export type ListStatus = 'rows' | 'loading' | 'stalled' | 'empty' | 'error';

const LAG = 300;

/** Trails the load, so that a short one makes nothing flicker. A refresh counts at once. */
function useShownLoading(isLoading: boolean, isRefreshing: boolean) {
  const [shown, setShown] = useState(isLoading);
  if (isRefreshing && !shown) setShown(true);

  useEffect(() => {
    if (isRefreshing) return;
    const timer = setTimeout(() => setShown(isLoading), LAG);
    return () => clearTimeout(timer);
  }, [isLoading, isRefreshing]);
  return shown;
}

/** Decides what a list shows. `waitAgain` takes a stalled list back to loading. */
export function useListStatus({
  rowCount,
  isSectioned,
  total = -1,
  dataTotal,
  loading,
  refreshing = false,
  error,
  isEmpty,
}: ListFacts) {
  const isBare = rowCount === 0;
  const awaitsRows = isSectioned ? isBare && total !== 0 : total < 0 || (total > 0 && isBare);
  const isOffline = isConnectionError(error);
  const hasFailed = !!error && !isOffline;
  // Without a connection and without a count, nobody knows that the list is empty.
  const isAwaited = (loading ?? (awaitsRows && !hasFailed)) || (isOffline && isBare && total < 0);

  const isLoading = useShownLoading(isAwaited, refreshing);
  const { isStalled, restart } = useIsStalled(isAwaited && isBare);

  function decide(): ListStatus {
    if (isStalled) return 'stalled';
    if (isLoading) return 'loading';
    if (hasFailed) return 'error';
    const hasNone = isSectioned ? isBare && !isAwaited : (dataTotal || total) === 0;
    return (isEmpty ?? hasNone) ? 'empty' : 'rows';
  }
  return { status: decide(), waitAgain: restart };
}
