import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { coreStateActions, useDispatch, useIsDebug, useIsTester } from '@/core/store';

const START_AFTER = 20;
const LEAST_TRAVEL = 40;

/** A swipe up over the tabs turns debug mode on for a tester; a swipe down turns it off. */
export function TabBarDebugSwipeHandler({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  const isTester = useIsTester();
  const isDebug = useIsDebug();
  if (!isTester && !isDebug) return children;

  const swipe = Gesture.Pan()
    .minDistance(START_AFTER)
    .runOnJS(true)
    .onEnd(({ translationY }) => {
      if (Math.abs(translationY) < LEAST_TRAVEL) return;
      dispatch(coreStateActions.setDebug(translationY < 0));
    });

  return (
    <GestureDetector gesture={swipe}>
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  );
}
