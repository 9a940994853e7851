import { type ReactNode, useEffect } from 'react';

import { useCloseWithScreen } from '@/hooks';

export interface SwipeRowProps {
  /** How far the row slides to the left. */
  distance: number;
  isOpen: boolean;
  /** Told `true` as a swipe begins, and its outcome as it ends. */
  onChange: (isOpen: boolean) => void;
  children: ReactNode;
}

export const SLIDE_DURATION = 240;
/** A swipe from the very edge of the screen means "back". */
export const EDGE = 16;
/** How far a finger moves before it is known to swipe or to scroll. */
export const SLACK = 10;
/** For how many seconds a flick is taken to go on. */
export const GLIDE = 0.1;

let closeOpenRow: (() => void) | undefined;

/** Closes the row that stands open when another one is opened, or another screen. */
export function useOneOpenRow({ isOpen, onChange }: Pick<SwipeRowProps, 'isOpen' | 'onChange'>) {
  useCloseWithScreen(isOpen, () => onChange(false));
  useEffect(() => {
    if (!isOpen) return;
    closeOpenRow?.();
    const close = () => onChange(false);
    closeOpenRow = close;
    return () => {
      if (closeOpenRow === close) closeOpenRow = undefined;
    };
  }, [isOpen, onChange]);
}
