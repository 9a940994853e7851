import { createRecurrenceString } from '@protocol/recurrence';
import { useState } from 'react';

import { choicesOf, readRecurrence, type RecurrenceChoices, recurrenceOf } from './choices';

interface RRuleState {
  choices: RecurrenceChoices;
  change: (changes: Partial<RecurrenceChoices>) => void;
  /** The rule as it would be stored now; "" when nothing repeats. */
  text: string;
}

/**
 * The choices about how something repeats, from the stored text on. What nobody has chosen follows the
 * start. A rule that these choices cannot express, such as a yearly one, stays as it is until the
 * person changes something.
 */
export function useRRule(stored: string, startDate: Date): RRuleState {
  const [changes, setChanges] = useState<Partial<RecurrenceChoices>>();
  const known = readRecurrence(stored, startDate);
  const choices = { ...choicesOf(known, startDate), ...changes };
  if (choices.until < startDate) choices.until = startDate;
  const recurrence = changes ? recurrenceOf(choices, startDate) : known;
  return {
    choices,
    change: (next) => setChanges({ ...changes, ...next }),
    text: recurrence ? createRecurrenceString(recurrence) : '',
  };
}
