import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';

import type { Folding } from './useFolding';

const SLACK = 10;
/** For how many seconds a thrown list glides on at its speed. */
const GLIDE = 0.3;

interface ScrollAreaProps {
  folding: Folding['header'];
  children: ReactNode;
}

/** Lies over a list, and lets a finger or a wheel scroll it from here as well. */
export function ScrollArea({ folding: { offset, scrollTo }, children }: ScrollAreaProps) {
  const start = useSharedValue(0);
  const drag = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetY([-SLACK, SLACK])
    .failOffsetX([-SLACK, SLACK])
    .onStart(() => start.set(offset()))
    .onUpdate(({ translationY }) => scrollTo(start.get() - translationY))
    .onEnd(({ translationY, velocityY }) =>
      scrollTo(start.get() - translationY - velocityY * GLIDE, true),
    );
  const wheel = Platform.select<object>({
    web: { onWheel: ({ deltaY }: WheelEvent) => scrollTo(offset() + deltaY) },
  });
  return (
    <GestureDetector gesture={drag} touchAction="pan-x">
      <View {...wheel} collapsable={false}>
        {children}
      </View>
    </GestureDetector>
  );
}
