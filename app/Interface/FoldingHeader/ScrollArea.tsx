import { type ReactNode, useRef } from 'react';
import { Platform, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { useStableCallback } from '@/hooks';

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
  // A shared value would still give its old content to the first moves.
  const start = useRef(0);
  const grab = useStableCallback(() => void (start.current = offset()));
  const pull = useStableCallback((way: number, animated?: boolean) =>
    scrollTo(start.current - way, animated),
  );
  const drag = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetY([-SLACK, SLACK])
    .failOffsetX([-SLACK, SLACK])
    .onStart(grab)
    .onUpdate(({ translationY }) => pull(translationY))
    .onEnd(({ translationY, velocityY }) => pull(translationY + velocityY * GLIDE, true));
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
