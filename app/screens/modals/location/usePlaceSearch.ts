/*
 * Turns typed text into place predictions, with throttled requests and a counter that marks the
 * newest one. A failed request gives an empty list.
 */
import { useRef, useState } from 'react';

import { GooglePlaces, type PlacePrediction } from '@/api';
import { useEqualEffect, useThrottle } from '@/hooks';
import type { LocationSelectParams } from '@/Interface/Pickers';

const SEARCH_INTERVAL = 800;

/** The places that the typed text may mean. A late answer never replaces a newer one. */
export function usePlaceSearch(input: string, { types, countries }: LocationSelectParams) {
  const [places, setPlaces] = useState<PlacePrediction[]>([]);
  const latest = useRef(0);
  if (!input && places.length > 0) setPlaces([]);

  const search = useThrottle(async () => {
    const turn = ++latest.current;
    const found = await GooglePlaces.autocomplete({ input, types, countries }).catch(() => null);
    if (turn === latest.current) setPlaces(found ?? []);
  }, SEARCH_INTERVAL);

  // Cleared input cancels a waiting call, and raising the count discards the answer to one already
  // sent.
  useEqualEffect(() => {
    if (input) return void search();
    search.cancel();
    latest.current++;
  }, [input, types, countries]);

  return places;
}
