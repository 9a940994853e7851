/*
 * Turns a pattern index and a cover shape into a drawing of curved colour bands. A base holds
 * outlines that name palette slots instead of colours, and a table pairs bases with palettes, so
 * one set of outlines serves several colourings. The cover function looks up the pair, resolves
 * slots to colours and stretches the outlines to the wanted size. Layers paint in list order,
 * later ones over earlier ones.
 */
import { box, fill, type Drawing } from '../kit/shapes';

export type CoverMode = 'square' | 'wide' | 'ultra-wide';

const FORMS = {
  square: { width: 256, height: 256 },
  wide: { width: 375, height: 211 },
  'ultra-wide': { width: 920, height: 380 },
};

/** Outlines are drawn on this sheet and stretched to each form. They run far past its edges. */
const SHEET = { width: 160, height: 100 };

type Base = {
  /** The palette's slot that fills the ground. */
  ground: number;
  roundedIn?: CoverMode[];
  layers: (mode: CoverMode) => [slot: number, outline: string][];
};

const peak = 'M112 160C116 112 130 66 144 50C149 44 154 46 157 54C166 78 176 120 180 160Z';
const sky =
  'M-80-60H108C102-20 106 8 118 20C130 32 148 32 162 24C180 14 210 16 240 30V160H60V80H-80Z';

const wave: Base = {
  ground: 0,
  // In square mode the last outline turns back at x 30 and leaves the lower left corner open to
  // what lies beneath; in the other modes it runs straight on to x -80.
  layers: (mode) => [
    [1, sky],
    [2, 'M104-60C99-20 104 9 117 21C130 33 148 33 163 25C180 15 210 17 240 31V-60Z'],
    [3, peak],
    [
      4,
      'M-80 70C-50 84-20 84 0 72C22 59 34 36 58 36C90 36 104 72 122 100C134 118 150 140 170 160' +
        (mode === 'square' ? 'H30C26 120 16 96 0 90H-80Z' : 'H-80Z'),
    ],
  ],
};

const swirl: Base = {
  ground: 1,
  // The last shape takes slot 2 in ultra-wide. With the built-in palettes this shows only at index
  // 5, where cream replaces salmon; at 3 and 4 both slots hold deep.
  layers: (mode) => [
    [2, 'M-80 40C-40 62-14 66 4 58C16 52 22 44 35 45C54 47 57 72 40 81C20 91-20 88-80 110Z'],
    [
      3,
      'M122-60C128-20 128 2 112 11C98 19 76 12 67 30C58 48 72 66 58 85C46 101 10 102-40 124V160H60' +
        'C84 130 100 110 100 86C100 72 94 60 101 52C109 43 130 48 146 34C164 18 164-20 160-60Z',
    ],
    [
      mode === 'ultra-wide' ? 2 : 4,
      'M118 160C110 120 112 86 128 72C142 60 162 60 180 68C200 77 220 76 240 70V160Z',
    ],
  ],
};

const blobs: Base = {
  ground: 1,
  layers: () => [
    [
      2,
      'M50 160C52 120 56 88 72 76C85 66 97 73 108 62C119 51 116 34 134 26C160 14 200 30 240 20V160Z',
    ],
    [
      3,
      'M-80-60H60C78-30 86 4 72 24C60 41 36 38 29 56C23 71 35 84 30 102C25 120 10 140 10 160H-80Z',
    ],
    [4, 'M124-60C112-30 106 4 118 22C130 40 152 44 170 36C194 26 216 30 240 40V-60Z'],
  ],
};

const crest =
  'M-80 50C-50 62-20 62 0 52C20 42 32 28 54 29C88 31 102 70 124 96C150 126 200 130 240 124';
/**
 * Starts without a move command, so the pen must already stand at 116 160. Both lower bands of
 * waveBand use it, which makes them meet without a gap.
 */
const bandEdge = 'C108 130 96 108 82 90C72 77 62 64 46 64C30 64 18 76 0 80C-24 86-50 84-80 76';

/**
 * Uses slot 5, so it needs a palette of six colours; with five, its front band would get 'none'.
 */
const waveBand: Base = {
  ground: 1,
  roundedIn: ['ultra-wide'],
  layers: () => [
    [2, sky],
    [3, peak],
    [4, `M116 160${bandEdge}V160Z`],
    [5, `${crest}V160H116${bandEdge}Z`],
  ],
};

const layers: Base = {
  ground: 1,
  roundedIn: ['wide', 'ultra-wide'],
  layers: () => [
    [
      2,
      'M-80-60H240V96H152C132 96 124 74 104 74C86 74 80 88 66 88C50 88 46 68 28 68C16 68 8 78-4 84' +
        'C-30 96-56 86-80 80Z',
    ],
    [3, 'M128 160C136 120 134 92 135 66C136 48 143 38 153 38C166 38 172 52 173 70L180 160Z'],
    [
      4,
      'M-80-60H140C142-20 138 10 122 24C106 38 94 22 78 25C62 28 58 46 38 46C22 46 14 32-2 30' +
        'C-30 27-54 44-80 44Z',
    ],
  ],
};

const white = '#fff';
const snow = '#fffcfa';
const cream = '#fffaf5';
const blush = '#feddcc';
const salmon = '#febb9a';
const pale = '#97dbfb';
const azure = '#4eb5fd';
const cobalt = '#1360a1';
const deep = '#1d629f';

/** The order is fixed: an item's name picks its pattern by index, the same on every device. */
export const coverPatterns = [
  [wave, [white, snow, blush, cobalt, azure]],
  [wave, [white, pale, snow, cobalt, azure]],
  [wave, [white, azure, deep, salmon, snow]],
  [swirl, [white, blush, deep, cream, deep]],
  [swirl, [white, white, deep, pale, deep]],
  [swirl, [white, azure, cream, pale, salmon]],
  [blobs, [white, cream, deep, pale, blush]],
  [blobs, [white, cream, deep, pale, azure]],
  [blobs, [white, pale, deep, cream, salmon]],
  [waveBand, [white, cream, blush, deep, pale, cream]],
  [waveBand, [white, pale, blush, deep, cream, pale]],
  [waveBand, [white, cream, pale, deep, salmon, cream]],
  [layers, [white, blush, cream, deep, pale]],
  [layers, [white, azure, pale, deep, cream]],
  [layers, [white, azure, cream, deep, salmon]],
] as const;

export function cover(index: number, mode: CoverMode, palette?: readonly string[]): Drawing {
  // An index outside 0 to 14 falls back to the first pattern.
  const [base, ownPalette] = coverPatterns[index] ?? coverPatterns[0];
  // A given palette replaces the built-in one whole: a slot it lacks becomes 'none', not the
  // built-in colour.
  const color = (slot: number) => (palette ?? ownPalette)[slot] ?? 'none';
  const { width, height } = FORMS[mode] ?? FORMS.square;
  return {
    width,
    height,
    // The ground box stays outside the scaled group, so its corner radius is not stretched. A
    // square scales by 1.6 across and 2.56 down.
    art: () => [
      box(color(base.ground), 0, 0, width, height, base.roundedIn?.includes(mode) ? 8 : 0),
      {
        transform: `scale(${width / SHEET.width} ${height / SHEET.height})`,
        art: base.layers(mode).map(([slot, outline]) => fill(color(slot), outline)),
      },
    ],
  };
}
