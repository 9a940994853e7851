import { NavigationRouteContext } from '@react-navigation/native';
import { use, useState } from 'react';
import {
  type DerivedValue,
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** How far a screen is scrolled down, in points. It moves on the interface thread. */
export type ScrollValue = SharedValue<number>;

interface LayoutParams {
  isModal?: boolean;
  animatedValue?: ScrollValue;
}

/** What the route around a component says about its layout; nothing outside a navigator. */
export function useLayoutParams(): LayoutParams {
  return use(NavigationRouteContext)?.params ?? {};
}

/** An opacity that is 0 at one scroll offset and 1 at another; always 0 without a scroll value. */
export function useScrollFade(value: ScrollValue | undefined, hiddenAt: number, shownAt: number) {
  return useAnimatedStyle(() => {
    if (!value) return { opacity: 0 };
    const progress = (value.get() - hiddenAt) / (shownAt - hiddenAt);
    return { opacity: interpolate(progress, [0, 1], [0, 1], 'clamp') };
  });
}

/** Draws its caller anew only when the page scrolls across the offset. */
export function useIsScrolledPast(scroll: DerivedValue<number>, offset: number) {
  const [isPast, setIsPast] = useState(false);
  useAnimatedReaction(
    () => scroll.get() > offset,
    (now, before) => {
      if (now !== before) scheduleOnRN(setIsPast, now);
    },
  );
  return isPast;
}
