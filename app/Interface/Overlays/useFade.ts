import { useEffect } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';

/** Goes from 0 to 1 when the owner appears, and back once `isClosing` is set. */
export function useFade(isClosing: boolean, duration: number, easing = Easing.ease) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(isClosing ? 0 : 1, { duration, easing }));
  }, [progress, isClosing, duration, easing]);
  return progress;
}
