/*
 * Composes a conversation from two round portraits and two bubbles, where speaker builds a
 * portrait around its own origin and moves it into the scene.
 */
import {
  box,
  oval,
  ovalPath,
  person,
  place,
  within,
  type Drawing,
  type Looks,
  type Point,
} from '../kit';

const skin = { base: '#edc1b0', shade: '#e4ab9a' };

function speaker([x, y]: Point, shirt: string, looks: Looks, flip: boolean) {
  const figure = person({ ...looks, top: [shirt, shirt], neck: [0, 21], hip: [0, 90] });
  return place([x, y], { flip }, oval('#fff', 0, 0, 39), within(ovalPath(0, 0, 39), figure));
}

/** Two people and their empty bubbles: the words depend on the language. */
export const chat: Drawing = {
  width: 343,
  height: 230,
  // The 20 by 20 boxes square off the bubble corner nearest the speaker: 234 + 20 and 44.2 + 209.8
  // both end at x 254.
  art: () => [
    speaker(
      [39.2, 62.8],
      '#80bbff',
      { skin, hair: ['bald', '#a0a2a5'], moustache: true, glasses: '#9e6a3a' },
      false,
    ),
    speaker([303.5, 188.6], '#f8ab95', { skin, hair: ['curly', '#7b4231'] }, true),
    box('#f7e8da', 88.1, 0, 208.4, 86.8, 16),
    box('#f7e8da', 88.1, 66.8, 20, 20),
    box('#0078ff', 44.2, 126.2, 209.8, 87.4, 16),
    box('#0078ff', 234, 193.6, 20, 20),
  ],
};
