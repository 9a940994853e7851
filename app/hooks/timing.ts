import {
  type DependencyList,
  useEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { AppState } from 'react-native';

import { debounce, type Deferred, type Edges, throttle } from '@/utils';

import { useEqualEffect } from './equality';
import { useStableCallback } from './lifecycle';

function useDeferred<Args extends unknown[]>(
  defer: typeof debounce,
  action: (...args: Args) => unknown,
  wait: number,
  { leading, trailing }: Edges = {},
) {
  const latest = useStableCallback(action);
  // The function holds its timer, so a new one each draw would forget the wait.
  const deferred = useMemo(
    () => defer(latest, wait, { leading, trailing }),
    [defer, latest, wait, leading, trailing],
  );
  useEffect(() => deferred.cancel, [deferred]);
  return deferred;
}

/** `debounce` for a component: calls the latest `action`, and never once the owner is gone. */
export function useDebouncedCallback<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  wait: number,
  edges?: Edges,
): Deferred<Args> {
  return useDeferred(debounce, action, wait, edges);
}

/** `throttle` for a component: calls the latest `action`, and never once the owner is gone. */
export function useThrottle<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  interval: number,
  edges?: Edges,
): Deferred<Args> {
  return useDeferred(throttle, action, interval, edges);
}

/** The value as it was when it last stood still for `wait` ms. */
export function useDebouncedValue<T>(value: T, wait: number): T {
  const [settled, setSettled] = useState(() => value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), wait);
    return () => clearTimeout(timer);
  }, [value, wait]);
  return settled;
}

/** Follows a change at once after a quiet `interval`; otherwise waits that long for more. */
export function useThrottledValue<T>(value: T, interval = 500): T {
  const [shown, setShown] = useState(() => value);
  const takenAt = useRef<number>(undefined);

  useEffect(() => {
    if (takenAt.current === undefined) {
      takenAt.current = performance.now();
      return;
    }
    function takeOver() {
      takenAt.current = performance.now();
      setShown(() => value);
    }
    if (performance.now() - takenAt.current >= interval) return takeOver();
    const timer = setTimeout(takeOver, interval);
    return () => clearTimeout(timer);
  }, [value, interval]);
  return shown;
}

/**
 * Runs the effect at most once in `delay` ms: first one delay after the first draw, then whenever
 * the content of the dependencies has changed.
 */
export function useThrottledEffect(
  effect: () => unknown,
  delay: number,
  dependencies: DependencyList = [],
): void {
  const run = useStableCallback(effect);
  const ranAt = useRef<number>(undefined);

  useEqualEffect(() => {
    if (ranAt.current === undefined) ranAt.current = performance.now();
    const remaining = ranAt.current + delay - performance.now();
    const timer = setTimeout(
      () => {
        ranAt.current = performance.now();
        run();
      },
      Math.max(0, remaining),
    );
    return () => clearTimeout(timer);
  }, [delay, dependencies]);
}

const MINUTE = 60_000;
const minuteOf = (date: Date) => Math.floor(date.getTime() / MINUTE);

let lastRead = new Date();

/** The same all through a minute, so that what is drawn together agrees. */
function readClock() {
  const now = new Date();
  if (minuteOf(now) !== minuteOf(lastRead)) lastRead = now;
  return lastRead;
}

function watchClock(tell: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  function wait() {
    // Just after the turn of the minute: what begins on it has begun by then.
    timer = setTimeout(
      () => {
        tell();
        wait();
      },
      MINUTE - (Date.now() % MINUTE) + 1,
    );
  }
  wait();
  // Timers rest while the app is in the background.
  const returning = AppState.addEventListener('change', tell);
  return () => {
    clearTimeout(timer);
    returning.remove();
  };
}

/**
 * The time to draw by, told anew each minute and when the app comes back. Pages stay open for days, and
 * a draw keeps what it has worked out, so nothing that is drawn may ask for the time in another way.
 */
export const useNow = () => useSyncExternalStore(watchClock, readClock);
