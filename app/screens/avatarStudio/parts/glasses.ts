/*
 * Draws the glasses on layer 21, over the face and over Accessory2's top piece on layer 20. Frames
 * are lines whose colour depends on the skin tone, so that they stay visible; the picker shows the
 * usual colour whatever the skin.
 */
import type { Look } from '../colors';
import { curls, type Piece } from './piece';

/** A frame stands out from the skin: it has another colour on the skin tones from one to the other. */
const frame =
  (usual: string, [from, to]: [number, number], other: string) =>
  ({ skinTone = 0 }: Look) =>
    skinTone >= from && skinTone <= to ? other : usual;

/**
 * Both ends of the range count: skin tones 2, 3 and 4 get the grey, while 1 and 5 keep the brown.
 */
const brown = frame('#9e6a3a', [2, 4], '#d8d8d8');
const red = frame('#ff6667', [2, 4], '#fa4647');
/**
 * A look without a skin tone counts as 0, outside this range, and so gets the usual colour.
 */
const dark = frame('#6c2605', [5, 8], '#d8d8d8');

/**
 * The colour for the picker has to be given again, since `paint` may be a function that hides its
 * usual colour.
 */
const drawn = (paint: Piece['paint'], inPicker: string, width: number, d: string): Piece => ({
  layer: 21,
  paint,
  inPicker,
  width,
  d,
});

/**
 * Used twice in Glasses7: first filled as a see-through lens, then as the line around it. The lens
 * must come first, or it would darken the inner half of the frame.
 */
const aviators =
  'M101 109C110 99 140 99 152 107C154 126 147 148 131 150C112 152 96 134 101 109ZM219 109C210 99 180 99 168 107C166 126 173 148 189 150C208 152 224 134 219 109Z';

/**
 * Glasses1 is empty and stands first, so an avatar without a choice wears none.
 */
export const glasses = {
  Glasses1: { pieces: [] },
  Glasses2: {
    pieces: [
      drawn(
        brown,
        '#9e6a3a',
        3,
        `${curls('132,130,22.5 188,130,22.5')}M154 125.5Q160 122 166 125.5`,
      ),
    ],
  },
  Glasses3: {
    pieces: [
      drawn(
        brown,
        '#9e6a3a',
        3.4,
        'M117 106H146Q154 106 154 114V134Q154 150 138 150H125Q109 150 109 134V114Q109 106 117 106ZM203 106H174Q166 106 166 114V134Q166 150 182 150H195Q211 150 211 134V114Q211 106 203 106ZM154 120Q160 116 166 120',
      ),
    ],
  },
  Glasses4: {
    pieces: [
      drawn(
        red,
        '#ff6667',
        5,
        'M111.5 108.5L152 114L148 136Q147 141.5 141 141.5H125Q119 141.5 117.5 136ZM208.5 108.5L168 114L172 136Q173 141.5 179 141.5H195Q201 141.5 202.5 136ZM152 118H168',
      ),
    ],
  },
  Glasses5: {
    pieces: [
      drawn(
        dark,
        '#6c2605',
        7,
        'M120 107.5H143Q152.5 107.5 152.5 117V128Q152.5 146.5 134 146.5H130Q112 146.5 111.5 128V117Q111.5 107.5 120 107.5ZM200 107.5H177Q167.5 107.5 167.5 117V128Q167.5 146.5 186 146.5H190Q208 146.5 208.5 128V117Q208.5 107.5 200 107.5ZM152.5 118H167.5M111.5 113H108.5M208.5 113H211.5',
      ),
    ],
  },
  Glasses7: {
    pieces: [
      { layer: 21, paint: 'rgba(0,0,0,.7)', d: aviators },
      drawn('#aaa', '#888', 4, `${aviators}M150 104H170M153 116Q160 112 167 116`),
    ],
  },
};
