import dayjs from 'dayjs';

import { __ } from '@/i18n';

export const isSameDay = (a: Date, b: Date) => a.toDateString() === b.toDateString();

/** "Today", "Yesterday", the weekday of the last few days, else the date. */
export function dayName(date: Date, now: Date) {
  const days = dayjs(now).startOf('day').diff(dayjs(date).startOf('day'), 'day');
  if (days <= 0) return __('system.today');
  if (days === 1) return __('system.yesterday');
  return dayjs(date).format(days < 7 ? 'dddd' : 'll');
}
