/*
 * Checks how recurrence texts are read, stored, moved and counted, with Oslo as the place because
 * its clocks change twice a year. Each text passes through `parseRecurrenceString`, directly or
 * inside `updateRRule`, and the outcome is compared as stored text or as exact times. Expected
 * times carry their offset, so the hour on the local clock can be read off them.
 */
import { fromWallClock, toWallClock } from '../server/lib/localTime';
import {
  countingStart,
  createRecurrenceString,
  datesOf,
  parseRecurrenceString,
  updateRRule,
  type WallClock,
} from './recurrence';

const oslo: WallClock = {
  toWall: (date) => toWallClock(date, 'Europe/Oslo'),
  fromWall: (wall) => fromWallClock(wall, 'Europe/Oslo'),
};

/**
 * A Monday, 09:00 in Oslo. `RULE` names Mondays, so this start is itself one of its dates.
 */
const START = 'DTSTART:20250106T080000Z';
const RULE = 'RRULE:FREQ=WEEKLY;INTERVAL=2;COUNT=10;BYDAY=MO,WE';

test.each([
  ['as it is stored', `${START}\n${RULE}`],
  ['the rule first', `${RULE}\n${START}`],
  [
    'foreign line ends, and a line of its own',
    `${START}\r\nEXDATE:20250120T080000Z\r\n${RULE}\r\n`,
  ],
  ['small letters', `${START}\n${RULE}`.toLowerCase()],
])('reads a recurrence: %s', (_, text) => {
  // The `EXDATE` line is dropped, and order, case and line ends are made uniform, so all four
  // texts end as the same string.
  expect(createRecurrenceString(parseRecurrenceString(text))).toBe(`${START}\n${RULE}`);
});

test.each([
  ['nothing', ''],
  ['no start', RULE],
  ['no rule', START],
  ['a start that is none', `DTSTART:soon\n${RULE}`],
  ['an unknown part', `${START}\nRRULE:FREQ=WEEKLY;MOON=FULL`],
  ['an unknown weekday', `${START}\nRRULE:FREQ=WEEKLY;BYDAY=XX`],
  ['every second', `${START}\nRRULE:FREQ=SECONDLY`],
  ['steps that lead backwards', `${START}\nRRULE:FREQ=WEEKLY;INTERVAL=-1`],
  ['steps within one month', `${START}\nRRULE:FREQ=MONTHLY;INTERVAL=0.5`],
])('refuses %s, and moving it changes nothing', (_, text) => {
  expect(() => parseRecurrenceString(text)).toThrow();
  // The error expected above is caught inside `updateRRule`, which then hands the text back.
  expect(updateRRule(text, new Date(), oslo)).toBe(text);
});

const weeklyUntil = (until: string) => `RRULE:FREQ=WEEKLY;INTERVAL=1;UNTIL=${until}`;

// Only an end before the new start moves. From 6 January to 6 May is 120 days, and 31 January plus
// 120 days is 31 May. The end stays at 23:59:59 in Oslo: 22:59:59 UTC in winter, 21:59:59 UTC in
// summer.
test.each([
  ['with its number', RULE, '2025-01-13T10:30+01:00', RULE],
  [
    'with an end that is still ahead',
    weeklyUntil('20250131T225959Z'),
    '2025-01-31T12:00+01:00',
    weeklyUntil('20250131T225959Z'),
  ],
  [
    'with an end that would have passed, as many days later and in summer time',
    weeklyUntil('20250131T225959Z'),
    '2025-05-06T07:00+02:00',
    weeklyUntil('20250531T215959Z'),
  ],
])('moves a rule to another start, %s', (_, rule, start, moved) => {
  const found = updateRRule(`${START}\n${rule}`, new Date(start), oslo);
  expect(found.split('\n')[1]).toBe(moved);
  expect(parseRecurrenceString(found).start).toEqual(new Date(start));
});

// With `MO` the Monday start is the first of the three; with `TU` it uses up one, which leaves two
// Tuesdays.
test.each([
  ['the rule names', 'MO', 3],
  ['the rule passes by', 'TU', 2],
])('a start that %s is one of three dates', (_, day, rest) => {
  const rule = parseRecurrenceString(`${START}\nRRULE:FREQ=WEEKLY;COUNT=3;BYDAY=${day}`);
  expect(datesOf(countingStart(rule, oslo), oslo, {})).toHaveLength(rest);
});

// In the second case 23:30 UTC on Monday is already Tuesday in Oslo, so a count by UTC weekdays
// would land on the wrong day.
test.each([
  [
    'an evening stays an evening when summer time ends',
    'DTSTART:20261018T160000Z\nRRULE:FREQ=WEEKLY;INTERVAL=1;COUNT=3',
    ['2026-10-18T18:00+02:00', '2026-10-25T18:00+01:00', '2026-11-01T18:00+01:00'],
  ],
  [
    'half past midnight stays on its own day',
    'DTSTART:20260105T233000Z\nRRULE:FREQ=WEEKLY;INTERVAL=1;BYDAY=TU;UNTIL=20260120T225959Z',
    ['2026-01-06T00:30+01:00', '2026-01-13T00:30+01:00', '2026-01-20T00:30+01:00'],
  ],
  [
    'months without a 31st are left out',
    'DTSTART:20260131T110000Z\nRRULE:FREQ=MONTHLY;INTERVAL=1;BYMONTHDAY=31;COUNT=2',
    ['2026-01-31T12:00+01:00', '2026-03-31T12:00+02:00'],
  ],
  [
    'the last Friday of a month',
    'DTSTART:20260130T110000Z\nRRULE:FREQ=MONTHLY;INTERVAL=1;BYSETPOS=-1;BYDAY=FR;COUNT=2',
    ['2026-01-30T12:00+01:00', '2026-02-27T12:00+01:00'],
  ],
])('%s', (_, text, dates) => {
  // An empty range will do, since each rule above ends by itself through `COUNT` or `UNTIL`.
  const found = datesOf(parseRecurrenceString(text), oslo, {});
  expect(found).toEqual(dates.map((date) => new Date(date)));
});

test('gives the dates of a range, both ends included', () => {
  // A bare word holds no start, so the second argument supplies it. It has no end either, hence
  // `to` or `limit` below.
  const weekly = parseRecurrenceString('weekly', new Date('2026-01-05T12:00Z'));
  const [second, third] = [new Date('2026-01-12T12:00Z'), new Date('2026-01-19T12:00Z')];
  expect(datesOf(weekly, oslo, { from: second, to: third })).toEqual([second, third]);
  // 5 January lies before `from` and uses up nothing of the limit.
  expect(datesOf(weekly, oslo, { from: second, limit: 1 })).toEqual([second]);
});
