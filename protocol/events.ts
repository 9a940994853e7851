import { z } from 'zod';
import {
  Id,
  MongoLocation,
  Named,
  Person,
  Phone,
  ShortGroup,
  ShortUnit,
  UploadedImage,
} from './common';

export const EventGroupRow = ShortGroup.extend({
  avatar: UploadedImage.nullish(),
  account: Named.extend({ isPublic: z.boolean() }),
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
  ticketId: Id,
  checkinAt: z.date().optional(),
  checkinBy: Person.optional(),
});
export type EventParticipant = z.infer<typeof EventParticipant>;

export const eventMethods = {};
