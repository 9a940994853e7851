import type { WallClock } from '@protocol/recurrence';
import dayjs, { type ConfigType as Instant } from 'dayjs';

import { __ } from '@/i18n';

function readTime(time: string | null | undefined): [hour: number, minute: number] {
  const pieces = time?.trim().split(':') ?? [];
  const [hour = NaN, minute = NaN] = pieces.map((piece) => parseInt(piece, 10));
  const valid = pieces.length === 2 && hour >= 0 && hour <= 24 && minute >= 0 && minute < 60;
  return valid ? [hour % 24, minute] : [0, 0];
}

/** The local day of `date` (else today) at `time`, as in "14:30" (else midnight). */
export function createDateTime(date?: Instant, time?: string | null): Date {
  const day = dayjs(date);
  const result = day.isValid() ? day.toDate() : new Date();
  result.setHours(...readTime(time), 0, 0);
  return result;
}

/** Now, with the minute rounded up to a multiple of five. */
export function roundToTime(): Date {
  const now = new Date();
  now.setMinutes(Math.ceil(now.getMinutes() / 5) * 5, 0, 0);
  return now;
}

export function calculateSecondsDiff(from: Instant, to: Instant): number {
  return dayjs(to).diff(from, 'second');
}

export interface AgeStyle {
  short?: boolean;
  simple?: boolean;
}

/** The age of something: "5 minutes ago", `short` "5 min ago", `short` and `simple` "5 min". */
export function fromNowCustom(
  date: Instant,
  now: Date,
  { short = false, simple = false }: AgeStyle = {},
): string {
  const then = dayjs(date);
  const unit = (['day', 'hour', 'minute'] as const).find((size) => dayjs(now).diff(then, size) > 0);
  if (!unit) return __('system.age.now');

  const count = dayjs(now).diff(then, unit);
  // Nobody counts the days beyond a week.
  if (unit === 'day' && count >= 7) return then.format('ll');
  const age = __(`system.age.${unit}${short ? '_short' : ''}`, { count });
  return simple ? age : __('system.age.ago', { age });
}

/** In a localised format of dayjs that tells the year, but without it. */
export function formatWithoutYear(date: Instant, format: 'll' | 'llll' | 'LL'): string {
  const then = dayjs(date);
  return then.format(format).replace(new RegExp(`,? ${then.year()}`), '');
}

/** As lists of messages tell a time: "14:05" today, then "Tue", "Mar 3" and "Mar 3, 2024". */
export function shortDate(date: Instant, now: Date): string {
  const then = dayjs(date);
  const daysAgo = dayjs(now).startOf('day').diff(then.startOf('day'), 'day');
  if (daysAgo === 0) return then.format('LT');
  if (daysAgo > 0 && daysAgo < 7) return then.format('ddd');
  return then.isSame(now, 'year') ? formatWithoutYear(then, 'll') : then.format('ll');
}

/** This device's clocks, as rules of recurrence are counted by. */
export const deviceClock: WallClock = {
  toWall: (date) => new Date(date.getTime() - date.getTimezoneOffset() * 60_000),
  fromWall(wall) {
    const [year, month, day] = [wall.getUTCFullYear(), wall.getUTCMonth(), wall.getUTCDate()];
    return new Date(
      year,
      month,
      day,
      wall.getUTCHours(),
      wall.getUTCMinutes(),
      wall.getUTCSeconds(),
    );
  },
};
