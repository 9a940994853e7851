import { type Context, hasPassed, type UserContext } from '../../context';
import { later } from '../../lib/clock';
import { notAllowed, notFound } from '../../lib/errors';
import { by } from '../../lib/paging';
import type { Store, StoredEvent, StoredGroup } from '../../store';
import { hasBlocked } from '../accounts';
import { groupsOf, memberIdsOf, rightsIn, successorOf } from '../groups';
import { administers, unitIdsOf } from '../units';

export const endOf = ({ startDate, duration }: StoredEvent) => later(startDate, duration * 1000);

export const groupsOfEvent = (db: Store, { groupIds }: StoredEvent) =>
  groupIds.map((id) => db.groups.require(id)).filter(({ removed }) => !removed);

export const showsEvents = ({ enabledFeatures }: StoredGroup) => enabledFeatures.includes('EVENTS');

/** Those of its groups in which people find it. */
const groupsShowing = (db: Store, event: StoredEvent) =>
  groupsOfEvent(db, event).filter(showsEvents);

/** All its groups have switched events off: it draws nobody in, and only its people still see it. */
export const isSilent = (db: Store, event: StoredEvent) =>
  event.groupIds.length > 0 && groupsShowing(db, event).length === 0;

/** The own ticket first, then those taken for others; not the people added as an organiser. */
export const ticketsOf = (db: Store, eventId: string, userId: string) => [
  ...db.tickets.find({ eventId, addedBy: userId, kind: 'own' }),
  ...db.tickets.find({ eventId, addedBy: userId, kind: 'named' }),
];

/** In one of its groups; outside any group in its unit. */
export function isInside(
  db: Store,
  event: StoredEvent,
  userId: string,
  groups = groupsOfEvent(db, event),
) {
  const { groupIds, teamId } = event;
  return groupIds.length > 0
    ? groups.some((group) => rightsIn(db, group, userId).isMember)
    : teamId !== null && db.unitMemberships.has({ userId, teamId });
}

/** What a unit organises is its author's only for as long as they are in the unit. */
const speaksForUnit = (db: Store, { teamId }: StoredEvent, userId: string) =>
  teamId === null || db.unitMemberships.has({ userId, teamId });

/** One of its groups has removed them, and has not let them in since. */
export const wasSentAway = (db: Store, { groupIds }: StoredEvent, userId: string) =>
  groupIds.some((from) => db.removals.has({ userId, from }));

/** Who manages one of its groups, the admins of its unit, and its author until they have left. */
export function organises(db: Store, event: StoredEvent, userId: string) {
  const groups = groupsOfEvent(db, event);
  const { createdBy, teamId } = event;
  // What took place in a group that is gone stays its author's, unless that had removed them.
  const isNowhere = groups.length === 0 && teamId === null && !wasSentAway(db, event, userId);
  return (
    (createdBy === userId &&
      speaksForUnit(db, event, userId) &&
      (isNowhere || isInside(db, event, userId))) ||
    groups.some((group) => rightsIn(db, group, userId).manages) ||
    (teamId !== null && administers(db, userId, teamId))
  );
}

/** Takes part in it or could. Others may look at it, and no more. */
export const belongsTo = (db: Store, event: StoredEvent, userId: string) =>
  isInside(db, event, userId) ||
  organises(db, event, userId) ||
  ticketsOf(db, event._id, userId).length > 0;

/**
 * Its author, for as long as they look after it. For a unit nobody does so from outside the group while
 * another of its admins is inside.
 */
export function hostOf(db: Store, event: StoredEvent) {
  const { createdBy, groupIds, teamId } = event;
  if (!organises(db, event, createdBy) || !speaksForUnit(db, event, createdBy)) return undefined;
  if (!teamId || isInside(db, event, createdBy)) return createdBy;
  const successor = successorOf(db, { groupId: groupIds[0], teamId }, createdBy);
  return successor && isInside(db, event, successor) ? undefined : createdBy;
}

/** The members of the groups that show it; outside any group those of its unit. */
export function insidersOf(db: Store, event: StoredEvent) {
  const { groupIds, teamId } = event;
  if (groupIds.length > 0) {
    return [...new Set(groupsShowing(db, event).flatMap(({ _id }) => memberIdsOf(db, _id)))];
  }
  return teamId ? db.unitMemberships.find({ teamId }).map(({ userId }) => userId) : [];
}

/** The one place that says who sees an event, and what they may do. Nothing for those who do not. */
export function roleAt(db: Store, event: StoredEvent, userId: string) {
  const { _id } = event;
  if (event.removed || db.marks.has({ kind: 'blocked', itemId: _id, userId })) return undefined;

  const showing = groupsShowing(db, event);
  const isOrganiser = organises(db, event, userId);
  const isInsider = isInside(db, event, userId, showing);
  const belongs = isOrganiser || isInsider || ticketsOf(db, _id, userId).length > 0;

  /** Nobody writes under what somebody hosts who has blocked them. */
  const isReadOnly = event.teamId === null && hasBlocked(db, event.createdBy, userId);

  // An event of a group opens for whoever has its link.
  if (!belongs && showing.length === 0) return undefined;
  return {
    organises: isOrganiser,
    /** May take part as long as the event is open. */
    mayJoin: isOrganiser || isInsider,
    canListAttendees: isOrganiser || (belongs && event.showParticipants),
    canReadComments: belongs && event.commentsEnabled,
    canComment: belongs && event.commentsEnabled && !isReadOnly,
    isReadOnly,
  };
}

/** Why nobody is added any more either, if so. */
export function stoppedBecause(db: Store, event: StoredEvent) {
  if (event.isCancelled) return 'cancelled';
  return isSilent(db, event) ? 'switched-off' : undefined;
}

/** Why nobody can join any more, if so. */
export function closedBecause(context: Context, event: StoredEvent) {
  const stopped = stoppedBecause(context.db, event);
  if (stopped) return stopped;
  if (hasPassed(context, endOf(event))) return 'over';
  return event.rsvpDate && hasPassed(context, event.rsvpDate) ? 'registration-closed' : undefined;
}

/** The groups where this person may publish events. */
export const groupsForEvents = (db: Store, userId: string) =>
  groupsOf(db, userId).filter((group) => rightsIn(db, group, userId).canCreateEvent);

/** An event to act on. One that the person may not see counts as missing. */
export function requireEvent({ db, user }: UserContext, eventId: string) {
  const event = db.events.get(eventId);
  const role = event && roleAt(db, event, user._id);
  if (!role) throw notFound();
  return { event, ...role };
}

export function requireOrganised(context: UserContext, eventId: string) {
  const { event, organises } = requireEvent(context, eventId);
  if (!organises) throw notAllowed();
  return event;
}

const coming = (context: Context, events: StoredEvent[], userId: string) =>
  [...new Set(events)]
    .filter((event) => !hasPassed(context, endOf(event)) && roleAt(context.db, event, userId))
    .sort(by(({ startDate }) => startDate.getTime()));

/** Not over yet, earliest first: of a person's groups that have events on and their units, or of one group. */
export function upcomingEvents(context: Context, userId: string, groupId?: string) {
  const { db } = context;
  const inGroups = groupsOf(db, userId)
    .filter((group) => (groupId ?? group._id) === group._id && showsEvents(group))
    .flatMap(({ _id }) => db.events.find({ groupIds: _id }));
  const ofUnits = (groupId ? [] : unitIdsOf(db, userId))
    .flatMap((teamId) => db.events.find({ teamId }))
    .filter(({ groupIds }) => groupIds.length === 0);
  return coming(context, [...inGroups, ...ofUnits], userId);
}

/** The coming events that their organisers show to everybody, in a group that everybody may see. */
export function featuredEvents(context: Context, userId: string) {
  const { db } = context;
  const published = db.events
    .find({ isPublic: true, isCancelled: false })
    .filter((event) => groupsShowing(db, event).some(({ isPrivate }) => !isPrivate));
  return coming(context, published, userId);
}
