/*
 * Answers the reading side of events: single ones, the lists of upcoming, own, past and featured
 * events, and the groups and units to choose from for a new one. The lists first gather events
 * that the person may see, then narrow them with filtered, and only then cut a page and build
 * records. Nothing here writes to the store.
 */
import type { EventFilter } from '@protocol';
import { hasPassed, type MethodHandlers, type UserContext } from '../../context';
import { notAllowed, notFound, Refusal } from '../../lib/errors';
import { by, matching, pageOf } from '../../lib/paging';
import { lyingIn } from '../../lib/positions';
import type { StoredEvent } from '../../store';
import { groupsOf } from '../groups';
import { administeredUnits, shortUnit, unitIdsOf } from '../units';
import { eventGroupRow, eventRecord } from './record';
import { endOf, featuredEvents, groupsForEvents, roleAt, upcomingEvents } from './rights';

const MOST_FEATURED = 20;
const WHOLE_WORLD = { north: 90, east: 180, south: -90, west: -180 };

function filtered(
  { db }: UserContext,
  events: StoredEvent[],
  { keyword, seats, groupIds, teamIds }: EventFilter,
) {
  // No wish, or an empty list, lets everything through. An event without a unit never matches once
  // units are asked for.
  const isAmong = (wanted: string[] | null | undefined, ids: (string | null)[]) =>
    !wanted?.length || ids.some((id) => id !== null && wanted.includes(id));
  // With 10 seats and 10 tickets there is no room; -1 is no limit. Tickets of every kind take a
  // seat.
  const hasRoom = (event: StoredEvent) =>
    event.seats === -1 || db.tickets.find({ eventId: event._id }).length < event.seats;

  // The seats of the filter are a switch, not a number of places: 1 keeps events with room, null
  // and -1 keep all, and anything else keeps the full ones.
  return events
    .filter(({ groupIds: ids, teamId }) => isAmong(groupIds, ids) && isAmong(teamIds, [teamId]))
    .filter(
      matching(keyword, (event) => [
        event.name,
        event.description,
        event.location.formattedAddress ?? '',
      ]),
    )
    .filter((event) => seats == null || seats === -1 || hasRoom(event) === (seats === 1));
}

/** What the person holds tickets for, created or both, as far as they still see it. */
function ownEvents({ db, user }: UserContext, { withCreated = false } = {}) {
  // Tickets are found by who added them, so those for friends count too, and one event can occur
  // several times.
  const ids = db.tickets.find({ addedBy: user._id }).flatMap(({ kind, eventId }) =>
    // People whom an organiser has added hold their own tickets.
    kind === 'guest' ? [] : eventId,
  );
  const created = withCreated ? db.events.find({ createdBy: user._id }) : [];
  const events = [...ids.map((id) => db.events.require(id)), ...created];
  // The Set compares objects, so it relies on the store giving the same object for the same id.
  // roleAt then drops events that the person has lost sight of.
  return [...new Set(events)].filter((event) => roleAt(db, event, user._id));
}

/**
 * Filtering comes before paging, or pages would come out short.
 */
const page = (context: UserContext, events: StoredEvent[], filter: EventFilter) =>
  pageOf(filtered(context, events, filter), filter, (event) => eventRecord(context, event));

export const readingMethods: MethodHandlers = {
  'v2:events.single'(context, { eventId }) {
    const { db, user } = context;
    const event = db.events.get(eventId);
    // Unknown, deleted and blocked events answer alike, so the reply does not tell which it was.
    if (
      !event ||
      event.removed ||
      db.marks.has({ kind: 'blocked', itemId: eventId, userId: user._id })
    ) {
      throw notFound();
    }
    // The one place where 403 does not mean a lost login: the app says that the event is closed to them.
    if (!roleAt(db, event, user._id)) throw new Refusal(403, 'No access to this event');
    return eventRecord(context, event);
  },

  'v2:events.listUpcoming'(context, { box, ...filter }) {
    // The map asks for everything at once, and shows only what has a place.
    const isOnMap = lyingIn({ box: box ?? (filter.pageSize === 0 ? WHOLE_WORLD : undefined) });
    const events = upcomingEvents(context, context.user._id);
    return page(
      context,
      events.filter(({ location }) => isOnMap(location)),
      filter,
    );
  },

  'v2:events.listYours'(context, filter) {
    // An event stays here until its end, not its start, so one that is under way is still listed.
    // Soonest first.
    const events = ownEvents(context)
      .filter((event) => !hasPassed(context, endOf(event)))
      .sort(by(({ startDate }) => startDate.getTime()));
    return page(context, events, filter);
  },

  'v2:events.listHistory'(context, filter) {
    // Hosts find their past events here even without a ticket. Latest first.
    const events = ownEvents(context, { withCreated: true })
      .filter((event) => hasPassed(context, endOf(event)))
      .sort(by(({ startDate }) => -startDate.getTime()));
    return page(context, events, filter);
  },

  'v2:events.listFeatured': (context) => ({
    items: featuredEvents(context, context.user._id)
      .slice(0, MOST_FEATURED)
      .map((event) => eventRecord(context, event)),
  }),

  'v2:users.info'({ db, user }, { userId }) {
    // Only one's own groups and units are told.
    if (userId !== user._id) throw notAllowed();
    return {
      _id: userId,
      groups: groupsOf(db, userId).map(({ _id, title }) => ({ _id, title })),
      teams: unitIdsOf(db, userId).map((id) => ({ _id: id, name: db.units.require(id).name })),
    };
  },

  'v2:groups.listForNewEvents'({ db, user }, paging) {
    const groups = groupsForEvents(db, user._id)
      .filter(matching(paging.keyword, ({ title }) => [title]))
      .sort(by(({ title }) => title));
    // The default stands before the spread, so a pageSize from the caller wins. Zero asks for
    // everything.
    return pageOf(groups, { pageSize: 0, ...paging }, (group) => eventGroupRow(db, group));
  },

  'v2:teams.listForNewEvents'({ db, user }, paging) {
    const units = administeredUnits(db, user._id).filter(
      matching(paging.keyword, ({ name }) => [name]),
    );
    return pageOf(units, { pageSize: 0, ...paging }, shortUnit);
  },
};
