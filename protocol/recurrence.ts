// How often an event or a help request repeats: the text that stores it, and the dates that it names.
import { type Options, RRule } from 'rrule';

type Parts = Partial<Options>;

export interface Recurrence {
  start: Date;
  /** What follows "RRULE:". */
  parts: Parts;
}

/**
 * The clocks of a place, read as the UTC fields of a date. The library counts in UTC; fed with this it
 * keeps an event at 18:00 when summer time ends.
 */
export interface WallClock {
  toWall(date: Date): Date;
  fromWall(wall: Date): Date;
}

const BARE_WORDS = ['WEEKLY', 'MONTHLY'];
/** Nothing of ours repeats by the minute, and counting such a rule through would take for ever. */
const TOO_OFTEN = [RRule.MINUTELY, RRule.SECONDLY];

const START = /^DTSTART:(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)Z$/;

function parseStart(line: string) {
  const [year = NaN, month = NaN, ...rest] = (START.exec(line) ?? []).slice(1).map(Number);
  return new Date(Date.UTC(year, month - 1, ...rest));
}

/**
 * Reads a start line and a rule line, in any order and letter case. Old records hold the bare words
 * "WEEKLY" and "MONTHLY", which repeat from `start`. Throws when it cannot be read.
 */
export function parseRecurrenceString(text: string, start?: Date): Recurrence {
  const lines = text
    .toUpperCase()
    .trim()
    .split(/\s*\n\s*/);
  const find = (prefix: string) => lines.findLast((line) => line.startsWith(prefix));
  const isBare = lines.length === 1 && BARE_WORDS.includes(lines[0] ?? '');

  const startLine = find('DTSTART:');
  const ruleLine = isBare ? `RRULE:FREQ=${lines[0]};INTERVAL=1` : find('RRULE:');
  const from = startLine ? parseStart(startLine) : start;
  if (!ruleLine || !from || isNaN(from.getTime())) throw new Error('This is no recurrence.');

  // Made once, since only then it throws for a weekday that is none.
  const parts = RRule.fromString(ruleLine).origOptions;
  const { freq, interval = 1 } = parts;
  if (freq === undefined || TOO_OFTEN.includes(freq)) throw new Error('Nothing repeats so often.');
  if (!Number.isInteger(interval) || interval < 1) throw new Error('These steps lead nowhere.');
  return { start: from, parts };
}

/** The one form in which it is stored: the start in UTC, a line feed, the rule. */
export function createRecurrenceString({ start, parts }: Recurrence) {
  const time = start.toISOString().replace(/[-:]|\.\d+/g, '');
  return `DTSTART:${time}\n${RRule.optionsToString(parts)}`;
}

const DAY = 86_400_000;

/**
 * The same rule from another start on. One that would be over by then moves its end along. A text that
 * cannot be read stays as it is.
 */
export function updateRRule(text: string, newStart: Date, clock: WallClock) {
  try {
    const { start, parts } = parseRecurrenceString(text);
    const dayOf = (date: Date) => Math.floor(clock.toWall(date).getTime() / DAY);
    const days = dayOf(newStart) - dayOf(start);
    const { until } = parts;
    const isOver = until && until < newStart;
    const moved = isOver && clock.fromWall(new Date(clock.toWall(until).getTime() + days * DAY));
    return createRecurrenceString({
      start: newStart,
      parts: moved ? { ...parts, until: moved } : parts,
    });
  } catch {
    return text;
  }
}

/** The library's rule, with the parts that the text leaves to the start filled in. In wall time. */
export function toRRule({ start, parts }: Recurrence, clock: WallClock) {
  const until = parts.until && clock.toWall(parts.until);
  return new RRule({ ...parts, until, dtstart: clock.toWall(start) });
}

interface Range {
  from?: Date;
  to?: Date;
  limit?: number;
}

/** Its dates in order, both ends of the range included. A rule without an end needs `to` or `limit`. */
export function datesOf(recurrence: Recurrence, clock: WallClock, { from, to, limit }: Range) {
  const dates: Date[] = [];
  toRRule(recurrence, clock).all((wall) => {
    const date = clock.fromWall(wall);
    if (to && date > to) return false;
    if (!from || date >= from) dates.push(date);
    return dates.length !== limit;
  });
  return dates;
}

/**
 * The dates that follow the start. That is always the first one, and so counts as one of them where the
 * rule itself passes it by.
 */
export function countingStart(recurrence: Recurrence, clock: WallClock): Recurrence {
  const { start, parts } = recurrence;
  if (!parts.count || datesOf(recurrence, clock, { to: start }).length > 0) return recurrence;
  return { start, parts: { ...parts, count: parts.count - 1 } };
}
