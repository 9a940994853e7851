/*
 * Renders avatar parts and whole avatars to pixels and checks those instead of the path data.
 * `extent` measures where a part lies, and `holes` counts the ground enclosed by a figure; both
 * ask only whether a pixel is at least half opaque. The last test compares whole PNGs instead, to
 * find parts that cannot be told apart.
 */
import { Resvg } from '@resvg/resvg-js';

import type { Art } from '../../app/Interface/Illustrations/kit';
import { composeFigure, composeParts, drawThumbnail } from '../../app/screens/avatarStudio/compose';
import { parts, type PartType, partTypes } from '../../app/screens/avatarStudio/parts';
import { svgDocument, toSvg } from './toSvg';

/**
 * Parts may reach past the canvas: Haircut15 starts at y = -25. The view therefore starts 40 units
 * further out, and `extent` takes the margin off again.
 */
const MARGIN = 40;

/**
 * System fonts stay out, so the pixels do not depend on what the machine has installed. No other
 * size is asked for, as the callers count one pixel as one unit of the canvas.
 */
const render = (viewBox: string, art: Art) =>
  new Resvg(svgDocument(viewBox, toSvg(art)), { font: { loadSystemFonts: false } }).render();

/** The left, top, right and bottom of what is painted on the canvas and a little beyond it. */
function extent(art: Art) {
  const { pixels, width } = render(`${-MARGIN} ${-MARGIN} 400 510`, art);
  // Sets keep each column and row once. That leaves at most 400 and 510 values to spread into
  // `Math.min` and `Math.max`, not one for each of some 200,000 pixels.
  const [across, down]: [Set<number>, Set<number>] = [new Set(), new Set()];
  for (let pixel = 0; pixel < pixels.length / 4; pixel++) {
    // The fourth byte of a pixel is its opacity. Faint pixels of a smoothed edge do not count, or
    // they would widen the box.
    if ((pixels[pixel * 4 + 3] ?? 0) < 128) continue;
    across.add((pixel % width) - MARGIN);
    down.add(Math.floor(pixel / width) - MARGIN);
  }
  // The right and bottom edges lie behind the last painted pixel: when column 225 is the last, the
  // edge is 226. If nothing is painted, the results are infinite and match no box, so a misspelt
  // part or piece fails the test.
  return [Math.min(...across), Math.min(...down), Math.max(...across) + 1, Math.max(...down) + 1];
}

// Hair, beards and glasses of one drawing fit the head of another because all keep these places.
test.each([
  ['headShape', 'HeadShape1', 'Head', [94, 42, 226, 219]],
  ['headShape', 'HeadShape1', 'Ears', [82, 109, 238, 141]],
  ['headShape', 'HeadShape1', 'Neck', [124, 188, 196, 266]],
  ['headShape', 'HeadShape1', 'Nose', [148, 137, 172, 169]],
  ['headShape', 'HeadShape2', 'Head', [98, 42, 222, 219]],
  ['headShape', 'HeadShape2', 'Ears', [85, 109, 235, 147]],
  ['headShape', 'HeadShape2', 'Neck', [133, 202, 187, 266]],
  ['headShape', 'HeadShape2', 'Nose', [147, 131, 173, 164]],
  ['headShape', 'HeadShape3', 'Head', [93, 42, 227, 219]],
  ['headShape', 'HeadShape3', 'Ears', [76, 109, 244, 146]],
  ['headShape', 'HeadShape3', 'Neck', [127, 185, 193, 266]],
  ['headShape', 'HeadShape3', 'Nose', [145, 131, 175, 172]],
  ['headShape', 'HeadShape4', 'Head', [98, 42, 222, 219]],
  ['headShape', 'HeadShape4', 'Ears', [84, 113, 236, 144]],
  ['headShape', 'HeadShape4', 'Neck', [124, 192, 196, 266]],
  ['headShape', 'HeadShape4', 'Nose', [148, 136, 172, 167]],
  ['headShape', 'HeadShape5', 'Head', [92, 42, 228, 223]],
  ['headShape', 'HeadShape5', 'Ears', [83, 115, 237, 147]],
  ['headShape', 'HeadShape5', 'Neck', [125, 195, 195, 266]],
  ['headShape', 'HeadShape5', 'NeckLine', [141, 201, 179, 210]],
  ['headShape', 'HeadShape6', 'Head', [75, 43, 245, 230]],
  ['headShape', 'HeadShape6', 'Ears', [69, 108, 251, 139]],
  ['headShape', 'HeadShape6', 'Neck', [107, 188, 213, 255]],
  ['headShape', 'HeadShape6', 'NeckLine', [130, 207, 190, 215]],
  ['headShape', 'HeadShape6', 'FaceMarks', [113, 150, 207, 182]],
  ['headShape', 'HeadShape6', 'Marks', [130, 96, 190, 103]],
  ['lips', 'Lips1', undefined, [137, 179, 183, 191]],
  ['eyes', 'Eyes1', undefined, [130, 115, 190, 134]],
  ['eyes', 'Eyes2', undefined, [118, 102, 201, 133]],
  ['eyes', 'Eyes3', undefined, [116, 93, 204, 134]],
  ['eyes', 'Eyes4', undefined, [122, 102, 200, 134]],
  ['eyes', 'Eyes5', undefined, [120, 102, 200, 127]],
  ['facialHair', 'FacialHair2', undefined, [104, 146, 216, 196]],
  ['facialHair', 'FacialHair3', undefined, [122, 160, 198, 198]],
  ['facialHair', 'FacialHair4', undefined, [117, 154, 203, 178]],
  ['facialHair', 'FacialHair5', undefined, [111, 146, 209, 220]],
  ['facialHair', 'FacialHair6', undefined, [93, 110, 227, 249]],
  ['facialHair', 'FacialHair7', undefined, [93, 110, 227, 310]],
  ['glasses', 'Glasses2', undefined, [108, 106, 212, 154]],
  ['glasses', 'Glasses3', undefined, [107, 104, 213, 152]],
  ['glasses', 'Glasses4', undefined, [109, 106, 211, 144]],
  ['glasses', 'Glasses5', undefined, [105, 104, 215, 150]],
  ['glasses', 'Glasses7', undefined, [97, 98, 223, 152]],
  ['body', 'Body1', undefined, [49, 220, 271, 430]],
  ['body', 'Body2', undefined, [51, 226, 266, 430]],
  ['body', 'Body3', undefined, [46, 230, 274, 430]],
  ['body', 'Body4', undefined, [48, 223, 272, 430]],
  ['accessory', 'Accessory2', undefined, [45, 25, 275, 430]],
  ['accessory', 'Accessory3', undefined, [98, 220, 245, 375]],
  ['haircut', 'Haircut15', undefined, [16, -25, 304, 165]],
] as const)('%s %s %s lies where the others expect it', (type, name, id, box) => {
  const part = parts[type].find(({ partName }) => partName === name);
  // Without an id, all pieces of the part are measured together.
  const pieces = part?.pieces.filter((piece) => !id || piece.id === id) ?? [];
  // A piece with a width is a line, whose thickness counts towards the box. The colour does not
  // matter, only that it is opaque.
  const art = pieces.map(({ d, width }) =>
    width ? { d, stroke: 'black', strokeWidth: width } : { d, fill: 'black' },
  );
  // An edge may be off by 2.5 units. Edges that are near enough are replaced by the expected
  // number, so a failure shows measured numbers only where they are wrong. For an expected 94, a
  // measured 96 becomes 94 and passes, while 97 stays and fails.
  const near = (edge: number, side: number) => Math.abs(edge - (box[side] ?? NaN)) <= 2.5;
  expect(extent(art).map((edge, side) => (near(edge, side) ? box[side] : edge))).toEqual(box);
});

/** How many pixels of the ground show through a drawing, without a way round it. */
function holes(art: Art) {
  const { pixels, width, height } = render('-40 -40 400 270', art);
  const isOpen = Array.from({ length: width * height }, (_, at) => (pixels[at * 4 + 3] ?? 0) < 128);
  // A flood fill from the top left corner, which has to be ground. The loop also visits what is
  // pushed while it runs, so the list serves as the queue.
  const reached = [0];
  isOpen[0] = false;
  for (const at of reached) {
    // Only direct neighbours count: ground that touches the outside just at a corner is still a
    // hole. A step past the end of a row lands on the other side of a neighbouring row, which
    // joins the left and right margins. Above the first and below the last row there is nothing
    // open to find.
    for (const next of [at - width, at + width, at - 1, at + 1]) {
      if (isOpen[next]) reached.push(next);
      // Closed as soon as it is queued, so no pixel is queued twice.
      isOpen[next] = false;
    }
  }
  // What is still open was not reached from outside.
  return isOpen.filter(Boolean).length;
}

test('the background never shows between the hair and the head', () => {
  const looks = parts.headShape.flatMap(({ partName: headShape }) =>
    parts.haircut.map(({ partName: haircut }) => ({ headShape, haircut })),
  );
  // Up to five stray pixels are allowed. The pairs that have more appear by name in the failure.
  expect(looks.filter((look) => holes(composeFigure(look)) > 5)).toEqual([]);
});

test('no two parts look alike, on the avatar or in the picker', () => {
  // Everything but the part under test stays the same, so two equal pictures mean two equal parts.
  // When haircuts are tested, their names replace this one.
  const look = { hairColor: 2, facialHairColor: 2, haircut: 'Haircut12', bodyColor: 4 };
  // Counts the different pictures. They are compared as strings, because a set would take two
  // buffers with the same bytes for different ones.
  const seen = (
    type: PartType,
    draw: (part: (typeof parts)[PartType][number]) => Art,
    box: string,
  ) => new Set(parts[type].map((part) => render(box, draw(part)).asPng().toString('base64'))).size;
  for (const type of partTypes) {
    const count = parts[type].length;
    // The type stands on both sides only to name the culprit in a failure.
    expect({
      type,
      avatars: seen(
        type,
        ({ partName }) => composeParts({ ...look, [type]: partName }),
        '0 0 320 344',
      ),
      cells: seen(type, (part) => drawThumbnail(type, part, look), '0 0 48 48'),
    }).toEqual({ type, avatars: count, cells: count });
  }
});
