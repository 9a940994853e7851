/*
 * Sets drawings into a grid as nested SVGs, writes the names below them and turns the whole into
 * one PNG. Positions follow from the index alone, row by row.
 */
import type { Drawing } from '../../app/Interface/Illustrations/kit';
import { svgToPng } from '../lib/svgToPng';
import { svgDocument, toSvg } from './toSvg';

const GAP = 12;
const CAPTION = 16;

export type Sheet = {
  drawings: [name: string, drawing: Drawing][];
  columns: number;
  cell: [width: number, height: number];
};

/** A PNG of drawings with their names, each fitted into its cell. */
export function contactSheet({ drawings, columns, cell: [width, height] }: Sheet, ground: string) {
  const [across, down] = [width + GAP, height + CAPTION + GAP];
  const cells = drawings.map(([name, drawing], index) => {
    // The smaller ratio keeps the proportions: 320 × 344 in a cell of 180 × 194 is scaled by
    // 0.5625 to 180 × 193.5.
    const scale = Math.min(width / drawing.width, height / drawing.height);
    const x = GAP + (index % columns) * across;
    const y = GAP + Math.floor(index / columns) * down;
    return `<svg x="${x}" y="${y}" width="${drawing.width * scale}" height="${drawing.height * scale}"
      viewBox="0 0 ${drawing.width} ${drawing.height}">${toSvg(drawing.art())}</svg>
      <text x="${x}" y="${y + height + 13}" font-family="Figtree" font-size="12" fill="#888">${name}</text>`;
  });
  const rows = Math.ceil(drawings.length / columns);
  // A cell brings only the gap after it, so one more is added for the opposite edge.
  const viewBox = `0 0 ${columns * across + GAP} ${rows * down + GAP}`;
  return svgToPng(svgDocument(viewBox, cells.join('')), { background: ground });
}
