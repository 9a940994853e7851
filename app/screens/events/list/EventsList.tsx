/*
 * Each tab's list fetches its events with the shared filter, and `withWeeks` sets headings between
 * them just before they are shown. The fetched data itself holds events only. A list outlives a
 * change of tab, so coming back to it has to do two things that mounting would have done: ask for
 * fresh data and go to the top.
 */
import type { EventRecord } from '@protocol';
import { useEffect, useRef } from 'react';

import { useDataFetch, useViewability } from '@/api';
import { useNow, useThrottle, useUpdateEffect } from '@/hooks';
import { __ } from '@/i18n';
import type { ScrollValue } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ListItem } from '@/Interface/ListItem';
import { type ListHandle, MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { CardEventPlaceholder } from '../card/CardEvent';
import { eventLists, type EventsTab } from '../data';
import { EventsEmptyState } from './EventsEmptyState';
import { EventsListItem, WeekHeading } from './rows';
import { EventsSearch } from './EventsSearch';
import { useEventsFilter } from './useEventsFilter';
import { type Week, withWeeks } from './weeks';

interface EventsListProps {
  tab: EventsTab;
  active: boolean;
  groupId?: string;
  animatedValue: ScrollValue;
}

/**
 * In milliseconds, so going back and forth between tabs doesn't reload a list more often than
 * every 15 seconds.
 */
const REFRESH_PAUSE = 15_000;

/** One of the lists of events, week by week. */
export function EventsList({ tab, active, groupId, animatedValue }: EventsListProps) {
  const filter = useEventsFilter(groupId);
  const list = useDataFetch(eventLists[tab], { ...filter, groupId });
  const now = useNow();
  const seenMarking = useViewability({ itemType: 'Events' });

  const refresh = useThrottle(
    () => void list.fetch({ reload: true, background: true }),
    REFRESH_PAUSE,
  );
  // The effect also fires when the tab is left, hence the test: only becoming active reloads.
  useUpdateEffect(() => void (active && refresh()), [active]);

  const listRef = useRef<ListHandle>(null);
  // A kept list would come back at its old offset, while `Events` has just set the shared scroll
  // value to 0. Without animation the two agree at once.
  useEffect(() => {
    if (active) listRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, [active]);

  // Headings are rows like the events and carry an `_id` of their own, such as `Week:2026-06-01`,
  // which keeps them apart from the events. `WeekHeading` makes no use of the press handler, so
  // `onPress` is meant for events.
  return (
    <MainViewStaticDataList<EventRecord | Week>
      ref={listRef}
      skipHeader
      {...seenMarking}
      {...{ list, animatedValue }}
      data={withWeeks(list.data, now)}
      ListHeaderComponent={
        <>
          <EventsSearch isLoading={list.isLoading} {...{ groupId, animatedValue }} />
          {tab === 'Upcoming' && <ShowMap groupId={groupId} />}
        </>
      }
      ItemComponent={tab === 'Upcoming' ? ComingRow : Row}
      ItemPlaceholderComponent={CardEventPlaceholder}
      onPress={({ _id }) => Navigate.to('Event', { _id })}
      emptyState={<EventsEmptyState {...{ tab, groupId }} />}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={6}
      onEndReachedThreshold={1}
    />
  );
}

/**
 * The two row components stand outside `EventsList` because one created while rendering would be a
 * new type each time, and React would mount all rows anew. The `week` field tells a heading from
 * an event.
 */
const Row = (row: RowProps<EventRecord | Week>) =>
  'week' in row ? <WeekHeading {...row} /> : <EventsListItem {...row} />;

const ComingRow = (row: RowProps<EventRecord | Week>) =>
  'week' in row ? <WeekHeading {...row} /> : <EventsListItem {...row} tab="Upcoming" />;

const ShowMap = ({ groupId }: { groupId?: string }) => (
  <ListItem
    variant="Table"
    border={{ top: true, bottom: true }}
    leftComponent={<Icons.Map variant="Pin" />}
    rightComponent={<Icons.Arrow direction="Right" color="ActionBlue" />}
    onPress={() => Navigate.to('EventsMap', { groupId })}
  >
    <Typography variant="Labels">{__('system.show_events_on_map')}</Typography>
  </ListItem>
);
