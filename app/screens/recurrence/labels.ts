/*
 * Pairs the values of the recurrence choices with translated labels for the form's rows. The lists
 * are functions, so that the translation is looked up on each call and not once when the module
 * loads.
 */
import { __ } from '@/i18n';

import type { Ending, Repeat } from './choices';

/**
 * Lowers everything after the first letter: "MONDAY" becomes "Monday". An empty text stays empty.
 */
export const capitalised = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

export const repeats = (): { value: Repeat; label: string }[] => [
  { value: 'NONE', label: __('events.wizard.when_where.recurring_dialog.never') },
  { value: 'WEEKLY', label: __('events.wizard.when_where.recurring_dialog.weekly') },
  { value: 'MONTHLY', label: __('events.wizard.when_where.recurring_dialog.monthly') },
];

/**
 * The caller words the option that ends after a number, since events and requests phrase it
 * differently.
 */
export const endings = (after: string): { value: Ending; label: string }[] => [
  { value: 'NEVER', label: __('events.wizard.when_where.recurring_dialog.never') },
  { value: 'AFTER', label: after },
  { value: 'ON_DATE', label: __('events.repeat.on_date') },
];

/**
 * These values match what positionOf can answer: a date in a fifth week counts as the last, -1.
 */
export const positions = () => [
  { value: 1, label: __('events.repeat.first') },
  { value: 2, label: __('events.repeat.second') },
  { value: 3, label: __('events.repeat.third') },
  { value: 4, label: __('events.repeat.fourth') },
  { value: -1, label: __('events.repeat.last') },
];

/** From Monday, which is 0. */
export const weekdays = () =>
  [
    __('events.repeat.monday'),
    __('events.repeat.tuesday'),
    __('events.repeat.wednesday'),
    __('events.repeat.thursday'),
    __('events.repeat.friday'),
    __('events.repeat.saturday'),
    __('events.repeat.sunday'),
  ].map((label, value) => ({ value, label }));
