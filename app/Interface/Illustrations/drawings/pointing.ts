/*
 * Makes one standing figure in three versions that differ only in the far arm, the one argument of
 * pointing.
 */
import {
  backdrop,
  cloths,
  type Drawing,
  hairs,
  ink,
  leaves,
  person,
  type Pose,
  shadow,
  skins,
  sparkle,
} from '../kit';

/** Somebody who shows the way to where there is something to do. */
const pointing = (farArm: Pose['farArm']): Drawing => ({
  width: 240,
  height: 290,
  // Both ankles, at y 263, stand 17 above the shadow at 280.
  art: () => [
    backdrop([4, 20, 232, 250]),
    shadow(120, 280, 84),
    leaves([44, 280], 0.9),
    person({
      skin: skins.brown,
      hair: ['short', hairs.dark],
      top: cloths.sky,
      trousers: cloths.denim,
      shoes: ink.mint,
      neck: [112, 70],
      hip: [112, 146],
      nearArm: { elbow: [70, 112], wrist: [86, 142], hand: 'grip', flip: true },
      farArm,
      nearLeg: { knee: [102, 206], ankle: [98, 263] },
      farLeg: { knee: [128, 206], ankle: [132, 263] },
    }),
    sparkle([42, 96], 1.2, ink.mint),
  ],
});

/**
 * y grows downwards, so a wrist at 38 with the elbow at 78 raises the arm, and 160 with 118 lowers
 * it.
 */
export const PointingUp = pointing({ elbow: [166, 78], wrist: [194, 38], hand: 'point' });
export const PointingDown = pointing({ elbow: [162, 118], wrist: [190, 160], hand: 'point' });
export const Standing = pointing({ elbow: [146, 116], wrist: [140, 154] });
