/*
 * Draws a lying cat in a box of 127 by 96, either in a coat of two colours or in a costume. The
 * function plain builds the whole animal from outlines and a Coat. A costume calls plain with
 * colours of its own, slightly shrunk, and paints its clothes over the result in the coordinates
 * of the full box, so a change to the cat's scale or offset shifts it out from under them. The
 * function cat picks between the two by variant name, and randomVariant supplies a name.
 */
import { palette } from '@/Interface/Theme/palette';
import { backdrop } from '../kit/scenery';
import {
  type Art,
  box,
  type Drawing,
  fill,
  line,
  oval,
  ovalPath,
  place,
  ring,
  soft,
  within,
} from '../kit/shapes';

type Coat = Record<'body' | 'head' | 'tail' | 'leftPaw' | 'rightPaw', string>;

const coat = (body: string, rest: string): Coat => ({
  body,
  head: rest,
  tail: rest,
  leftPaw: rest,
  rightPaw: rest,
});

/** The last four wear a costume, which brings its own colours. */
export const CatVariants = {
  LightBlue: coat(palette.BlueSky, palette.ActionBlue),
  ActionBlue: coat(palette.ActionBlue, palette.BlueSky),
  BeigeBlue: coat(palette.DarkBeige, palette.ContrastBlue),
  ContrastBlue: coat(palette.ContrastBlue, palette.DarkBeige),
  LightGreen: coat(palette.FreshMint, palette.Success),
  DarkGreen: coat(palette.Success, palette.FreshMint),
  DarkBeige: coat(palette.Salmon, palette.DarkBeige),
  LightBeige: coat(palette.DarkBeige, palette.Salmon),
  Rocket: {},
  Tanning: {},
  Disco: {},
  Farmer: {},
};

export type CatVariant = keyof typeof CatVariants;

export const catVariantNames = Object.keys(CatVariants) as CatVariant[];

/**
 * Math.random stays below 1, so the index runs from 0 to 11 and the fallback is there for the type
 * checker. A value of 0.99 gives 11, which is Farmer.
 */
export const randomVariant = () =>
  catVariantNames[Math.floor(Math.random() * catVariantNames.length)] ?? 'LightBlue';

/**
 * Compared as exact strings. A listed coat gets white folds instead of brown ones, and a listed
 * head also gets smaller pupils and a pale muzzle, so a new dark colour has to be added here.
 */
const DARK_COATS = [
  palette.ActionBlue,
  palette.ContrastBlue,
  palette.Success,
  '#bc5d00',
  '#7c3d00',
];

/** The edges of the parts that are too pale for a light ground. */
const EDGES: Record<string, string> = {
  [palette.DarkBeige]: '#dcc0a4',
  '#f5f5f4': '#c3cbd2',
  '#d8d9d9': '#b4bcc3',
  '#fff': '#c3cbd2',
};

function part(color: string, outline: string): Art {
  // The edge is painted under the fill. A stroke of 1.6 is centred on the outline and the fill
  // covers its inner half, so 0.8 shows outside. A colour without an entry leaves undefined, which
  // the painter skips.
  const edge = EDGES[color];
  return [edge ? line(edge, 1.6, outline) : undefined, fill(color, outline)];
}

/** What gives a coat its folds. */
const shade = (color: string) =>
  DARK_COATS.includes(color) ? 'rgba(255,255,255,0.18)' : 'rgba(60,30,10,0.14)';
const CHIN_SHADOW = 'rgba(10,25,50,0.16)';

const BODY =
  'M13 55C10 64 9.6 78 10.4 92H26C26 87 28 84.6 32 84C40 83 48 83.4 55 85.6C57 91.4 62 94 70 94H80' +
  'C93 94 100 84 100 69C100 50 90 38 73.5 38C60 38 53 44.4 40 45C28 45.5 17 46 13 55Z';
const HAUNCH = 'M57.4 88C51.6 72 62 58.6 77 58.4C85 58.3 92 61 96 66';
/**
 * Larger than the body to the right and below, since plain clips it to BODY; only its left side,
 * the waist, is seen as drawn.
 */
const TROUSERS = 'M49 30H110V100H54C57 80 56 58 49 30Z';
const FORELEG = 'M27.6 84.4Q27.4 78 30 73';
const TAIL =
  'M92 52C103 53 106.4 47 104 37C99.6 19 106 4 120.4 1.4C127.4.4 128 9 121.6 10.6C113.4 12.4 112 22 115.4 35C120 53 113 68 98 70.5Z';
/**
 * Used twice: for the head itself and, moved a little, for the shadow it throws on the body.
 */
const HEAD =
  'M2.6 46C1.8 38 1.9 30.4 3.6 25C8 26.6 11.6 29.6 14 32.8C17 32 20.6 31.8 23.4 32.2C25.4 28.4 28.4 25 32 23' +
  'C34.8 28.4 36 35 35.6 41.4C38 50 33.4 58.6 26.4 62C21.6 64.2 15 64.6 10.4 62.4C4.8 59.8 1.9 53 2.6 46Z';
const BIB =
  'M6 56C7 66 10 72 13.4 74.6Q15.4 76 16.4 80Q19 78.4 21 81.6Q22.6 78 26 77.4Q26.6 73.6 29.4 71.4C32.6 68 34.6 62 35 54Z';

/** The toes are at the left. */
const paw = (color: string, x: number): Art =>
  place(
    [x, 86],
    {},
    part(color, 'M5.4 9.4C-1 9.4-.6.2 8.4.2C16 .2 26.4 1.6 26.4 6C26.4 8.6 23.6 9.4 21 9.4Z'),
    line(shade(color), 1.1, 'M5.4 5.2v2.8M10 5v3'),
  );

/** Half under its lid, which is what makes it kind. */
function eye(x: number, y: number, head: string, pupil: string): Art {
  // In a dark face it takes more white to tell the pupil from the coat.
  const size = DARK_COATS.includes(head) ? 3.1 : 3.7;
  // Clipped to the white of the eye, because the lid is 12 wide and the white only 9.2. The lid
  // has the head's colour and is painted last, over the pupil.
  return within(
    ovalPath(x, y, 4.6, 4.3),
    oval('#F8FCFE', x, y, 4.6, 4.3),
    oval(pupil, x - 0.1, y + 0.4, size, size + 0.2),
    oval('#F8FCFE', x - 1.2, y - 0.6, 1.2),
    fill(head, `M${x - 6} ${y - 6}h12v3q-6 .4-12 0Z`),
  );
}

/**
 * Paints from back to front: tail, body, what lies on the body, paws, head, face. The head comes
 * after the body and bib because it hides where they begin. Trousers are optional; without them
 * the haunch fold is shaded to suit the coat.
 */
function plain(colors: Coat, { pupils = '#1C629E', trousers = '' } = {}): Art {
  const { body, head } = colors;
  // Nose and mouth take the pupil colour on a pale head and near white on a dark one, where they
  // would be lost.
  const muzzle = DARK_COATS.includes(head) ? '#F8FCFE' : pupils;
  return [
    part(colors.tail, TAIL),
    part(body, BODY),
    within(
      BODY,
      !!trousers && fill(trousers, TROUSERS),
      fill(head, BIB),
      place([1.4, 3], {}, fill(CHIN_SHADOW, HEAD)),
    ),
    line(shade(trousers || body), 1.8, HAUNCH),
    line(shade(body), 1.8, FORELEG),
    paw(colors.leftPaw, 0.4),
    paw(colors.rightPaw, 55),
    part(head, HEAD),
    fill(
      body,
      'M5.2 29.4C8 30.8 10 32.6 11.4 34.6C8.8 35.8 6.6 37.4 5 39.6C4.6 36 4.6 32.6 5.2 29.4ZM31.4 27.4C29 29.2 27.2 31.4 26.2 33.6C28.8 34.4 31.4 35.8 33.2 37.8C33.2 34 32.6 30.6 31.4 27.4Z',
    ),
    eye(9.8, 48, head, pupils),
    eye(26.5, 46, head, pupils),
    soft(muzzle, 0.8, 'M16.6 53.2l3.4-.4-1.5 2Z'),
    line(muzzle, 1, 'M14.4 57.2q2.7 1.8 4.2-1.6q2.2 2.8 4.5.8'),
  ];
}

/**
 * At 0.798 the cat takes about 101 by 77 of the box, which leaves room under it for the lower fin.
 */
const rocket = (): Art => [
  // A white cat in a white rocket would vanish on the light ground.
  backdrop([0, 2, 122, 94]),
  place([5.97, 0], { scale: 0.798 }, plain(coat('#f5f5f4', '#d8d9d9'), { pupils: '#1360a1' })),
  // The ears have their own room in the helmet.
  part(
    '#fff',
    'M3.4 45C-1 34 3 25 5.4 22.6C5.6 20 6.6 18.6 8.4 19.4L13 21.8Q19 19.6 25.4 20.6L30.4 17.8C32.2 17 33.2 18.4 33.4 20.6' +
      'C38.6 26 41 34 38.8 43Q36.4 46 35 42C35 35 33 32 28 32.4L12 34.4C7 35.2 6.4 38.4 7 43.6Q6 47.4 3.4 45Z',
  ),
  fill(
    '#97dbfb',
    'M8 26.4L8.4 22.4L11.8 24Q9.6 25 8 26.4ZM27.6 22.6L31 20.8L31.4 24.6Q29.8 23.4 27.6 22.6Z',
  ),
  place([21, 38], { turn: -6 }, box('rgba(0,0,0,0.5)', -14.4, -6, 28.8, 11.6, 5.6)),
  place(
    [21, 38],
    { turn: -6 },
    line('rgba(255,255,255,0.55)', 1.6, 'M-1.4 2.4l3.4-4.6M2 2.8l1.8-2.4'),
  ),
  soft('#0078ff', 1, 'M42 82L53 80C56 85 57 90 57 95C50 93 45 89 42 82Z'),
  part('#fff', 'M24 60.5C36 57.5 50 60 61 67L59.5 82C47 87 33 85 22 78.5Z'),
  fill('#ebeceb', 'M53 62.9Q57 64.5 61 67L59.5 82C47 87 33 85 22 78.5L24 76C34 81 44 82 51 80Z'),
  fill('#ffebcc', 'M61.4 69C73 62 84 70 90 79C81 86 68 89 60.6 81.4Z'),
  fill('#febb9a', 'M61.2 71.5C70 66.5 78 72 83 78C76 83 67 84 60.8 79Z'),
  oval('#ebeceb', 36, 71.5, 7.2),
  oval(palette.BlueSky, 36, 71.5, 5.2),
  soft(
    '#0078ff',
    0.6,
    'M25 60.3C20 61.5 15.5 64.5 12.5 68C15 72.5 18.5 76.5 23 79C25.5 73 26 66 25 60.3Z',
  ),
  line('#ffebcc', 6, 'M84 89.5l27 3.5M86 63l25 3.5M97 78.5l26 3.5'),
];

/**
 * The glasses sit on the scaled eyes. These land at about 14.1 48 and 30.3 46.1, so their middle
 * is near 22 47 and the line between them slopes by about 7 degrees, the turn used here.
 */
const tanning = (): Art => [
  place([4.68, 1.68], { scale: 0.965 }, plain(coat('#7c3d00', '#bc5d00'))),
  place(
    [22, 46.5],
    { turn: -7 },
    fill(
      '#fc0',
      'M-22-6H22V-3H20C20 4 17 7 11 7C5 7 2.5 3 2-2H-2C-2.5 3-5 7-11 7C-17 7-20 4-20-3H-22Z',
    ),
    line('#fff', 1.4, 'M-14 1l4-4M8 1l4-4'),
  ),
];

/**
 * The sole runs from y 92 to 96, the bottom of the box. At 28.5 it is a little wider than the
 * scaled paw, which is about 25.7.
 */
const platformShoe = (x: number): Art => [
  box('#9300ff', x, 92, 28.5, 4, 2),
  box('#9300ff', x + 12, 85, 4.5, 9, 2),
];

/**
 * The shoes at 2 and 56 go under the paws, which the scale and offset bring to about 3.4 and 56.6.
 * Each ring covers the rim of its lens.
 */
const disco = (): Art => [
  place([3, 1.5], { scale: 0.975 }, plain(coat('#ffd4be', '#ffae86'), { trousers: '#d49aff' })),
  platformShoe(2),
  platformShoe(56),
  oval('#7900d1', 30, 45, 6.5),
  oval('#7900d1', 13, 47.5, 6.5),
  ring('#9300ff', 2, 30, 45, 6.8),
  ring('#9300ff', 2, 13, 47.5, 6.8),
  line('#9300ff', 2, 'M1.5 47l4.5.5M20 46l3-.5M37 43.5l4.5-1.5'),
  line('#d49aff', 1.4, 'M10 47l3-3M27 44.5l3-3'),
];

/**
 * The offset of 15.05 keeps the right edge near 127 after scaling and frees space at the left for
 * the hat's brim, which starts at about 1.5. The yellow stalk begins at 30 57, where the scaled
 * mouth is.
 */
const farmer = (): Art => [
  place([15.05, 5.61], { scale: 0.883 }, plain(coat('#c49569', '#dec1a7'), { pupils: '#4a3d31' })),
  place(
    [29.5, 32.5],
    { turn: -14 },
    oval('#92775e', 0, 0, 28, 8),
    fill('#765f49', 'M-15-1C-15-13-10-18 1-18S16-13 16-1C8 3-7 3-15-1Z'),
  ),
  line('#fc0', 1.6, 'M30 57C18 58 9 65 3 77'),
  line('#fc0', 2.4, 'M6 66l6.5-1.5-.5 6.5M2.5 70.5l6.5-2 0 6.5M1.5 75l4.5-3 .3 6'),
  soft(
    '#00a890',
    0.8,
    'M78 90Q78 80 73 73Q81 76 84 83Q84 72 88 65Q92 73 92 83Q97 74 105 72Q100 81 100 90Z',
  ),
];

const costumes = { Rocket: rocket, Tanning: tanning, Disco: disco, Farmer: farmer };

/**
 * Narrows the type as well: past this check the variant is one with a real Coat, not an empty
 * entry. A new costume therefore needs its name both in CatVariants and in costumes.
 */
const isCostume = (variant: CatVariant): variant is keyof typeof costumes => variant in costumes;

/**
 * Both branches give a function, so no shapes are built until the picture is rendered.
 */
export const cat = (variant: CatVariant): Drawing => ({
  width: 127,
  height: 96,
  art: isCostume(variant) ? costumes[variant] : () => plain(CatVariants[variant]),
});
