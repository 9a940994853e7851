/*
 * Turns typed text into place suggestions through a throttled search. An effect asks for a search
 * when the text or the filters change, and cancels it for an empty text. The answer is stored with
 * its text, and a turn counter decides whether it still counts.
 */
import { useRef, useState } from 'react';

import { useEqualEffect, useThrottle } from '@/hooks';
import { __ } from '@/i18n';

import { GooglePlaces, type PlacePrediction, type PlaceSearch } from './GooglePlaces';

const SEARCH_INTERVAL = 800;

const nothing = { searched: '', places: [] as PlacePrediction[], hasFailed: false };

/**
 * The places that the typed text may mean, or why there are none. A late answer never replaces a
 * newer one.
 */
export function usePlaceSearch(
  input: string,
  { types, countries }: Pick<PlaceSearch, 'types' | 'countries'> = {},
) {
  const [answer, setAnswer] = useState(nothing);
  const latest = useRef(0);
  // Clears during render, so an empty field shows no old places; the identity check ends the
  // repeat.
  if (!input && answer !== nothing) setAnswer(nothing);

  const search = useThrottle(async () => {
    const turn = ++latest.current;
    const found = await GooglePlaces.autocomplete({ input, types, countries }).catch(() => null);
    if (turn !== latest.current) return;
    setAnswer({ searched: input, places: found ?? [], hasFailed: !found });
  }, SEARCH_INTERVAL);

  useEqualEffect(() => {
    if (input) return void search();
    search.cancel();
    // `cancel` cannot stop a request already sent, so a new turn makes its answer stale.
    latest.current++;
  }, [input, types, countries]);

  const { places, searched, hasFailed } = answer;
  const isMissed = !!input.trim() && searched === input && places.length === 0;
  const reason = hasFailed
    ? __('errors.server_error')
    : __('system.search_no_results', { search: input });
  return { places, missed: isMissed ? reason : undefined };
}
