import type { ReactNode } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useDimensions } from '@/hooks';

interface DismissableProps {
  /** Told once the content has left the screen. */
  onDismiss: () => void;
  /** Gets what fades the content out, for a button. */
  children: (close: () => void) => ReactNode;
}

/** How far a finger moves before it is known to swipe or to scroll. */
const SLACK = 10;

/** Content that can be swiped away to either side. */
export function Dismissable({ onDismiss, children }: DismissableProps) {
  const { width } = useDimensions();
  const offset = useSharedValue(0);
  const presence = useSharedValue(1);

  const swipe = Gesture.Pan()
    .activeOffsetX([-SLACK, SLACK])
    .failOffsetY([-SLACK, SLACK])
    .onUpdate(({ translationX }) => offset.set(translationX))
    .onEnd(() => {
      const side = Math.sign(offset.get());
      if (Math.abs(offset.get()) > width / 2)
        offset.set(withTiming(side * width, {}, () => scheduleOnRN(onDismiss)));
      else offset.set(withSpring(0, { damping: 11, mass: 0.75 }));
    });
  const close = () => presence.set(withTiming(0, { duration: 300 }, () => scheduleOnRN(onDismiss)));

  const style = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [
      { translateX: offset.get() },
      { rotate: `${offset.get() / width}deg` },
      { scale: 0.925 + 0.075 * presence.get() },
    ],
  }));

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <Animated.View style={style}>{children(close)}</Animated.View>
    </GestureDetector>
  );
}
