import { ink, tints } from './colors';
import { xy } from './outlines';
import { box, faint, fill, line, oval, place, soft, within, type Art, type Point } from './shapes';

type Frame = readonly [x: number, y: number, width: number, height: number];

// The two halves of a blob, clockwise, in hundredths of its frame.
const UPPER_HALF = 'C1 30 14 7 38 2C56-2 66 6 80 12C93 18 100 34 100 54';
const LOWER_HALF = 'C100 82 80 100 52 100C24 100 3 82 2 54';

const fitted = (d: string, [x, y, width, height]: Frame) =>
  d.replace(
    /(-?\d+) ?(-?\d+)/g,
    (_, across: string, down: string) =>
      ` ${xy([x + (+across * width) / 100, y + (+down * height) / 100])}`,
  );

/** A soft shape behind a scene. It lets the ground through, and so suits both themes. */
export const backdrop = (frame: Frame, tint: keyof typeof tints = 'sky') =>
  fill(tints[tint], fitted(`M2 54${UPPER_HALF}${LOWER_HALF}Z`, frame));

/** A backdrop whose lower edge cuts off what stands in it; upward, things may rise out of it. */
export const vignette = (frame: Frame, tint: keyof typeof tints, ...art: Art[]): Art => [
  backdrop(frame, tint),
  within(fitted(`M2 54L2 -50L100 -50L100 54${LOWER_HALF}Z`, frame), art),
];

/** The round vignette of a picture that is 200 units square. */
export const medallion = (tint: keyof typeof tints, ...art: Art[]): Art => [
  oval(tints[tint], 100, 100, 100),
  within('M0 100a100 100 0 0 0 200 0V0H0Z', art),
];

export const shadow = (x: number, y: number, radius: number) =>
  faint(0.28, oval(ink.azure, x, y, radius, 6));

export const sparkle = (at: Point, scale = 1, color = ink.yellow) =>
  place(at, { scale }, soft(color, 0.7, 'M0-8Q1-1 8 0Q1 1 0 8Q-1 1-8 0Q-1-1 0-8Z'));

export const heart = (at: Point, scale = 1, turn = 0, color = ink.coral) =>
  place(
    at,
    { scale, turn },
    soft(color, 0.8, 'M0 9C-15 0-10-11-3-8Q-1-7 0-4.5Q1-7 3-8C10-11 15 0 0 9Z'),
  );

/** Three short strokes that fan upward from a point: a clap, a ring, a surprise. */
export const rays = (at: Point, turn = 0, scale = 1, color = ink.yellow) =>
  place(at, { turn, scale }, line(color, 3.5, 'M0-12V-24M-10-8L-18-17M10-8L18-17'));

export const cloud = (at: Point, scale = 1, color = ink.white) =>
  place(
    at,
    { scale },
    fill(color, 'M-20 10a9 9 0 0 1-1-18a14 14 0 0 1 26-4a10 10 0 0 1 14 6a8 8 0 0 1 1 16Z'),
  );

const leaf = (color: string, turn: number, scale: number) =>
  place(
    [0, 0],
    { turn, scale },
    fill(color, 'M0 0C-14-16-13-40 0-56C13-40 14-16 0 0Z'),
    faint(0.45, line(ink.white, 1.2, 'M0-6V-38')),
  );

export const leaves = (at: Point, scale = 1) =>
  place(at, { scale }, leaf(ink.teal, -34, 0.78), leaf(ink.teal, 36, 0.7), leaf(ink.mint, 2, 1));

/** Stands on its point. */
export const pottedPlant = (at: Point, scale = 1) =>
  place(at, { scale }, leaves([0, -20]), soft(ink.orange, 3, 'M-13-23H13L9-3H-9Z'));

/** Stands on its point. */
export const mug = (at: Point, color = ink.coral, scale = 1) =>
  place(
    at,
    { scale },
    line(color, 2.8, 'M7-14a5 5 0 0 1 0 10'),
    fill(color, 'M-8-18H8V-4a4 4 0 0 1-4 4H-4a4 4 0 0 1-4-4Z'),
    line(ink.azure, 1.6, 'M-3-23q-3-3 0-6t0-6M3-23q-3-3 0-6'),
  );

/** Seen from behind its lid; the point is the hinge's near end, the keys lie to the left. */
export const laptop = (at: Point, scale = 1) =>
  place(
    at,
    { scale },
    line(ink.sky, 5, 'M-28-2.5H46'),
    soft(ink.white, 3, 'M12-44H62L50-3H0Z'),
    oval(ink.azure, 31, -24, 5),
  );

/** Its point is the tip. */
export const mapPin = (at: Point, scale = 1, color = ink.coral) =>
  place(
    at,
    { scale },
    soft(color, 1, 'M0 0C-8-9-16-17-16-27a16 16 0 0 1 32 0C16-17 8-9 0 0Z'),
    oval(ink.white, 0, -27, 6.5),
  );

/** Centred on its point, with the tail at the lower left. */
export const speechBubble = (at: Point, color: string, content: Art, flip = false) =>
  place(
    at,
    {},
    place(
      [0, 0],
      { flip },
      box(color, -30, -19, 60, 38, 16),
      soft(color, 1.5, 'M-20 12L-24 26L-6 16Z'),
    ),
    content,
  );
