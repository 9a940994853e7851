import { useEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

const DOUBLE_TAP = 300;

let tapCount = 0;
let lastTapAt = -Infinity;

/** Browsers count the taps that follow each other at once; phones tell when each one was. */
function isSecondTap({ nativeEvent }: Partial<GestureResponderEvent>) {
  // A press by the keyboard has none.
  const { detail, timestamp }: { detail?: number; timestamp?: number } = nativeEvent ?? {};
  if (detail !== undefined) return detail > 1;
  const isSecond = Number(timestamp) - lastTapAt < DOUBLE_TAP;
  lastTapAt = Number(timestamp);
  return isSecond;
}

/**
 * Tells a control which taps were not meant for it: the second half of a double tap whose first half
 * has only brought it, or its present name, under the finger.
 */
export function useStrayTaps(name?: string) {
  const tapsBefore = useRef(0);
  useEffect(() => void (tapsBefore.current = tapCount), [name]);

  return function isStray(event: GestureResponderEvent) {
    const isNew = tapsBefore.current === tapCount;
    tapCount++;
    return isSecondTap(event) && isNew;
  };
}
