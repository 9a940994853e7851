/*
 * Lays a dark sheet with a square opening over the camera's picture, and on request four arcs
 * around the opening. The sheet is one path of two outlines, and the even-odd rule leaves the
 * inner one unfilled. Presses pass through to what lies below.
 */
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { darkroom } from '@/Interface/Pickers';

export interface Square {
  left: number;
  top: number;
  side: number;
}

interface ViewfinderProps {
  width: number;
  height: number;
  square: Square;
  /** Brackets around the corners say where to hold a code. */
  isAiming: boolean;
}

const CORNER = 12;
/**
 * Twice the corner's radius, which gives each arc the same centre as the rounded corner inside it.
 * Change both together.
 */
const ARC = 24;

function roundedSquare({ left, top, side }: Square) {
  // The straight part between two corners: 296 for a side of 320. It would turn negative below 24.
  const edge = side - 2 * CORNER;
  const turn = (x: number, y: number) => `a${CORNER} ${CORNER} 0 0 1 ${x * CORNER} ${y * CORNER}`;
  return (
    `M${left + CORNER} ${top}h${edge}${turn(1, 1)}v${edge}${turn(-1, 1)}` +
    `h${-edge}${turn(-1, -1)}v${-edge}${turn(1, -1)}z`
  );
}

/** A quarter circle outside each corner. */
function brackets({ left, top, side }: Square) {
  const [right, bottom] = [left + side, top + side];
  const arc = (x: number, y: number, toX: number, toY: number) =>
    `M${x} ${y}a${ARC} ${ARC} 0 0 1 ${toX * ARC} ${toY * ARC}`;
  // Clockwise from the top left. For a square at 40, 100 the first arc runs from 28, 112 to 52,
  // 88. Each begins with its own move, so they can be joined without a separator.
  return [
    arc(left - CORNER, top + CORNER, 1, -1),
    arc(right - CORNER, top - CORNER, 1, 1),
    arc(right + CORNER, bottom - CORNER, -1, 1),
    arc(left + CORNER, bottom + CORNER, -1, -1),
  ].join('');
}

/** Dims the camera's picture but for the square in which a code is wanted. */
export const Viewfinder = ({ width, height, square, isAiming }: ViewfinderProps) => (
  <Svg width={width} height={height} style={styles.over}>
    <Path
      d={`M0 0h${width}v${height}H0z${roundedSquare(square)}`}
      fill={darkroom.ground}
      fillOpacity={0.85}
      fillRule="evenodd"
    />
    {isAiming && (
      <Path
        d={brackets(square)}
        fill="none"
        stroke={darkroom.ink}
        strokeWidth={4}
        strokeLinecap="round"
      />
    )}
  </Svg>
);

const styles = StyleSheet.create({
  over: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
