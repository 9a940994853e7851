/*
 * Lets an organiser look up a ticket at the door, mark it as used and undo that. Each method
 * starts with requireTicket, which finds the event through the ticket and requires an organiser of
 * it before anything is shown or changed. The pair checkinAt and checkinBy holds the whole state:
 * both set, or both null.
 */
import type { MethodHandlers, UserContext } from '../../context';
import { conflict, notFound } from '../../lib/errors';
import { holderOf } from './record';
import { requireOrganised } from './rights';

/** Only an organiser learns anything from a code, or its holder's name would leak. */
function requireTicket(context: UserContext, ticketId: string) {
  const ticket = context.db.tickets.get(ticketId);
  if (!ticket) throw notFound();
  return { ticket, event: requireOrganised(context, ticket.eventId) };
}

export const checkinMethods: MethodHandlers = {
  'v2:events.validateCheckin'(context, { ticketId }) {
    const { ticket, event } = requireTicket(context, ticketId);
    if (event.isCancelled) throw conflict('cancelled');
    const { firstname, lastname } = holderOf(context.db, ticket);
    return {
      eventId: event._id,
      ticketId,
      firstname,
      lastname,
      checkinAt: ticket.checkinAt ?? undefined,
    };
  },

  'v2:events.checkin'(context, { ticketId }) {
    const { db, now, user } = context;
    const { ticket } = requireTicket(context, ticketId);
    // A repeated scan by the same organiser succeeds without writing, so a check-in from 18:00
    // still says 18:00 after another at 18:05.
    if (ticket.checkinBy === user._id) return true;
    // One ticket lets one person in.
    if (ticket.checkinBy) throw conflict('checked-in-already');
    db.tickets.update(ticketId, { checkinAt: now, checkinBy: user._id });
    return true;
  },

  'v2:events.removeCheckin'(context, { ticketId }) {
    // Called for its refusals alone; the result isn't needed.
    requireTicket(context, ticketId);
    // Both go together, because checkin looks at checkinBy: once it is null, any organiser can let
    // the ticket in again.
    context.db.tickets.update(ticketId, { checkinAt: null, checkinBy: null });
    return true;
  },
};
