/*
 * Checks how periods are cut into slots, summed up and labelled, against one fixed moment instead
 * of the real clock. Each summary is built by hand, so the expected hours follow from the seconds
 * put in.
 */
import {
  durationLabel,
  type DurationSummary,
  hoursLabel,
  kinds,
  slotsOf,
  statsOf,
} from './periods';

// A Sunday, which still belongs to the week of Monday the 28th.
const now = new Date(2027, 0, 3, 12);

/**
 * Durations are in seconds. The range matters as much as the items: a slot that starts outside it
 * has unknown hours.
 */
const summary = (items: Record<string, number>, withoutDurationDates: string[] = []) =>
  ({
    items: Object.entries(items).map(([_id, duration]) => ({ _id, duration })),
    data: { totalPendingDuration: 1, withoutDurationDates },
    fromDate: new Date(2026, 6, 1),
    toDate: new Date(2027, 5, 30),
  }) satisfies DurationSummary;

test('a week runs from Monday to Sunday, over the new year too', () => {
  const week = slotsOf('Weekly', now, 0, summary({ '2026-12-28': 5400, '2027-01-02': 1800 }));
  expect(week.map(({ key, hours }) => `${key.slice(5)} ${hours}`)).toEqual([
    '12-28 1.5',
    '12-29 0',
    '12-30 0',
    '12-31 0',
    '01-01 0',
    '01-02 0.5',
    '01-03 0',
  ]);
  expect(statsOf(week)).toEqual({ total: 2, max: 1.5, min: 0 });
});

test('a quarter before the first is the last of the year before', () => {
  const { startOf, labelOf } = kinds.Monthly;
  expect(labelOf(startOf(now, -1))).toBe('Q4 2026');
  // January's pending day falls in none of the three slots from October to December, so only
  // December is marked.
  const months = slotsOf(
    'Monthly',
    now,
    -1,
    summary({ '2026-11': 7200 }, ['2026-12-05', '2027-01-05']),
  );
  expect(months.map(({ hours, isPending }) => [hours, isPending])).toEqual([
    [0, false],
    [2, false],
    [0, true],
  ]);
  // April to June 2027 is known but still to come, so max and min fall back to 0.
  expect(statsOf(slotsOf('Monthly', now, 1, summary({})))).toEqual({ total: 0, max: 0, min: 0 });
});

test('hours that are not known yet are not none', () => {
  for (const week of [slotsOf('Weekly', now, 0), slotsOf('Weekly', now, -40, summary({}))]) {
    expect([week[0]?.hours, statsOf(week).total].map(hoursLabel)).toEqual(['–', '–']);
  }
});

test.each([
  [4 / 3, '1.33h'],
  [1, '1h'],
  [0.75, '45m'],
])('%d hours read %s', (hours, label) => expect(durationLabel(hours)).toBe(label));
