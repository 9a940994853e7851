/*
 * Turns stored events into the records that the app receives. factsOf gathers what is the same for
 * every reader; eventRecord adds what depends on the person, from their role, their tickets and
 * whether the event is open, while eventForVisitor adds a fixed set of refusals. The flags tell
 * the app what to offer.
 */
import type { EventGroupRow, EventRecord, Person } from '@protocol';
import type { Context, UserContext } from '../../context';
import { personOf, personWithId } from '../../lib/people';
import type { Store, StoredEvent, StoredGroup, StoredTicket } from '../../store';
import { isOpenTo, shortGroup } from '../groups';
import { hasSeen } from '../items';
import { administers, shortUnit } from '../units';
import {
  closedBecause,
  endOf,
  groupsOfEvent,
  isSilent,
  roleAt,
  showsEvents,
  stoppedBecause,
  ticketsOf,
} from './rights';

const FACES = 5;

/**
 * A holder without an account is described by the ticket. The guest's fields overwrite the blank
 * names, so Bo without a surname gets an empty lastname, and the avatar comes last so that it
 * stays null.
 */
export function holderOf(db: Store, { userId, guest }: StoredTicket): Person {
  const user = db.users.get(userId);
  return user
    ? personOf(user)
    : { _id: userId, firstname: '', lastname: '', ...guest, avatar: null };
}

export function eventGroupRow(db: Store, group: StoredGroup): EventGroupRow {
  // require throws if the organisation is gone, so a group must not outlive its account.
  const { _id, name, avatar, isPublic } = db.organisations.require(group.accountId);
  return {
    ...shortGroup(group),
    avatar: group.coverImage,
    account: { _id, name, avatar, isPublic },
    canRequestToJoin:
      showsEvents(group) &&
      db.collaborations.find({ groupId: group._id }).some((unit) => isOpenTo(group, unit)),
  };
}

/** The units from which an organiser can add people. */
export function unitsToAddFrom(db: Store, { groupIds, teamId }: StoredEvent, userId: string) {
  const inGroups = groupIds.flatMap((groupId) => db.collaborations.find({ groupId }));
  // A unit can work in several groups of the event and also be its organiser; the Set lists it
  // once.
  const unitIds = new Set([...inGroups.map((unit) => unit.teamId), ...(teamId ? [teamId] : [])]);
  return [...unitIds].filter((id) => administers(db, userId, id));
}

/** What everybody sees alike, visitors too. */
function factsOf({ db, settings }: Context, event: StoredEvent) {
  // Every ticket adds to participantCount below, including those of guests and named friends. The
  // canonical address stays empty for an event that is silent or in no group.
  const groups = groupsOfEvent(db, event);
  const unit = db.units.get(event.teamId);
  return {
    _id: event._id,
    name: event.name,
    description: event.description,
    image: event.image,
    startDate: event.startDate,
    endDate: endOf(event),
    duration: event.duration,
    rsvpDate: event.rsvpDate,
    seats: event.seats,
    maxTickets: event.maxTickets,
    participantCount: db.tickets.find({ eventId: event._id }).length,
    isCancelled: event.isCancelled,
    author: personWithId(db, event.createdBy),
    team: unit ? shortUnit(unit) : null,
    groups: groups.map((group) => eventGroupRow(db, group)),
    location: event.location,
    repeat: event.repeat ? { frequency: event.repeat } : null,
    showParticipants: event.showParticipants,
    isPublic: event.isPublic,
    commentsEnabled: event.commentsEnabled,
    notifyOnJoin: event.notifyOnJoin,
    canonical:
      groups.length > 0 && !isSilent(db, event) ? `${settings.webApp}/events/${event._id}` : '',
  };
}

/** The event for somebody without an account, who may look and no more. */
export const eventForVisitor = (context: Context, event: StoredEvent): EventRecord => ({
  ...factsOf(context, event),
  participantFaces: [],
  tickets: [],
  isParticipant: false,
  canJoin: false,
  showJoinGroup: false,
  canJoinMultiple: false,
  canEdit: false,
  canRemoveAttendee: false,
  canAddAttendee: false,
  canAddAttendeeViaUnit: false,
  canListAttendees: false,
  canComment: false,
  canViewComments: false,
  seenByUser: false,
});

export function eventRecord(context: UserContext, event: StoredEvent): EventRecord {
  const { db, user } = context;
  // Without a role all rights fall back to false, so a missing entry never grants anything.
  const {
    organises = false,
    mayJoin = false,
    canListAttendees = false,
    canReadComments = false,
    canComment = false,
  } = roleAt(db, event, user._id) ?? {};
  const facts = factsOf(context, event);
  const own = ticketsOf(db, event._id, user._id);
  const isOpen = !closedBecause(context, event);
  // Offered only to those who may not join yet, and only if at least one group of the event can be
  // asked for membership.
  const showJoinGroup =
    isOpen && !mayJoin && facts.groups.some(({ canRequestToJoin }) => canRequestToJoin);
  // Adding people depends on stoppedBecause and not on isOpen, so an event can be closed to those
  // who join and still let its organiser add somebody.
  const canAddAttendee = organises && !stoppedBecause(db, event);
  // Without the right to list attendees, slice(0, count) gives no face for 0 tickets and one for
  // 7. canJoin is also true when the person must first join a group, so read it together with
  // showJoinGroup. Whoever already brings a named friend keeps canJoinMultiple even if maxTickets
  // is 1.
  return {
    ...facts,
    // One blank face lets a card show the count without a name.
    participantFaces: canListAttendees
      ? db.tickets
          .find({ eventId: event._id })
          .slice(0, FACES)
          .map((ticket) => holderOf(db, ticket))
      : [{ _id: 'hidden' } as const].slice(0, facts.participantCount),
    tickets: own.map((ticket) => ({
      _id: ticket._id,
      userId: ticket.userId,
      addedBy: ticket.addedBy,
      user: holderOf(db, ticket),
    })),
    isParticipant: own.length > 0,
    canJoin: isOpen && (mayJoin || showJoinGroup),
    showJoinGroup,
    canJoinMultiple: event.maxTickets > 1 || own.some(({ kind }) => kind === 'named'),
    canEdit: organises,
    canRemoveAttendee: organises,
    canAddAttendee,
    canAddAttendeeViaUnit: canAddAttendee && unitsToAddFrom(db, event, user._id).length > 0,
    canListAttendees,
    canComment,
    canViewComments: canReadComments,
    seenByUser: hasSeen(context, event, user._id),
  };
}
