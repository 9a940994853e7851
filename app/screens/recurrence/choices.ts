import { parseRecurrenceString, type Recurrence, toRRule, updateRRule } from '@protocol/recurrence';
import dayjs from 'dayjs';
import { RRule } from 'rrule';

import { deviceClock } from '@/utils';

export type Repeat = 'NONE' | 'WEEKLY' | 'MONTHLY';
export type Ending = 'NEVER' | 'AFTER' | 'ON_DATE';

/** What a person chooses about how something repeats. Weekdays count from Monday, which is 0. */
export interface RecurrenceChoices {
  repeat: Repeat;
  weeks: number;
  months: number;
  monthMode: 'BY_MONTHDAY' | 'BY_POS';
  monthDay: number;
  /** The first to the fourth, or -1 for the last. */
  pos: number;
  dayOfWeek: number;
  ending: Ending;
  count: number;
  until: Date;
  byDays: number[];
}

const LAST = -1;
const weekdayOf = (date: Date) => (date.getDay() + 6) % 7;

/** Which of a month's Tuesdays, say, a Tuesday is; there is not always a fifth. */
function positionOf(date: Date) {
  const position = Math.ceil(date.getDate() / 7);
  return position > 4 ? LAST : position;
}

/** The stored rule as it runs from this start on; nothing for a text without one. */
export function readRecurrence(text: string, start: Date): Recurrence | undefined {
  try {
    return parseRecurrenceString(updateRRule(text, start, deviceClock), start);
  } catch {
    return undefined;
  }
}

/** The choices that make up a rule; without one, those that suit the start. */
export function choicesOf(recurrence: Recurrence | undefined, start: Date): RecurrenceChoices {
  const rule = recurrence && toRRule(recurrence, deviceClock).options;
  const { interval = 1, count, until, byweekday, bymonthday, bysetpos } = rule ?? {};
  return {
    repeat:
      rule?.freq === RRule.WEEKLY ? 'WEEKLY' : rule?.freq === RRule.MONTHLY ? 'MONTHLY' : 'NONE',
    weeks: interval,
    months: interval,
    monthMode: bysetpos?.length ? 'BY_POS' : 'BY_MONTHDAY',
    monthDay: bymonthday?.[0] ?? start.getDate(),
    pos: bysetpos?.[0] ?? positionOf(start),
    dayOfWeek: byweekday?.[0] ?? weekdayOf(start),
    ending: count ? 'AFTER' : until ? 'ON_DATE' : 'NEVER',
    count: count ?? 1,
    until: until ? deviceClock.fromWall(until) : dayjs(start).add(2, 'month').toDate(),
    byDays: byweekday ?? [],
  };
}

function endingOf({ ending, count, until }: RecurrenceChoices) {
  if (ending === 'AFTER') return { count };
  return ending === 'ON_DATE' ? { until: dayjs(until).endOf('day').toDate() } : {};
}

/** The rule of the choices; none when nothing repeats. */
export function recurrenceOf(choices: RecurrenceChoices, start: Date): Recurrence | undefined {
  const { repeat, weeks, months, monthMode, monthDay, pos, dayOfWeek, byDays } = choices;
  if (repeat === 'NONE') return undefined;
  const ending = endingOf(choices);
  // The day of the start goes without saying, and so follows the start when that moves.
  if (repeat === 'WEEKLY') {
    const says = byDays.some((day) => day !== weekdayOf(start));
    const byweekday = says ? { byweekday: [...byDays].sort() } : {};
    return { start, parts: { freq: RRule.WEEKLY, interval: weeks, ...ending, ...byweekday } };
  }
  const onDay = monthDay === start.getDate() ? {} : { bymonthday: monthDay };
  const days = monthMode === 'BY_POS' ? { bysetpos: pos, byweekday: dayOfWeek } : onDay;
  return { start, parts: { freq: RRule.MONTHLY, interval: months, ...days, ...ending } };
}
