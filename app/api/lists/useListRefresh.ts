/*
 * Two hooks that decide when a list on screen loads again, by calling the reload function they are
 * given. The first ties reloads to the navigator's focus and blur events and to an interval; the
 * second compares props from one render to the next. Both go through effect events, so a timer
 * that fires late runs the newest reload without the effect starting over.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

import { deepEqual } from '@/utils';

import type { DataFetchOptions, ListMethod } from './descriptor';
import { loaderOf } from './registry';

const FOCUS_REFRESH_DELAY = 400;
const FETCH_DEBOUNCE_PERIOD = 1000;

/** Reloads when the screen comes back to the front, and by the clock while it is there. */
export function useRefreshInFront(
  { refreshOnScreen, autoRefresh = 0 }: Pick<DataFetchOptions, 'refreshOnScreen' | 'autoRefresh'>,
  reload: () => void,
) {
  // Both are missing outside a navigator, where a list counts as always in front.
  const navigation = use(NavigationContext);
  const routeName = use(NavigationRouteContext)?.name;
  const onReload = useEffectEvent(reload);

  useEffect(() => {
    // A named screen limits everything here, the clock too, to the route of that name. Without a
    // name only the clock can be wanted, and a period of 0 means none.
    if (refreshOnScreen ? refreshOnScreen !== routeName : !autoRefresh) return;

    let focusTimer: ReturnType<typeof setTimeout> | undefined;
    let clock: ReturnType<typeof setInterval> | undefined;
    // Stays false until the first blur, so the first showing does not add a reload to the list's
    // own first load.
    let wasAway = false;

    function stop() {
      clearTimeout(focusTimer);
      clearInterval(clock);
    }

    function start() {
      // The focus event may follow the direct start below; clearing first keeps one timer of each
      // kind.
      stop();
      if (wasAway && refreshOnScreen) focusTimer = setTimeout(onReload, FOCUS_REFRESH_DELAY);
      if (!autoRefresh) return;
      // The clock keeps ticking in the background, but those ticks load nothing.
      clock = setInterval(() => AppState.currentState !== 'background' && onReload(), autoRefresh);
    }

    if (navigation?.isFocused() ?? true) start();
    const stopFocus = navigation?.addListener('focus', start);
    const stopBlur = navigation?.addListener('blur', () => {
      wasAway = true;
      stop();
    });

    return () => {
      stop();
      stopFocus?.();
      stopBlur?.();
    };
  }, [navigation, routeName, refreshOnScreen, autoRefresh]);
}

/** Reloads when the descriptor's rule asks for it, but not sooner than a second after a fetch. */
export function useReloadOnUpdate<Name extends ListMethod, Props>(
  { shouldReloadOnUpdate }: DataFetchOptions<Name, Props>,
  props: Props,
  cacheName: string,
  reload: () => void,
) {
  const previous = useRef({ props, cacheName });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const onReload = useEffectEvent(reload);

  useEffect(() => {
    const { props: prevProps, cacheName: previousCacheName } = previous.current;
    // Remembered before the returns below, so the next comparison is with the latest props even
    // when nothing was reloaded.
    previous.current = { props, cacheName };
    // Another list is being loaded anyway.
    if (cacheName !== previousCacheName || !shouldReloadOnUpdate) return;
    if (deepEqual(props, prevProps) || !shouldReloadOnUpdate({ props, prevProps })) return;

    const sinceLastFetch = performance.now() - (loaderOf(cacheName)?.lastFetchAt ?? -Infinity);
    clearTimeout(timer.current);
    // A fetch 300 ms ago leaves a wait of 700; a list never fetched gives minus infinity, which
    // becomes 0.
    timer.current = setTimeout(onReload, Math.max(0, FETCH_DEBOUNCE_PERIOD - sinceLastFetch));
  }, [props, cacheName, shouldReloadOnUpdate]);

  // Kept apart from the effect above, whose cleanup would drop a waiting reload at every new props
  // object, equal or not.
  useEffect(() => () => clearTimeout(timer.current), [cacheName]);
}
