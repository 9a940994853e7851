/*
 * Checks the colour rules, the composing of parts, the random avatars and the saved avatar. The
 * first three call plain functions with a partial look and compare colours, numbers of pieces or
 * transforms. The last runs through the real store and the device's defaults, so the slice has to
 * be registered before any test dispatches to it.
 */
import { AppDefaults } from '@/core/base/AppDefaults';
import { appStore, registerSlices } from '@/core/store';

import { reproduceState, saveState } from './avatar';
import { getFacialHairColor, getHairColor, getLipsColor, type Look } from './colors';
import { composeParts } from './compose';
import { randomAvatar } from './randomAvatar';
import { avatarStudio } from './state';

registerSlices(avatarStudio);

const current = () => avatarStudio.select(appStore.getState());

// Darkening takes a quarter off each channel: 189, 146, 106 becomes 142, 110, 80. In the third row
// only the secondary shade is too near the skin, yet both are darkened, so that the pair stays
// together.
test.each([
  ['stands out', { skinTone: 0, hairColor: 0 }, ['#bd926a', '#cc9d78']],
  [
    'is darkened',
    { skinTone: 2, hairColor: 0 },
    ['rgba(142, 110, 80, 1)', 'rgba(153, 118, 90, 1)'],
  ],
  [
    'is darkened for one shade',
    { skinTone: 5, hairColor: 4 },
    ['rgba(83, 59, 41, 1)', 'rgba(95, 67, 50, 1)'],
  ],
  ['just stands out', { skinTone: 4, hairColor: 14 }, ['#d4569b', '#d476aa']],
  ['is the first of both lists', { hairColor: undefined }, ['#bd926a', '#cc9d78']],
])('hair that %s on its skin', (_, look, [primary, secondary]) => {
  expect(getHairColor(look)).toEqual({ primary, secondary });
  expect(getFacialHairColor({ ...look, facialHairColor: look.hairColor })).toEqual({
    primary,
    secondary,
  });
});

// A black beard darkens the mouth by a fifth, from 29, 28, 26 to 23, 22, 21. In the last row the
// mouth is black already: darkening changes only how the colour is written.
test.each([
  [{ skinTone: 0, facialHairColor: 8 }, 'rgba(23, 22, 21, 1)'],
  [{ skinTone: 0, facialHairColor: 4 }, '#1d1c1a'],
  [{ skinTone: 7, facialHairColor: 6 }, 'rgba(0, 0, 0, 1)'],
])('the mouth of %j is %s', (look, color) => expect(getLipsColor(look)).toBe(color));

describe('an avatar is put together', () => {
  const count = (look: Look) => composeParts(look).length;
  // A piece without a transform leaves no trace here, as `JSON.stringify` drops undefined values.
  // The mouth has one in every look, if only `translate(0 0)`.
  const transforms = (look: Look) =>
    JSON.stringify(composeParts(look)).match(/"transform":"[^"]+"/g);

  // The background's ground and two shapes, body, neck, ears, head, nose, eyes and mouth.
  const PLAIN = 10;
  // The counts are net: what the chosen parts add, less what their `disable` lists take away.
  // Equal totals can therefore stand for different pieces.
  test.each([
    [
      'of its first parts where it names none that exist',
      { glasses: 'Glasses6', eyes: 'Eyes1' },
      PLAIN,
    ],
    ['with the wrinkles of the broad head', { headShape: 'HeadShape6' }, PLAIN + 3],
    ['without the wrinkle under a brow', { headShape: 'HeadShape6', eyes: 'Eyes2' }, PLAIN + 3],
    [
      'without those under a beard',
      { headShape: 'HeadShape6', facialHair: 'FacialHair6' },
      PLAIN + 3,
    ],
    ['without what a hijab covers', { accessory: 'Accessory2', haircut: 'Haircut14' }, PLAIN + 2],
  ])('%s', (_, look, pieces) => expect(count(look)).toBe(pieces));

  test('with hair as wide as its head, but for the mop, and a mouth as low as its beard', () => {
    const broad = { headShape: 'HeadShape6' };
    // The shift is 160 * (1 - 1.24) = -38.4, which keeps the middle of the canvas in its place.
    expect(transforms({ ...broad, haircut: 'Haircut12' })).toContain(
      '"transform":"matrix(1.24 0 0 1 -38.4 0)"',
    );
    expect(transforms({ ...broad, haircut: 'Haircut2' })?.join()).not.toContain('1.24');
    expect(transforms({ facialHair: 'FacialHair7' })).toContain('"transform":"translate(0 10)"');
  });
});

test('avatars made at random have natural hair, and beards only where they go', () => {
  // One avatar would prove little, as a forbidden mix may come up only now and then.
  for (let run = 0; run < 500; run++) {
    const { skinTone, hairColor, haircut = '', accessory, facialHair } = randomAvatar();
    // Places 0 to 9 for the four lightest skins, and 10 as well for the others, which go without
    // 5. The bright colours start at 11.
    expect(hairColor).toBeLessThan(skinTone < 4 ? 10 : 11);
    if (skinTone >= 4) expect(hairColor).not.toBe(5);
    const isShaved = /^Haircut(6|7|13)$/.test(haircut) || accessory === 'Accessory2';
    if (isShaved) expect(facialHair).toBe('FacialHair1');
  }
});

describe('the saved avatar', () => {
  // What a random avatar has for certain; its values differ from run to run.
  const MADE = { ready: true, background: expect.any(String), bodyColor: expect.any(Number) };
  afterEach(() => AppDefaults.clearPersonal());

  test('comes back as it was saved, and not to the next person on the device', () => {
    const avatar = {
      ready: true,
      haircut: 'Haircut9',
      skinTone: 3,
      hairColor: 17,
      facialHairColor: 2,
      bodyColor: 8,
    };
    // `choose` changes the store but not the stored copy, so the first haircut can only come back
    // from the device.
    appStore.dispatch(avatarStudio.actions.setBulk(avatar));
    saveState();
    appStore.dispatch(avatarStudio.actions.choose({ haircut: 'Haircut1' }));
    reproduceState();
    expect(current()).toEqual(avatar);

    AppDefaults.clearPersonal();
    reproduceState();
    expect(current()).toMatchObject(MADE);
  });

  // The first fails to parse; the others are valid JSON but no avatar. There are nine skin tones,
  // so 9 is one too many, and neither -1 nor 1.5 is a place in a list. A colour must be a number
  // and a part's name a string.
  test.each([
    '{"skinTone":',
    '[]',
    '"Haircut9"',
    '{"skinTone":9}',
    '{"skinTone":1,"hairColor":-1}',
    '{"skinTone":1,"bodyColor":1.5}',
    '{"skinTone":"1"}',
    '{"skinTone":1,"haircut":7}',
  ])('%s is damaged, and a new one is made', (stored) => {
    AppDefaults.setAvatar(stored);
    reproduceState();
    expect(current()).toMatchObject(MADE);
  });
});
