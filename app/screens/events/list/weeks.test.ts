/*
 * Checks where week headings fall and what they say, with the events reduced to their dates.
 */
import { sampleEvent } from '@test/feedSamples';
import dayjs from 'dayjs';

import { withWeeks } from './weeks';

/**
 * The date doubles as `_id`, so the expected rows can be read as dates.
 */
const at = (date: string) => ({ ...sampleEvent, _id: date, startDate: dayjs(date).toDate() });
const outline = (dates: string[], now: string) =>
  withWeeks(dates.map(at), dayjs(now).toDate()).map((row) => ('week' in row ? row.week : row._id));

// In the last case 2 June comes after 10 June, yet week 23 gets no second heading: the order is
// kept and the week has been met. 4 January 2027 is a Monday two weeks after that of 23 December,
// so it gets a number, 1.
test.each<[now: string, dates: string[], rows: string[]]>([
  // A week that spans the turn of the year has one line.
  ['2025-12-31', ['2025-12-29', '2026-01-02'], ['This week', '2025-12-29', '2026-01-02']],
  ['2026-12-23', ['2026-12-31', '2027-01-03'], ['Next week', '2026-12-31', '2027-01-03']],
  ['2026-12-23', ['2027-01-04'], ['Week: 1', '2027-01-04']],
  // Clocks go forward between these two.
  ['2026-03-28', ['2026-03-30'], ['Next week', '2026-03-30']],
  [
    '2026-05-01',
    ['2026-06-01', '2026-06-10', '2026-06-02'],
    ['Week: 23', '2026-06-01', 'Week: 24', '2026-06-10', '2026-06-02'],
  ],
])('on %s, %j stand under their weeks', (now, dates, rows) => {
  expect(outline(dates, now)).toEqual(rows);
});
