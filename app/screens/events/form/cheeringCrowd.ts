/*
 * Describes an illustration of 375 by 673 as data: tables of hands and faces along the edges, and
 * one cheering person low in the middle. `art` turns each table row into a placed piece from the
 * drawing kit when it is called, so moving a figure means editing its row and not the drawing
 * code.
 */
import {
  cloths,
  type Drawing,
  hairs,
  head,
  ink,
  type Looks,
  person,
  place,
  type Point,
  skins,
  sleevedHand,
} from '@/Interface/Illustrations/kit';

/**
 * After the position and the turn come exactly the arguments of `sleevedHand`, so a change to its
 * parameters shows up here as a type error.
 */
type Arm = [at: Point, turn: number, ...hand: Parameters<typeof sleevedHand>];

/**
 * A turn above 180 also mirrors the hand: 168 stays as it is, 186 is flipped. In this table the
 * flipped ones are just those in the right half, with x from 214 to 338.
 */
const arms: Arm[] = [
  [[84, 34], 168, 'open', skins.fair, ink.azure, 90],
  [[214, 18], 186, 'flat', skins.brown, ink.mint, 90],
  [[330, 96], 236, 'point', skins.tan, ink.blue, 110],
  [[44, 196], 74, 'thumb', skins.tan, ink.blue, 110],
  [[336, 262], 282, 'open', skins.fair, ink.mint, 110],
  [[36, 358], 102, 'open', skins.brown, ink.sky, 110],
  [[338, 440], 284, 'thumb', skins.fair, ink.azure, 120],
  [[28, 474], 76, 'point', skins.fair, ink.mint, 130],
];

/**
 * Faces are not mirrored; the sign of the turn tells the sides apart, positive at the left edge
 * and negative at the right.
 */
const faces: [at: Point, turn: number, looks: Looks][] = [
  [[14, 92], 28, { skin: skins.fair, hair: ['short', hairs.brown], eyes: 'glad', mouth: 'laugh' }],
  [[364, 182], -24, { skin: skins.brown, hair: ['crop', hairs.dark], eyes: 'glad' }],
  [[8, 286], 20, { skin: skins.tan, hair: ['bob', hairs.dark], mouth: 'laugh' }],
  [[368, 346], -18, { skin: skins.fair, hair: ['bun', hairs.red], eyes: 'glad' }],
];

/** Hands and faces reach in from all sides, and leave the middle free. */
export const cheeringCrowd: Drawing = {
  width: 375,
  height: 673,
  art: () => [
    faces.map(([at, turn, looks]) => place(at, { turn, scale: 1.9 }, head(looks))),
    arms.map(([at, turn, ...hand]) =>
      place(at, { turn, scale: 0.95, flip: turn > 180 }, sleevedHand(...hand)),
    ),
    place(
      [198, 580],
      { scale: 1.6 },
      person({
        skin: skins.fair,
        hair: ['curly', hairs.dark],
        eyes: 'glad',
        mouth: 'laugh',
        top: cloths.blue,
        neck: [0, 0],
        hip: [0, 110],
        nearArm: { elbow: [-46, 0], wrist: [-50, -42], hand: 'open' },
        farArm: { elbow: [46, 0], wrist: [52, -42], hand: 'open', flip: true },
      }),
    ),
  ],
};
