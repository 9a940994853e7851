import type { EventGroupRow, EventRecord, Person } from '@protocol';
import type { UserContext } from '../../context';
import { personOf, personWithId } from '../../lib/people';
import type { Store, StoredEvent, StoredGroup, StoredTicket } from '../../store';
import { isOpenTo, shortGroup } from '../groups';
import { hasSeen } from '../items';
import { administers, shortUnit } from '../units';
import { endOf, groupsOfEvent, roleAt, ticketsOf } from './rights';

const FACES = 5;

function holderOf(db: Store, { userId, guest }: StoredTicket): Person {
  const user = db.users.get(userId);
  return user
    ? personOf(user)
    : { _id: userId, firstname: '', lastname: '', ...guest, avatar: null };
}

function eventGroupRow(db: Store, group: StoredGroup): EventGroupRow {
  const { _id, name, isPublic } = db.organisations.require(group.accountId);
  return {
    ...shortGroup(group),
    avatar: group.coverImage,
    account: { _id, name, isPublic },
    canRequestToJoin: db.collaborations
      .find({ groupId: group._id })
      .some((unit) => isOpenTo(group, unit)),
  };
}

/** The units from which an organiser can add people. */
const unitsToAddFrom = (db: Store, { groupIds, teamId }: StoredEvent, userId: string) =>
  groupIds
    .flatMap((groupId) => db.collaborations.find({ groupId }).map((unit) => unit.teamId))
    .concat(teamId ?? [])
    .filter((id) => administers(db, userId, id));

export function eventRecord(context: UserContext, event: StoredEvent): EventRecord {
  const { db, settings, user } = context;
  const { _id, isCancelled, maxTickets } = event;
  const {
    organises = false,
    canListAttendees = false,
    canComment = false,
  } = roleAt(db, event, user._id) ?? {};
  const all = db.tickets.find({ eventId: _id });
  const own = ticketsOf(db, _id, user._id);
  const groups = groupsOfEvent(db, event);
  const unit = db.units.get(event.teamId);
  const canAddAttendee = organises && !isCancelled;
  return {
    _id,
    name: event.name,
    description: event.description,
    image: event.image,
    startDate: event.startDate,
    endDate: endOf(event),
    duration: event.duration,
    rsvpDate: event.rsvpDate,
    seats: event.seats,
    maxTickets,
    participantCount: all.length,
    // One blank face lets a card show the count without a name.
    participantFaces: canListAttendees
      ? all.slice(0, FACES).map((ticket) => holderOf(db, ticket))
      : all.slice(0, 1).map(() => ({ _id: 'hidden' })),
    tickets: own.map((ticket) => ({
      _id: ticket._id,
      userId: ticket.userId,
      addedBy: ticket.addedBy,
      user: holderOf(db, ticket),
    })),
    isParticipant: own.length > 0,
    isCancelled,
    // Cards show no button, for as long as there is no method to join with.
    canJoin: false,
    showJoinGroup: false,
    canJoinMultiple: maxTickets > 1 || own.some(({ kind }) => kind === 'named'),
    canEdit: organises,
    canRemoveAttendee: organises,
    canAddAttendee,
    canAddAttendeeViaUnit: canAddAttendee && unitsToAddFrom(db, event, user._id).length > 0,
    canListAttendees,
    canComment,
    canViewComments: canComment,
    seenByUser: hasSeen(context, event, user._id),
    author: personWithId(db, event.createdBy),
    team: unit ? shortUnit(unit) : null,
    groups: groups.map((group) => eventGroupRow(db, group)),
    location: event.location,
    repeat: event.repeat ? { frequency: event.repeat } : null,
    showParticipants: event.showParticipants,
    isPublic: event.isPublic,
    commentsEnabled: event.commentsEnabled,
    notifyOnJoin: event.notifyOnJoin,
    canonical: groups.length > 0 ? `${settings.webApp}/events/${_id}` : '',
  };
}
