import type { Box, EventRecord } from '@protocol';
import { useState } from 'react';

import { useMethod } from '@/api';
import { useBackToFocusEffect } from '@/hooks';
import { type Coordinates, deepEqual } from '@/utils';

export type EventOnMap = EventRecord & Coordinates;

/** Whoever gives no place, or the one that stands for none, has no pin. */
function locate(events: readonly EventRecord[]): EventOnMap[] {
  return events.flatMap((event) => {
    const [longitude, latitude] = event.location.point?.coordinates ?? [];
    return longitude && latitude ? [{ ...event, longitude, latitude }] : [];
  });
}

function merge(known: readonly EventOnMap[], fresh: readonly EventOnMap[]) {
  const isFresh = new Set(fresh.map(({ _id }) => _id));
  return [...known.filter(({ _id }) => !isFresh.has(_id)), ...fresh];
}

/**
 * The coming events that have a place. A return to the map adds what is new; `reload` looks only at
 * what the map shows, and swaps the pins when the answer is there.
 */
export function useEventsOnMap(groupId?: string) {
  const [box, setBox] = useState<Box>();
  const { result, loading, err, fetch } = useMethod('v2:events.listUpcoming', {
    ...(groupId && { groupIds: [groupId] }),
    ...(box && { box }),
    pageSize: 0,
  });

  const [taken, setTaken] = useState(result);
  const [events, setEvents] = useState(() => locate(result?.items ?? []));
  const [isSwapping, setSwapping] = useState(false);
  if (result && result !== taken) {
    const fresh = locate(result.items);
    setTaken(result);
    setEvents(isSwapping ? fresh : merge(events, fresh));
    setSwapping(false);
  }
  useBackToFocusEffect(() => void fetch());

  return {
    events,
    isLoading: loading,
    hasFailed: !!err,
    reload(area?: Box) {
      setSwapping(true);
      // Another area fetches by itself.
      if (!area || deepEqual(area, box)) void fetch();
      else setBox(area);
    },
  };
}
