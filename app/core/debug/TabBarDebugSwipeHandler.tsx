import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { useIsDebug, useIsTester } from '@/core/store';

import { setDebug } from './actions';

const START_AFTER = 20;
const LEAST_TRAVEL = 40;

/** A swipe up over the tabs turns debug mode on for a tester; a swipe down turns it off. */
export function TabBarDebugSwipeHandler({ children }: { children: ReactNode }) {
  const isTester = useIsTester();
  const isDebug = useIsDebug();
  if (!isTester && !isDebug) return children;

  const swipe = Gesture.Pan()
    .minDistance(START_AFTER)
    .runOnJS(true)
    .onEnd(({ translationY }) => {
      if (Math.abs(translationY) >= LEAST_TRAVEL) setDebug(translationY < 0);
    });

  return (
    <GestureDetector gesture={swipe}>
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  );
}
