/*
 * Checks the illustrations and covers without stored pictures to compare with. `painted` renders a
 * drawing with a margin around its box and counts solid pixels on either side of the edge:
 * illustrations should have none outside, square covers must have some. Another test searches the
 * SVG text itself.
 */
import { Resvg } from '@resvg/resvg-js';
import * as illustrations from '../../app/Interface/Illustrations/drawings';
import { cover, coverPatterns } from '../../app/Interface/Illustrations/drawings/covers';
import type { Drawing } from '../../app/Interface/Illustrations/kit';
import { svgDocument, toSvg } from './toSvg';

const MARGIN = 20;

/** How many pixels are painted solidly inside the drawing's box, and in a margin around it. */
function painted({ width, height, art }: Drawing) {
  const viewBox = `${-MARGIN} ${-MARGIN} ${width + 2 * MARGIN} ${height + 2 * MARGIN}`;
  const svg = svgDocument(viewBox, toSvg(art()));
  const { pixels, width: row } = new Resvg(svg, { font: { loadSystemFonts: false } }).render();
  const count = { inside: 0, outside: 0 };
  for (let pixel = 0; pixel < pixels.length / 4; pixel++) {
    // Only full opacity counts, so a smoothed edge that spills over the box is no cut.
    if (pixels[pixel * 4 + 3] !== 255) continue;
    const [x, y] = [(pixel % row) - MARGIN, Math.floor(pixel / row) - MARGIN];
    count[x >= 0 && x < width && y >= 0 && y < height ? 'inside' : 'outside']++;
  }
  return count;
}

test('no illustration is cut off by its box, but for the hands that reach in from a corner', () => {
  const cutOff = Object.entries(illustrations)
    .filter(([, drawing]) => painted(drawing).outside > 0)
    .map(([name]) => name);
  // The list must match exactly: a hand that no longer crosses its box fails the test too.
  expect(cutOff.sort()).toEqual(['ThumbsUp', 'WavingHandDots', 'WavingHandYellow']);
});

test('no outline has a point that could not be worked out', () => {
  // A failed calculation would end up in the SVG text as one of these words.
  const broken = Object.entries(illustrations)
    .filter(([, drawing]) => /NaN|undefined/.test(toSvg(drawing.art())))
    .map(([name]) => name);
  expect(broken).toEqual([]);
});

test('every square cover fills its box and runs past it', () => {
  for (const index of coverPatterns.keys()) {
    const { inside, outside } = painted(cover(index, 'square'));
    // All 256 × 256 = 65,536 pixels must be solid. The index is there to name the cover in a
    // failure.
    expect({ index, inside, runsPast: outside > 0 }).toEqual({
      index,
      inside: 256 ** 2,
      runsPast: true,
    });
  }
});
