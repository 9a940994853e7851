/*
 * Tells why the list is empty and offers a link to the next week with requests, if one is known.
 * The agenda's name picks the set of texts, and a chosen day or its absence picks the pair within
 * it. With a filter set, FilteredState takes the place of these texts but still carries the link.
 */
import { __, __markup, escapeMarkup, type TextKey } from '@/i18n';
import { TalkingState } from '@/Interface/States';
import { Typography, TypographyMarkup } from '@/Interface/Typography';

import { FilteredState } from '../filters/FilteredState';
import { DEFAULT_FILTER, useRequestFilter } from '../slices';
import type { AgendaName } from './sources';
import type { AgendaState } from './useAgenda';
import { nameDate, nameWeek } from './weeks';

interface Texts {
  day: [title: TextKey, body: TextKey];
  week: [title: TextKey, body: TextKey];
  next: TextKey;
}

const requests: Texts = {
  day: ['requests.calendar.empty.title', 'requests.calendar.empty.body'],
  week: ['requests.calendar.empty.week.title', 'requests.calendar.empty.week.body'],
  next: 'requests.calendar.empty.available_on',
};
const agreements: Texts = {
  day: ['requests.calendar.empty.agreements.title', 'requests.calendar.empty.agreements.body'],
  week: [
    'requests.calendar.empty.agreements.week.title',
    'requests.calendar.empty.agreements.week.body',
  ],
  next: 'requests.calendar.empty.agreements.available_on',
};

/** Names the next week that has something in it. */
export function AgendaEmptyState({ name, agenda }: { name: AgendaName; agenda: AgendaState }) {
  // The next week can be the one already shown. With 2024-01-09 chosen and the next requests on
  // 2024-01-11, it is the week of 2024-01-08, and the link widens the view from the day to that
  // whole week.
  const { day, nextWeek, showWeek } = agenda;
  const texts = name === 'yourAgreements' ? agreements : requests;
  const [title, body] = day ? texts.day : texts.week;
  const [filter] = useRequestFilter(name);
  // The week's name is escaped because it is put into a text that is then read as markup.
  const next = !!nextWeek && (
    <TypographyMarkup onLinkPress={() => showWeek(nextWeek)}>
      {__markup(texts.next, { week: escapeMarkup(nameWeek(nextWeek)) })}
    </TypographyMarkup>
  );
  if (filter !== DEFAULT_FILTER) return <FilteredState lists={name}>{next}</FilteredState>;
  return (
    <TalkingState title={__(title, { date: nameDate(day) })}>
      <Typography>{__(body)}</Typography>
      {next}
    </TalkingState>
  );
}
