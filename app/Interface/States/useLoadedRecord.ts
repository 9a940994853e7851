import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { isConnectionError, isRefusal, onRefusal, useConnectedEffect } from '@/api';
import { useBackToFocusEffect } from '@/hooks';
import { useIsStalled } from '@/Interface/MainView';

interface Answer<Loaded> {
  result: Loaded | null;
  err: unknown;
  fetch: () => unknown;
}

/**
 * What a method answers about one thing, for a screen of its own: at once as a list holds it, if one
 * does, then as the server does, and anew at every return to the screen and after every refusal there.
 */
export function useLoadedRecord<Loaded>(
  { result, err: error, fetch }: Answer<Loaded>,
  findListed?: () => Loaded | undefined,
) {
  useBackToFocusEffect(() => void fetch());
  const isInFront = useIsFocused();
  const readAgain = useEffectEvent(() => isInFront && void fetch());
  useEffect(() => onRefusal(() => readAgain()), []);
  useConnectedEffect(() => isConnectionError(error) && fetch());

  // Without a connection the last record stays; after a refusal it must not.
  const [record, setRecord] = useState(findListed);
  const [answer, setAnswer] = useState<Loaded | null>(null);
  if (result !== answer) {
    setAnswer(result);
    if (result) setRecord(() => result);
  }
  if (record && isRefusal(error)) setRecord(undefined);

  const { isStalled, restart } = useIsStalled(!record && !error);
  return {
    record,
    error,
    isLoading: !record && !error && !isStalled,
    /** Shows it as the person's own change has left it, until the server answers again. */
    show: (changed: Loaded) => setRecord(() => changed),
    /** May be waited for. */
    reload() {
      restart();
      return fetch();
    },
  };
}
