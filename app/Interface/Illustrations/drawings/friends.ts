/*
 * Draws scenes of people, and one of two cats, whose shapes are put together when art is called.
 * Simple scenes pose whole figures around a local origin, then move, scale and mirror them. The
 * two hug scenes ask personParts for separate body parts instead, because their layers interleave
 * in a way whole figures could not. Order in a list is paint order, so what stands in front comes
 * last.
 */
import {
  backdrop,
  box,
  cloths,
  cloud,
  fill,
  hairs,
  hand,
  heart,
  ink,
  line,
  medallion,
  oval,
  ovalPath,
  person,
  personParts,
  place,
  shadow,
  skins,
  sparkle,
  speechBubble,
  vignette,
  within,
  type Art,
  type Drawing,
  type Looks,
  type Point,
  type Pose,
} from '../kit';
import { cat } from './cats';

/** Head and shoulders with the neck at the origin. */
const bust = (looks: Looks & Pick<Pose, 'top' | 'nod'>) =>
  person({
    neck: [0, 0],
    hip: [0, 130],
    nearArm: { elbow: [-30, 50], wrist: [-28, 130] },
    farArm: { elbow: [30, 50], wrist: [28, 130] },
    ...looks,
  });

/**
 * The bust's neck sits 18 below the centre and its size is scaled by 0.9, so the hip falls at 18 +
 * 130 * 0.9 = 135, far beyond the radius of 44; within keeps the figure to the disc. The flip
 * turns disc and bust together.
 */
const portrait = (
  at: Point,
  scale: number,
  ground: string,
  looks: Parameters<typeof bust>[0],
  flip = false,
) =>
  place(
    at,
    { scale, flip },
    oval(ground, 0, 0, 44),
    within(ovalPath(0, 0, 44), place([0, 18], { scale: 0.9 }, bust(looks))),
  );

/**
 * Reflects about x = 0, so it suits only art whose middle line is x = 0: a wrist at -20 lands at
 * 20.
 */
const mirrored = (art: Art) => place([0, 0], { flip: true }, art);

const dots = [-13, 0, 13].map((x) => oval(ink.white, x, 0, 3.8));

export const TalkingHeads: Drawing = {
  width: 300,
  height: 173,
  art: () => [
    vignette(
      [8, 4, 284, 166],
      'sky',
      place(
        [82, 100],
        { scale: 1.25 },
        person({
          skin: skins.fair,
          hair: ['bob', hairs.red],
          mouth: 'laugh',
          top: cloths.blue,
          neck: [0, 0],
          hip: [-2, 80],
          nod: -5,
          nearArm: { elbow: [-34, 46], wrist: [-30, 80] },
          farArm: { elbow: [36, 60], wrist: [48, 32], hand: 'open', bend: 14 },
        }),
      ),
      place(
        [226, 100],
        { scale: 1.25, flip: true },
        bust({
          skin: skins.brown,
          hair: ['crop', hairs.dark],
          beard: true,
          top: cloths.yellow,
          nod: 5,
        }),
      ),
    ),
    place([140, 28], { scale: 0.9 }, speechBubble([0, 0], ink.coral, dots)),
    place(
      [160, 67],
      { scale: 0.72 },
      speechBubble([0, 0], ink.teal, heart([0, 0], 1.1, 0, ink.white), true),
    ),
  ],
};

/** Three friends with their arms around each other. */
export const BigHug: Drawing = {
  width: 280,
  height: 220,
  art() {
    const middle = personParts({
      skin: skins.brown,
      hair: ['crop', hairs.dark],
      eyes: 'glad',
      mouth: 'laugh',
      top: cloths.yellow,
      neck: [0, 0],
      hip: [0, 120],
    });
    // Both friends are posed on the left side, and the right one is reflected when painted. The
    // reach is the height of the near wrist, 56 and 76, which keeps the two arms from lying on one
    // another.
    const friend = (looks: Looks & Pick<Pose, 'top'>, reach: number) =>
      personParts({
        ...looks,
        eyes: 'calm',
        neck: [-47, 22],
        hip: [-56, 112],
        nod: 7,
        nearArm: { elbow: [-66, 82], wrist: [-20, reach] },
      });
    const left = friend({ skin: skins.fair, hair: ['long', hairs.red], top: cloths.blue }, 56);
    const right = friend({ skin: skins.tan, hair: ['bun', hairs.dark], top: cloths.coral }, 76);
    // A hand in the middle figure's skin colour, set on the left friend at x -72. Painted again
    // inside the reflected group, it lands on the right one at 72.
    const onShoulder = place(
      [-72, 28],
      { turn: 140, scale: 0.27, flip: true },
      hand('flat', skins.brown),
    );
    // The friends' hair goes over the middle torso but under the middle head. The left near arm
    // comes after everything of the right friend, so it crosses over that friend's arm.
    return [
      vignette(
        [6, 8, 268, 208],
        'sky',
        place(
          [140, 79],
          { scale: 1.25 },
          line(ink.amber, 16, 'M-60 30L-16 12H16L60 30'),
          box(ink.amber, -40, 30, 80, 100),
          middle.torso,
          left.hair,
          mirrored(right.hair),
          middle.head,
          left.torso,
          left.head,
          mirrored([right.torso, right.head, right.nearArm, onShoulder]),
          left.nearArm,
          onShoulder,
        ),
      ),
      heart([222, 26], 1.3, 16),
      heart([68, 34], 0.9, -16),
      sparkle([250, 92]),
    ];
  },
};

/** Hugging a heart, up on a cloud. */
export const BigHugCloud: Drawing = {
  width: 300,
  height: 200,
  art() {
    const {
      hair,
      torso,
      head: face,
      nearArm,
    } = personParts({
      skin: skins.tan,
      hair: ['long', hairs.dark],
      eyes: 'calm',
      top: cloths.blue,
      neck: [0, 0],
      hip: [0, 90],
      nod: 12,
      nearArm: { elbow: [-60, 68], wrist: [-31, 54] },
    });
    // Returns the art and its mirror image, so one arm and one hand posed at x -31 also serve x
    // 31.
    const bothSides = (art: Art) => [art, mirrored(art)];
    const puffs =
      'M62 194a20 20 0 0 1-2-40a26 26 0 0 1 48 12a30 22 0 0 1 44 4a30 22 0 0 1 42-2a27 27 0 0 1 50-12a19 19 0 0 1-2 38Z';
    // The heart is painted between the arms and the hands, so the hands seem to hold it. They
    // stand at the wrist given above, [-31, 54]; move both together. The cloud comes after the
    // body and hides the hip at 68 + 90 * 1.2 = 176. Its sky-coloured copy sits 6 lower than the
    // white one and shows as a rim.
    return [
      backdrop([14, 4, 272, 186]),
      oval(ink.yellow, 234, 56, 20),
      cloud([250, 72], 0.95),
      cloud([52, 70], 0.75),
      place(
        [150, 68],
        { scale: 1.2 },
        hair,
        torso,
        face,
        bothSides(nearArm),
        heart([0, 42], 3.7),
        bothSides(
          place(
            [-31, 54],
            { turn: 62, scale: 0.34 },
            hand('flat', skins.tan),
            box(ink.blue, -21, 0, 42, 20, 6),
          ),
        ),
      ),
      place([0, 4], {}, fill(ink.sky, puffs)),
      place([0, -2], {}, fill(ink.white, puffs)),
      sparkle([86, 34], 1.1),
      heart([204, 24], 0.7, 16),
    ];
  },
};

export const Brothers: Drawing = {
  width: 200,
  height: 200,
  art: () => [
    medallion(
      'sky',
      place(
        [68, 104],
        { scale: 1.4 },
        bust({ skin: skins.tan, hair: ['short', hairs.brown], top: cloths.blue, nod: 6 }),
      ),
      place(
        [132, 132],
        { scale: 1.25, flip: true },
        bust({
          skin: skins.tan,
          hair: ['crop', hairs.brown],
          mouth: 'laugh',
          eyes: 'glad',
          top: cloths.yellow,
          nod: 8,
        }),
      ),
    ),
  ],
};

export const DirectConnections: Drawing = {
  width: 260,
  height: 220,
  // The triangle's corners are the three portrait centres, so a moved portrait needs a moved
  // corner. It goes down first and the discs cover its ends.
  art: () => [
    backdrop([10, 8, 240, 206]),
    line(ink.azure, 3.5, 'M130 52L56 164H204Z'),
    portrait([130, 52], 1, ink.yellow, {
      skin: skins.brown,
      hair: ['curly', hairs.dark],
      top: cloths.blue,
    }),
    portrait([56, 164], 1, ink.mint, {
      skin: skins.fair,
      hair: ['short', hairs.brown],
      top: cloths.denim,
    }),
    portrait(
      [204, 164],
      1,
      ink.sky,
      { skin: skins.tan, hair: ['bob', hairs.dark], top: cloths.coral },
      true,
    ),
    heart([130, 130], 1.4),
  ],
};

export const PeopleComposition: Drawing = {
  width: 300,
  height: 200,
  // Rows run from back to front, with necks at y 76, then 126, then 138, so lower figures overlap
  // upper ones.
  art: () => [
    vignette(
      [6, 4, 288, 192],
      'mint',
      place(
        [108, 76],
        { scale: 1.05 },
        bust({
          skin: skins.fair,
          hair: ['bald', hairs.grey],
          glasses: ink.denim,
          top: cloths.teal,
        }),
      ),
      place(
        [192, 76],
        { scale: 1.05, flip: true },
        bust({ skin: skins.brown, hair: ['curly', hairs.dark], mouth: 'laugh', top: cloths.coral }),
      ),
      place(
        [64, 126],
        { scale: 1.05 },
        bust({ skin: skins.tan, hair: ['bun', hairs.brown], top: cloths.yellow }),
      ),
      place(
        [238, 126],
        { scale: 1.05, flip: true },
        bust({ skin: skins.tan, hair: ['short', hairs.dark], beard: true, top: cloths.sky }),
      ),
      place(
        [150, 138],
        { scale: 1.1 },
        bust({
          skin: skins.fair,
          hair: ['bob', hairs.red],
          eyes: 'glad',
          mouth: 'laugh',
          top: cloths.blue,
        }),
      ),
    ),
  ],
};

export const FriendsCat: Drawing = {
  width: 300,
  height: 200,
  // Only the art of a cat's drawing is used, not its size. The flipped cat's x axis runs left from
  // 148, the other's right from 152.
  art: () => [
    backdrop([10, 6, 280, 186]),
    shadow(150, 178, 132),
    place([148, 76], { flip: true, scale: 1.05 }, cat('DarkGreen').art()),
    place([152, 76], { scale: 1.05 }, cat('LightBlue').art()),
    heart([150, 62], 1.8),
  ],
};
