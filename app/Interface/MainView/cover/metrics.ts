import { useDerivedValue, withTiming } from 'react-native-reanimated';

import { useDimensions, useSafeAreaInsets } from '@/hooks';
import { type ScrollValue, STACK_HEADER_HEIGHT, useLayoutParams } from '@/Interface/Header';
import { platform } from '@/utils';

/** How far the card lies over the foot of the cover. */
export const CARD_OVERLAP = 24;

const SWITCH = { duration: 50 };

/** The cover's height, and the scroll offsets at which things on it happen. */
export function useCoverMetrics(height?: number) {
  const { width } = useDimensions();
  const { top } = useSafeAreaInsets();
  const sheetGap = useLayoutParams().isModal ? platform(40, 0) : 0;

  const coverHeight = height ?? Math.round(width * 0.55);
  const cardMeetsHeader = coverHeight - top - STACK_HEADER_HEIGHT - CARD_OVERLAP;
  return {
    coverHeight,
    /** From here on the header is solid. */
    solidAt: Math.max(1, cardMeetsHeader + sheetGap),
    /** What stands on the cover times its fading from here. */
    imageComponentOffset: cardMeetsHeader - 64,
  };
}

/** 0 while the cover shows and 1 under the solid header, with a short change between them. */
export function useSolidity(scroll: ScrollValue, solidAt: number) {
  const target = useDerivedValue<number>(() => (scroll.get() >= solidAt ? 1 : 0));
  return useDerivedValue(() => withTiming(target.get(), SWITCH));
}
