// Thirty portraits, drawn on a square of 200.
import {
  type Art,
  box,
  dot,
  type Drawing,
  faded,
  inTurn,
  line,
  oval,
  placed,
  shape,
  times,
} from './shapes';

const INK = '#2B2338';

const skins = {
  fair: ['#FBD5BC', '#EDB99B'],
  light: ['#F5C4A0', '#E2A67F'],
  tan: ['#DDA275', '#C6865A'],
  brown: ['#B7784E', '#9C5F3A'],
  deep: ['#8E5A3B', '#74452B'],
} as const;

const hairColors = {
  black: '#26223A',
  brown: '#5D3A29',
  auburn: '#8F4A2C',
  red: '#D5672F',
  blond: '#E3AE4F',
  grey: '#A9AFBA',
};

/** Ground and clothes that go together. */
const outfits = [
  ['#FFE1B8', '#1F6FE5'],
  ['#CDEBDD', '#EF6461'],
  ['#CFE3FA', '#F4B43A'],
  ['#FBD9D6', '#168A74'],
  ['#E2DBF7', '#28406E'],
  ['#FCEBAE', '#8A5CC7'],
  ['#C8ECF0', '#E9773F'],
] as const;

/**
 * These three outlines run from the left temple over the crown to the right one, then back along
 * the hairline. The crown lies at 42 or 43, just above the top of the skin at 47.5, so no scalp
 * shows. PARTED turns at x 111, right of the middle, SMOOTH at 100, and FRINGE cuts almost
 * straight across near 77.
 */
const PARTED = 'M60 98C52 58 76 42 100 42s48 16 40 56c-4-14-16-24-29-34-10 15-34 20-51 34Z';
const SMOOTH = 'M61 94C54 58 78 43 100 43s46 15 39 51c-6-16-24-20-39-31-15 11-33 15-39 31Z';
const FRINGE = 'M59 98C52 56 78 42 100 42s48 14 41 56l-7-21q-34 5-68 0Z';

/**
 * Sets dots on an arc around (100, 86), from the right side over the top to the left. At least two
 * are needed, as the step divides by count - 1.
 */
const curls = (color: string, reach: number, size: number, from: number, count: number) =>
  times(count, (index) => {
    // From 12 with nine dots the step is 156 / 8 = 19.5 degrees, and the fifth dot stands at 90,
    // straight above the centre. A negative start such as -40 carries the arc below the centre on
    // both sides.
    const angle = ((from + (index * (180 - 2 * from)) / (count - 1)) * Math.PI) / 180;
    // The sine is subtracted because y grows downwards in SVG.
    return dot(100 + reach * Math.cos(angle), 86 - reach * Math.sin(angle), size, color);
  });

/** What lies behind the head, and what in front of it. */
const hairStyles = {
  long: (c) => [
    shape('M55 90c0-66 90-66 90 0 0 26 12 44 4 70H51c-8-26 4-44 4-70Z', c),
    shape(PARTED, c),
  ],
  bob: (c) => [
    shape('M54 88c0-64 92-64 92 0 0 18 10 50-16 50H70c-26 0-16-32-16-50Z', c),
    shape(FRINGE, c),
  ],
  bun: (c) => [dot(100, 37, 17, c), shape(SMOOTH, c)],
  tail: (c) => [
    shape('M124 56c34-14 42 22 32 50-4 12 0 20 5 27-30 0-28-42-37-77Z', c),
    shape(PARTED, c),
  ],
  // The part behind is itself a list, a disc with a ring of eleven curls; the smaller seven in
  // front make the hairline.
  cloud: (c) => [[dot(100, 86, 48, c), curls(c, 44, 18, -40, 11)], curls(c, 32, 12, 15, 7)],
  curly: (c) => [curls(c, 37, 12, 12, 9), curls(c, 31, 10, 30, 7)],
  // Nothing lies behind the head here, but the empty string must stay, or the hair would move into
  // the first place and be hidden by the face.
  swept: (c) => [
    '',
    shape(
      'M62 94c-8-22-2-38 10-42 8-16 42-18 62-10-1 4-2 7-3 9 13 8 12 28 7 43l-7-23c-18 5-42 3-60-2Z',
      c,
    ),
  ],
  short: (c) => [
    '',
    shape('M62 94C54 56 78 44 100 44s46 12 38 50l-6-19q-3-8-12-8H80q-9 0-12 8Z', c),
  ],
  bald: (c) => ['', [shape('M62 96q-5-20 6-30l1 18Z', c), shape('M138 96q5-20-6-30l-1 18Z', c)]],
} satisfies Record<string, (color: string) => [Art, Art]>;

type Extra = 'glasses' | 'beard' | 'earrings' | 'laughs';
/**
 * The first three places are fixed and checked against the keys of the tables above. Extras may
 * follow in any order, since they are only looked up.
 */
type Look = [keyof typeof skins, keyof typeof hairStyles, keyof typeof hairColors, ...Extra[]];

/** Fifteen women, then fifteen men. */
const looks: Look[] = [
  ['fair', 'long', 'auburn', 'laughs'],
  ['fair', 'bob', 'blond', 'glasses'],
  ['light', 'tail', 'brown', 'earrings'],
  ['fair', 'bun', 'red', 'laughs'],
  ['tan', 'long', 'black', 'earrings'],
  ['light', 'bob', 'grey', 'glasses', 'laughs'],
  ['brown', 'cloud', 'black', 'earrings', 'laughs'],
  ['fair', 'tail', 'blond', 'laughs'],
  ['light', 'bob', 'black'],
  ['deep', 'bun', 'black', 'earrings'],
  ['fair', 'bun', 'grey', 'glasses'],
  ['fair', 'cloud', 'red'],
  ['light', 'long', 'blond', 'earrings', 'laughs'],
  ['tan', 'bun', 'brown', 'glasses', 'laughs'],
  ['brown', 'long', 'brown'],
  ['tan', 'short', 'black', 'beard', 'laughs'],
  ['fair', 'bald', 'grey', 'glasses'],
  ['fair', 'swept', 'blond', 'laughs'],
  ['light', 'short', 'grey', 'beard'],
  ['fair', 'curly', 'red'],
  ['light', 'swept', 'black', 'glasses', 'laughs'],
  ['fair', 'swept', 'auburn', 'beard'],
  ['deep', 'curly', 'black', 'laughs'],
  ['light', 'short', 'brown'],
  ['brown', 'bald', 'black', 'beard', 'glasses'],
  ['fair', 'short', 'blond', 'beard', 'laughs'],
  ['tan', 'curly', 'brown', 'glasses'],
  ['fair', 'swept', 'grey', 'laughs'],
  ['brown', 'swept', 'black'],
  ['light', 'curly', 'auburn', 'laughs'],
];

/**
 * The look sets the features, while the index sets clothes and tilt. Moving a look in the list
 * thus changes those too, along with the number of its face.
 */
function portrait([skinName, style, colorName, ...extras]: Look, index: number): Art {
  const [skin, shade] = skins[skinName];
  const [ground, clothes] = inTurn(outfits, index);
  const hair = hairColors[colorName];
  const [hairBehind, hairInFront] = hairStyles[style](hair);
  const has = (extra: Extra) => extras.includes(extra);
  // Draws a thing twice, mirrored about x = 100: x(38) is 62 on one side and 138 on the other.
  // What is added outside x is not mirrored, so the glint falls on the same side of both eyes.
  const both = (draw: (x: (offset: number) => number) => Art) =>
    [-1, 1].map((side) => draw((offset) => 100 + side * offset));

  // Later parts cover earlier ones. The face hides the inner half of the ears, an oval of skin
  // opens the beard around the mouth, and hair and glasses come last. Each lens is an arc that
  // ends 0.1 from its start, since SVG draws nothing for an arc between equal points.
  const head = [
    both((x) => [dot(x(38), 99, 8, shade), has('earrings') && dot(x(39), 111, 4, '#F7C948')]),
    shape('M62 88c0-54 76-54 76 0v10c0 54-76 54-76 0Z', skin),
    faded(
      0.22,
      both((x) => oval(x(24), 108, 7.5, 5.5, '#F2605C')),
    ),
    has('beard') && [
      shape('M62 94c4 8 5 16 16 17 14-5 30-5 44 0 11-1 12-9 16-17 5 66-81 66-76 0Z', hair),
      oval(100, 120, 14, 8.5, skin),
    ],
    both((x) => [
      oval(x(15), 95, 3.4, 4.2, INK),
      dot(x(15) + 1.1, 93.5, 1.1, 'white'),
      line(`M${x(10)} 84Q${x(15)} 81 ${x(21)} 84.5`, hair, 2.6),
    ]),
    line('M96 106q4 4 8 0', shade, 2.8),
    has('laughs')
      ? [shape('M89 115h22c-1 14-21 14-22 0Z', '#7C2D3A'), shape('M90 115h20l-2 4H92Z', 'white')]
      : line('M91 117q9 8 18 0', '#7C2D3A', 2.6),
    hairInFront,
    has('glasses') && [
      both((x) => line(`M${x(16) - 11} 95a11 10.5 0 1 0 0-.1M${x(27)} 93L${x(37)} 91`, INK, 2)),
      line('M95 94q5-3 10 0', INK, 2),
    ],
  ];
  // Moves the neck at (100, 135) to the origin, turns there and moves back, so the head leans
  // without leaving the neck. Hair behind and head get the same angle from the index and stay
  // together.
  const tilted = (art: Art) =>
    placed(100, 135, 1, placed(-100, -135, 1, art), inTurn([-4, 3, 0, 5], index));
  // Hair behind comes before the clothes, so long hair falls behind the shoulders.
  return [
    box(0, 0, 200, 200, ground),
    tilted(hairBehind),
    shape('M30 205c0-40 26-55 70-55s70 15 70 55Z', clothes),
    faded(0.35, shape('M77 152c2 29 44 29 46 0Z', 'white')),
    shape('M85 125h30v26c0 20-30 20-30 0Z', shade),
    tilted(head),
  ];
}

/**
 * At 3.36 the picture shows about 10.7 to 189.3 of the square across and 7.1 to 185.7 down. The
 * portrait is worked out only when draw is called.
 */
export const faces = looks.map((look, index): Drawing => ({
  width: 600,
  height: 600,
  // A little closer than the square, so that the face is still one in a circle of 24 points.
  draw: () => placed(-36, -24, 3.36, portrait(look, index)),
}));
