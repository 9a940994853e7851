import type { ReactNode } from 'react';

export interface ReachableProps {
  /** Covered by something else altogether, as a tab is by the one in front. */
  hidden?: boolean;
  children: ReactNode;
}

/** On a phone the navigators themselves keep covered screens from the keyboard and screen readers. */
export const Reachable = ({ children }: ReachableProps) => children;
