// Taking part. All of a call runs in one transaction, so two people never get the same place.
import type { Context, MethodHandlers, UserContext } from '../../context';
import { conflict, invalid, notAllowed, notFound } from '../../lib/errors';
import { makeOnce } from '../../lib/makeOnce';
import { randomId } from '../../lib/secrets';
import type { StoredEvent, StoredTicket } from '../../store';
import { notify } from '../notifications';
import { addTicket } from './create';
import { eventNews } from './news';
import { closedBecause, hostOf, requireEvent, ticketsOf } from './rights';

/**
 * Tickets of every kind take up a seat, and seats of -1 means no limit. With 10 seats and 9 taken,
 * one more fits (10) and two do not (11). It only counts and reserves nothing, so the tickets have
 * to be added in the same transaction.
 */
export function requirePlaces({ db }: Context, { _id, seats }: StoredEvent, wanted: number) {
  const taken = db.tickets.find({ eventId: _id }).length;
  if (seats !== -1 && taken + wanted > seats) throw conflict('fully-booked');
}

/**
 * Returns the trimmed name. A missing name and one of nothing but spaces are both refused.
 */
function requireName(firstname: string | undefined) {
  const name = firstname?.trim();
  if (!name) throw invalid('A pass needs a name');
  return name;
}

/** Gives the caller these tickets: `null` is their own, a name is somebody's they bring along. */
function takeTickets(
  context: UserContext,
  eventId: string,
  wanted: (string | null)[],
  ids: string[] = [],
) {
  const { db, user } = context;
  const { event, mayJoin } = requireEvent(context, eventId);
  // Seeing an event is not enough: requireEvent also lets through people who merely look at it, or
  // who hold a ticket without being inside or organising.
  if (!mayJoin) throw notAllowed();
  const closed = closedBecause(context, event);
  if (closed) throw conflict(closed);
  const held = ticketsOf(db, eventId, user._id).length;
  // Counts the caller's own and named tickets together. With maxTickets 3 and one held, two more
  // pass and three are refused.
  if (held + wanted.length > event.maxTickets) throw conflict('too-many-tickets');
  requirePlaces(context, event, wanted.length);

  // The host hears of a person once. When addTickets takes three names one by one, only the first
  // round finds nothing held, so one message goes out.
  const isNew = held === 0;
  wanted.forEach((firstname, index) => {
    const holder = firstname === null ? { userId: user._id } : asGuest(firstname);
    // A join passes no ids, so _id is undefined there; addTickets hands over the ID it got from
    // makeOnce.
    addTicket(context, { _id: ids[index], eventId, addedBy: user._id, ...holder });
  });
  // There may be no host, for instance when the author no longer organises the event. Then nobody
  // is told.
  const host = hostOf(db, event);
  if (isNew && event.notifyOnJoin && host) {
    notify(context, [host], eventNews(context, event, 'joined', user._id));
  }
}

const asGuest = (firstname: string): Pick<StoredTicket, 'kind' | 'userId' | 'guest'> => ({
  kind: 'named',
  // Stands for the guest in lists; there is no account behind it.
  userId: randomId(),
  guest: { firstname, lastname: '' },
});

/** A ticket that the caller took, or one of an event that they organise, such as a guest's. */
function requireTicket(context: UserContext, ticket: StoredTicket) {
  // Guests are left out of this shortcut, so whoever added one must still organise the event to
  // change or remove it.
  if (ticket.kind !== 'guest' && ticket.addedBy === context.user._id) return;
  if (!requireEvent(context, ticket.eventId).organises) throw notAllowed();
}

function renameGuest(context: UserContext, ticketId: string, firstname: string) {
  const ticket = context.db.tickets.get(ticketId);
  // An own ticket has no guest entry and counts as missing here, before any right is checked.
  if (!ticket?.guest) throw notFound();
  requireTicket(context, ticket);
  context.db.tickets.update(ticketId, {
    guest: { ...ticket.guest, firstname: requireName(firstname) },
  });
}

/** Takes these off the list, and tells whoever else took them. */
export function removeTickets(context: UserContext, event: StoredEvent, tickets: StoredTicket[]) {
  const { db, user } = context;
  const takersOf = (kind: StoredTicket['kind']) =>
    tickets.flatMap((ticket) => (ticket.kind === kind ? ticket.addedBy : []));
  const going = takersOf('own');
  // Whoever loses their own ticket hears of that alone. If Anna's own and named tickets go
  // together, she is in going and not in bringing; if only the named one goes, she is in bringing.
  // Tickets of kind 'guest' put nobody on either list.
  const bringing = takersOf('named').filter((id) => !going.includes(id));
  for (const { _id } of tickets) db.tickets.remove(_id);
  notify(context, going, eventNews(context, event, 'removed', user._id));
  notify(context, bringing, eventNews(context, event, 'guestRemoved', user._id));
}

export const ticketMethods: MethodHandlers = {
  'v2:events.join'(context, { eventId, excludeSelf, users }) {
    const wanted = [
      ...(excludeSelf ? [] : [null]),
      ...(users ?? []).map(({ firstname }) => requireName(firstname)),
    ];
    if (wanted.length === 0) throw invalid('Nobody to join');
    requireEvent(context, eventId);
    // Own tickets become null, the same form as in wanted, so the two lists can be compared. With
    // [null, 'Ola'] held, asking for [null] is a repeat and returns true, even if the event has
    // closed since; [null, 'Per'] is a conflict.
    const held = ticketsOf(context.db, eventId, context.user._id).map(
      ({ guest }) => guest?.firstname ?? null,
    );
    if (held.length === 0) takeTickets(context, eventId, wanted);
    // Only a repeated call has nothing left to do.
    else if (!wanted.every((name) => held.includes(name))) throw conflict('takes-part-already');
    return true;
  },

  'v2:events.leave'({ db, user }, { eventId }) {
    // Nothing is asked about the event, so leaving also works once it is over or cancelled. Named
    // tickets that the person took stay.
    db.tickets.removeAll({ eventId, userId: user._id, kind: 'own' });
    return true;
  },

  'v2:events.addTickets'(context, { eventId, users }) {
    const { db, user } = context;
    if (users.filter(({ _id }) => _id).length > 1) throw invalid('One own pass is enough');
    return users.map(({ _id, firstname }, part) => {
      if (_id && _id !== user._id) throw invalid('Only the own pass goes by id');
      const own = _id && db.tickets.findOne({ eventId, userId: user._id, kind: 'own' });
      // An own pass that exists already is handed back, so asking again makes no second one.
      if (own) return own._id;
      const name = _id ? null : requireName(firstname);
      return makeOnce(
        context,
        db.tickets,
        { name },
        {
          part,
          place: eventId,
          // Each entry is checked by itself with the earlier ones already counted. With maxTickets
          // 2 and the own pass held, the first name fits and the second is refused.
          make: (ticketId) => takeTickets(context, eventId, [name], [ticketId]),
          change: (ticketId) => renameGuest(context, ticketId, name ?? ''),
        },
      );
    });
  },

  'v2:events.updateTicket'(context, { ticketId, firstname }) {
    renameGuest(context, ticketId, firstname);
    return true;
  },

  'v2:events.removeTicket'(context, { ticketId }) {
    const ticket = context.db.tickets.get(ticketId);
    // A ticket that is already gone counts as removed, so a repeated call succeeds.
    if (!ticket) return true;
    requireTicket(context, ticket);
    removeTickets(context, context.db.events.require(ticket.eventId), [ticket]);
    return true;
  },
};
