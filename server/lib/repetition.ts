import { parseRecurrenceString } from '@protocol/recurrence';
import { RRule } from 'rrule';

/** What the app's forms write. Some other rules would be counted through for ever. */
const partsOf = new Map<number | undefined, string[]>([
  [RRule.WEEKLY, ['count', 'until', 'byweekday']],
  [RRule.MONTHLY, ['count', 'until', 'byweekday', 'bymonthday', 'bysetpos']],
]);

/** How often something is to repeat that a person publishes. Throws for a rule that is not taken. */
export function readRepetition(text: string, start: Date) {
  const recurrence = parseRecurrenceString(text, start);
  const { freq, interval: _, ...parts } = recurrence.parts;
  const known = partsOf.get(freq);
  if (!known || !Object.keys(parts).every((part) => known.includes(part))) {
    throw new Error('Nothing of ours repeats like this.');
  }
  return recurrence;
}
