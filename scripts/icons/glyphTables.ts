/*
 * Builds the glyph data from the drawings in the mapping: a drawing becomes a glyph, and each of
 * its paths is compacted. This runs once, on import. Key order is carried over from the mapping,
 * which matters for the variants.
 */
import type { Glyph } from '../../app/Interface/Icons/types';
import { debug, legacy, plain, unmarked, varied, type Drawing } from './mapping';
import { compact } from './paths';

const mapValues = <From, To>(table: Record<string, From>, change: (value: From) => To) =>
  Object.fromEntries(Object.entries(table).map(([key, value]) => [key, change(value)]));

const toGlyph = (drawing: Drawing): Glyph =>
  mapValues(typeof drawing === 'string' ? { stroke: drawing } : drawing, compact);

const toGlyphs = (drawings: Record<string, Drawing>) => mapValues(drawings, toGlyph);

/** The content of the app's `glyphs.json`. */
export const glyphTables = {
  plain: toGlyphs(plain),
  varied: mapValues(varied, toGlyphs),
  unmarked: toGlyphs(unmarked),
  legacy: toGlyphs(legacy),
  debug: toGlyphs(debug),
};
