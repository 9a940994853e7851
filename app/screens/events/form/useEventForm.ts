import { useState } from 'react';

import { deepEqual } from '@/utils';

import { changedForm, errorsOf, type EventForm, type FormErrors } from './eventForm';

export type FormField = keyof EventForm;

/** An event being written. Each form keeps its own, since one can be opened over another. */
export function useEventForm(initial: () => EventForm) {
  const [first] = useState(initial);
  const [form, setForm] = useState(first);
  const [errors, setErrors] = useState<FormErrors>({});

  /** A field loses its mark as soon as the person turns to it. */
  const forgive = (...fields: FormField[]) =>
    setErrors((all) => ({ ...all, ...Object.fromEntries(fields.map((field) => [field])) }));

  return {
    first,
    form,
    errors,
    hasChanges: !deepEqual(form, first),
    forgive,
    change(changes: Partial<EventForm>) {
      forgive(...(Object.keys(changes) as FormField[]));
      setForm((now) => changedForm(now, changes));
    },
    /** Marks those of the fields that still lack something, and returns them. */
    check(fields: readonly FormField[]) {
      const all = errorsOf(form);
      const missing = fields.filter((field) => all[field]);
      setErrors(Object.fromEntries(missing.map((field) => [field, all[field]])));
      return missing;
    },
  };
}

export type EventFormState = ReturnType<typeof useEventForm>;

export interface EventFormProps {
  event: EventFormState;
}
