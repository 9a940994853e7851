import { loop } from '@/Interface/Illustrations/kit/outlines';
import { ovalPath, type Point } from '@/Interface/Illustrations/kit/shapes';

import { getFacialHairColor, getHairColor, getSkinTone, type Look } from '../colors';

export type Paint = string | ((look: Look) => string);

/** What one part may switch off in others. */
export type Switchable =
  'Body' | 'Haircut' | 'Neck' | 'Ears' | 'Head' | 'Nose' | 'NeckLine' | 'FaceMarks' | 'Marks';

/** One colour of a part, on a canvas of 320 by 430 whose face is centred on x = 160. */
export interface Piece {
  /** Higher ones cover lower ones, whichever parts they belong to. */
  layer: number;
  paint: Paint;
  d: string;
  /** Draws the outline as a line of this width. */
  width?: number;
  id?: Switchable;
  /** The paint in the picker, where it differs. */
  inPicker?: Paint;
}

export const skin: Paint = (look) => getSkinTone(look).primary;
export const skinShade: Paint = (look) => getSkinTone(look).secondary;
export const features: Paint = (look) => getSkinTone(look).foreground;
export const hair: Paint = (look) => getHairColor(look).primary;
export const lightHair: Paint = (look) => getHairColor(look).secondary;
export const beard: Paint = (look) => getFacialHairColor(look).primary;
export const lightBeard: Paint = (look) => getFacialHairColor(look).secondary;

/** Reads points such as "97,130! 88,104", of which the marked one is a corner. */
const points = (text: string): Point[] =>
  text.split(' ').flatMap((word) => {
    const [x = 0, y = 0] = word.split(',').map(parseFloat);
    const point: Point = [x, y];
    return word.endsWith('!') ? [point, point] : [point];
  });

const across = ([x, y]: Point): Point => [320 - x, y];

/** The points of the right half, and then those of the left half back to the start. */
const bothSides = (half: Point[]) => [...half, ...half.map(across).reverse()];

export const smooth = (outline: string) => loop(points(outline));

export const mirrored = (outline: string) => loop(points(outline).map(across));

/** A shape of which the right half is given. */
export const symmetric = (half: string) => loop(bothSides(points(half)));

/** A band from one side of the face to the other, of which the right half is given. */
export const band = (outer: string, inner: string) =>
  loop([...bothSides(points(outer)), ...bothSides(points(inner)).reverse()]);

/** Curls such as "110,62,16 132,46,17,20": circles and ovals that run into each other. */
export const curls = (ovals: string) =>
  ovals
    .split(' ')
    .map((oval) => {
      const [x = 0, y = 0, ...radii] = oval.split(',').map(parseFloat);
      return ovalPath(x, y, radii[0] ?? 0, radii[1]);
    })
    .join('');
