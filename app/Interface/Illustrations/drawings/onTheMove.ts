/*
 * Draws people on the way, on foot, on a bicycle or in a wheelchair, and an umbrella among
 * raindrops. Where a figure can be painted in one go, a single person call is enough; where a
 * vehicle passes between the limbs, personParts hands the parts over and the list decides their
 * order. Poses and the things they touch are tied by coordinates only, so a wrist or ankle moved
 * alone loses its handlebar, pedal or bag.
 */
import {
  backdrop,
  box,
  cloths,
  cloud,
  faint,
  fill,
  hairs,
  heart,
  ink,
  leaves,
  line,
  oval,
  person,
  personParts,
  place,
  ring,
  shadow,
  skins,
  soft,
  sparkle,
  type Art,
  type Drawing,
  type Point,
  type Pose,
} from '../kit';

/** Legs in mid-stride under a hip at (x, 144), on a ground at 278. */
const stride = (x: number) =>
  ({
    hip: [x, 144],
    nearLeg: { knee: [x + 26, 200], ankle: [x + 40, 258], foot: -10 },
    farLeg: { knee: [x - 4, 210], ankle: [x - 44, 250], foot: 32 },
  }) satisfies Partial<Pose>;

export const Walking: Drawing = {
  width: 240,
  height: 288,
  zoom: 5 / 6,
  // stride(116) puts the near ankle at 156 258 and the far one at 72 250, above the shadow at 278.
  // The bag comes before the figure, so the back covers it. The envelope comes after the hand, and
  // a last skin-coloured stroke lays a thumb over it.
  art: () => [
    backdrop([2, 16, 236, 254]),
    cloud([186, 52], 0.9),
    shadow(120, 278, 88),
    leaves([34, 278], 0.8),
    place(
      [88, 104],
      { turn: 8 },
      box(ink.yellow, -24, -28, 40, 60, 15),
      box(ink.amber, -30, 0, 14, 26, 6),
    ),
    person({
      skin: skins.tan,
      hair: ['short', hairs.brown],
      top: cloths.coral,
      trousers: cloths.blue,
      shoes: ink.yellow,
      neck: [122, 68],
      ...stride(116),
      nod: -6,
      nearArm: { elbow: [92, 120], wrist: [100, 154], flip: true },
      farArm: { elbow: [150, 124], wrist: [176, 118], hand: 'grip' },
    }),
    place(
      [200, 104],
      { turn: 12 },
      box(ink.white, -18, -13, 36, 26, 4),
      line(ink.azure, 2, 'M-14-8L0 3L14-8'),
    ),
    line(skins.tan.base, 5, 'M180 115L188 108'),
  ],
};

/**
 * Four full diameters, turned by 0, 45, 90 and 135 degrees, give eight spokes. The minus sign is
 * part of the path text, as in M0-46V46, so the radius must be positive. Tyre and hub follow and
 * cover the spokes' ends and crossing.
 */
const wheel = (x: number, y: number, radius: number): Art => [
  faint(
    0.7,
    [0, 45, 90, 135].map((turn) =>
      place([x, y], { turn }, line(ink.azure, 1.2, `M0-${radius}V${radius}`)),
    ),
  ),
  ring(ink.denim, 7, x, y, radius),
  oval(ink.denim, x, y, 5),
];

export const ManOnACycle: Drawing = {
  width: 340,
  height: 287,
  zoom: 320 / 340,
  art() {
    const rider = personParts({
      skin: skins.brown,
      hair: ['crop', hairs.dark],
      beard: true,
      top: cloths.yellow,
      trousers: cloths.blue,
      shoes: ink.teal,
      neck: [168, 66],
      hip: [136, 130],
      nod: -20,
      nearArm: { elbow: [174, 116], wrist: [210, 124], hand: 'grip' },
      farArm: { elbow: [204, 104], wrist: [220, 118], hand: 'grip' },
      nearLeg: { knee: [204, 150], ankle: [174, 196], foot: 4 },
      farLeg: { knee: [164, 186], ankle: [140, 230], foot: 16 },
    });
    // The bicycle is painted between the far limbs and the near ones, so the rider sits astride
    // it. The frame's path runs through the wheel centres, 86 226 and 252 226, and the crank at
    // 162 228; these numbers are repeated in other entries and must change together.
    return [
      backdrop([10, 10, 320, 256]),
      cloud([62, 72], 1.1),
      oval(ink.yellow, 280, 52, 17),
      shadow(170, 277, 140),
      line(ink.azure, 3, 'M30 128H74M48 144H84'),
      rider.farArm,
      rider.farLeg,
      wheel(86, 226, 46),
      wheel(252, 226, 46),
      line(ink.coral, 7, 'M86 226L138 168H232L162 228ZM162 228L132 150M252 226L224 132'),
      line(ink.denim, 7, 'M114 150H144M224 132L232 122H214'),
      oval(ink.denim, 162, 228, 11),
      line(ink.denim, 4, 'M148 244L180 215h10'),
      leaves([260, 140], 0.75),
      soft(ink.wood, 4, 'M240 134H280L275 158H246Z'),
      rider.nearLeg,
      rider.torso,
      rider.head,
      place(
        [175, 37],
        { turn: 6, scale: 1.05 },
        soft(ink.coral, 1.5, 'M-23 2C-24-28 20-30 22-7L28-4Z'),
        line(ink.white, 2, 'M-10-8l3-7M1-10l1-7'),
      ),
      rider.nearArm,
    ];
  },
};

export const HelpersWalking: Drawing = {
  width: 350,
  height: 290,
  zoom: 0.8,
  // The carried box spans x 244 to 306 and y 96 to 146, so the near wrist at 256 142 lies at its
  // lower edge. In holding, the plant comes first and the box hides its foot.
  art: () => [
    backdrop([6, 12, 338, 260], 'mint'),
    shadow(175, 278, 140),
    heart([176, 44], 1.4, 6),
    person({
      skin: skins.fair,
      hair: ['ponytail', hairs.blond],
      top: cloths.blue,
      shoes: ink.yellow,
      neck: [104, 70],
      ...stride(100),
      nearArm: { elbow: [74, 120], wrist: [68, 152], hand: 'grip' },
      farArm: { elbow: [134, 122], wrist: [160, 106], hand: 'open' },
    }),
    line(ink.amber, 3, 'M52 186C52 156 78 156 78 186'),
    soft(ink.yellow, 4, 'M46 184H84L88 220H42Z'),
    heart([65, 202], 0.8, 0, ink.white),
    person({
      skin: skins.brown,
      hair: ['crop', hairs.dark],
      mouth: 'laugh',
      top: cloths.coral,
      trousers: cloths.teal,
      shoes: ink.blue,
      neck: [228, 66],
      ...stride(230),
      holding: [
        leaves([280, 102], 0.75),
        box(ink.wood, 244, 96, 62, 50, 5),
        box(ink.cream, 268, 96, 14, 18),
      ],
      nearArm: { elbow: [214, 138], wrist: [256, 142], bend: -8 },
    }),
  ],
};

export const OldPeople: Drawing = {
  width: 320,
  height: 290,
  zoom: 0.85,
  // The first figure is reflected across the full width, so x becomes 320 - x. Its far wrist at
  // 156 lands at 164, next to the second figure's at 152, and the hands meet near the middle. The
  // second figure is painted later and overlaps the first.
  art: () => [
    backdrop([6, 12, 308, 260]),
    shadow(160, 278, 116),
    heart([160, 30], 1.2),
    leaves([40, 278], 0.9),
    place(
      [320, 0],
      { flip: true },
      line(ink.amber, 5, 'M52 276V168q0-9 9-9h10'),
      person({
        skin: skins.tan,
        hair: ['bald', hairs.grey],
        beard: true,
        eyes: 'glad',
        top: cloths.teal,
        shoes: hairs.brown,
        neck: [116, 74],
        hip: [110, 152],
        nod: 4,
        nearArm: { elbow: [74, 118], wrist: [64, 146], hand: 'grip' },
        farArm: { elbow: [144, 128], wrist: [156, 152], hand: 'grip' },
        nearLeg: { knee: [102, 208], ankle: [94, 261] },
        farLeg: { knee: [128, 208], ankle: [126, 261] },
      }),
    ),
    person({
      skin: skins.fair,
      hair: ['bun', hairs.grey],
      glasses: ink.denim,
      top: cloths.coral,
      trousers: cloths.blue,
      shoes: ink.yellow,
      neck: [114, 90],
      hip: [108, 162],
      nod: 3,
      nearArm: { elbow: [74, 140], wrist: [102, 150], flip: false },
      farArm: { elbow: [138, 140], wrist: [152, 156], hand: 'grip' },
      nearLeg: { knee: [100, 212], ankle: [94, 261] },
      farLeg: { knee: [124, 212], ankle: [124, 261] },
    }),
  ],
};

export const Wheelchair: Drawing = {
  width: 250,
  height: 250,
  zoom: 0.8,
  art() {
    const rider = personParts({
      skin: skins.tan,
      hair: ['ponytail', hairs.dark],
      mouth: 'laugh',
      top: cloths.coral,
      trousers: cloths.blue,
      shoes: ink.yellow,
      neck: [104, 70],
      hip: [104, 144],
      nearArm: { elbow: [64, 112], wrist: [84, 136], hand: 'grip', flip: true },
      farArm: { elbow: [162, 96], wrist: [174, 58], hand: 'open' },
      nearLeg: { knee: [176, 140], ankle: [172, 202] },
      farLeg: { knee: [190, 134], ankle: [188, 198] },
    });
    // The whole rider but the near arm lies under the wheel. That arm comes last, so its hand,
    // near 84 136, rests over the wheel's top at 188 - 44 = 144.
    return [
      backdrop([2, 6, 246, 236]),
      shadow(126, 236, 90),
      line(ink.teal, 6, 'M56 104H72L78 164H148L158 222H204'),
      [rider.hair, rider.farArm, rider.farLeg, rider.nearLeg, rider.torso, rider.head],
      wheel(100, 188, 44),
      ring(ink.white, 3, 100, 188, 34),
      ring(ink.denim, 5, 160, 226, 7),
      rider.nearArm,
      sparkle([208, 96], 1.3),
    ];
  },
};

export const Umbrella: Drawing = {
  width: 200,
  height: 200,
  // The yellow panel reuses the coral canopy's points at -26 0, 26 0 and 0 -62, so their edges
  // agree. The drops turn by 12 like the umbrella, and satisfies makes the compiler read the pairs
  // as points, not as plain number lists.
  art: () => [
    backdrop([2, 4, 196, 192]),
    place(
      [102, 98],
      { turn: 12 },
      line(ink.denim, 6, 'M0-72V62a12 12 0 0 1-24 0'),
      soft(ink.coral, 2, 'M-74 0C-72-40-40-62 0-62S72-40 74 0Q50-18 26 0Q0-18-26 0Q-50-18-74 0Z'),
      soft(ink.yellow, 2, 'M0-62C16-50 26-26 26 0Q0-18-26 0C-26-26-16-50 0-62Z'),
    ),
    (
      [
        [34, 40],
        [22, 116],
        [48, 140],
        [170, 42],
        [150, 146],
        [176, 136],
      ] satisfies Point[]
    ).map((at) => place(at, { turn: 12 }, fill(ink.azure, 'M0-9C8 2 5 7 0 7S-8 2 0-9Z'))),
  ],
};
