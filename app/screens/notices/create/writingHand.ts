/*
 * Composes a drawing of a sheet of paper, a pen and a sleeved hand from the shapes of the
 * illustration kit.
 */
import {
  backdrop,
  box,
  type Drawing,
  fill,
  ink,
  line,
  place,
  skins,
  sleevedHand,
} from '@/Interface/Illustrations/kit';

/**
 * The sand sheet has the size of the white one but sits 4 further right and 5 lower, so it shows
 * as an edge on two sides.
 */
const paper = [
  box(ink.sand, -74, -90, 156, 190, 10),
  box(ink.white, -78, -95, 156, 190, 10),
  line(ink.sky, 6, 'M-54-64H54M-54-42H30'),
  line(ink.navy, 4, 'M-54-10q8-14 14 0t14 0t14 0t14 0t14 0t14 0M-54 20q8-14 14 0t14 0t14 0'),
];

/** Its tip is the origin. */
const pen = [
  fill(ink.amber, 'M0 0L-7-20H7Z'),
  fill(ink.navy, 'M0 1L-3-8H3Z'),
  box(ink.coral, -7, -128, 14, 109, 3),
  box(ink.navy, -7, -134, 14, 16, 4),
];

export const writingHand: Drawing = {
  width: 334,
  height: 289,
  // The order counts: what comes later covers what came before, so the hand lies over the pen and
  // the pen over the paper.
  art: () => [
    backdrop([8, 10, 318, 266]),
    place([146, 138], { turn: -10 }, paper),
    place([142, 158], { turn: 42 }, pen),
    place([222, 166], { turn: -44, scale: 1.25 }, sleevedHand('grip', skins.tan, ink.blue, 84)),
  ],
};
