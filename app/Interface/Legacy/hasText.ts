import type { ReactNode } from 'react';

/** The older texts draw nothing unless they hold a text, or a list, that is not empty. */
export const hasText = (children: ReactNode) =>
  (typeof children === 'string' || Array.isArray(children)) && children.length > 0;
