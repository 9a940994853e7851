/*
 * Drawings of people sitting or standing with things in their hands. Where something has to lie
 * between an arm and the body, personParts gives the limbs one by one and the art function puts
 * them in order itself; elsewhere person lays out the whole figure, with the object passed as its
 * holding. Furniture and objects have fixed coordinates that match the hands, so they have to be
 * moved together.
 */
import {
  backdrop,
  box,
  cloths,
  fill,
  hairs,
  heart,
  ink,
  laptop,
  limb,
  line,
  medallion,
  mug,
  oval,
  person,
  personParts,
  place,
  pottedPlant,
  shadow,
  skins,
  soft,
  sparkle,
  speechBubble,
  type Drawing,
} from '../kit';

/**
 * Five sixths of 240 gives a default size of 200 by 200.
 */
export const Reading: Drawing = {
  width: 240,
  height: 240,
  zoom: 5 / 6,
  art() {
    // No far arm is given. The book hides that side, and the small oval at its right edge shows
    // the other hand, so its skin colour has to stay the same as the reader's.
    const reader = personParts({
      skin: skins.tan,
      hair: ['bun', hairs.dark],
      eyes: 'calm',
      top: cloths.yellow,
      trousers: cloths.blue,
      neck: [94, 102],
      hip: [92, 184],
      nod: 9,
      nearArm: { elbow: [84, 168], wrist: [118, 150], hand: 'flat', bend: -12 },
      nearLeg: { knee: [150, 168], ankle: [158, 208] },
      farLeg: { knee: [170, 140], ankle: [188, 208] },
    });
    // The hair goes behind the body, and the near arm comes after the book so that its hand lies
    // on the cover. Painted as one whole figure, she would be either all behind the book or all in
    // front of it.
    return [
      backdrop([2, 14, 236, 212]),
      shadow(122, 225, 104),
      fill(
        ink.coral,
        'M20 196C14 160 30 122 56 122C84 122 92 168 118 180C146 194 142 224 112 224H54C32 224 23 214 20 196Z',
      ),
      reader.hair,
      reader.farLeg,
      reader.nearLeg,
      reader.torso,
      reader.head,
      place(
        [144, 132],
        { turn: 8 },
        soft(ink.white, 1, 'M-25-26Q-10-28 0-17Q12-30 27-28V0H-25Z'),
        soft(ink.teal, 2, 'M-28-20L0-13V24L-28 17Z'),
        soft(ink.mint, 2, 'M2-13L30-22V15L2 24Z'),
        line(ink.white, 2.2, 'M9-5l14-4.5M9 2l9-3'),
        oval(skins.tan.base, 31, 4, 4.5, 7),
      ),
      reader.nearArm,
      sparkle([168, 70], 1.3),
      sparkle([192, 98], 0.8, ink.coral),
      sparkle([42, 74], 0.8, ink.blue),
    ];
  },
};

export const ManOnAComputer: Drawing = {
  width: 300,
  height: 260,
  art() {
    const typist = personParts({
      skin: skins.fair,
      hair: ['short', hairs.brown],
      glasses: ink.navy,
      top: cloths.mint,
      trousers: cloths.denim,
      neck: [98, 82],
      hip: [86, 162],
      nod: -3,
      nearArm: { elbow: [104, 140], wrist: [146, 128], bend: 14 },
      nearLeg: { knee: [154, 166], ankle: [134, 232] },
      farLeg: { knee: [166, 160], ankle: [172, 232] },
    });
    // The legs and torso come before the table top and the near arm after the laptop, which puts
    // the man behind the table with his hand over it. The top's upper edge is at y 138, where the
    // laptop and the mug stand too; the wrist is at 128, just above. Changing the table's height
    // means changing all of these.
    return [
      backdrop([6, 8, 288, 236]),
      shadow(152, 249, 130),
      line(ink.wood, 6, 'M68 186L56 246M104 186L112 246M214 146L206 246M262 146L274 246'),
      line(ink.coral, 13, 'M52 116L57 166Q59 182 76 182H114'),
      typist.farLeg,
      typist.nearLeg,
      typist.torso,
      typist.head,
      box(ink.amber, 122, 138, 162, 9, 4.5),
      laptop([178, 138]),
      typist.nearArm,
      mug([260, 138], ink.blue, 1.1),
      speechBubble([206, 48], ink.blue, heart([0, 0], 1, 0, ink.white)),
      sparkle([38, 66], 1.2),
    ];
  },
};

/**
 * The zoom brings the default width to 280 and the height to 160.
 */
export const WomanOnComputer: Drawing = {
  width: 315,
  height: 180,
  zoom: 280 / 315,
  art: () => [
    backdrop([14, 2, 288, 172]),
    shadow(158, 171, 140),
    pottedPlant([276, 170], 1.05),
    place([62, 132], { turn: -14 }, box(ink.yellow, -20, -40, 40, 76, 18)),
    person({
      skin: skins.brown,
      hair: ['curly', hairs.dark],
      top: cloths.coral,
      trousers: cloths.blue,
      shoes: ink.yellow,
      neck: [90, 72],
      hip: [102, 152],
      nod: 14,
      nearArm: { elbow: [90, 130], wrist: [124, 124], bend: 10 },
      nearLeg: { knee: [160, 146], ankle: [204, 158], foot: -72 },
      farLeg: { knee: [170, 140], ankle: [226, 156], foot: -66 },
      holding: laptop([150, 136], 0.95),
    }),
    speechBubble([196, 42], ink.mint, line(ink.white, 4, 'M-15-5H15M-15 5H4')),
  ],
};

/**
 * The figure is drawn around its neck at 0 0, then moved to 86 96 and enlarged by 1.35. The hip
 * ends up at 96 + 80 * 1.35 = 204, below the 200 units of the drawing, so she shows from the waist
 * up and needs no legs.
 */
export const DoctorWithCoffee: Drawing = {
  width: 200,
  height: 200,
  // Only the far arm is left to person; the near sleeve is the limb that opens the holding list.
  // The order of that list counts: the coat's front covers the sleeve's inner edge, the
  // stethoscope lies on the coat, and the last stroke, in the skin colour, lies across the mug
  // like a finger.
  art: () => [
    medallion(
      'mint',
      place(
        [86, 96],
        { scale: 1.35 },
        person({
          skin: skins.brown,
          hair: ['bun', hairs.dark],
          top: cloths.white,
          neck: [0, 0],
          hip: [0, 80],
          farArm: { elbow: [34, 62], wrist: [44, 36], hand: 'flat' },
          holding: [
            limb(
              ink.ice,
              [
                [-18, 16],
                [-36, 46],
                [-31, 84],
              ],
              [20, 15],
            ),
            soft(ink.white, 2, 'M-12 2Q-24 4-24 20L-22 84H-12Z'),
            fill(ink.teal, 'M-8 0Q0 16 8 0L12 1L0 34L-12 1Z'),
            line(
              ink.denim,
              2,
              'M-11 0C-15 10-13 18-11 24m-4 12c-3-16 11-16 9 0M11 0C16 8 16 16 15 24',
            ),
            oval(ink.denim, 15, 27, 4),
            oval(ink.sky, 15, 27, 2),
            line(ink.ice, 1.5, 'M0 34V80'),
            mug([47, 27], ink.coral, 1.15),
            line(skins.brown.base, 4.5, 'M39 30L42 19'),
          ],
        }),
      ),
    ),
  ],
};
