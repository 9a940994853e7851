/*
 * Renders the glyph tables as one PNG grid of named cells. `contactSheet` flattens the tables into
 * name and glyph pairs, naming a variant `icon.variant`, and `cell` places each pair by its index
 * alone. The grid grows downwards in rows of 18.
 */
import type { Glyph } from '../../app/Interface/Icons/types';
import { svgToPng } from '../lib/svgToPng';
import type { glyphTables } from './glyphTables';

const COLUMNS = 18;
const CELL = { width: 48, height: 40 };
const INK = '#1c1c1c';
const PAPER = '#fff';

function cell([name, { stroke, solid, fill, cut }]: [string, Glyph], index: number) {
  // Centres the 24-unit glyph in its 48-unit column: index 20 is column 2, row 1, so x = 96 + 24 -
  // 12 = 108 and y = 40 + 4 = 44.
  const x = (index % COLUMNS) * CELL.width + CELL.width / 2 - 12;
  const y = Math.floor(index / COLUMNS) * CELL.height + 4;
  const path = (d: string | undefined, paint: string) => (d ? `<path d="${d}" ${paint}/>` : '');
  // Paint order matters: the cut is drawn in paper colour over the solid, and the stroke comes
  // last so that no cut covers it.
  return `<g transform="translate(${x} ${y})">
    <rect width="24" height="24" fill="#f6f6f6"/>
    ${path(solid, `fill="${INK}" stroke="${INK}"`)}${path(fill, `fill="${INK}"`)}
    ${path(cut, `stroke="${PAPER}"`)}${path(stroke, `stroke="${INK}"`)}
    <text x="12" y="31" fill="#666">${name}</text>
  </g>`;
}

/** A PNG of every glyph with its name, to see whether a new one fits the set. */
export function contactSheet({ plain, varied, legacy, debug }: typeof glyphTables) {
  const variants = Object.entries(varied).flatMap(([icon, glyphs]) =>
    Object.entries(glyphs).map(([variant, glyph]): [string, Glyph] => [
      `${icon}.${variant}`,
      glyph,
    ]),
  );
  const cells = [...Object.entries(plain), ...variants, ...Object.entries({ ...legacy, ...debug })];
  const height = Math.ceil(cells.length / COLUMNS) * CELL.height;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${COLUMNS * CELL.width} ${height}"
    fill="none" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"
    font-family="Figtree" font-size="4" text-anchor="middle">${cells.map(cell).join('')}</svg>`;
  return svgToPng(svg, { background: PAPER, fitTo: { mode: 'zoom', value: 2.25 } });
}
