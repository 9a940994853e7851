import { useState } from 'react';

import { isConnectionError, useConnectedEffect } from '@/api';
import { useBackToFocusEffect } from '@/hooks';
import { useIsStalled } from '@/Interface/MainView';

import { isRefusal } from './Unavailable';

interface Answer<Loaded> {
  result: Loaded | null;
  err: unknown;
  fetch: () => unknown;
}

/**
 * What a method answers about one thing, for a screen of its own: at once as a list holds it, if one
 * does, then as the server does, and anew at every return to the screen.
 */
export function useLoadedRecord<Loaded>(
  { result, err: error, fetch }: Answer<Loaded>,
  findListed?: () => Loaded | undefined,
) {
  useBackToFocusEffect(() => void fetch());
  useConnectedEffect(() => isConnectionError(error) && fetch());

  // Without a connection the last record stays; after a refusal it must not.
  const [known, setKnown] = useState(findListed);
  const record = isRefusal(error) ? undefined : (result ?? known);
  if (record !== known) setKnown(record);

  const { isStalled, restart } = useIsStalled(!record && !error);
  return {
    record,
    error,
    isLoading: !record && !error && !isStalled,
    /** May be waited for. */
    reload() {
      restart();
      return fetch();
    },
  };
}
