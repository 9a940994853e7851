/*
 * Turns a look into drawable art. Each part type is resolved to a part, the parts' pieces are
 * gathered and those switched off are dropped; the rest are sorted by layer and painted from the
 * look. Pieces on the same layer keep the order in which they were gathered. Thumbnails take the
 * same path with a single part, set on a grey figure where it needs one.
 */
import { type Art, place } from '@/Interface/Illustrations/kit/shapes';

import type { Look } from './colors';
import { type Part, parts, type PartType, partTypes } from './parts';
import { bodies } from './parts/bodies';
import { headShapes } from './parts/headShapes';
import type { Piece, Switchable } from './parts/piece';

/**
 * An unknown or missing name gives the first part of its type, so there is always something to
 * draw.
 */
export const getPart = (look: Look, type: PartType): Part =>
  parts[type].find(({ partName }) => partName === look[type]) ?? parts[type][0];

function drawn({ d, width, paint }: Piece, look: Look): Art {
  const color = typeof paint === 'string' ? paint : paint(look);
  // A piece with a width is a line, and one without, or with 0, a filled shape.
  return width ? { d, stroke: color, strokeWidth: width } : { d, fill: color };
}

/** What is not switched off, from the lowest layer up. */
const stacked = <Layered extends Piece>(pieces: Layered[], disabled: Switchable[] = []) =>
  pieces.filter(({ id }) => !id || !disabled.includes(id)).sort((a, b) => a.layer - b.layer);

/** The whole avatar on its canvas of 320 by 430, or only the parts of some types. */
export function composeParts(look: Look, types = partTypes): Art[] {
  const { haircutTransform: width = 1 } = getPart(look, 'headShape');
  const { lipsTransform = 0 } = getPart(look, 'facialHair');
  // Widens about x = 160, the middle of the canvas: at 1.24 that point lands on 1.24 * 160 - 38.4
  // = 160 again.
  const widened = `matrix(${width} 0 0 1 ${160 * (1 - width)} 0)`;

  // Asked of all part types, even when only some are drawn, so the figure alone lacks the same
  // pieces as the whole avatar.
  const disabled = partTypes.flatMap((type) => getPart(look, type).disable ?? []);
  const pieces = types.flatMap((type) => {
    const { pieces, widens } = getPart(look, type);
    const moved = type === 'lips' ? `translate(0 ${lipsTransform})` : undefined;
    return pieces.map((piece) => ({ ...piece, transform: widens ? widened : moved }));
  });
  return stacked(pieces, disabled).map(({ transform, ...piece }) => ({
    transform,
    art: drawn(piece, look),
  }));
}

/** The person alone, on nothing. */
export const composeFigure = (look: Look) =>
  composeParts(
    look,
    partTypes.filter((type) => type !== 'background'),
  );

const inGrey = (pieces: Piece[]) =>
  pieces.map((piece) => ({ ...piece, paint: piece.id === 'Head' ? '#ddd' : '#ccc' }));

/**
 * Made once and shared by all thumbnails, as the grey does not depend on the look.
 */
const greyHead = inGrey(headShapes.HeadShape2.pieces);
const greyBody = inGrey(bodies.Body1.pieces);

/** What a part is shown on in the picker. */
function stand(type: PartType, { isLow }: Part) {
  if (type === 'background' || type === 'headShape') return [];
  return type === 'accessory' && isLow ? [...greyBody, ...greyHead] : greyHead;
}

/** A part in the picker, in a cell of 48 by 48. */
export function drawThumbnail(type: PartType, part: Part, look: Look): Art {
  const own = part.pieces.map(({ inPicker, ...piece }) => ({
    ...piece,
    paint: inPicker ?? piece.paint,
  }));
  const art = stacked([...stand(type, part), ...own], part.disable).map((piece) =>
    drawn(piece, look),
  );
  // 320 * 0.15 fills the 48 exactly. The height comes to 64.5, and the shift of 8.25 cuts as much
  // off the top as off the bottom.
  if (type === 'background') return place([0, -8.25], { scale: 0.15 }, art);
  // The middle of the canvas lands at 160 * 0.17412 - 3.858 = 24, half the cell. A low part is
  // moved further up to come into view.
  return place([-3.858, part.isLow ? -22.315 : -2.814], { scale: 0.17412 }, art);
}
