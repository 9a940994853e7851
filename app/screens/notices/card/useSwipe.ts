import { useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { swallowClick } from './swallowClick';

export const SLIDE_DURATION = 240;

/** A swipe from the very edge of the screen means "back". */
const EDGE = 16;
/** For how many seconds a flick is taken to go on. */
const GLIDE = 0.1;

/** Lets a row slide `distance` to the left. Far lighter than a general swipe row: lists have many. */
export function useSwipe(distance: number) {
  const [isOpen, setIsOpen] = useState(false);
  const offset = useSharedValue(0);

  function slide(open: boolean) {
    offset.set(withTiming(open ? -distance : 0, { duration: SLIDE_DURATION }));
    setIsOpen(open);
  }

  function letGo(open: boolean) {
    swallowClick();
    slide(open);
  }

  const gesture = Gesture.Pan()
    .hitSlop({ left: -EDGE })
    .activeOffsetX(isOpen ? [-10, 10] : -10)
    .failOffsetY([-10, 10])
    .onStart(() => scheduleOnRN(setIsOpen, true))
    .onChange(({ changeX }) => offset.set(Math.min(0, offset.get() + changeX)))
    .onEnd(({ velocityX }) =>
      scheduleOnRN(letGo, offset.get() + velocityX * GLIDE < -distance / 2),
    );

  const style = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return { isOpen, slide, gesture, style };
}
