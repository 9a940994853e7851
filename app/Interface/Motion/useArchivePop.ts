/*
 * Gives an animated style whose scale swells to 1.075, dips to 0.9 and settles at 1, in 285 ms
 * altogether, when the store's `archivePop` changes. The style belongs on an animated view.
 */
import {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useSelector } from '@/core/store';
import { useUpdateEffect } from '@/hooks';

/** A pulse each time something lands in an archive. */
export function useArchivePop() {
  const pops = useSelector((state) => state.archivePop);
  const scale = useSharedValue(1);
  useUpdateEffect(() => {
    scale.set(
      withSequence(
        withTiming(1.075, { duration: 100 }),
        withTiming(0.9, { duration: 85 }),
        withTiming(1, { duration: 100 }),
      ),
    );
  }, [pops]);
  return useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
}
