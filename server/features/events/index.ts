/*
 * Joins the events feature into one object: its methods, a page for visitors, the series that go
 * on every minute, and the handlers for what happens elsewhere. Through items, code that knows
 * only an item's type and id can ask about rights and comments. It also passes on the functions
 * that other features may use.
 */
import type { Feature } from '../../context';
import { notFound, Refusal } from '../../lib/errors';
import { attendeeMethods } from './attendees';
import { checkinMethods } from './checkin';
import { onLeaving } from './leaving';
import { readingMethods } from './reading';
import { eventForVisitor } from './record';
import { roleAt, upcomingEvents } from './rights';
import { continueSeries } from './series';
import { ticketMethods } from './tickets';
import { writingMethods } from './writing';

export { addTicket, createEvent } from './create';
export { expel, leaveBehind } from './leaving';
export { eventRecord } from './record';
export { featuredEvents, upcomingEvents } from './rights';
export { removeEvent } from './writing';

export const events: Feature = {
  methods: {
    ...readingMethods,
    ...writingMethods,
    ...ticketMethods,
    ...attendeeMethods,
    ...checkinMethods,
  },
  rest: {
    'GET /events/:eventId'(context, { eventId }) {
      const event = context.db.events.get(eventId);
      // A removed event still has its row, so it must be turned away here along with unknown ids.
      if (!event || event.removed) throw notFound();
      const record = eventForVisitor(context, event);
      // A record without canonical means that the visitor may not open the event, which gives 403
      // and not 404.
      if (!record.canonical) throw new Refusal(403, 'No access to this event');
      return record;
    },
  },
  everyMinute: continueSeries,
  items: {
    Events: {
      find({ db }, eventId, userId) {
        const event = db.events.get(eventId);
        // An unknown event and a person without a role both end in undefined, so the caller can't
        // tell them apart.
        const role = event && roleAt(db, event, userId);
        if (!role) return undefined;
        return {
          createdBy: event.createdBy,
          isReadOnly: role.isReadOnly,
          comments: {
            canView: role.canReadComments,
            canWrite: role.canComment,
            canModerate: role.organises,
            leads: role.organises,
            title: event.name,
            href: `/events/${eventId}`,
          },
        };
      },
      countIn: (context, groupId, userId) => upcomingEvents(context, userId, groupId).length,
    },
  },
  on: {
    ...onLeaving,
    // Moves the tickets of a temporary user to the account that has claimed the number. A guest's
    // ticket added by an organiser becomes kind own, with the account as both userId and addedBy,
    // and the typed guest name is dropped.
    numberClaimed({ db }, { tempUserId, userId }) {
      // The test for an own ticket runs anew for each one. If two were for the same event, the
      // first becomes the person's own and the second is then removed.
      for (const { _id, eventId } of db.tickets.find({ userId: tempUserId })) {
        // Somebody who was going already has been counted twice.
        if (db.tickets.has({ eventId, userId, kind: 'own' })) db.tickets.remove(_id);
        else db.tickets.update(_id, { kind: 'own', userId, addedBy: userId, guest: null });
      }
    },
  },
};
