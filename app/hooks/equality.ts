/* eslint-disable react-hooks/exhaustive-deps, react-hooks/refs, react-hooks/use-memo
   -- these hooks compare their callers' dependencies themselves */
'use no memo';

import {
  type DependencyList,
  type EffectCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';

import { deepEqual } from '@/utils';

/** The value, keeping its first identity for as long as its content stays the same. */
export function useEqualValue<T>(value: T): T {
  const kept = useRef(value);
  if (!deepEqual(kept.current, value)) kept.current = value;
  return kept.current;
}

export function useEqualEffect(effect: EffectCallback, dependencies: DependencyList): void {
  useEffect(effect, [useEqualValue(dependencies)]);
}

export function useEqualLayoutEffect(effect: EffectCallback, dependencies: DependencyList): void {
  useLayoutEffect(effect, [useEqualValue(dependencies)]);
}

export function useEqualMemo<T>(create: () => T, dependencies: DependencyList): T {
  return useMemo(create, [useEqualValue(dependencies)]);
}

export function useEqualCallback<Callback extends (...args: never[]) => unknown>(
  callback: Callback,
  dependencies: DependencyList,
): Callback {
  return useEqualMemo(() => callback, dependencies);
}
