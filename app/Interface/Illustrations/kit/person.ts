import { ink } from './colors';
import { hand, type HandPose } from './hand';
import { hairBehind, head, type Looks } from './head';
import { heading, limb, xy, type Bones } from './outlines';
import { box, fill, line, place, within, type Art, type Point } from './shapes';

// A standing person is about 250 units tall and faces right; mirror the whole to face left.

export type Cloth = readonly [color: string, shade: string];

export const cloths = {
  blue: [ink.blue, ink.blueShade],
  denim: [ink.denim, ink.denimShade],
  sky: ['#6CC8F7', ink.azure],
  mint: [ink.mint, ink.teal],
  teal: [ink.teal, ink.tealShade],
  coral: [ink.coral, ink.coralShade],
  yellow: [ink.yellow, ink.amber],
  white: [ink.white, ink.ice],
} satisfies Record<string, Cloth>;

type Arm = {
  elbow: Point;
  wrist: Point;
  hand?: HandPose;
  /** Degrees by which the hand bends away from the forearm's line. */
  bend?: number;
  /** Puts the thumb on the other side. */
  flip?: boolean;
};

type Leg = { knee: Point; ankle: Point; /** Degrees from flat. */ foot?: number; flip?: boolean };

export type Pose = Looks & {
  top: Cloth;
  trousers?: Cloth;
  shoes?: string;
  shortSleeves?: boolean;
  neck: Point;
  hip: Point;
  /** Degrees by which the head leans away from the spine's line. */
  nod?: number;
  /** "Near" is the side towards the viewer, the left one in the picture. */
  nearArm?: Arm;
  farArm?: Arm;
  nearLeg?: Leg;
  farLeg?: Leg;
};

const shifted = ([x, y]: Point): Point => [x + 3, y + 3];

const shoe = (color: string): Art => [
  fill(color, 'M-7 1Q0 5 6 0C9 6 16 6 21 9Q25 11 25 15H-9Q-10 7-7 1Z'),
  line(ink.white, 3, 'M-8 15.5H24'),
];

/** The layers of a person, for pictures that put something between them. */
export function personParts(pose: Pose) {
  const { skin, top, trousers = cloths.denim, shoes = ink.coral, neck, hip, nod = 0 } = pose;
  const lean = heading(hip, neck);
  const length = Math.hypot(hip[0] - neck[0], hip[1] - neck[1]);
  const [downX, downY] = [(hip[0] - neck[0]) / length, (hip[1] - neck[1]) / length];
  /** A point of the body, measured from the neck: across to the right, and down the spine. */
  const at = (across: number, down: number): Point => [
    neck[0] + across * downY + down * downX,
    neck[1] - across * downX + down * downY,
  ];
  const on = (across: number, down: number) => xy(at(across, down));

  const hem = length - 5;
  const torso =
    `M${on(-8, -1)}C${on(-19, 1)} ${on(-26, 6)} ${on(-26, 20)}` +
    `C${on(-26, 34)} ${on(-24, hem - 24)} ${on(-26, hem - 5)}Q${on(-26.5, hem)} ${on(-21, hem + 1)}` +
    `Q${on(0, hem + 6)} ${on(21, hem + 1)}Q${on(26.5, hem)} ${on(26, hem - 5)}` +
    `C${on(24, hem - 24)} ${on(26, 34)} ${on(26, 20)}C${on(26, 6)} ${on(19, 1)} ${on(8, -1)}Z`;

  const depth = ([x, y]: Point) => (x - neck[0]) * downX + (y - neck[1]) * downY;
  const isSeated = ({ knee }: Leg) => depth(knee) < length + 25;

  const sleeve = (color: string, bones: Bones) =>
    limb(color, bones, [21, 14], { cut: pose.shortSleeves ? 0.34 : 0.96 });

  function arm(side: number, color: string, reach?: Arm): Art {
    if (!reach) return undefined;
    const { elbow, wrist, bend = 0, flip } = reach;
    const bones: Bones = [at(side * 17, 14), elbow, wrist];
    const turn = heading(elbow, wrist) + bend;
    return [
      // The shadow that sets an arm off from the body it lies on.
      side < 0 &&
        depth(elbow) > 30 &&
        within(torso, limb(top[1], [at(-16, 22), shifted(elbow), shifted(wrist)], [19, 14])),
      limb(skin.base, bones, [16, 9.6]),
      place(wrist, { turn, scale: 0.34, flip }, hand(reach.hand ?? 'flat', skin)),
      sleeve(color, bones),
    ];
  }

  function leg(side: number, color: string, stance?: Leg): Art {
    if (!stance) return undefined;
    const { knee, ankle, foot = 0, flip } = stance;
    const bones: Bones = [at(side * 10, length), knee, ankle];
    return [
      place(ankle, { turn: foot, flip }, box(skin.base, -5.5, -4, 11, 12, 4)),
      limb(skin.base, bones, [14, 11]),
      place(ankle, { turn: foot, flip }, shoe(shoes)),
      limb(color, bones, [30, 19], { cut: 0.97 }),
    ];
  }

  const onNeck = (art: Art) =>
    place(at(0, -6), { turn: lean + nod }, place([1, -16], { scale: 1.1 }, art));

  return {
    hair: onNeck(hairBehind(pose)),
    farArm: arm(1, top[1], pose.farArm),
    farLeg: leg(1, trousers[1], pose.farLeg),
    nearLeg: pose.nearLeg && [
      isSeated(pose.nearLeg) && place(hip, { turn: lean }, box(trousers[0], -25, -20, 44, 35, 16)),
      leg(-1, trousers[0], pose.nearLeg),
    ],
    torso: fill(top[0], torso),
    head: [
      place(
        neck,
        { turn: lean },
        fill(skin.base, 'M-7-14H7V-4Q7-1 10-.5C9 12-9 12-10-.5Q-7-1-7-4Z'),
        fill(skin.shade, 'M-7-12H7V-3Q7.5 2 4 3Q-3 2-7-5Z'),
      ),
      onNeck(head(pose)),
    ],
    nearArm: arm(-1, top[0], pose.nearArm),
  };
}

type Between = { /** Painted under the near arm: what the person holds. */ holding?: Art };

export function person({ holding, ...pose }: Pose & Between): Art {
  const { hair, farArm, farLeg, nearLeg, torso, head: face, nearArm } = personParts(pose);
  return [hair, farArm, farLeg, nearLeg, torso, face, holding, nearArm];
}
