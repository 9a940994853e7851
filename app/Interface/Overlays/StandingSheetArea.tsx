import type { ReactNode } from 'react';

/** Holds a sheet that belongs to a screen, rather than being an overlay. */
export const StandingSheetArea = ({ children }: { children: ReactNode }) => children;
