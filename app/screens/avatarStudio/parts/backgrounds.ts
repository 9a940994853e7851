/*
 * Builds six backdrops of flat colour, each a full ground with curved shapes over it. All of it
 * sits on layer 0, beneath the other layers used by heads, beards and glasses. The paints are
 * plain strings, so a backdrop looks the same for every skin or body colour.
 */
import type { Piece } from './piece';

const white = '#fffaf5';
const peach = '#feddcc';
const sky = '#97dbfb';
const blue = '#4eb5fd';
const navy = '#1d629f';

/**
 * A rectangle over the whole canvas, 320 by 430, so that no gap shows between the shapes.
 */
const GROUND = 'M0 0H320V430H0Z';

/**
 * Puts the ground first, because on one shared layer the later piece covers the earlier.
 * Background3, a white ground and two shapes, becomes three pieces: white, sky, peach. Each pair
 * holds two strings, so the defaults are never used.
 */
const background = (ground: string, ...shapes: [color: string, d: string][]) => ({
  pieces: [[ground, GROUND], ...shapes].map(([paint = '', d = '']): Piece => ({
    layer: 0,
    paint,
    d,
  })),
});

/**
 * An avatar without a choice gets Background1, as the first entry.
 */
export const backgrounds = {
  Background1: background(
    peach,
    [white, 'M0 0H245C236 52 178 62 138 84C92 110 62 160 0 163Z'],
    [sky, 'M320 137C262 156 214 196 203 262C195 318 232 372 210 430H320Z'],
  ),
  Background2: background(
    '#fff',
    [white, 'M0 274C60 300 96 359 176 359C262 359 276 240 320 200V430H0Z'],
    [peach, 'M320 367C280 344 226 348 197 430H320ZM0 409C8 412 14 420 15 430H0Z'],
    [
      sky,
      'M184 0H320V178C286 250 262 359 176 359C96 359 60 290 0 274V152C66 158 84 226 132 222C196 216 152 70 184 0Z',
    ],
  ),
  Background3: background(
    white,
    [
      sky,
      'M175 0H215C206 72 244 128 320 141V430H236C232 330 176 300 118 272C70 248 60 184 0 173V80C84 96 152 70 175 0Z',
    ],
    [peach, 'M0 274C60 262 96 330 164 342C224 352 268 322 320 347V430H0Z'],
  ),
  Background4: background(
    blue,
    [white, 'M0 150C36 156 58 196 58 240S36 326 0 332Z'],
    [
      sky,
      'M197 0H316V107H320V430H204C224 356 150 344 104 300C42 240 46 150 106 112C152 82 196 60 197 0ZM0 373C66 362 126 380 149 430H0Z',
    ],
    ['#febb9a', 'M246 0H320V200C262 186 226 96 246 0Z'],
  ),
  Background5: background(
    blue,
    [sky, 'M132 0H320V299C276 290 246 330 196 340C110 356 96 262 60 214C44 190 30 128 0 114Z'],
    [navy, 'M320 174C270 192 238 236 243 292C247 344 268 372 256 430H320Z'],
    [white, 'M0 0H166C190 46 180 96 148 136C108 184 66 238 0 230Z'],
  ),
  Background6: background(
    white,
    [navy, 'M54 430C62 350 108 258 186 257C244 256 262 322 320 328V430Z'],
    [sky, 'M0 0H126C150 52 140 112 110 160C82 206 48 246 0 248Z'],
    [peach, 'M320 69C268 70 228 108 228 152S268 235 320 236Z'],
  ),
};
