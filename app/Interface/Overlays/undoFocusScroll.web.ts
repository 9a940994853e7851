import type { UIEvent } from 'react';

/** A browser scrolls even a clipping box to show the focus, which would shift a sheet. */
export function undoFocusScroll({ target }: UIEvent) {
  if (target instanceof Element && getComputedStyle(target).overflowY === 'hidden')
    target.scrollTop = 0;
}
