/*
 * Draws the pairs of eyes, mostly with brows, in the foreground colour of the skin tone. They
 * share layer 14 with the nose, above mouth and beards. Solid brows come from `brow`, round eyes
 * from `curls`, and both are path text that can be joined into one piece.
 */
import { limb } from '@/Interface/Illustrations/kit/outlines';
import type { Point } from '@/Interface/Illustrations/kit/shapes';

import { curls, features, type Piece, type Switchable } from './piece';

/**
 * Without a width the path is filled; with one it is drawn as a line, as for the brows of Eyes4 at
 * 5.5.
 */
const drawn = (d: string, width?: number): Piece => ({
  layer: 14,
  paint: features,
  inPicker: '#333',
  d,
  width,
});

/**
 * The brows lie where HeadShape6 has its forehead line. Eyes1 has no brows and leaves that line
 * alone.
 */
const disable: Switchable[] = ['Marks'];
/**
 * Both centres are 20.244 away from the middle at x = 160.
 */
const dots = drawn(curls('139.756,124.597,9.6 180.244,124.597,9.6'));

/** A brow: thick beside the nose, thin at its other end. */
const brow = (start: Point, middle: Point, end: Point, width: number) =>
  limb('', [start, middle, end], [width, width * 0.72]).d;

/** The brows and the eyes of one pair each, of which the left ones are given. */
export const eyes = {
  Eyes1: { pieces: [dots] },
  Eyes2: {
    disable,
    pieces: [
      drawn(
        brow([140, 105], [128, 106], [120, 113.5], 6.6) +
          brow([179.5, 105], [192, 104.5], [200, 111.5], 6.6),
      ),
      drawn(curls('135.826,124.147,8.9 184.175,124.147,8.9')),
    ],
  },
  Eyes3: {
    disable,
    pieces: [
      drawn(
        brow([138, 96.5], [126, 95.5], [117.5, 103], 6.8) +
          brow([182, 96.5], [194, 95.5], [202.5, 103], 6.8),
      ),
      drawn(curls('135.499,124.912,9.05 184.502,124.912,9.05')),
    ],
  },
  Eyes4: {
    disable,
    pieces: [
      drawn(
        'M140.5 105.5C134 101.5 126.5 104 124 113M182.5 105.5C189 101.5 195.5 104 198 113',
        5.5,
      ),
      dots,
    ],
  },
  Eyes5: {
    disable,
    pieces: [
      drawn(
        brow([144, 105], [132, 103], [122.5, 111], 6.4) +
          brow([176, 105], [188, 103], [197.5, 111], 6.4),
      ),
      drawn('M129 124.5Q137 117 143.5 123.5M176.5 123.5Q183 117 191 124.5', 6.5),
    ],
  },
};
