import { type Context, hasPassed } from '../../context';
import { later } from '../../lib/clock';
import { by } from '../../lib/paging';
import type { Store, StoredEvent } from '../../store';
import { groupsOf, rightsIn } from '../groups';
import { administers, unitIdsOf } from '../units';

export const endOf = ({ startDate, duration }: StoredEvent) => later(startDate, duration * 1000);

export const groupsOfEvent = (db: Store, { groupIds }: StoredEvent) =>
  groupIds.map((id) => db.groups.require(id)).filter(({ removed }) => !removed);

/** The own ticket first, then those taken for others; not the people added as an organiser. */
export const ticketsOf = (db: Store, eventId: string, userId: string) => [
  ...db.tickets.find({ eventId, addedBy: userId, kind: 'own' }),
  ...db.tickets.find({ eventId, addedBy: userId, kind: 'named' }),
];

/** The one place that says who sees an event, and what they may do. Nothing for those who do not. */
export function roleAt(db: Store, event: StoredEvent, userId: string) {
  const { _id, teamId } = event;
  if (event.removed || db.marks.has({ kind: 'blocked', itemId: _id, userId })) return undefined;

  const inGroups = groupsOfEvent(db, event).map((group) => rightsIn(db, group, userId));
  const isShared = inGroups.length > 0;
  const organises =
    event.createdBy === userId ||
    inGroups.some(({ manages }) => manages) ||
    (teamId !== null && administers(db, userId, teamId));
  const isInsider = isShared
    ? inGroups.some(({ isMember }) => isMember)
    : teamId !== null && db.unitMemberships.has({ userId, teamId });
  const belongs = organises || isInsider || ticketsOf(db, _id, userId).length > 0;

  // An event of a group opens for whoever has its link.
  if (!belongs && !isShared) return undefined;
  return {
    organises,
    canListAttendees: organises || (belongs && event.showParticipants),
    canComment: belongs && event.commentsEnabled,
  };
}

const coming = (context: Context, events: StoredEvent[], userId: string) =>
  [...new Set(events)]
    .filter((event) => roleAt(context.db, event, userId) && !hasPassed(context, endOf(event)))
    .sort(by(({ startDate }) => startDate.getTime()));

/** Not over yet, earliest first: of a person's groups that have events on and their units, or of one group. */
export function upcomingEvents(context: Context, userId: string, groupId?: string) {
  const { db } = context;
  const inGroups = groupsOf(db, userId)
    .filter(
      ({ _id, enabledFeatures }) => (groupId ?? _id) === _id && enabledFeatures.includes('EVENTS'),
    )
    .flatMap(({ _id }) => db.events.find({ groupIds: _id }));
  const ofUnits = (groupId ? [] : unitIdsOf(db, userId))
    .flatMap((teamId) => db.events.find({ teamId }))
    .filter(({ groupIds }) => groupIds.length === 0);
  return coming(context, [...inGroups, ...ofUnits], userId);
}

/** The coming events that their organisers show to everybody. */
export function featuredEvents(context: Context, userId: string) {
  const { db } = context;
  const published = db.events
    .find({ isPublic: true, isCancelled: false })
    .filter((event) =>
      groupsOfEvent(db, event).some((group) => group.enabledFeatures.includes('EVENTS')),
    );
  return coming(context, published, userId);
}
