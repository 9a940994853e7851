import type { MethodResult } from '@protocol';
import dayjs, { type Dayjs } from 'dayjs';

import { formatWithoutYear } from '@/utils';

import type { Range } from './data';

export type PeriodKind = 'Weekly' | 'Monthly';
/** The hours of a stretch of time. Of others it knows nothing. */
export type DurationSummary = MethodResult<'v2:requests.durationSummary'> & Range;

/** A day of a week, or a month of a quarter. */
export interface Slot {
  /** "YYYY-MM-DD" or "YYYY-MM", as the server names it. */
  key: string;
  start: Dayjs;
  /** Missing until the server has told. */
  hours?: number;
  isNow: boolean;
  isFuture: boolean;
  /** Some work of that time still waits for its hours. */
  isPending: boolean;
}

const HOUR = 3600;

export const roundHours = (hours: number) => Math.round(hours * 100) / 100;
/** "1.33h" */
export const hoursLabel = (hours?: number) => (hours === undefined ? '–' : `${roundHours(hours)}h`);
/** "1.33h", and below an hour "45m". */
export const durationLabel = (hours: number) =>
  hours >= 1 ? hoursLabel(hours) : `${Math.round(hours * 60)}m`;

/** Weeks begin on Monday, whatever the locale says. */
const mondayOf = (day: Dayjs) => day.startOf('day').subtract((day.day() + 6) % 7, 'day');
const quarterOf = (day: Dayjs) => day.startOf('month').subtract(day.month() % 3, 'month');

/** "December 14", as the language writes it. */
const dayName = (day: Dayjs) => formatWithoutYear(day, 'LL').trim();

interface Kind {
  period: 'daily' | 'monthly';
  slots: number;
  /** Periods on either side that are loaded too, so that a swipe finds its hours there. */
  neighbours: number;
  unit: 'day' | 'month';
  format: 'YYYY-MM-DD' | 'YYYY-MM';
  /** So many periods from the present one. */
  startOf: (now: Date, offset: number) => Dayjs;
  labelOf: (start: Dayjs) => string;
  /** The heading while one slot is chosen. */
  slotFormat: string;
}

export const kinds: Record<PeriodKind, Kind> = {
  Weekly: {
    period: 'daily',
    slots: 7,
    neighbours: 3,
    unit: 'day',
    format: 'YYYY-MM-DD',
    startOf: (now, offset) => mondayOf(dayjs(now)).add(offset * 7, 'day'),
    labelOf: (start) => `${dayName(start)} - ${dayName(start.add(6, 'day'))}`,
    slotFormat: 'LL',
  },
  Monthly: {
    period: 'monthly',
    slots: 3,
    neighbours: 1,
    unit: 'month',
    format: 'YYYY-MM',
    startOf: (now, offset) => quarterOf(dayjs(now)).add(offset * 3, 'month'),
    labelOf: (start) => `Q${Math.floor(start.month() / 3) + 1} ${start.year()}`,
    slotFormat: 'MMMM YYYY',
  },
};

export const rangeOf = (start: Dayjs, count: number, unit: Kind['unit']): Range => ({
  fromDate: start.toDate(),
  toDate: start.add(count, unit).subtract(1, 'millisecond').toDate(),
});

/** The days or months of a period. */
export function slotsOf(view: PeriodKind, now: Date, offset: number, summary?: DurationSummary) {
  const { startOf, slots, unit, format } = kinds[view];
  const present = dayjs(now).format(format);
  return Array.from({ length: slots }, (_, index): Slot => {
    const start = startOf(now, offset).add(index, unit);
    const key = start.format(format);
    const item = summary?.items.find(({ _id }) => _id.startsWith(key));
    const isKnown = summary && +start >= +summary.fromDate && +start <= +summary.toDate;
    return {
      key,
      start,
      hours: isKnown ? (item?.duration ?? 0) / HOUR : undefined,
      isNow: key === present,
      isFuture: key > present,
      isPending:
        key <= present && !!summary?.data.withoutDurationDates.some((day) => day.startsWith(key)),
    };
  });
}

/** Nothing of a period whose hours are not known. */
export function statsOf(slots: Slot[]) {
  const known = slots.flatMap(({ hours, isFuture }) =>
    hours === undefined ? [] : { hours, isFuture },
  );
  if (known.length === 0) return {};
  const past = known.filter(({ isFuture }) => !isFuture).map(({ hours }) => hours);
  return {
    total: known.reduce((sum, { hours }) => sum + hours, 0),
    max: Math.max(0, ...past),
    min: past.length > 0 ? Math.min(...past) : 0,
  };
}
