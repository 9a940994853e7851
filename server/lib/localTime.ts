import type { WallClock } from '@protocol/recurrence';
import { DAY } from './clock';

const formats = new Map<string, Intl.DateTimeFormat>();

/** What the clocks of a zone show at a moment, as the UTC fields of a date. */
export function toWallClock(date: Date, timeZone: string) {
  const format =
    formats.get(timeZone) ??
    new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' });
  formats.set(timeZone, format);
  const [, sign = '+', hours = 0, minutes = 0] =
    /([+-])(\d+):(\d+)/.exec(format.format(date)) ?? [];
  const offset = (Number(hours) * 60 + Number(minutes)) * 60_000;
  return new Date(date.getTime() + (sign === '-' ? -offset : offset));
}

/** Whether this names a time zone, as in "Europe/Oslo". */
export function isTimeZone(timeZone: string) {
  try {
    return Boolean(new Intl.DateTimeFormat('en', { timeZone }));
  } catch {
    return false;
  }
}

/** The clocks of a zone, for rules of recurrence and for cutting days. */
export const clockIn = (timeZone: string): WallClock => ({
  toWall: (date) => toWallClock(date, timeZone),
  fromWall: (wall) => fromWallClock(wall, timeZone),
});

/** The day on the clocks of a zone: "YYYY-MM-DD". */
export const dayIn = (timeZone: string, date: Date) =>
  toWallClock(date, timeZone).toISOString().slice(0, 10);

/** The moment at which the clocks of a zone show this; of a doubled hour the first. */
export function fromWallClock(wall: Date, timeZone: string) {
  const withOffsetAt = (near: number) =>
    new Date(wall.getTime() + near - toWallClock(new Date(near), timeZone).getTime());
  const [before, after] = [withOffsetAt(wall.getTime() - DAY), withOffsetAt(wall.getTime() + DAY)];
  const fits = (date: Date) => toWallClock(date, timeZone).getTime() === wall.getTime();
  return fits(before) || !fits(after) ? before : after;
}

/** The zone that a call names; the server's own where it names none. */
export const zoneOf = (
  { settings }: { settings: { timeZone: string } },
  timezone: string | null | undefined,
) => (timezone && isTimeZone(timezone) ? timezone : settings.timeZone);
