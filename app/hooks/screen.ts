import {
  NavigationContext,
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { type DependencyList, type EffectCallback, use, useEffect, useRef, useState } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

import { getRouteParams } from '@/utils';

import { useMount, useStableCallback, useUpdateEffect } from './lifecycle';

type Routes = ReactNavigation.RootParamList;

/** The parameters of the owner's route, an empty record if none: `useRouteParams<'Notice'>()`. */
export function useRouteParams<Name extends keyof Routes>() {
  return getRouteParams({ route: useRoute() }) as NonNullable<Routes[Name]>;
}

/** Runs the effect each time the screen gets the focus back, but not at its first focus. */
export function useBackToFocusEffect(
  effect: EffectCallback,
  dependencies: DependencyList = [],
): void {
  const isFocused = useIsFocused();
  const focus = useRef<'never' | 'held' | 'lost'>(isFocused ? 'held' : 'never');

  useUpdateEffect(() => {
    const before = focus.current;
    if (isFocused) focus.current = 'held';
    else if (before === 'held') focus.current = 'lost';
    if (isFocused && before === 'lost') return effect();
  }, [isFocused, ...dependencies]);
}

/** Closes what stands open on a screen, or over it without a route, once another one is in front. */
export function useCloseWithScreen(isOpen: boolean, close: () => void): void {
  const navigation = use(NavigationContext);
  const onBlur = useStableCallback(close);
  useEffect(() => {
    if (isOpen) return navigation?.addListener('blur', () => onBlur());
  }, [isOpen, navigation, onBlur]);
}

/** Whether the screen is focused, turning false only `delay` ms after the focus has gone. */
export function useIsFocusedDelay(delay = 500): boolean {
  const isFocused = useIsFocused();
  const [lingers, setLingers] = useState(isFocused);
  if (isFocused && !lingers) setLingers(true);

  const startTimer = useStableCallback(() => setTimeout(() => setLingers(false), delay));
  useEffect(() => {
    if (isFocused) return;
    const timer = startTimer();
    return () => clearTimeout(timer);
  }, [isFocused, startTimer]);
  return lingers;
}

/** A value for the screen's scroll offset. The header finds it as the option `animatedValue`. */
export function useScrollAnimatedValue(alsoAsParam = false): SharedValue<number> {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const animatedValue = useSharedValue(0);
  useMount(() => {
    if (alsoAsParam) navigation.setParams({ animatedValue });
    navigation.setOptions({ animatedValue });
  });
  return animatedValue;
}
