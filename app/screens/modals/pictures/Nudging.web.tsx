/*
 * Turns keys and wheel turns over its children into onNudge calls, each with a shift and a factor
 * that multiplies the scale.
 */
import { __ } from '@/i18n';

import type { NudgingProps } from './Nudging';

const STEP = 12;
const KEYS: Record<string, { x?: number; y?: number; zoom?: number }> = {
  ArrowLeft: { x: -STEP },
  ArrowRight: { x: STEP },
  ArrowUp: { y: -STEP },
  ArrowDown: { y: STEP },
  '+': { zoom: 1.1 },
  '-': { zoom: 1 / 1.1 },
};

/** Moves the picture by the arrow keys, and zooms it by plus, minus and the wheel. */
export function Nudging({ onNudge, children }: NudgingProps) {
  // A wheel deltaY of 100 zooms by about 0.78 and -100 by about 1.28, so equal turns cancel out.
  return (
    <div
      role="application"
      aria-label={__('system.move_picture')}
      tabIndex={0}
      style={{
        position: 'absolute',
        inset: 0,
        display: 'flex',
        cursor: 'grab',
        outlineOffset: -2,
        zIndex: 0,
      }}
      onWheel={({ deltaY }) => onNudge({ x: 0, y: 0 }, Math.exp(-deltaY / 400))}
      onKeyDown={({ key }) => {
        // An unlisted key still calls onNudge, with no shift and a zoom of 1.
        const { x = 0, y = 0, zoom = 1 } = KEYS[key] ?? {};
        onNudge({ x, y }, zoom);
      }}
    >
      {children}
    </div>
  );
}
