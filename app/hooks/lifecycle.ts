import {
  type DependencyList,
  type EffectCallback,
  useCallback,
  useEffect,
  useInsertionEffect,
  useRef,
  useState,
} from 'react';

/** A function that keeps its identity and always calls the latest `callback`. Not for drawing. */
export function useStableCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}

/** Runs the effect once, after the first draw; its clean-up runs when the owner goes away. */
export function useMount(effect: EffectCallback): void {
  const run = useStableCallback(effect);
  useEffect(() => run(), [run]);
}

export function useUnmount(cleanUp: () => void): void {
  const run = useStableCallback(cleanUp);
  useEffect(() => run, [run]);
}

/** An effect that skips the first draw. */
export function useUpdateEffect(effect: EffectCallback, dependencies: DependencyList): void {
  'use no memo';
  const drawn = useRef(false);
  useEffect(() => {
    if (drawn.current) return effect();
    drawn.current = true;
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller names them
  }, dependencies);
}

/** Gives a function that tells whether the owner is still mounted. */
export function useIsMounted(): () => boolean {
  const mounted = useRef(false);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);
  return useStableCallback(() => mounted.current);
}

/** The value of the owner's previous draw; nothing at the first. */
export function usePrevious<T>(value: T): T | undefined {
  'use no memo';
  const previous = useRef<T>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  // eslint-disable-next-line react-hooks/refs -- remembering a draw must not cause another
  return previous.current;
}

/** State whose setter takes a callback, which runs once the value has changed and is drawn. */
export function useStateWithCallback<T>(initial: T) {
  const [value, setValue] = useState(initial);
  const pending = useRef<() => void>(undefined);

  useEffect(() => {
    const callback = pending.current;
    pending.current = undefined;
    callback?.();
  }, [value]);

  const set = useStableCallback((next: T, callback?: () => void) => {
    if (callback) pending.current = callback;
    setValue(next);
  });
  return [value, set] as const;
}
