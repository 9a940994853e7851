import dayjs, { type ConfigType } from 'dayjs';

/** A moment, or a day as its key "YYYY-MM-DD". */
export type DayLike = NonNullable<ConfigType>;

/** The key of the local day; of today when nothing is given. Keys sort as their days do. */
export const dayKey = (day?: DayLike | null) => dayjs(day ?? undefined).format('YYYY-MM-DD');

/** The days of a month in six weeks from Monday, so that every month is equally tall. */
export function weeksOf(month: DayLike): string[][] {
  const first = dayjs(month).startOf('month');
  const monday = first.subtract((first.day() + 6) % 7, 'day');
  return Array.from({ length: 6 }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => dayKey(monday.add(week * 7 + weekday, 'day'))),
  );
}
