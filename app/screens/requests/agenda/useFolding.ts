import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Below this much of scrolling the calendar stays open. */
const FOLDS_BEYOND = 50;
/** Smaller moves are a finger at rest. */
const MOVE = 5;

/** Folds the calendar over a list away on the way down, and back on the way up. */
export function useFolding() {
  const [isFolded, setFolded] = useState(false);
  const [isScrolled, setScrolled] = useState(false);
  const last = useRef(0);

  return {
    isFolded,
    isScrolled,
    unfold: () => setFolded(false),
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const { y } = contentOffset;
      const move = y - last.current;
      last.current = Math.max(0, y);
      setScrolled(y > 2);
      // Pulled beyond one of its ends, the list springs back by itself.
      if (y < 0 || y > contentSize.height - layoutMeasurement.height) return;
      if (move > MOVE && y > FOLDS_BEYOND) setFolded(true);
      else if (move < -MOVE) setFolded(false);
    },
  };
}

export type Folding = ReturnType<typeof useFolding>;
