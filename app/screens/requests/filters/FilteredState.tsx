/*
 * Tells the user that the current filter leaves nothing to show, and lets a link in the text reset
 * it. The filter comes from the same hook as in the filter bar, so a reset here clears the chip
 * there too.
 */
import type { ReactNode } from 'react';

import { __, __markup, escapeMarkup } from '@/i18n';
import { TalkingState } from '@/Interface/States';
import { TypographyMarkup } from '@/Interface/Typography';

import { DEFAULT_FILTER, type FilteredLists, useRequestFilter } from '../slices';
import { nameFilter } from './nameFilter';

interface FilteredStateProps {
  lists: FilteredLists;
  children?: ReactNode;
}

/** For a list that has nothing under its filter. */
export function FilteredState({ lists, children }: FilteredStateProps) {
  // The name is escaped before it goes into the markup, so its characters cannot be read as tags.
  const [filter, setFilter] = useRequestFilter(lists);
  return (
    <TalkingState title={__('requests.list.filtered.title')}>
      <TypographyMarkup onLinkPress={() => setFilter(DEFAULT_FILTER)}>
        {__markup('requests.list.filtered.body', { filter: escapeMarkup(nameFilter(filter)) })}
      </TypographyMarkup>
      {children}
    </TalkingState>
  );
}
