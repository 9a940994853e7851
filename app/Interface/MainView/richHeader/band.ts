import { useDimensions, useSafeAreaInsets } from '@/hooks';
import { APPBAR_HEIGHT, useLayoutParams } from '@/Interface/Header';
import { platform } from '@/utils';

const BARE_BAND = 100;

/** The sizes of the band and its bar, and the scroll offsets between which one becomes the other. */
export function useBand(isCoverSized: boolean) {
  const { width } = useDimensions();
  const { top } = useSafeAreaInsets();
  // An iOS modal begins below the status bar.
  const inset = useLayoutParams().isModal ? platform(0, top) : top;

  const barHeight = APPBAR_HEIGHT + inset;
  const height = isCoverSized ? (width * 9) / 16 : BARE_BAND + inset;
  const morphEnd = Math.max(height - barHeight, 3);
  return { height, inset, barHeight, morphStart: Math.max(morphEnd - barHeight, 2), morphEnd };
}

export type Band = ReturnType<typeof useBand>;
