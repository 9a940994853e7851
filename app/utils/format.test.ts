/*
 * Pins down how names, lists, numbers, durations, dates, request states and error codes are turned
 * into what users read. The clock stands at 10:57 on Saturday 10 May 2025, and the cases about
 * today, expiry and rounding are measured against it. Dates are built from local parts, so the
 * expected values hold in any time zone.
 */
import { calculateSecondsDiff, createDateTime, roundToTime, shortDate } from './dates';
import {
  displayName,
  formatDuration,
  formatNumber,
  getErrorCode,
  getRequestStatus,
  smartJoin,
} from './format';

/**
 * Month 4 is May. The day is written out because the tables below call this while the file loads,
 * before the clock is set.
 */
const today = (hour: number, minute = 0, second = 0) => new Date(2025, 4, 10, hour, minute, second);

// Set afresh for each test, so a test that moves the clock does not affect the next.
beforeEach(() => jest.useFakeTimers({ now: today(10, 57) }));
afterEach(() => jest.useRealTimers());

const anna = { firstname: 'Anna Maria', lastname: 'Berg', company: 'AS' };

// A title or name wins over the personal names and ignores the limit. The 7 is skipped because it
// is not a string, and a phone number that cannot be parsed falls through to "Anonymous".
test.each([
  [anna, undefined, 'Anna Maria Berg AS'],
  [anna, 1, 'Anna Maria'],
  [{ ...anna, deletedBy: 'u1' }, undefined, 'Deleted'],
  [{ ...anna, title: 'The Choir', name: 'Unit' }, 1, 'The Choir'],
  [{ title: 7, name: 'Unit' }, undefined, 'Unit'],
  [{ phone: { number: '+46701234567' } }, undefined, '+46 70 123 45 67'],
  [{ phone: { number: 'none' } }, undefined, 'Anonymous'],
  [null, undefined, 'Anonymous'],
])('%j with the limit %s is called %s', (record, limit, name) => {
  expect(displayName(record, limit)).toBe(name);
});

// The last two names are joined first, then the rest: "C and D" becomes the final piece after "A"
// and "B".
test.each([
  [[], ''],
  [['A'], 'A'],
  [['A', 'B'], 'A and B'],
  [['A', 'B', 'C', 'D'], 'A, B, C and D'],
])('joins %j as "%s"', (list, text) => expect(smartJoin(list)).toBe(text));

test('names are escaped when they are joined into markup, and only then', () => {
  const rows = ['A', 'B & C', '<a>'].map((name) => ({ unit: { name } }));
  expect(smartJoin(rows, { key: 'unit.name', wrapBold: true })).toBe(
    '<b>A</b>, <b>B &amp; C</b> and <b>&lt;a&gt;</b>',
  );
  expect(smartJoin(rows, { key: 'unit.name', lastSeparator: ' or ' })).toBe('A, B & C or <a>');
});

// The unit is chosen before rounding, so 999,999 is divided by 1000 and reads "1000.0K", not
// "1.0M".
test.each([
  [999, 999],
  [1000, '1.0K'],
  [999_999, '1000.0K'],
  [1_250_000, '1.3M'],
  [3e12, '3.0T'],
])('%d is shortened to %p', (value, short) => expect(formatNumber(value)).toBe(short));

// Seconds are rounded before minutes are cut: 59.5 becomes 60 and so a minute, while 59 gives
// nothing. Parts that are zero are left out.
test.each([
  [59, ''],
  [59.5, '1 minute'],
  [3600, '1 hour'],
  [86_400, '1 day'],
  [25 * 3600, '1 day and 1 hour'],
  [50 * 3600 + 48 * 60, '2 days, 2 hours and 48 minutes'],
])('%d seconds read "%s"', (seconds, text) => expect(formatDuration(seconds * 1000)).toBe(text));

// Hour 24 wraps to 0 of the same day, while 25, a missing minute or a third part fall back to
// midnight.
test.each([
  ['24:15', 0, 15],
  [' 7:5 ', 7, 5],
  ['25:00', 0, 0],
  ['12', 0, 0],
  ['12:60', 0, 0],
  ['12:30:00', 0, 0],
])('the time "%s" is %d:%d of the given day', (time, hour, minute) => {
  const day = new Date(2024, 1, 29, 18, 30, 12, 5);
  expect(createDateTime(day, time)).toEqual(new Date(2024, 1, 29, hour, minute));
  // The date passed in must keep its own time.
  expect(day.getHours()).toBe(18);
});

test('a day key is a local day; without a readable date it is today', () => {
  // Plain `new Date` would read this key as midnight UTC, which is still the 28th in zones west of
  // it.
  expect(createDateTime('2024-02-29')).toEqual(new Date(2024, 1, 29));
  expect(createDateTime()).toEqual(today(0));
  expect(createDateTime('never', '08:00')).toEqual(today(8));
});

test('a start time is the next five minutes', () => {
  expect(roundToTime()).toEqual(today(11));
  // Seconds are dropped first, so 10:00:40 gives 10:00 and not 10:05.
  jest.setSystemTime(today(10, 0, 40));
  expect(roundToTime()).toEqual(today(10));
});

// Calendar days decide, not hours: 3 May at 23:00 is less than seven times 24 hours back, yet
// shows its date.
test.each([
  [today(9), '9:00 AM'],
  [new Date(2025, 4, 9, 23), 'Fri'],
  [new Date(2025, 4, 4), 'Sun'],
  [new Date(2025, 4, 3, 23), 'May 3'],
  [new Date(2025, 4, 11), 'May 11'],
  [new Date(2024, 4, 9), 'May 9, 2024'],
])('on a Saturday in May, %s is shortly "%s"', (date, text) =>
  expect(shortDate(date, new Date())).toBe(text),
);

test('a difference in seconds drops its fraction towards zero', () => {
  // Rounding down would turn -1.9 into -2.
  expect([calculateSecondsDiff(0, 1900), calculateSecondsDiff(1900, 0)]).toEqual([1, -1]);
});

const agreedWith = (_id: string) => ({ status: 10, author: { _id } });

// Solved comes before agreed, and agreed before expired, even when the expiry has passed. The
// first agreed offer decides, so a later one by the viewer still gives "AGREED".
test.each([
  [{ status: 30, offers: [agreedWith('me')] }, 'SOLVED'],
  [{ offers: [{ status: 0 }, agreedWith('me')], expiry: today(9) }, 'AGREED_YOU'],
  [{ offers: [agreedWith('other'), agreedWith('me')] }, 'AGREED'],
  [{ expiry: today(9) }, 'EXPIRED'],
  [{ expiry: today(12) }, undefined],
])('the request %j shows as %s', (request, status) => {
  expect(getRequestStatus(request, { _id: 'me' })).toBe(status);
});

test('only a server error has a code', () => {
  expect([{ error: 404 }, new Error('No'), undefined].map(getErrorCode)).toEqual([404, 0, 0]);
});
