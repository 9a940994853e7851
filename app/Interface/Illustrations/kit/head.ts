/*
 * Builds a head from a choice of looks, in two parts that a person's body is painted between. Each
 * haircut gives a front piece and, for some cuts, one behind; `hairBehind` returns the latter and
 * `head` paints the former over the face. Both parts need the same looks and the same placement,
 * or the hair comes apart.
 */
import { ink, type Skin } from './colors';
import { faint, fill, line, oval, ring, type Art } from './shapes';

// A head is centred on the origin, 36 by 40 units, and turned a little to the right.

type Haircut = { behind?: Art; front: Art };

const parted = (color: string) =>
  fill(color, 'M-19 4C-25-14-14-25 1-24C14-25 22-15 18-3C14-6 10-10 8-15C3-7-5-3-13-2L-14 4Z');

const curls = (color: string, radius: number, centres: number[][]) =>
  centres.map(([x = 0, y = 0]) => oval(color, x, y, radius));

// prettier-ignore
const haircuts = {
  short: (color) => ({
    front: fill(color, 'M-18 5C-24-8-20-20-9-22C-2-28 10-24 20-27C23-19 19-12 10-11C3-10-4-11-9-12C-9-7-10-3-13 0Z'),
  }),
  bob: (color) => ({
    behind: fill(color, 'M-20-8C-22 4-27 10-25 17C-20 26 18 26 23 17C25 10 21 2 19-8Z'),
    front: parted(color),
  }),
  // Reaches 46 below the head's centre. On a person, scaled by 1.1 from 22 above the neck, that
  // ends about 29 below the neck point, so the torso has to be painted over it.
  long: (color) => ({
    behind: fill(color, 'M-19-12C-26-2-24 8-32 17C-43 30-34 47-17 46H12C26 42 27 28 22 17C19 8 22 0 18-10Z'),
    front: parted(color),
  }),
  bun: (color) => ({ behind: oval(color, -12, -26, 10), front: parted(color) }),
  ponytail: (color) => ({
    behind: fill(color, 'M-12-20C-20-34-39-28-39-11C-39-2-42 4-49 7C-34 16-20 6-19-10Z'),
    front: parted(color),
  }),
  curly: (color) => ({
    behind: curls(color, 11, [[-19, 8], [-22, -6], [-15, -19], [-1, -23], [12, -19], [17, -7]]),
    front: curls(color, 7, [[-14, -9], [-6, -16], [4, -17], [13, -15]]),
  }),
  crop: (color) => ({
    front: curls(color, 6.5, [[-16, -5], [-15, -13], [-9, -19], [0, -21], [8, -20], [14, -15], [-8, -13], [0, -15], [7, -15]]),
  }),
  bald: (color) => ({ front: fill(color, 'M-17 8C-23 0-22-10-15-14C-10-11-10-4-12 2Z') }),
} satisfies Record<string, (color: string) => Haircut>;

/**
 * The pair is centred near x = 5, not 0, because the head is turned to the right. Mouths and
 * glasses are fitted to the same middle, so move them together.
 */
const eyes = {
  open: [oval(ink.navy, -1, 1, 1.6, 2), oval(ink.navy, 11, 1, 1.6, 2)],
  calm: line(ink.navy, 1.4, 'M-3.5 1q2.5 2.6 5 0M8.7 1q2.3 2.6 4.6 0'),
  glad: line(ink.navy, 1.4, 'M-3.5 2q2.5-3.2 5 0M8.7 2q2.3-3.2 4.6 0'),
};

const mouths = {
  smile: line(ink.navy, 1.4, 'M0.5 10.5q4.5 4.2 9 0'),
  laugh: [
    fill(ink.navy, 'M-.5 9.5h11a5.5 6 0 0 1-11 0Z'),
    fill(ink.white, 'M.9 10.3h8.2l-.5 1.8H1.4Z'),
  ],
  oh: oval(ink.navy, 5, 12.5, 2.2, 2.6),
};

export type Looks = {
  skin: Skin;
  /**
   * The colour also paints the beard and moustache, so it counts for a bald head too.
   */
  hair: readonly [cut: keyof typeof haircuts, color: string];
  eyes?: keyof typeof eyes;
  mouth?: keyof typeof mouths;
  beard?: boolean;
  moustache?: boolean;
  glasses?: string;
};

/** What of the hair falls behind the neck and shoulders. */
export function hairBehind({ hair: [cut, color] }: Looks): Art {
  // The type is widened to `Haircut` because not every cut has a `behind`; those without one give
  // undefined, which `Art` allows.
  const haircut: Haircut = haircuts[cut](color);
  return haircut.behind;
}

export function head(looks: Looks): Art {
  const { skin, hair, beard, glasses } = looks;
  const [cut, color] = hair;
  // The order matters: the beard is painted whole, then a skin oval opens it around the mouth,
  // which is drawn later. Cheeks are left out under a beard. The ear follows the front hair so
  // that it lies on top.
  return [
    fill(skin.base, 'M-18-2C-18-14-10-20 0-20S18-14 18-2C18 12 13 21 3 21C-9 21-18 12-18-2Z'),
    beard && [
      fill(
        color,
        'M-17-2H-13C-12 6-7 8-2 7Q5 5 11 7C15 8 17 5 18 2C19 16 14 25 4 25C-10 25-18 14-17-2Z',
      ),
      oval(skin.base, 5, 12, 7, 4.2),
    ],
    !beard && faint(0.3, oval(ink.coral, -6, 8, 3.6, 2.8), oval(ink.coral, 14, 7.5, 2.4, 2.6)),
    haircuts[cut](color).front,
    oval(skin.base, -16.5, 4, 4, 4.6),
    line(skin.shade, 1.1, 'M-17.7 2.5q2 .5 2 3'),
    eyes[looks.eyes ?? 'open'],
    line(skin.shade, 1.5, 'M6 2.5q3.2 3.5-.5 4.3'),
    mouths[looks.mouth ?? 'smile'],
    looks.moustache && fill(color, 'M-3 12C-1 6 4 7 5.5 8C7 7 12 6 13.5 12Q9 12 5.5 10Q2 12-3 12Z'),
    glasses !== undefined && [
      ring(glasses, 1.3, -1.5, 1, 5.3),
      ring(glasses, 1.3, 11.8, 1, 5.3),
      line(glasses, 1.3, 'M4 .5h2.4M-7 0l-7-1'),
    ],
  ];
}
