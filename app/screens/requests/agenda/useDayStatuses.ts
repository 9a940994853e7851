/*
 * Asks the server how the days of a span stand and hands out the list, a lookup by day and a way
 * to ask again. The last answer is kept in state apart from the call, so days already shown aren't
 * blanked while another call runs or after one fails.
 */
import type { RequestFilter, StatusByDateRecord } from '@protocol';
import { useState } from 'react';

import { useConnectedEffect, useMethod } from '@/api';
import { useRouteParams } from '@/hooks';
import { removeEmpty, timeZone } from '@/utils';

import { type AgendaName, statusSource } from './sources';
import { spanOf } from './weeks';

interface Span {
  firstDay: string;
  lastDay: string;
  filter?: RequestFilter;
}

/** How the requests of each day stand. The last answer stays until there is a newer one. */
export function useDayStatuses(name: AgendaName, { firstDay, lastDay, filter }: Span) {
  const { groupId, repeatId } = useRouteParams<'RequestsAgenda'>();
  const { result, loading, err, fetch } = useMethod('v2:requests.listStatusByDate', {
    ...removeEmpty({ by: statusSource[name], groupId, repeatId, filter }),
    ...spanOf(firstDay, lastDay),
    timezone: timeZone(),
  });

  // Asks again only after an error. The void keeps the promise from being taken for the effect's
  // cleanup.
  useConnectedEffect(() => void (err && fetch()));

  const [statuses, setStatuses] = useState<StatusByDateRecord[]>();
  // Set while rendering, so React renders again at once with the new list; the comparison ends
  // that loop.
  if (result && result !== statuses) setStatuses(result);

  return {
    statusOf: (day: string) => statuses?.find(({ _id }) => _id === day),
    statuses: statuses ?? [],
    /** Only the first time. */
    isLoading: !statuses && loading,
    reload: () => void fetch(),
  };
}
