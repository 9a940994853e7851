/*
 * Defines the server lists behind the attendee screens, each with a cache key, a method name and a
 * function that turns the caller's filter into request parameters.
 */
import { defineList } from '@/api';

interface OfEvent {
  eventId: string;
}

export const participantsList = defineList({
  key: 'Event.Participants.List',
  name: 'v2:events.listParticipants',
  params: ({ eventId }: OfEvent) => ({ eventId }),
  pageSize: 40,
  refreshOnScreen: 'EventParticipants',
  autoRefresh: 25_000,
});

/** The units from which the viewer can add people. */
export const unitsToAddFrom = defineList({
  key: 'Event.AddAttendee.Units',
  name: 'v2:events.listTeamsForEvent',
  params: ({ eventId }: OfEvent) => ({ eventId }),
});

export const membersToAdd = defineList({
  key: 'Event.AddAttendee.Members',
  name: 'v2:events.listUsersForAddToEvent',
  // The filter goes out whole, so a field added to its type is also sent to the server.
  params: (filter: OfEvent & { teamId: string; keyword?: string }) => filter,
});
