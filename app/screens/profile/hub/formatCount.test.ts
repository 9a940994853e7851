/*
 * Checks formatCount on both sides of 10,000 and through the K, M, B and T suffixes.
 */
import { formatCount } from './formatCount';

test.each([
  [0, '0'],
  [9999, '9999'],
  [10_000, '10.0K'],
  [12_345, '12.3K'],
  [1e6, '1.0M'],
  [2.5e9, '2.5B'],
  [4e15, '4000.0T'],
])('a tile shows %d as %s', (count, shown) => {
  expect(formatCount(count)).toBe(shown);
});
