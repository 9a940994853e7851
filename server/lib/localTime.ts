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

/** The moment at which the clocks of a zone show this; of a doubled hour the first. */
export function fromWallClock(wall: Date, timeZone: string) {
  const withOffsetAt = (near: number) =>
    new Date(wall.getTime() + near - toWallClock(new Date(near), timeZone).getTime());
  const [before, after] = [withOffsetAt(wall.getTime() - DAY), withOffsetAt(wall.getTime() + DAY)];
  const fits = (date: Date) => toWallClock(date, timeZone).getTime() === wall.getTime();
  return fits(before) || !fits(after) ? before : after;
}
