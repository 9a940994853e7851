/*
 * Describes one picture on a canvas of 300 by 230: a laughing person in the middle, a waving
 * friend on either side, and a sparkle and a heart above. The art is a function, so its shapes are
 * built when it is called and not when the module loads.
 */
import {
  cloths,
  type Drawing,
  hairs,
  heart,
  person,
  place,
  skins,
  sparkle,
  vignette,
} from '@/Interface/Illustrations/kit';

/**
 * Heights count downwards from the neck at 0, so a wrist at -12 is raised above it.
 */
const waving = { elbow: [38, 26], wrist: [46, -12], hand: 'open' } as const;
/**
 * The wrist at 110 hangs close to the hip, which is at 120.
 */
const resting = { elbow: [-32, 52], wrist: [-28, 110] } as const;

/** Three people who look forward to something. */
export const gatheringFriends: Drawing = {
  width: 300,
  height: 230,
  // The friends stand 66 to either side of the middle at 150.
  art: () => [
    vignette(
      [6, 20, 288, 206],
      'sky',
      place(
        [150, 96],
        { scale: 1.2 },
        person({
          skin: skins.brown,
          hair: ['curly', hairs.dark],
          eyes: 'glad',
          mouth: 'laugh',
          top: cloths.yellow,
          neck: [0, 0],
          hip: [0, 120],
          nearArm: resting,
          farArm: { elbow: [32, 52], wrist: [28, 110] },
        }),
      ),
      place(
        [84, 126],
        { scale: 1.2, flip: true },
        person({
          skin: skins.fair,
          hair: ['long', hairs.red],
          top: cloths.blue,
          neck: [0, 0],
          hip: [0, 120],
          nod: -4,
          nearArm: resting,
          farArm: waving,
        }),
      ),
      place(
        [216, 126],
        { scale: 1.2 },
        person({
          skin: skins.tan,
          hair: ['short', hairs.dark],
          beard: true,
          eyes: 'glad',
          top: cloths.mint,
          neck: [0, 0],
          hip: [0, 120],
          nod: -4,
          nearArm: resting,
          farArm: waving,
        }),
      ),
    ),
    sparkle([104, 34]),
    heart([196, 30], 0.9, 12),
  ],
};
