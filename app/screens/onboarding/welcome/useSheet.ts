/*
 * Derives five animated styles from one shared number, which glides to the current position
 * whenever that changes. The positions are points on one axis, so a move from 0 to 2 passes
 * through 1, and each style maps its own stretch of that axis.
 */
import { useEffect } from 'react';
import {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

export const RESTING_HEIGHT = 160;
export const SLIDE_TIME = 400;

export const Position = { Resting: 0, Phone: 1, OtherLogins: 2 } as const;
export type Position = (typeof Position)[keyof typeof Position];

/** The moves of the welcome sheet's parts, on the interface thread. `height` is the screen's. */
export function useSheet(position: Position, height: number) {
  const at = useSharedValue<number>(position);
  useEffect(() => {
    // A change of position during a slide starts the new one from wherever the value is now.
    at.set(withTiming(position, { duration: SLIDE_TIME, easing: Easing.inOut(Easing.cubic) }));
  }, [at, position]);

  // On a screen 800 high the sheet moves from 0 to 160 - 800 = -640 at position 1, and the clamp
  // holds it there up to 2.
  const sheet = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(at.get(), [0, 1], [0, RESTING_HEIGHT - height], 'clamp') },
    ],
  }));
  const onceOpen = useAnimatedStyle(() => ({
    opacity: interpolate(at.get(), [0.85, 1], [0, 1], 'clamp'),
  }));
  // Gone by 1.5, while otherLogins starts to show at 1.4, so the two overlap briefly.
  const phone = useAnimatedStyle(() => ({
    opacity: interpolate(at.get(), [1, 1.5], [1, 0], 'clamp'),
    transform: [{ translateY: interpolate(at.get(), [0, 1, 2], [0, 84, -180]) }],
  }));
  const options = useAnimatedStyle(() => ({
    opacity: interpolate(at.get(), [0.85, 1], [0, 1], 'clamp'),
    transform: [{ translateY: interpolate(at.get(), [0, 1], [120, 0], 'clamp') }],
  }));
  const otherLogins = useAnimatedStyle(() => ({
    opacity: interpolate(at.get(), [1.4, 2], [0, 1], 'clamp'),
    transform: [{ translateY: interpolate(at.get(), [1, 2], [200, 84], 'clamp') }],
  }));

  return { sheet, onceOpen, phone, options, otherLogins };
}
