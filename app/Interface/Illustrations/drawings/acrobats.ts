/*
 * Drawings of people in motion, each given as a size in its own units and an art function that
 * Picture calls while rendering. The parts are painted in list order, so backdrop and shadow come
 * first and whatever has to lie over a person comes after it. Limbs are set by joint coordinates
 * in the units of the drawing, with y growing downwards. Props, motion strokes and hats are not
 * tied to those joints, so moving a hand or a head means moving what belongs to it as well.
 */
import {
  backdrop,
  cloths,
  hairs,
  heart,
  ink,
  leaves,
  line,
  oval,
  person,
  place,
  shadow,
  skins,
  soft,
  sparkle,
  type Drawing,
  type Point,
} from '../kit';

/**
 * Upside down by coordinates alone: the neck at y 218 is below the hip at 142, and the ankles are
 * at the top. Both wrists are at 286, just above the shadow at 294, so the hands carry the body.
 */
export const HandStand: Drawing = {
  width: 177,
  height: 304,
  art: () => [
    backdrop([0, 50, 177, 230]),
    shadow(88, 294, 72),
    person({
      skin: skins.brown,
      hair: ['crop', hairs.dark],
      mouth: 'laugh',
      top: cloths.yellow,
      trousers: cloths.blue,
      shortSleeves: true,
      neck: [88, 218],
      hip: [90, 142],
      nearArm: { elbow: [132, 240], wrist: [130, 286], bend: -86 },
      farArm: { elbow: [44, 240], wrist: [46, 286], bend: 86, flip: true },
      nearLeg: { knee: [112, 84], ankle: [126, 30], foot: 168, flip: true },
      farLeg: { knee: [70, 70], ankle: [28, 88], foot: 76, flip: true },
    }),
    sparkle([154, 112], 1.2, ink.coral),
    sparkle([24, 168], 0.9, ink.mint),
    sparkle([62, 28]),
  ],
};

/**
 * Stands on one hand: the far wrist is at y 300, while the near arm is held out with its wrist at
 * 170. Scaling by 1.08 and moving up by 6 brings the lower wrist to about 318, close to the shadow
 * at 326, so the scale can't change without checking the ground.
 */
export const HandstandWoman: Drawing = {
  width: 220,
  height: 340,
  art: () => [
    backdrop([0, 60, 220, 250], 'mint'),
    shadow(112, 326, 84),
    leaves([28, 326], 0.85),
    place(
      [-4, -6],
      { scale: 1.08 },
      person({
        skin: skins.fair,
        hair: ['bun', hairs.red],
        eyes: 'glad',
        mouth: 'laugh',
        top: cloths.coral,
        trousers: cloths.denim,
        shoes: ink.yellow,
        neck: [112, 222],
        hip: [102, 146],
        nod: 6,
        nearArm: { elbow: [164, 204], wrist: [180, 170], hand: 'open', flip: false },
        farArm: { elbow: [76, 252], wrist: [80, 300], bend: 92, flip: true },
        nearLeg: { knee: [140, 94], ankle: [170, 44], foot: 190, flip: true },
        farLeg: { knee: [64, 92], ankle: [42, 38], foot: 172 },
      }),
    ),
    sparkle([110, 52], 1.4),
    sparkle([28, 190], 1, ink.blue),
    heart([186, 268], 1, 14),
  ],
};

/** Caught in the thread of a ball of wool. */
export const TangledWoman: Drawing = {
  width: 295,
  height: 322,
  // The thread is cut into a darker line painted before the person and a brighter one painted
  // after, which makes it seem to wind round the body. The pieces meet at 174 140, 114 166, 184
  // 196 and 116 226; a point moved in one path has to move in the other too, or the thread breaks.
  // The ball is painted last and covers the loose end at 238 296, which is about 18 from its
  // centre and so inside its radius of 23.
  art: () => [
    backdrop([8, 16, 280, 290]),
    shadow(150, 307, 112),
    line(
      ink.coralShade,
      3.5,
      'M174 140C190 132 172 128 150 132M114 166C96 172 110 180 140 178M184 196C204 200 160 226 116 226',
    ),
    person({
      skin: skins.tan,
      hair: ['long', hairs.dark],
      mouth: 'oh',
      top: cloths.yellow,
      trousers: cloths.blue,
      shoes: ink.teal,
      neck: [146, 92],
      hip: [142, 170],
      nod: -10,
      nearArm: { elbow: [86, 130], wrist: [66, 92], hand: 'open', flip: true, bend: -14 },
      farArm: { elbow: [206, 116], wrist: [220, 74], hand: 'open', bend: 12 },
      nearLeg: { knee: [132, 232], ankle: [130, 290] },
      farLeg: { knee: [212, 204], ankle: [186, 254], foot: 34 },
    }),
    line(
      ink.coral,
      3.5,
      'M20 176C44 170 48 140 34 138S22 164 40 150C54 138 40 84 66 80C92 78 72 128 108 142Q146 154 174 140' +
        'M114 166Q146 170 172 156C196 140 196 84 222 66C244 50 264 62 256 74S232 58 270 32' +
        'M118 184C100 194 150 208 184 196' +
        'M116 226C100 230 116 250 144 248C166 248 156 298 190 300S216 274 205 280S214 306 238 296',
    ),
    place(
      [252, 284],
      { turn: -20 },
      oval(ink.coral, 0, 0, 23),
      line(
        ink.peach,
        2,
        'M-19-8Q0-15 17-11M-21 1Q0-7 21-2M-10 3Q-8 13-2 20M0 1Q2 11 8 18M10 1Q11 8 15 13',
      ),
    ),
    sparkle([78, 42], 1.3),
    leaves([56, 306], 0.9),
  ],
};

/**
 * The arms mirror each other about x 111: elbows at 60 and 162, wrists at 46 and 176. The zoom
 * only sets the default size, here 110 by 140; the coordinates stay in the 220 by 280 box.
 */
export const Cheering: Drawing = {
  width: 220,
  height: 280,
  zoom: 0.5,
  art: () => [
    backdrop([0, 24, 220, 240]),
    shadow(110, 271, 52),
    person({
      skin: skins.brown,
      hair: ['curly', hairs.dark],
      eyes: 'glad',
      mouth: 'laugh',
      top: cloths.coral,
      trousers: cloths.blue,
      shoes: ink.yellow,
      neck: [110, 82],
      hip: [108, 152],
      nod: -6,
      nearArm: { elbow: [60, 84], wrist: [46, 42], hand: 'open', flip: true },
      farArm: { elbow: [162, 84], wrist: [176, 42], hand: 'open' },
      nearLeg: { knee: [94, 224], ankle: [48, 214], foot: 84 },
      farLeg: { knee: [132, 200], ankle: [126, 250], foot: 12 },
    }),
    sparkle([26, 122], 1.6),
    sparkle([190, 142], 1.9, ink.mint),
  ],
};

/**
 * One hand rests near the hip and the other is raised to 178 54. The two amber strokes to the
 * right of the raised hand show its wave and have to follow it if the arm moves. By default it is
 * shown at 216 by 261.
 */
export const WavingWoman: Drawing = {
  width: 240,
  height: 290,
  zoom: 0.9,
  art: () => [
    backdrop([4, 20, 232, 250]),
    shadow(120, 280, 84),
    leaves([188, 280], 1.05),
    person({
      skin: skins.fair,
      hair: ['long', hairs.red],
      mouth: 'laugh',
      top: cloths.blue,
      trousers: cloths.teal,
      shoes: ink.yellow,
      neck: [108, 70],
      hip: [112, 146],
      nod: -3,
      nearArm: { elbow: [50, 116], wrist: [82, 138], hand: 'grip', flip: true },
      farArm: { elbow: [168, 98], wrist: [178, 54], hand: 'open' },
      nearLeg: { knee: [102, 206], ankle: [96, 263] },
      farLeg: { knee: [132, 204], ankle: [138, 263] },
    }),
    line(ink.amber, 3, 'M200 22Q210 30 208 44M209 14Q222 26 218 44'),
    heart([38, 62], 1.2, -16),
    sparkle([200, 150], 1.1),
  ],
};

/**
 * The origin is the middle of the brim, so place sets the hat on a head and turns it about that
 * point. The hat reaches up to -34: the ball's centre at -30 and its radius of 4.
 */
const partyHat = (color: string) => [
  soft(color, 1.5, 'M-11 0L0-28L11 0Q0 4-11 0Z'),
  oval(ink.white, 0, -30, 4),
];

/**
 * The origin is the middle of the balloon. The string starts at y 20, inside the oval's lower edge
 * at 22, and is painted first so that its top end stays hidden. It ends 80 below the origin.
 */
const balloon = (at: Point, color: string, turn: number) =>
  place(
    at,
    { turn },
    line(ink.azure, 1.5, 'M0 20q-6 16 0 30t0 30'),
    oval(color, 0, 0, 18, 22),
    soft(color, 1, 'M0 20l-3 6h6Z'),
  );

export const Party: Drawing = {
  width: 340,
  height: 300,
  zoom: 0.8,
  // The balloon at 170 36 has its string end near 170 116, beside the first person's gripping hand
  // at 164 118; it comes before her in the list, so the hand covers the string. The second person
  // is drawn facing the same way and then mirrored from x 340, the full width: a neck at 104 lands
  // at 236. The second hat is inside the same group and is mirrored along with its wearer.
  art: () => [
    backdrop([6, 20, 328, 264]),
    shadow(170, 290, 124),
    balloon([170, 36], ink.coral, 2),
    line(ink.coral, 5, 'M24 176l8-8M316 150l6 8'),
    line(ink.mint, 5, 'M44 44l9 5M176 200l-4 9'),
    line(ink.yellow, 5, 'M132 18l4 9M306 208l-9 5'),
    sparkle([204, 22], 1, ink.blue),
    person({
      skin: skins.tan,
      hair: ['ponytail', hairs.brown],
      eyes: 'glad',
      mouth: 'laugh',
      top: cloths.yellow,
      trousers: cloths.blue,
      neck: [100, 96],
      hip: [112, 168],
      nearArm: { elbow: [50, 132], wrist: [34, 100], hand: 'open', flip: true },
      farArm: { elbow: [148, 134], wrist: [164, 118], hand: 'grip' },
      nearLeg: { knee: [100, 238], ankle: [54, 238], foot: 70 },
      farLeg: { knee: [134, 220], ankle: [120, 273] },
    }),
    place([92, 53], { turn: -12 }, partyHat(ink.mint)),
    place(
      [340, 0],
      { flip: true },
      person({
        skin: skins.brown,
        hair: ['crop', hairs.dark],
        mouth: 'laugh',
        top: cloths.mint,
        shoes: ink.yellow,
        neck: [104, 92],
        hip: [98, 166],
        nod: -8,
        nearArm: { elbow: [54, 92], wrist: [44, 54], hand: 'point', flip: true },
        farArm: { elbow: [158, 132], wrist: [128, 156], hand: 'grip' },
        nearLeg: { knee: [84, 222], ankle: [62, 273] },
        farLeg: { knee: [136, 212], ankle: [124, 273] },
      }),
      place([104, 46], { turn: -6 }, partyHat(ink.coral)),
    ),
  ],
};
