import type { RequestRow } from '@protocol';
import dayjs, { type Dayjs } from 'dayjs';

import { __ } from '@/i18n';
import { smartJoin } from '@/utils';

type When = Partial<Pick<RequestRow, 'startDate' | 'endDate'>>;

export function convertSecondsToHoursAndMinutes(seconds = 0) {
  return { hours: Math.floor(seconds / 3600), minutes: Math.floor((seconds % 3600) / 60) };
}

/** "1h and 30m"; empty below a minute. */
export function durationBetween(start: Dayjs, end: Dayjs) {
  const { hours, minutes } = convertSecondsToHoursAndMinutes(end.diff(start, 'second'));
  const parts = [
    hours > 0 && __('system.hour_short', { value: hours }),
    minutes > 0 && __('system.minute_short', { value: minutes }),
  ];
  return smartJoin(parts.filter((part) => part !== false));
}

/** The end, unless the request is a single moment. */
export function endOf({ startDate, endDate }: When) {
  const end = dayjs(endDate ?? null);
  return end.isValid() && !end.isSame(startDate) ? end : undefined;
}

/** Since when the others see it; while it waits for that, since when it is there. */
export const askedSince = ({
  publishDate,
  isQueued,
  createdAt,
}: Partial<RequestRow> & Pick<RequestRow, 'createdAt'>) =>
  publishDate && !isQueued ? publishDate : createdAt;

/** "Dec 5, 2026 10:00 AM - 11:30 AM (1h and 30m)", or as much of it as is known. */
export function describeWhen(when: When) {
  const start = dayjs(when.startDate);
  const end = endOf(when);
  const from = start.format('ll LT');

  if (!end) return from;
  if (!end.isSame(start, 'day')) return `${from} - ${end.format('ll LT')}`;

  const duration = durationBetween(start, end);
  return `${from} - ${end.format('LT')}${duration ? ` (${duration})` : ''}`;
}
