import type { EventRecord } from '@protocol';
import { ErrorCode } from '@protocol/constants';

import { DataFetch, defineList, errorCode, type ListId } from '@/api';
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

/** Shows an event as it is given, or else as the server has it now. */
export type UpdateEvent = (event?: EventRecord) => void;

/** "No valid login" is, of an event alone, also the answer to somebody who may not see it. */
export function isUnreadable(failure: unknown) {
  const code = errorCode(failure);
  return code === ErrorCode.NO_LOGIN || code === ErrorCode.NOT_FOUND;
}

/** Takes an event that is no more off every list. */
export function dropEvent(eventId: string) {
  for (const list of allLists) DataFetch.removeItem(list, eventId);
}

/** The event as a card holds it, if any does, or as it was on a screen last. */
export function findKnownEvent(eventId: string): EventRecord | undefined {
  const shown = shownEvent.select(appStore.getState());
  return (
    allLists.map((list) => DataFetch.getItem(list, eventId)).find(Boolean) ??
    (shown?._id === eventId ? shown : undefined)
  );
}
