import { z } from 'zod';
import {
  Box,
  Id,
  Ids,
  LongText,
  MongoLocation,
  Name,
  Named,
  OneLine,
  Organisation,
  paged,
  Paging,
  Person,
  PeopleByPhone,
  Phone,
  ShortGroup,
  ShortText,
  ShortUnit,
  Titled,
  UploadedImage,
} from './common';
import { Done, method, restCall } from './define';

export const EventGroupRow = ShortGroup.extend({
  avatar: UploadedImage.nullish(),
  account: Organisation.extend({ isPublic: z.boolean() }),
  /** Here a fact about the group, not about the viewer: it is public and a unit lets people in. */
  canRequestToJoin: z.boolean(),
});
export type EventGroupRow = z.infer<typeof EventGroupRow>;

/** The own ticket is the one whose `userId` and `addedBy` are the same. */
export const EventTicket = z.object({ _id: Id, userId: Id, addedBy: Id, user: Person });
export type EventTicket = z.infer<typeof EventTicket>;

export const EventRecord = z.object({
  _id: Id,
  name: z.string(),
  description: z.string(),
  image: UploadedImage.nullable(),
  startDate: z.date(),
  endDate: z.date(),
  /** Seconds. */
  duration: z.number(),
  rsvpDate: z.date().nullable(),
  /** -1 means unlimited. */
  seats: z.int(),
  maxTickets: z.int(),
  participantCount: z.int(),
  participantFaces: z.array(z.union([Person, z.object({ _id: z.literal('hidden') })])),
  tickets: z.array(EventTicket),
  isParticipant: z.boolean(),
  isCancelled: z.boolean(),
  canJoin: z.boolean(),
  showJoinGroup: z.boolean(),
  canJoinMultiple: z.boolean(),
  canEdit: z.boolean(),
  canRemoveAttendee: z.boolean(),
  canAddAttendee: z.boolean(),
  canAddAttendeeViaUnit: z.boolean(),
  canListAttendees: z.boolean(),
  canComment: z.boolean(),
  canViewComments: z.boolean(),
  seenByUser: z.boolean(),
  author: Person,
  team: ShortUnit.nullable(),
  groups: z.array(EventGroupRow),
  location: MongoLocation,
  /** `frequency` is a "DTSTART:" line and an "RRULE:" line. */
  repeat: z.object({ frequency: z.string() }).nullable(),
  showParticipants: z.boolean(),
  isPublic: z.boolean(),
  commentsEnabled: z.boolean(),
  notifyOnJoin: z.boolean(),
  /** The address for sharing; "" for an event in no group. */
  canonical: z.string(),
});
export type EventRecord = z.infer<typeof EventRecord>;

/** One row a ticket; `_id` is the ticket's `userId`. */
export const EventParticipant = Person.extend({
  /** Without an account: guests and named tickets. */
  isPending: z.boolean(),
  phone: Phone.optional(),
  addedBy: Id,
  isMultiTicket: z.boolean(),
  addedToEventBy: Person.optional(),
  /** For organisers only: with it anybody could make the pass and come in on it. */
  ticketId: Id.optional(),
  checkinAt: z.date().optional(),
  checkinBy: Person.optional(),
});
export type EventParticipant = z.infer<typeof EventParticipant>;

/** What an organiser fills in. */
const EventFields = z.object({
  name: Name,
  description: LongText.min(1),
  groupIds: Ids,
  startDate: z.date(),
  /** Seconds; with many more there would be no date for the end. */
  duration: z.number().min(0).max(1e9),
  rsvpDate: z.date().nullish(),
  image: UploadedImage.nullish(),
  location: MongoLocation,
  seats: z.union([z.literal(-1), z.int().min(1).max(999)]),
  maxTickets: z.int().max(10),
  organizerTeamId: Id.nullish(),
  repeat: z.object({ frequency: ShortText }).nullish(),
  showParticipants: z.boolean(),
  isPublic: z.boolean(),
  commentsEnabled: z.boolean(),
  notifyOnJoin: z.boolean(),
});
export type EventFields = z.infer<typeof EventFields>;

const EventFilter = Paging.extend({
  /** -1 no filter, 0 fully booked, 1 a spot is free. */
  seats: z.literal([-1, 0, 1]).nullish(),
  groupIds: z.array(Id).nullish(),
  teamIds: z.array(Id).nullish(),
});
export type EventFilter = z.infer<typeof EventFilter>;

const eventPage = paged(EventRecord);
const ofEvent = z.object({ eventId: Id });
const ofTicket = z.object({ ticketId: Id });
const GuestName = z.object({ firstname: OneLine });

/** Somebody to whom an organiser can give a ticket. */
const UnitMemberForEvent = Person.extend({ isParticipant: z.boolean() });

export const TicketToCheckIn = z.object({
  eventId: Id,
  ticketId: Id,
  firstname: z.string(),
  lastname: z.string(),
  checkinAt: z.date().optional(),
});
export type TicketToCheckIn = z.infer<typeof TicketToCheckIn>;

export const eventMethods = {
  'v2:events.single': method([ofEvent], EventRecord),
  'v2:events.listUpcoming': method([EventFilter.extend({ box: Box.nullish() })], eventPage),
  'v2:events.listYours': method([EventFilter], eventPage),
  'v2:events.listHistory': method([EventFilter], eventPage),
  'v2:users.info': method(
    [z.object({ userId: Id })],
    z.object({ _id: Id, groups: z.array(Titled), teams: z.array(Named) }),
  ),
  'v2:groups.listForNewEvents': method(
    [Paging.extend({ forEventId: Id.nullish() })],
    paged(EventGroupRow),
  ),
  'v2:teams.listForNewEvents': method([Paging], paged(ShortUnit)),

  'v2:events.create': method([EventFields], Id),
  'v2:events.update': method(
    [EventFields.partial().extend({ eventId: Id, notify: z.boolean() })],
    Done,
  ),
  'v2:events.cancel': method([ofEvent.extend({ clearRepeat: z.boolean().optional() })], Done),
  'v2:events.delete': method([ofEvent], Done),

  'v2:events.join': method(
    [
      ofEvent.extend({
        excludeSelf: z.boolean().nullish(),
        users: z.array(GuestName).max(10).nullish(),
      }),
    ],
    Done,
  ),
  'v2:events.leave': method([ofEvent], Done),
  'v2:events.addTickets': method(
    [ofEvent.extend({ users: z.array(GuestName.partial().extend({ _id: Id.nullish() })).max(10) })],
    z.array(Id),
  ),
  'v2:events.updateTicket': method([ofTicket.extend({ firstname: OneLine })], Done),
  'v2:events.removeTicket': method([ofTicket], Done),

  'v2:events.listParticipants': method([Paging.extend({ eventId: Id })], paged(EventParticipant)),
  'v2:events.addUsersViaContacts': method([ofEvent.extend({ users: PeopleByPhone })], Done),
  'v2:events.listTeamsForEvent': method([Paging.extend({ eventId: Id })], paged(ShortUnit)),
  'v2:events.listUsersForAddToEvent': method(
    [Paging.extend({ eventId: Id, teamId: Id })],
    paged(UnitMemberForEvent),
  ),
  'v2:events.addUsers': method([ofEvent.extend({ users: Ids })], Done),
  'v2:events.removeUsers': method([ofEvent.extend({ users: Ids })], Done),

  'v2:events.validateCheckin': method([ofTicket], TicketToCheckIn),
  'v2:events.checkin': method([ofTicket], Done),
  'v2:events.removeCheckin': method([ofTicket], Done),
};

export const eventRestCalls = {
  /** The event as somebody without an account sees it. */
  'GET /events/:eventId': restCall({ access: 'anyone', input: ofEvent, result: EventRecord }),
};
