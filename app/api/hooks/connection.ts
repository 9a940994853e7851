import { getLocales } from 'expo-localization';
import { useEffect, useEffectEvent } from 'react';

import { selectConnection, useSelector, watchStore } from '@/core/store';
import { useEqualValue } from '@/hooks';
import { getNumberIso } from '@/utils';

import { serverClient } from '../serverClient';

const CONNECTED_POLL = 100;
const RECONNECT_DELAY = 8000;

/** Runs as soon as the socket is up: at first, after each change of the connection or of `deps`. */
export function useConnectedEffect(effect: () => unknown, deps: unknown[] = []) {
  const state = useSelector((root) => selectConnection(root).state);
  const values = useEqualValue(deps);
  const run = useEffectEvent(effect);

  useEffect(() => {
    if (!state) return;
    const poll = setInterval(() => {
      if (!serverClient.isConnected()) return;
      clearInterval(poll);
      run();
    }, CONNECTED_POLL);
    return () => clearInterval(poll);
  }, [state, values]);
}

/** Runs eight seconds after each return of the connection. */
export function useReconnectEffect(effect: () => unknown) {
  const run = useEffectEvent(effect);

  useEffect(() => {
    const timers: ReturnType<typeof setTimeout>[] = [];
    const stopWatching = watchStore(selectConnection, ({ state }) => {
      if (state) timers.push(setTimeout(run, RECONNECT_DELAY));
    });
    return () => {
      stopWatching();
      timers.forEach(clearTimeout);
    };
  }, []);
}

/** In lower case: the country of the user's phone number, else that of the device. */
export function useUserCountry() {
  const number = useSelector((state) => state.user?.phone?.number);
  return (getNumberIso(number) ?? getLocales()[0]?.regionCode ?? 'no').toLowerCase();
}
