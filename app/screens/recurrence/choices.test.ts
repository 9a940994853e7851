/*
 * Checks the way from a stored text to choices and back to a rule, and how the hook treats an end
 * that a moved start has overtaken. The cases share one start, from which the choices that a rule
 * leaves open are filled in.
 */
import { createRecurrenceString } from '@protocol/recurrence';
import { act, renderHook } from '@testing-library/react';

import { choicesOf, readRecurrence, type RecurrenceChoices, recurrenceOf } from './choices';
import { useRRule } from './useRRule';

/** A Wednesday, the last of its month. */
const start = new Date(2026, 8, 30, 18);

/**
 * Reads the text, lays the changes over its choices and writes the result. The rule stands on the
 * second line of the written string; without a repetition the answer is undefined.
 */
function ruleAfter(stored: string, changes: Partial<RecurrenceChoices> = {}) {
  const choices = choicesOf(readRecurrence(stored, start), start);
  const recurrence = recurrenceOf({ ...choices, ...changes }, start);
  return recurrence && createRecurrenceString(recurrence).split('\n')[1];
}

// The 30th gives ceil(30 / 7) = 5, which is past the fourth and so becomes -1, the last Wednesday.
// The days [4, 0] come out sorted as MO,FR.
test.each([
  ['nothing', '', {}, undefined],
  ['an old word', 'WEEKLY', {}, 'RRULE:FREQ=WEEKLY;INTERVAL=1'],
  ['days of the week', 'WEEKLY', { byDays: [4, 0] }, 'RRULE:FREQ=WEEKLY;INTERVAL=1;BYDAY=MO,FR'],
  ['the day of the start', 'MONTHLY', {}, 'RRULE:FREQ=MONTHLY;INTERVAL=1'],
  [
    'another day of the month',
    'MONTHLY',
    { monthDay: 15 },
    'RRULE:FREQ=MONTHLY;INTERVAL=1;BYMONTHDAY=15',
  ],
  [
    'a weekday of the month',
    'MONTHLY',
    { monthMode: 'BY_POS', months: 3 },
    'RRULE:FREQ=MONTHLY;INTERVAL=3;BYSETPOS=-1;BYDAY=WE',
  ],
  ['a number', 'WEEKLY', { ending: 'AFTER', count: 5 }, 'RRULE:FREQ=WEEKLY;INTERVAL=1;COUNT=5'],
] as const)('the rule made of %s', (_, stored, changes, rule) => {
  expect(ruleAfter(stored, changes as Partial<RecurrenceChoices>)).toBe(rule);
});

// The chosen end, 14 October, lies before the new start on 21 October, so the hook shows the start
// instead.
test('a repetition that would end before a later start ends on that day', () => {
  const { result, rerender } = renderHook((from: Date) => useRRule('WEEKLY', from), {
    initialProps: start,
  });
  act(() => result.current.change({ ending: 'ON_DATE', until: new Date(2026, 9, 14) }));
  const later = new Date(2026, 9, 21, 18);
  rerender(later);
  expect(result.current.choices.until).toEqual(later);
});

// The rule names no day of the month, so monthDay falls back to the start's 30.
test('a stored rule opens with its own choices', () => {
  const stored =
    'DTSTART:20260930T160000Z\nRRULE:FREQ=MONTHLY;INTERVAL=2;COUNT=5;BYSETPOS=-1;BYDAY=FR';
  expect(choicesOf(readRecurrence(stored, start), start)).toMatchObject({
    repeat: 'MONTHLY',
    months: 2,
    monthMode: 'BY_POS',
    pos: -1,
    dayOfWeek: 4,
    monthDay: 30,
    ending: 'AFTER',
    count: 5,
  });
});
