import { accessories } from './accessories';
import { backgrounds } from './backgrounds';
import { bodies } from './bodies';
import { eyes } from './eyes';
import { facialHair } from './facialHair';
import { glasses } from './glasses';
import { haircuts } from './haircuts';
import { headShapes, lips } from './headShapes';
import type { Piece, Switchable } from './piece';

interface Drawn {
  pieces: Piece[];
  /** What it leaves out of the whole avatar. */
  disable?: Switchable[];
  /** Whether it widens with the head. */
  widens?: boolean;
  /** Its cell in the picker shows the shoulders, not the face. */
  isLow?: boolean;
  /** Of a head: by how much hair, beards and the hijab widen for it. */
  haircutTransform?: number;
  /** Of a beard: by how much the mouth moves down. */
  lipsTransform?: number;
  /** An avatar made at random gets no beard beside it. */
  disableFacialHairInRandom?: boolean;
}

export interface Part extends Drawn {
  /** Avatars are stored with it. */
  partName: string;
}

type Family = [Part, ...Part[]];

const family = (drawings: Record<string, Drawn>, shared: Partial<Drawn> = {}) =>
  Object.entries(drawings).map(([partName, part]) => ({ partName, ...shared, ...part })) as Family;

/**
 * All parts, in the order in which they are painted on one layer. Within a family they stand as in
 * the picker, and the first is the one of an avatar that has not chosen.
 */
export const parts = {
  background: family(backgrounds),
  body: family(bodies, { isLow: true }),
  headShape: family(headShapes),
  eyes: family(eyes),
  lips: family(lips),
  haircut: family(haircuts, { widens: true }),
  facialHair: family(facialHair, { widens: true }),
  glasses: family(glasses),
  accessory: family(accessories),
};

export type PartType = keyof typeof parts;

export const partTypes = Object.keys(parts) as PartType[];
