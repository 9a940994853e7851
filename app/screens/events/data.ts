import type { EventRecord } from '@protocol';

import { DataFetch, defineList, type ListId } from '@/api';

import type { EventChoices } from './slices';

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

/** The lists that show events, and so are out of date after any change of one. */
export const allLists: readonly ListId[] = [
  'Home.Feed',
  'Group.Feed',
  ...Object.values(eventLists),
];

/** The event as a list of events holds it, if any does. */
export const findListedEvent = (eventId: string): EventRecord | undefined =>
  Object.values(eventLists)
    .map((list) => DataFetch.getItem(list, eventId))
    .find(Boolean);
