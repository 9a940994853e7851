/*
 * Checks that a wall time, held in the UTC fields of a date, becomes the real moment; 02:30 in the
 * skipped hour is read with the offset before the change.
 */
import { fromWallClock } from './localTime';

test.each([
  ['Europe/Oslo', '2026-01-15T18:00', '2026-01-15T17:00'],
  ['Europe/Oslo', '2026-03-29T10:00', '2026-03-29T08:00'],
  // The hour that is skipped, and the one that comes twice
  ['Europe/Oslo', '2026-03-29T02:30', '2026-03-29T01:30'],
  ['Europe/Oslo', '2026-10-25T02:30', '2026-10-25T00:30'],
  ['America/St_Johns', '2026-01-15T22:00', '2026-01-16T01:30'],
  ['UTC', '2026-01-15T18:00', '2026-01-15T18:00'],
])('in %s the clocks show %s at %s UTC', (zone, wall, utc) => {
  expect(fromWallClock(new Date(`${wall}Z`), zone)).toEqual(new Date(`${utc}Z`));
});
