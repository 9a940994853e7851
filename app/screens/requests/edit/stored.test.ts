/*
 * Checks how stored dates are turned into form values, copies, reposts and changes. The clock is
 * frozen, because the code under test compares dates with the present.
 */
import type { RequestRecord } from '@protocol';

import { emptyValues, isPublishedTooLate } from '../form/values';
import { changedDates, datesForCopy, datesForRepost, valuesOf } from './stored';

/**
 * Months count from zero, so 2 is March.
 */
const at = (day: number, hour: number, minute = 0) => new Date(2027, 2, day, hour, minute);

// Now is 10 March, 9:30, for the whole file. The expected days below depend on it: 10:00 still
// fits today, 9:00 has to wait until tomorrow.
beforeAll(() => jest.useFakeTimers({ now: at(10, 9, 30) }));
afterAll(() => jest.useRealTimers());

const dates = (start?: Date, end?: Date, publishDate?: Date) => ({
  ...emptyValues,
  start,
  end,
  publishDate,
});

// In each row come the stored dates, the start and end expected of a copy, and whether a repost
// gives the same or keeps the stored ones.
test.each([
  ['a past one later today', dates(at(8, 10), at(8, 12)), [at(10, 10), at(10, 12)], 'same'],
  ['a past one tomorrow', dates(at(8, 9), at(8, 10, 30)), [at(11, 9), at(11, 10, 30)], 'same'],
  ['one over midnight', dates(at(8, 22), at(9, 1)), [at(10, 22), at(11, 1)], 'same'],
  ['one that is ahead soon', dates(at(20, 10), at(20, 12)), [at(10, 10), at(10, 12)], 'kept'],
  ['a flexible one flexible', dates(undefined, at(8, 10)), [undefined, undefined], 'same'],
])('copies %s, and reposts it so unless it is ahead', (_, given, [start, end], reposted) => {
  expect(datesForCopy(given)).toMatchObject({ start, end });
  const expected = reposted === 'kept' ? { start: given.start, end: given.end } : { start, end };
  expect(datesForRepost(given)).toMatchObject(expected);
});

test('a publish date stays only while it lies between now and the start', () => {
  expect(datesForRepost(dates(at(20, 10), undefined, at(12, 8))).publishDate).toEqual(at(12, 8));
  expect(datesForRepost(dates(at(20, 10), undefined, at(9, 8))).publishDate).toBeUndefined();
  // The copy's start moves to 10 March, so a publish date of 12 March would come after it.
  expect(datesForCopy(dates(at(20, 10), undefined, at(12, 8))).publishDate).toBeUndefined();
});

test('only what differs is sent, and a date that was set back does not', () => {
  // The extra 500 milliseconds lie within the same minute and must not count as a change.
  const before = dates(new Date(2027, 2, 12, 10, 0, 0, 500), at(12, 11), at(11, 8));
  expect(changedDates(before, dates(at(12, 10), at(12, 11), at(11, 8)))).toEqual({});
  expect(changedDates(before, dates(at(12, 10), undefined, at(11, 9)))).toEqual({
    endDate: null,
    publishDate: at(11, 9),
  });
});

test('a request that was published after its start can still be changed', () => {
  // Not being queued is what makes valuesOf leave the publish date out.
  const late = { startDate: at(10, 8), publishDate: at(10, 9), isQueued: false } as RequestRecord;
  expect(isPublishedTooLate(valuesOf(late))).toBe(false);
});
