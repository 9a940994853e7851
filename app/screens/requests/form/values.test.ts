/*
 * Tests the date rules of the request form under a fixed clock: how start, end, recurrence and
 * publish date move together, and when a publish date is too late. The helpers are pure apart from
 * reading the present time, so each test passes in dates and compares the returned patch.
 */
import {
  clearStart,
  emptyValues,
  isPublishedTooLate,
  moveEnd,
  movePublishDay,
  moveStart,
  moveStartDay,
} from './values';

/**
 * Months count from zero, so 2 is March, and the hours are local time.
 */
const at = (day: number, hour: number, minute = 0) => new Date(2027, 2, day, hour, minute);

// The odd minute matters: the publish date test expects 10:58 to be rounded to 11:00.
beforeAll(() => jest.useFakeTimers({ now: at(1, 10, 58) }));
afterAll(() => jest.useRealTimers());

test('the first day starts at eight, and another day keeps the time', () => {
  expect(moveStartDay(emptyValues, '2027-03-05').start).toEqual(at(5, 8));
  const dates = { ...emptyValues, start: at(5, 10), end: at(5, 12) };
  expect(moveStartDay(dates, '2027-03-07')).toMatchObject({ start: at(7, 10), end: at(7, 12) });
});

// The length here is 90 minutes, so a start at 23:00 ends at 00:30 on the 6th.
test('a request keeps its length, also over midnight', () => {
  const evening = { ...emptyValues, start: at(5, 20), end: at(5, 21, 30) };
  expect(moveStart(evening, at(5, 21)).end).toEqual(at(5, 22, 30));
  expect(moveStart(evening, at(5, 23)).end).toEqual(at(6, 0, 30));
});

// An end at 01:00 lies before 22:00 and moves to the 6th, while 22:00 equals the start and leaves
// no end.
test.each([
  ['23:30', at(5, 23, 30)],
  ['01:00', at(6, 1)],
  ['24:15', at(6, 0, 15)],
  ['22:00', undefined],
])('from ten in the evening, an end at %s is the next one', (time, end) => {
  expect(moveEnd({ ...emptyValues, start: at(5, 22) }, time)).toEqual({ end });
});

// Just the DTSTART line changes with the start; the RRULE line must come back as it was.
test('a rule follows the start and goes with it', () => {
  const repeat = 'DTSTART:20270305T100000Z\nRRULE:FREQ=WEEKLY;INTERVAL=1';
  const moved = moveStart({ repeat, start: at(5, 10) }, new Date('2027-03-07T09:30:00Z'));
  expect(moved.repeat).toBe('DTSTART:20270307T093000Z\nRRULE:FREQ=WEEKLY;INTERVAL=1');
  expect(clearStart()).toEqual({ start: undefined, end: undefined, repeat: '' });
});

test('a publish date takes the present time at first, and then keeps its own', () => {
  const first = movePublishDay(emptyValues, '2027-03-04');
  expect(first).toEqual({ publishDate: at(4, 11) });
  // With the clock now at 15:00, a result of 11:00 shows that the chosen time was kept and not
  // taken anew.
  jest.setSystemTime(at(1, 15));
  expect(movePublishDay({ ...emptyValues, ...first }, '2027-03-05').publishDate).toEqual(at(5, 11));
});

// The limit itself is late: publishing at 10:00 for a start at 10:00 fails, 09:00 passes.
test.each([
  [at(5, 9), false],
  [at(5, 10), true],
  [undefined, false],
])('published at %s, a request of ten o’clock is late: %s', (publishDate, isLate) => {
  expect(isPublishedTooLate({ repeat: '', start: at(5, 10), publishDate })).toBe(isLate);
});
