/*
 * Catches scrolls in the capture phase, because scroll events of inner elements don't bubble;
 * `display: contents` gives the wrapper no box of its own.
 */
import type { ReactNode } from 'react';

import { undoFocusScroll } from './undoFocusScroll.web';

export const StandingSheetArea = ({ children }: { children: ReactNode }) => (
  <div onScrollCapture={undoFocusScroll} style={{ display: 'contents' }}>
    {children}
  </div>
);
