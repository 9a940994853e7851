/*
 * Pins down how colours are read, mixed, shaded and compared, mostly through tables of inputs with
 * their exact results.
 */
import {
  getContrastRatio,
  HexToRgb,
  HexToRgba,
  IntensifyColor,
  MixColors,
  withAlpha,
} from './colors';

test.each([
  ['#1a2B3c', [26, 43, 60]],
  ['1a2b3c', [26, 43, 60]],
  ['#fff', undefined],
  ['#11223344', undefined],
  ['white', undefined],
])('reads %s as %j', (color, rgb) => expect(HexToRgb(color)).toEqual(rgb));

test('an alpha is added to hex colours and to the two colour words only', () => {
  expect(HexToRgba('white', 0.5)).toEqual([255, 255, 255, 0.5]);
  // The colour words are matched by exact case.
  expect(HexToRgba('White')).toBeUndefined();
  expect(withAlpha('#00806E', 0.2)).toBe('rgba(0, 128, 110, 0.2)');
  expect(withAlpha('rgb(10, 20, 30)', 0.2)).toBe('rgb(10, 20, 30)');
});

// A quarter of black over 128 leaves 96. White halved with black is 127.5, which rounds to 128. As
// an overlay the word "white" is not read and counts as black.
test.each([
  ['#804020', '#ffffff', 0, 'rgba(128, 64, 32, 1)'],
  ['#804020', '#0a0b0c', 1, 'rgba(10, 11, 12, 1)'],
  ['#804020', '#000000', 0.25, 'rgba(96, 48, 24, 1)'],
  ['#804020', 'white', 0.25, 'rgba(96, 48, 24, 1)'],
  ['white', '#000000', undefined, 'rgba(128, 128, 128, 1)'],
])('%s under %s at %s', (base, overlay, weight, mixed) => {
  expect(MixColors(base, overlay, weight)).toBe(mixed);
});

// For red, 0.9 meets the lower limit of a tenth: lightness 0.5 becomes 0.05, and the red channel
// 25.5, rounded to 26 or 1a.
test.each([
  ['white', undefined, '#5e5e5e'],
  ['#808080', 0.1, '#656565'],
  ['#ff0000', 0.9, '#1a0000'],
  ['#00806E', -0.15, '#00a891'],
  ['#3366cc', 0.1, '#2550a4'],
  ['#eeeeee', -0.5, '#ffffff'],
  ['transparent', 0.1, 'transparent'],
])('%s intensified by %s is %s', (color, amount, shade) => {
  expect(IntensifyColor(color, amount)).toBe(shade);
});

test.each([
  ['#000000', '#FFFFFF', 21],
  ['#FFFFFF', '#767676', 4.54],
  ['#0000ff', '#ffffff', 8.59],
  ['#123456', '#123456', 1],
])('the contrast of %s and %s is %d', (first, second, ratio) => {
  // Compares to two decimals, the default of toBeCloseTo.
  expect(getContrastRatio(first, second)).toBeCloseTo(ratio);
});
