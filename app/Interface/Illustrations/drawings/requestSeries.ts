/*
 * Draws a series of request cards as plain shape data. `card` gives both kinds of card the same
 * body, and `seriesEnd` seats five of the series cards on a thread that a coral line cuts off.
 */
import { ink } from '../kit/colors';
import { box, faint, fill, line, oval, place, type Art, type Drawing } from '../kit/shapes';

export const STAGE = { width: 320, height: 160 };
export const CARD = { width: 48, height: 58 };

const card = (paper: string, top: string, mark: Art): Drawing => ({
  ...CARD,
  art: () => [
    box(paper, 0, 4, 48, 54, 9),
    fill(top, 'M0 19V13a9 9 0 0 1 9-9H39a9 9 0 0 1 9 9V19Z'),
    line(ink.denim, 4, 'M14 2V9M34 2V9'),
    mark,
  ],
});

export const requestCard = {
  inSeries: card(
    ink.ice,
    ink.blue,
    line(ink.blue, 2.6, 'M14 37a5 5 0 0 1 5-5H33l-4-4M34 39a5 5 0 0 1-5 5H15l4 4'),
  ),
  alone: card(ink.peach, ink.coral, [
    oval(ink.white, 24, 38, 12),
    line(ink.coral, 2.6, 'M24 31V38l5 3'),
  ]),
};

export const seriesThread: Drawing = {
  ...STAGE,
  art: () => [faint(0.25, box(ink.sky, 4, 76, 312, 78, 22)), line(ink.azure, 3, 'M56 118H264')],
};

const seat = (index: number) => place([8 + index * 64, 12], {}, requestCard.inSeries.art());

/** What was stays, and what would have come fades behind the line. */
export const seriesEnd: Drawing = {
  width: 320,
  height: 84,
  // The thread comes first so that the cards cover it. Seats start at 8 + index * 64: card 2 ends
  // at 136 + 48 = 184 and card 3 starts at 200, which leaves room for the line at 194.
  art: () => [
    line(ink.azure, 3, 'M32 46H194'),
    [0, 1, 2].map(seat),
    line(ink.coral, 5, 'M194 8V80'),
    faint(0.3, [3, 4].map(seat)),
  ],
};
