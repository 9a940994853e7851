import type { Context } from '../context';
import { DAY, HOUR, later, MINUTE } from '../lib/clock';
import { fromWallClock, toWallClock } from '../lib/localTime';

const lengths: Record<string, number> = { d: DAY, h: HOUR, m: MINUTE };

/** The local midnight with which the day of the first start began, in the UTC fields of a date. */
export function firstDay({ now, settings }: Context) {
  const wall = toWallClock(now, settings.timeZone);
  return later(wall, -(wall.getTime() % DAY));
}

/** "-30m", "+2h", "-1d" count from the first start itself; "-2d 14:00" is a local time of day. */
export function demoTime(context: Context, text: string) {
  const [, count, unit = '', hours, minutes] =
    /^([+-]?\d+)([dhm])(?: (\d+):(\d+))?$/.exec(text) ?? [];
  const length = lengths[unit];
  if (!length) throw new Error(`${text} is no demo time`);
  const { now, settings } = context;
  const distance = Number(count) * length;
  if (!hours) return later(now, distance - (now.getTime() % MINUTE));
  const wall = later(firstDay(context), distance + Number(hours) * HOUR + Number(minutes) * MINUTE);
  return fromWallClock(wall, settings.timeZone);
}

/** The context for something that happened at another time. */
export const at = (context: Context, time: string | Date): Context => ({
  ...context,
  now: typeof time === 'string' ? demoTime(context, time) : time,
});

/**
 * Like "+3h" for `demoTime`, but never on another day, so that it stands in the present week on a Monday
 * morning and on a Sunday evening too.
 */
export function timeToday(context: Context, text: string) {
  const [dayStart, dayEnd] = [demoTime(context, '0d 00:00'), demoTime(context, '0d 23:59')];
  return earliest(dayEnd, latest(dayStart, demoTime(context, text)));
}

export const latest = (...dates: Date[]) => new Date(Math.max(...dates.map(Number)));
export const earliest = (...dates: Date[]) => new Date(Math.min(...dates.map(Number)));

/** The moment of one of `count` things that happened one by one between `from` and `to`. */
export const between = (from: Date, to: Date, index: number, count: number) =>
  later(from, Math.round(((to.getTime() - from.getTime()) * (index + 1)) / (count + 1)));

export const recurrence = (start: Date, rule: string) =>
  `DTSTART:${start.toISOString().replace(/[-:]|\.\d+/g, '')}\nRRULE:${rule}`;
