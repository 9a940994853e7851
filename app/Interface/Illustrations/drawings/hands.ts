/*
 * Draws gestures by placing sleeved hands on a medallion, on a vignette or on neither. The turn,
 * flip and scale given to place set the pose, so the same open hand serves a high five, a wave and
 * raised hands. Sparkles and rays are listed after the hands and outside the ground's own group,
 * which paints them on top.
 */
import {
  box,
  faint,
  fill,
  heart,
  ink,
  line,
  mapPin,
  medallion,
  oval,
  ovalPath,
  place,
  rays,
  skins,
  sleevedHand,
  sparkle,
  vignette,
  within,
  type Drawing,
} from '../kit';

export const HighFive: Drawing = {
  width: 250,
  height: 150,
  // The flipped hand at x 158 and the other at 94 lean towards each other, and the rays at 127
  // mark where they meet, so shift all three together.
  art: () => [
    vignette(
      [22, 6, 206, 140],
      'sky',
      place(
        [158, 108],
        { turn: -16, flip: true, scale: 0.9 },
        sleevedHand('open', skins.brown, ink.yellow, 90),
      ),
      place([94, 110], { turn: 18, scale: 0.9 }, sleevedHand('open', skins.fair, ink.blue, 90)),
    ),
    rays([127, 35], 0, 1, ink.coral),
    sparkle([54, 56]),
    sparkle([200, 66], 0.8, ink.mint),
  ],
};

export const HighFiveCircle: Drawing = {
  width: 200,
  height: 200,
  zoom: 0.48,
  art: () => [
    medallion(
      'sky',
      place(
        [138, 146],
        { turn: -14, flip: true, scale: 1.05 },
        sleevedHand('open', skins.brown, ink.mint, 90),
      ),
      place([66, 148], { turn: 18, scale: 1.05 }, sleevedHand('open', skins.fair, ink.blue, 90)),
    ),
    rays([104, 56], 0, 1.4, ink.coral),
  ],
};

export const HandsUp: Drawing = {
  width: 240,
  height: 180,
  zoom: 5 / 6,
  // The outer hands turn away from each other by 15 and 14 degrees; the middle one is last, so it
  // stands in front.
  art: () => [
    vignette(
      [8, 14, 224, 162],
      'sky',
      place(
        [62, 112],
        { turn: -15, scale: 0.72, flip: true },
        sleevedHand('open', skins.tan, ink.mint, 130),
      ),
      place([180, 110], { turn: 14, scale: 0.72 }, sleevedHand('open', skins.fair, ink.coral, 130)),
      place([121, 80], { turn: 1, scale: 0.8 }, sleevedHand('open', skins.brown, ink.blue, 140)),
    ),
    sparkle([70, 28]),
    heart([178, 26], 0.9, 14),
  ],
};

export const PointCircle: Drawing = {
  width: 200,
  height: 200,
  // Paint order is map, pin shadow, pin, hand. The hand has to cover the pin, so it comes after
  // the medallion call and carries its own copy of the circle, radius 100, which keeps the sleeve
  // inside the disc.
  art: () => [
    medallion(
      'sky',
      within(
        ovalPath(100, 100, 100),
        faint(
          0.6,
          fill(
            ink.mint,
            'M0 118C24 108 50 124 54 150S40 200 40 200H0ZM134 0C124 30 140 60 200 58V0Z',
          ),
        ),
        faint(
          0.85,
          line(
            ink.white,
            7,
            'M0 84C50 80 60 110 110 92S170 78 200 90M62 200C84 150 40 90 52 0M110 92C116 60 104 30 112 0',
          ),
        ),
      ),
    ),
    faint(0.3, oval(ink.coral, 74, 92, 22, 8)),
    mapPin([74, 91], 1.5),
    within(
      ovalPath(100, 100, 100),
      place([138, 150], { turn: -32, scale: 0.86 }, sleevedHand('point', skins.tan, ink.blue)),
    ),
  ],
};

export const ThumbsUp: Drawing = {
  width: 100,
  height: 100,
  zoom: 0.56,
  art: () => [
    place([30, 68], { turn: 84, scale: 0.95 }, sleevedHand('thumb', skins.fair, ink.blue, 40)),
    sparkle([82, 20], 1.3),
    sparkle([26, 26], 0.8, ink.mint),
  ],
};

export const WavingHandDots: Drawing = {
  width: 120,
  height: 120,
  zoom: 0.75,
  art: () => [
    place([80, 86], { turn: -32, scale: 0.78 }, sleevedHand('open', skins.fair, ink.blue)),
    oval(ink.mint, 16, 48, 4),
    oval(ink.yellow, 26, 22, 5),
    oval(ink.coral, 54, 11, 3.5),
    oval(ink.blue, 82, 20, 4),
    oval(ink.sky, 24, 88, 4),
  ],
};

export const WavingHandYellow: Drawing = {
  width: 100,
  height: 100,
  zoom: 0.66,
  art: () => [
    place([72, 80], { turn: -30, scale: 0.8 }, sleevedHand('open', skins.sunny, ink.mint)),
    line(ink.azure, 3, 'M16 48Q12 36 17 26M64 14Q76 16 82 27M68 6Q82 8 90 21'),
  ],
};

export const CreateNew: Drawing = {
  width: 200,
  height: 200,
  // The sheet is drawn around 0 0, from -44 to 44 and -52 to 52, so the turn of -7 pivots on its
  // centre and carries the plus and the lines along.
  art: () => [
    medallion(
      'sky',
      place(
        [88, 86],
        { turn: -7 },
        box(ink.white, -44, -52, 88, 104, 12),
        oval(ink.blue, 0, -12, 24),
        line(ink.white, 5, 'M-11-12H11M0-23V-1'),
        line(ink.ice, 5, 'M-26 26H14M-26 38H-4'),
      ),
      place([146, 148], { turn: -30, scale: 0.82 }, sleevedHand('point', skins.brown, ink.yellow)),
    ),
    sparkle([154, 48], 1.3),
  ],
};
