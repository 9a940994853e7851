import { ink, skins, type Skin } from './colors';
import { limb } from './outlines';
import { box, fill, line, type Art, type Point } from './shapes';

// A hand points up from its wrist at the origin, thumb to the left. It is 82 units long.

const finger = (skin: Skin, base: Point, joint: Point, tip: Point, width = 12) =>
  limb(skin.base, [base, joint, tip], [width, width - 2]);

const palm = (skin: Skin) =>
  fill(skin.base, 'M-13 6C-13-4-21-10-21-24L-20-44Q0-52 22-40C24-22 13-8 13 6Z');

const lifeLine = (skin: Skin) => line(skin.shade, 1.6, 'M-15-30Q-2-28-1-14');

// prettier-ignore
const poses = {
  open: (skin: Skin) => [
    palm(skin),
    finger(skin, [-14, -40], [-17, -56], [-20, -72]),
    finger(skin, [-3, -42], [-3, -60], [-3, -79]),
    finger(skin, [7.5, -41], [11, -57], [14, -73]),
    finger(skin, [16, -35], [23, -46], [29, -58], 11),
    limb(skin.base, [[-7, -12], [-26, -20], [-35, -40]], [20, 10.5]),
    lifeLine(skin),
  ],
  flat: (skin: Skin) => [
    palm(skin),
    finger(skin, [-14, -40], [-14, -56], [-13, -72], 12.5),
    finger(skin, [-4, -42], [-4, -60], [-3, -78], 12.5),
    finger(skin, [6, -41], [6, -57], [6.5, -73], 12.5),
    finger(skin, [16, -35], [16, -48], [15.5, -62], 12.5),
    limb(skin.base, [[-7, -12], [-25, -22], [-29, -44]], [20, 10.5]),
    line(skin.shade, 1.4, 'M-8.2-71V-50M1.6-72V-50M11-62V-47'),
  ],
  point: (skin: Skin) => [
    palm(skin),
    finger(skin, [-14, -40], [-14.5, -60], [-15, -82], 13),
    finger(skin, [-3, -36], [-3, -44], [-3, -53], 13),
    finger(skin, [7, -34], [7, -42], [7, -50], 13),
    finger(skin, [16.5, -32], [17, -38], [17, -45], 12),
    limb(skin.base, [[-7, -12], [-25, -20], [-31, -40]], [20, 10.5]),
    line(skin.shade, 1.4, 'M-8.3-52V-43M2.2-50V-41M12.2-46V-38'),
  ],
  grip: (skin: Skin) => [
    fill(skin.base, 'M-13 6C-13-4-20-12-20-26C-20-46-12-54 2-54S23-44 23-30C23-16 13-8 13 6Z'),
    limb(skin.base, [[-6, -12], [-24, -22], [-25, -42]], [20, 12]),
    line(skin.shade, 2, 'M-6-52V-41M4-53V-41M13-49V-39'),
  ],
  /** A fist seen from the side, made to be turned a quarter so that the thumb points up. */
  thumb: (skin: Skin) => [
    fill(skin.base, 'M-13 6C-13-2-19-6-21-16L-19-44H22C25-24 22-8 13-1V6Z'),
    limb(skin.base, [[-6, -17], [-28, -29], [-46, -26]], [25, 13]),
    box(skin.base, -21, -56, 12, 30, 6),
    box(skin.base, -10, -57, 12, 30, 6),
    box(skin.base, 1, -55, 12, 30, 6),
    box(skin.base, 11.5, -51, 11.5, 26, 5.7),
    line(skin.shade, 1.6, 'M-9.5-51V-38M1.5-50V-37M12.2-46V-36'),
  ],
};

export type HandPose = keyof typeof poses;

export const hand = (pose: HandPose, skin: Skin = skins.fair): Art => poses[pose](skin);

/** A hand on a forearm in a sleeve that reaches `length` below the wrist. */
export const sleevedHand = (pose: HandPose, skin: Skin, sleeve: string, length = 70): Art => [
  hand(pose, skin),
  box(skin.base, -13, 0, 26, 14),
  fill(sleeve, `M-17 16H17C23 26 24 40 24 ${length}H-24C-24 40-23 26-17 16Z`),
  // White would vanish on a card.
  box(ink.ice, -17.5, 8, 35, 10, 3),
];
