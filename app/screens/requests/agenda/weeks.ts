import dayjs, { type ConfigType as Instant } from 'dayjs';

import { dayKey } from '@/Interface/Calendar';
import { formatWithoutYear } from '@/utils';

// A week is named by its Monday, whatever the language says about where weeks begin. Days are local
// days, counted by the calendar, so that a change of the clocks moves none of them.

export const mondayOf = (day?: Instant) => {
  const date = dayjs(day ?? undefined);
  return dayKey(date.subtract((date.day() + 6) % 7, 'day'));
};

export const addDays = (day: string, days: number) => dayKey(dayjs(day).add(days, 'day'));
export const addWeeks = (monday: string, weeks: number) => addDays(monday, weeks * 7);

/** How many weeks lie between two Mondays; below 0 for an earlier one. */
export const weeksBetween = (from: string, to: string) =>
  Math.round(dayjs(to).diff(from, 'day', true) / 7);

export const daysOf = (monday: string) =>
  Array.from({ length: 7 }, (_, day) => addDays(monday, day));

/** From the first to the last moment of a day, or of a span of days. */
export const spanOf = (from: string, to = from) => ({
  fromDate: dayjs(from).startOf('day').toDate(),
  toDate: dayjs(to).endOf('day').toDate(),
});

/** "March 5", as the language writes it. */
export const nameDay = (day: string) => formatWithoutYear(day, 'LL').trim();

/** "March 5, 2027", never broken over two lines. */
export const nameDate = (day?: Instant) => dayjs(day).format('LL').replaceAll(' ', '\u00A0');

/** "March 3 - March 9" */
export const nameWeek = (monday: string) => `${nameDay(monday)} - ${nameDay(addDays(monday, 6))}`;
