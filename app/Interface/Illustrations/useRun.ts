import { useEffect } from 'react';
import { cancelAnimation, Easing, useSharedValue, withTiming } from 'react-native-reanimated';

/**
 * A value that runs evenly from 0 to 1, from the mount on and again whenever `take` changes.
 * For people who asked the system for less motion it jumps to 1.
 */
export function useRun(duration: number, take = 0) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(0);
    progress.set(withTiming(1, { duration, easing: Easing.linear }));
    return () => cancelAnimation(progress);
  }, [progress, duration, take]);
  return progress;
}
