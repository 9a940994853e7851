import type { EventRecord } from '@protocol';

import { DataFetch, defineList, type ListId } from '@/api';
import { appStore } from '@/core/store';

import { type EventChoices, shownEvent } from './slices';

interface EventListProps extends EventChoices {
  groupId?: string;
  keyword: string;
}

const shared = {
  params: ({ groupId, keyword, seats, groupIds, unitIds }: EventListProps) => ({
    groupIds: groupId ? [groupId] : groupIds,
    keyword,
    seats,
    teamIds: unitIds,
  }),
  refreshOnScreen: 'Events',
  autoRefresh: 25_000,
  initialDelay: 500,
} as const;

/** The lists of events proper. "Attending" holds those that the person goes to. */
export const eventLists = {
  Upcoming: defineList({
    key: 'Events.Upcoming.List',
    name: 'v2:events.listUpcoming',
    ...shared,
  }),
  Attending: defineList({ key: 'Events.Yours.List', name: 'v2:events.listYours', ...shared }),
  History: defineList({ key: 'Events.History.List', name: 'v2:events.listHistory', ...shared }),
};

export type EventsTab = keyof typeof eventLists;

type ListOfEvents = ListId<(typeof eventLists)[EventsTab]['name']>;

/** The lists that show events, and so are out of date after any change of one. */
export const allLists: readonly ListOfEvents[] = [
  'Home.Feed',
  'Group.Feed',
  ...Object.values(eventLists),
];

/** The event as a card holds it, if any does, or as it was on a screen last. */
export function findKnownEvent(eventId: string): EventRecord | undefined {
  const shown = shownEvent.select(appStore.getState());
  return (
    allLists.map((list) => DataFetch.getItem(list, eventId)).find(Boolean) ??
    (shown?._id === eventId ? shown : undefined)
  );
}
