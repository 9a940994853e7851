/*
 * Checks the week arithmetic where it is easiest to get wrong: Sundays, the turn of the year,
 * changes of the clocks and other languages.
 */
import dayjs from 'dayjs';

import { addWeeks, daysOf, mondayOf, nameWeek, spanOf, weeksBetween } from './weeks';

// The locale is global to dayjs, so one language would otherwise leak into the next test.
afterEach(() => dayjs.locale('en'));

// A Sunday has day() 0, so (0 + 6) % 7 = 6 days are taken off, from March 9 to March 3.
test.each([
  ['a Monday', '2025-03-03', '2025-03-03'],
  ['a Sunday', '2025-03-09', '2025-03-03'],
  ['the turn of the year', '2026-01-01', '2025-12-29'],
])('the week of %s', (_, day, monday) => {
  expect(mondayOf(day)).toBe(monday);
});

// Put to the test where these are the weeks of the change, as with TZ=Europe/Oslo.
test.each(['2026-03-23', '2026-10-19'])('the week from %s, when the clocks change', (monday) => {
  // A set drops duplicates: a day counted twice would leave fewer than 7.
  expect(new Set(daysOf(monday)).size).toBe(7);
  expect(weeksBetween(monday, addWeeks(monday, 1))).toBe(1);
  expect(weeksBetween(addWeeks(monday, 2), monday)).toBe(-2);

  const sunday = daysOf(monday)[6]!;
  const { fromDate, toDate } = spanOf(monday, sunday);
  expect([dayjs(fromDate), dayjs(toDate)].map((date) => date.format('YYYY-MM-DD HH:mm'))).toEqual([
    `${monday} 00:00`,
    `${sunday} 23:59`,
  ]);
});

test.each([
  ['en', 'December 29 - January 4'],
  ['nb', '29. desember - 4. januar'],
  ['de', '29. Dezember - 4. Januar'],
])('a week in the language %s', (locale, label) => {
  dayjs.locale(locale);
  expect(nameWeek('2025-12-29')).toBe(label);
});
