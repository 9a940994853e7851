/*
 * The search bar above each list writes to the one shared filter, so a word typed in one tab also
 * narrows the others. Words are stored from here after a pause; the other choices are only shown
 * as a mark on the filter button, which opens their sheet.
 */
import { useDebouncedCallback } from '@/hooks';
import { __ } from '@/i18n';
import { FilterAction } from '@/Interface/Filters';
import type { ScrollValue } from '@/Interface/Header';
import { MainViewListSearch } from '@/Interface/MainView';
import { Navigate } from '@/navigation';

import { eventsFilter, noChoices } from '../slices';
import { useEventsFilter } from './useEventsFilter';

interface EventsSearchProps {
  isLoading: boolean;
  groupId?: string;
  animatedValue: ScrollValue;
}

/**
 * In milliseconds. Typing "run" without such a pause stores the word once, not "r", "ru" and
 * "run".
 */
const TYPING_PAUSE = 300;

/** The words and choices that all lists of events are narrowed by. */
export function EventsSearch({ isLoading, groupId, animatedValue }: EventsSearchProps) {
  const { keyword, seats, groupIds, unitIds } = useEventsFilter(groupId);
  const { setKeyword } = eventsFilter.useActions();
  const search = useDebouncedCallback((text: string) => void setKeyword(text), TYPING_PAUSE);
  // With `seats` at -1 this is false, and `filter(Boolean)` drops it from the label; 0 and 1 give
  // their text. `currentFilters` doesn't contain seats, so `marked` has to report them.
  const spots = seats >= 0 && __(seats ? 'events.filter.has_spots' : 'events.filter.no_spots');
  return (
    <MainViewListSearch
      placeholder={__('system.search')}
      value={keyword}
      onChange={search}
      {...{ isLoading, animatedValue }}
    >
      <FilterAction
        currentFilters={{ groupIds, unitIds }}
        initialFilters={noChoices}
        marked={!!spots}
        accessibilityLabel={[__('form.filter.title'), spots].filter(Boolean).join(', ')}
        onPress={() => Navigate.to('EventsFilters', { groupId })}
      />
    </MainViewListSearch>
  );
}
