/*
 * Describes one drawing as data, built from the shapes of the illustration kit: a phone, an
 * envelope with a heart and a speech bubble on a shared backdrop.
 */
import {
  backdrop,
  box,
  type Drawing,
  fill,
  heart,
  ink,
  line,
  place,
  shadow,
  soft,
  sparkle,
  speechBubble,
} from '@/Interface/Illustrations/kit';

/** The ways by which an invitation reaches people: by phone, by letter, by word of mouth. */
export const channels: Drawing = {
  width: 256,
  height: 160,
  // The phone and the envelope are drawn around zero and then placed: the phone's box runs from
  // -27 to 27 and -48 to 48, so it tilts about its middle.
  art: () => [
    backdrop([20, 4, 216, 148]),
    shadow(128, 148, 84),
    place(
      [84, 96],
      { turn: -10 },
      box(ink.denim, -27, -48, 54, 96, 9),
      box(ink.white, -22, -38, 44, 72, 4),
      box(ink.mint, -16, -30, 24, 12, 5),
      box(ink.blue, -6, -12, 22, 12, 5),
      box(ink.mint, -16, 6, 28, 12, 5),
      line(ink.ice, 3, 'M-5 41H5'),
    ),
    place(
      [162, 110],
      { turn: 6 },
      box(ink.yellow, -44, -29, 88, 58, 6),
      fill(ink.amber, 'M-42 26L-8-2H8L42 26Z'),
      soft(ink.peach, 2, 'M-41-26H41L4 4Q0 7-4 4Z'),
      heart([0, -8], 1.1),
    ),
    speechBubble([150, 42], ink.coral, line(ink.white, 5, 'M-13-4H13M-13 6H5')),
    sparkle([44, 50], 1.2),
    sparkle([214, 66], 1),
  ],
};
