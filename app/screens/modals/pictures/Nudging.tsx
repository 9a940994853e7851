import type { ReactNode } from 'react';

import type { Point } from '@/Interface/Pickers';

export interface NudgingProps {
  onNudge: (by: Point, zoom: number) => void;
  children: ReactNode;
}

/** A phone has fingers for that. */
export const Nudging = ({ children }: NudgingProps) => children;
