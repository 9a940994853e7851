/*
 * Puts the time of a help request into one line of text and renders it. An end on another day is
 * written with its date, while one on the same day gets only its time and the duration.
 */
import type { RequestRow } from '@protocol';
import dayjs from 'dayjs';

import { __ } from '@/i18n';
import { Typography } from '@/Interface/Typography';
import { smartJoin } from '@/utils';

type When = Partial<Pick<RequestRow, 'startDate' | 'endDate'>>;

/**
 * Leftover seconds are dropped: 5459 gives 1 hour and 30 minutes.
 */
export function convertSecondsToHoursAndMinutes(seconds = 0) {
  return { hours: Math.floor(seconds / 3600), minutes: Math.floor((seconds % 3600) / 60) };
}

/**
 * Parts that are zero are left out, so 7200 seconds yields hours alone.
 */
function durationText(seconds: number) {
  const { hours, minutes } = convertSecondsToHoursAndMinutes(seconds);
  const parts = [
    hours > 0 && __('system.hour_short', { value: hours }),
    minutes > 0 && __('system.minute_short', { value: minutes }),
  ];
  return smartJoin(parts.filter((part) => part !== false));
}

/** "Dec 5, 2026 10:00 AM - 11:30 AM (1h and 30m)", or as much of it as is known. */
export function describeWhen({ startDate, endDate }: When) {
  const start = dayjs(startDate);
  // Day.js reads undefined as the present moment but null as an invalid date, so a missing end
  // must become null for the check below to catch it.
  const end = dayjs(endDate ?? null);
  const from = start.format('ll LT');

  if (!end.isValid() || end.isSame(start)) return from;
  if (!end.isSame(start, 'day')) return `${from} - ${end.format('ll LT')}`;

  const span = `${from} - ${end.format('LT')}`;
  const duration = durationText(end.diff(start, 'second'));
  return duration ? `${span} (${duration})` : span;
}

/** When a help request takes place, in one line. */
export function RequestAboutWhen(when: When) {
  return (
    <Typography variant="SmallDescription" color="SecondaryGrey">
      {describeWhen(when)}
    </Typography>
  );
}
