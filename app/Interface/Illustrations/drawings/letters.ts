/*
 * Draws three scenes in which a person or a hand deals with an object: a written sheet, a small
 * figure and a pram. Objects are tied to the hands by matching coordinates only, so a changed
 * wrist needs the object moved as well. Later entries cover earlier ones.
 */
import {
  backdrop,
  box,
  cloths,
  type Drawing,
  fill,
  hairs,
  heart,
  ink,
  line,
  medallion,
  oval,
  person,
  place,
  ring,
  shadow,
  skins,
  sleevedHand,
  sparkle,
} from '../kit';

/** Somebody on the ground, deep in a letter. */
export const LetterReader: Drawing = {
  width: 229,
  height: 208,
  // The sheet goes to person as holding, which leaves its place among the limbs to person. It is
  // still given in scene coordinates: around 140 102 it spans about x 120 to 160, where the wrists
  // at 122 and 148 meet it.
  art: () => [
    backdrop([8, 6, 212, 186]),
    shadow(116, 196, 92),
    person({
      skin: skins.tan,
      hair: ['short', hairs.dark],
      eyes: 'calm',
      top: cloths.blue,
      trousers: cloths.denim,
      neck: [84, 92],
      hip: [74, 174],
      nod: 12,
      nearArm: { elbow: [88, 142], wrist: [122, 120], bend: -6 },
      farArm: { elbow: [110, 136], wrist: [148, 116], bend: -6 },
      nearLeg: { knee: [134, 142], ankle: [150, 184] },
      farLeg: { knee: [148, 136], ankle: [174, 184] },
      holding: place(
        [140, 102],
        { turn: 10 },
        box(ink.white, -20, -27, 40, 50, 3),
        line(ink.azure, 2.6, 'M-12-16H10M-12-8H12M-12 0H6'),
        heart([6, 12], 0.4),
      ),
    }),
    sparkle([184, 58], 1.1),
    sparkle([40, 52], 0.8, ink.coral),
  ],
};

/** A hand that puts a small figure where it belongs. */
export const HeldFigure: Drawing = {
  width: 200,
  height: 200,
  // The figure follows the medallion and so lies over the pointing hand.
  art: () => [
    medallion(
      'mint',
      place([84, 118], { turn: 82 }, sleevedHand('point', skins.fair, ink.teal, 90)),
    ),
    place(
      [152, 96],
      { turn: 8 },
      oval(ink.coral, 0, -20, 9),
      fill(ink.coral, 'M-11-8Q0-14 11-8L15 22Q0 28-15 22Z'),
      line(ink.coral, 5, 'M-6 24V40M6 24V40M-11-4L-20 8M11-4L20 8'),
    ),
    sparkle([178, 48], 1.1),
    sparkle([60, 40], 0.8, ink.blue),
  ],
};

/** Somebody on a walk with a pram. */
export const PramWalk: Drawing = {
  width: 220,
  height: 230,
  // The handle starts at 106 116, by the wrists. The hood fills x 159 to 196, so the two
  // skin-coloured strokes rise from the open half.
  art: () => [
    backdrop([8, 10, 204, 200]),
    shadow(112, 220, 96),
    person({
      skin: skins.fair,
      hair: ['bun', hairs.brown],
      top: cloths.teal,
      trousers: cloths.mint,
      neck: [62, 66],
      hip: [58, 140],
      nearArm: { elbow: [72, 112], wrist: [108, 118] },
      farArm: { elbow: [86, 108], wrist: [112, 114] },
      nearLeg: { knee: [50, 172], ankle: [32, 204], foot: 14 },
      farLeg: { knee: [76, 170], ankle: [84, 208] },
    }),
    line(ink.navy, 5, 'M106 116L128 138'),
    fill(ink.blue, 'M122 136H196Q196 178 159 178Q122 178 122 136Z'),
    fill(ink.azure, 'M159 136V98Q196 98 196 136Z'),
    line(skins.fair.base, 7, 'M136 134L132 112M148 134L150 110'),
    ring(ink.navy, 5, 138, 198, 13),
    ring(ink.navy, 5, 180, 198, 13),
    line(ink.navy, 4, 'M142 176L138 186M176 176L180 186'),
    sparkle([178, 54], 1.1),
    heart([150, 88], 0.6, 12),
  ],
};
