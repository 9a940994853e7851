import { createRecurrenceString, updateRRule } from '@protocol/recurrence';
import { useState } from 'react';

import { choicesOf, readRecurrence, type RecurrenceChoices, recurrenceOf } from './choices';

interface RRuleState {
  choices: RecurrenceChoices;
  change: (changes: Partial<RecurrenceChoices>) => void;
  /** The rule as it would be stored now; "" when nothing repeats. */
  text: string;
}

/**
 * The choices about how something repeats, from the stored text on. A rule that these choices cannot
 * express, such as a yearly one, stays as it is until the person changes something.
 */
export function useRRule(stored: string, startDate: Date): RRuleState {
  const [initial] = useState(() => {
    const recurrence = readRecurrence(stored, startDate);
    return {
      choices: choicesOf(recurrence, startDate),
      text: recurrence ? createRecurrenceString(recurrence) : '',
    };
  });
  const [changed, setChanged] = useState<RecurrenceChoices>();
  const recurrence = changed && recurrenceOf(changed, startDate);
  const text = recurrence ? createRecurrenceString(recurrence) : '';
  const choices = changed ?? initial.choices;
  return {
    choices,
    change: (changes) => setChanged({ ...choices, ...changes }),
    text: changed ? text : updateRRule(initial.text, startDate),
  };
}
