/*
 * Holds scenes of everyday things, each a fixed canvas with a function that lists its shapes from
 * back to front. Moving an entry changes what covers what, and several shapes count on a later one
 * to hide their ends. Parts that turn are drawn around their own origin and then placed, so that
 * they turn about that point. No state is shared: `art` builds a new list at each call.
 */
import {
  backdrop,
  box,
  cloud,
  faint,
  fill,
  hairs,
  heart,
  ink,
  leaves,
  line,
  mapPin,
  oval,
  place,
  shadow,
  soft,
  sparkle,
  speechBubble,
  type Art,
  type Drawing,
  type Point,
} from '../kit';

export const Backpack: Drawing = {
  width: 256,
  height: 160,
  zoom: 0.75,
  // The handle must come before the body and flap, which cover its ends. Strap and buckle share a
  // centre: x = 108 gives a strap from 104 to 112 and a buckle from 102 to 114.
  art: () => [
    backdrop([30, 4, 196, 150]),
    shadow(128, 149, 78),
    leaves([66, 148], 0.95),
    line(ink.denim, 6, 'M112 32C112 8 144 8 144 32'),
    place(
      [176, 100],
      { turn: 8 },
      box(ink.mint, -8, -28, 16, 50, 6),
      box(ink.teal, -5, -35, 10, 8, 2),
    ),
    box(ink.amber, 72, 98, 24, 42, 9),
    box(ink.amber, 160, 98, 24, 42, 9),
    fill(
      ink.yellow,
      'M84 66C84 40 100 28 128 28S172 40 172 66V134a14 14 0 0 1-14 14H98a14 14 0 0 1-14-14Z',
    ),
    fill(
      ink.blue,
      'M82 62C82 38 100 26 128 26S174 38 174 62C174 78 164 86 150 86H106C92 86 82 78 82 62Z',
    ),
    box(ink.amber, 100, 106, 56, 32, 8),
    line(ink.white, 2.4, 'M107 115H149M143 115v8'),
    [108, 148].map((x) => [
      box(ink.denim, x - 4, 62, 8, 36, 3),
      box(ink.white, x - 6, 78, 12, 8, 2.5),
    ]),
    heart([128, 50], 0.85, 0, ink.white),
    sparkle([204, 46], 1.2),
    sparkle([56, 52], 0.8, ink.coral),
  ],
};

/**
 * The body runs from `top` down to 68, where the cake painted later hides its foot. With `top` 42
 * it is 26 high, and the flame spans 25 to 39, 3 above it. Keep `top` at 64 or less, or the
 * rounded corners no longer fit the height.
 */
const candle = (x: number, top: number, color: string): Art => [
  box(color, x - 2.5, top, 5, 68 - top, 2),
  fill(ink.yellow, `M${x} ${top - 17}c8 8 6 14 0 14s-8-6 0-14Z`),
];

export const BirthdayCake: Drawing = {
  width: 128,
  height: 160,
  // The lower icing hangs in six arcs of 16, which together make the tier's width of 96. A change
  // of that width needs other arcs, and the dots follow the same step of 16.
  art: () => [
    backdrop([0, 10, 128, 136]),
    candle(48, 42, ink.mint),
    candle(64, 34, ink.coral),
    candle(80, 42, ink.blue),
    box(ink.coral, 32, 62, 64, 42, 9),
    fill(
      ink.white,
      'M32 71a9 9 0 0 1 9-9H87a9 9 0 0 1 9 9V78c-4 6-10 4-11 0s-8-4-9 3s-11 7-12 0s-8-7-10-3s-9 5-11 1s-8 3-11 0Z',
    ),
    box(ink.peach, 16, 98, 96, 44, 10),
    fill(
      ink.white,
      'M16 108a10 10 0 0 1 10-10H102a10 10 0 0 1 10 10V112a8 8 0 0 1-16 0a8 8 0 0 1-16 0a8 8 0 0 1-16 0a8 8 0 0 1-16 0a8 8 0 0 1-16 0a8 8 0 0 1-16 0Z',
    ),
    [32, 48, 64, 80, 96].map((x) => oval(ink.coral, x, 128, 2.4)),
    soft(ink.blueShade, 2, 'M56 144H72L80 156H48Z'),
    box(ink.blue, 6, 138, 116, 8, 4),
    sparkle([18, 44], 0.9),
    sparkle([108, 26], 1.1, ink.mint),
  ],
};

export const Clock: Drawing = {
  width: 200,
  height: 200,
  // Bells, marks and dial share the centre 100, 110, so moving the clock means changing them all.
  // The dial covers the inner ends of the bell stems. Each mark turns by hour * 30: hour 4 sits at
  // 120 degrees as a dot, while 0, 3, 6 and 9 leave no remainder and get a stroke.
  art: () => [
    backdrop([4, 10, 192, 182]),
    shadow(100, 180, 58),
    line(ink.denim, 8, 'M68 158L57 176M132 158L143 176M100 50V38M92 36H108'),
    [-36, 36].map((turn) =>
      place(
        [100, 110],
        { turn },
        line(ink.denim, 6, 'M0-56V-88'),
        soft(ink.yellow, 3, 'M-21-69a21 17 0 0 1 42 0Z'),
      ),
    ),
    oval(ink.blue, 100, 110, 62),
    oval(ink.white, 100, 110, 50),
    Array.from({ length: 12 }, (_, hour) =>
      place(
        [100, 110],
        { turn: hour * 30 },
        hour % 3 ? oval(ink.sky, 0, -41, 2) : line(ink.azure, 3.5, 'M0-43V-38'),
      ),
    ),
    line(ink.navy, 5.5, 'M82 98L100 110L124 87'),
    line(ink.coral, 2.2, 'M102 102L92 142'),
    oval(ink.coral, 100, 110, 5),
    line(ink.coral, 3.5, 'M21 62Q20 44 33 31M179 62Q180 44 167 31'),
  ],
};

/** Asleep on a cushion. */
export const CatDeprecated: Drawing = {
  width: 200,
  height: 150,
  zoom: 0.8,
  // The white stroke is as wide as the tail and lies over its end, which makes the tip. It has to
  // follow the red one.
  art: () => [
    backdrop([14, 4, 172, 138]),
    box(ink.blue, 16, 116, 168, 26, 13),
    fill(ink.orange, 'M56 122C48 80 82 54 120 54C156 54 174 80 170 104Q168 122 150 122Z'),
    line(hairs.red, 5, 'M108 58q6 8 4 18M126 57q5 9 1 19M144 64q3 9-3 17'),
    line(hairs.red, 15, 'M163 104C162 122 136 122 108 118'),
    line(ink.white, 15, 'M114 119l-8-1.4'),
    soft(
      ink.peach,
      3,
      'M34 88L34 60L53 71Q63 68 73 71L92 60L92 88C98 108 84 118 63 118S28 108 34 88Z',
    ),
    soft(ink.coral, 1, 'M38 68V78L47 73ZM88 68V78L79 73ZM60 101H66L63 104Z'),
    line(ink.navy, 2, 'M44 94q5.5 5 11 0M71 94q5.5 5 11 0M57 108q4 2 6-3q2 5 6 3'),
    oval(ink.white, 44, 119, 11, 6),
    oval(ink.white, 76, 120, 11, 6),
    line(ink.blue, 2.6, 'M72 38h8l-8 9h8M90 18h12l-12 14h12'),
  ],
};

const tick = (at: Point, color: string) =>
  place(at, {}, oval(color, 0, 0, 11), line(ink.white, 3, 'M-5 0l3.5 4 6.5-8'));

export const CheckMarks: Drawing = {
  width: 200,
  height: 200,
  // Rows are measured from the middle of the turned board. The space before each inserted number
  // matters: for y = 34 the path starts `M-5 29`, which would read as -529 without it.
  art: () => [
    backdrop([4, 8, 192, 184]),
    place(
      [98, 104],
      { turn: -6 },
      box(ink.blue, -56, -72, 112, 146, 14),
      box(ink.white, -47, -62, 94, 127, 7),
      box(ink.yellow, -22, -79, 44, 22, 8),
      [-30, 2, 34].map((y) => [
        tick([-25, y], ink.teal),
        line(ink.ice, 5, `M-5 ${y - 5}H34M-5 ${y + 5}H18`),
      ]),
    ),
    sparkle([172, 50], 1.3),
    sparkle([24, 140], 0.9, ink.coral),
  ],
};

/**
 * Centred on the origin, so that a placed sheet turns about its middle. Content is laid over the
 * paper in the same units and turns with it; without content the sheet is blank.
 */
const sheet = (color: string, ...content: Art[]): Art => [
  box(color, -42, -56, 84, 112, 9),
  content,
];

export const Papers: Drawing = {
  width: 200,
  height: 200,
  // The pencil has its tip at the origin, so its turn can change while the tip stays at 124, 146.
  art: () => [
    backdrop([2, 4, 196, 192], 'mint'),
    place([78, 102], { turn: -17 }, sheet(ink.blue)),
    place([120, 98], { turn: 14 }, sheet(ink.yellow)),
    place(
      [98, 102],
      { turn: -2 },
      sheet(
        ink.white,
        line(ink.coral, 7, 'M-26-34H4'),
        line(ink.sky, 5, 'M-27-14H27M-27 0H27M-27 14H12M-27 36q6-10 10-3t9-1 10 0'),
      ),
    ),
    place(
      [124, 146],
      { turn: 36 },
      soft(ink.peach, 1, 'M0 0L-6-15H6Z'),
      soft(ink.navy, 1, 'M0 0L-2-5H2Z'),
      box(ink.coral, -7, -80, 14, 26, 5),
      box(ink.teal, -7, -68, 14, 54),
    ),
  ],
};

export const ShoppingBag: Drawing = {
  width: 200,
  height: 200,
  // What sticks out of the bag comes before it, so that the bag hides the lower parts. The
  // rounding of 7 also widens the bag: its top edge, given as 56 to 144, is painted from 49 to
  // 151.
  art: () => [
    backdrop([4, 8, 192, 184]),
    shadow(100, 181, 64),
    leaves([128, 96], 1.25),
    place(
      [78, 92],
      { turn: -16 },
      box(ink.amber, -13, -72, 26, 90, 13),
      line(ink.cream, 3, 'M-5-54l10-5M-5-40l10-5M-5-26l10-5'),
    ),
    oval(ink.coral, 104, 82, 17),
    line(ink.tealShade, 3, 'M104 67q0-6 4-9'),
    soft(ink.blue, 7, 'M56 94H144L150 173H50Z'),
    line(ink.white, 5, 'M80 108C80 142 120 142 120 108'),
    oval(ink.orange, 158, 168, 14),
    oval(ink.teal, 163, 154, 6, 3),
    sparkle([32, 70], 1.1),
  ],
};

export const LocationBubble: Drawing = {
  width: 200,
  height: 200,
  // The pin's tip marks the spot on the route. At scale 2.1 its round head is centred 27 * 2.1 =
  // 56.7 above the tip.
  art: () => [
    backdrop([4, 8, 192, 184]),
    soft(ink.mint, 4, 'M44 122L80 112L120 122L156 112L172 164L124 176L76 164L28 176Z'),
    faint(0.5, fill(ink.teal, 'M80 108L120 118L124 180L76 168Z')),
    line(ink.white, 4, 'M42 160C60 136 80 156 100 144S140 150 156 134'),
    mapPin([96, 143], 2.1),
    speechBubble([156, 44], ink.blue, heart([0, 0], 1, 0, ink.white)),
    cloud([40, 66], 0.8),
  ],
};
