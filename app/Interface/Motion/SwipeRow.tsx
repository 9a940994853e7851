/*
 * Follows a horizontal pan with a shared offset, and slides to the open or closed position when
 * the finger lifts or `isOpen` changes. The parent owns `isOpen`; the gesture reports to it
 * through `onChange`, scheduled from the gesture's callbacks.
 */
import { useEffect } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { EDGE, GLIDE, SLACK, SLIDE_DURATION, type SwipeRowProps, useOneOpenRow } from './swipe';

const sliding = { duration: SLIDE_DURATION };

/** A row that slides to the left. Far lighter than a general swipe row: lists have many. */
export function SwipeRow({ distance, isOpen, onChange, children }: SwipeRowProps) {
  const offset = useSharedValue(0);
  const isHeld = useSharedValue(false);
  useOneOpenRow({ isOpen, onChange });

  useEffect(() => {
    // The swipe's own `onChange(true)` brings this effect about, and without the check the row
    // would slide open under the finger.
    if (!isHeld.get()) offset.set(withTiming(isOpen ? -distance : 0, sliding));
  }, [isOpen, distance, isHeld, offset]);

  const gesture = Gesture.Pan()
    .hitSlop({ left: -EDGE })
    .activeOffsetX(isOpen ? [-SLACK, SLACK] : -SLACK)
    .failOffsetY([-SLACK, SLACK])
    .onStart(() => {
      isHeld.set(true);
      scheduleOnRN(onChange, true);
    })
    .onChange(({ changeX }) => offset.set(Math.min(0, offset.get() + changeX)))
    .onEnd(({ velocityX }) => {
      // With a distance of 80, a row at -20 moving at -300 a second counts as -50, past -40, so it
      // opens.
      const opens = offset.get() + velocityX * GLIDE < -distance / 2;
      isHeld.set(false);
      offset.set(withTiming(opens ? -distance : 0, sliding));
      scheduleOnRN(onChange, opens);
    });

  const style = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  return (
    <GestureDetector gesture={gesture}>
      <Animated.View style={style}>{children}</Animated.View>
    </GestureDetector>
  );
}
