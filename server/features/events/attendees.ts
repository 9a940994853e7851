/*
 * Lists who is going to an event, and lets its organisers add and remove people. People come in
 * either as contacts, by number or name, or as members of units that the organiser may add from.
 * Both ways first require an organiser and an event that is still running, then enough places, and
 * only then write tickets and send news. Removing asks for an organiser but not for a running
 * event.
 */
import type { EventParticipant } from '@protocol';
import type { Context, MethodHandlers, UserContext } from '../../context';
import { conflict, invalid, notAllowed } from '../../lib/errors';
import { readLocale } from '../../lib/language';
import { makeOnce } from '../../lib/makeOnce';
import { by, matching, pageOf } from '../../lib/paging';
import { peopleByName, personOf, personWithId } from '../../lib/people';
import { requirePhone } from '../../lib/phone';
import { randomId } from '../../lib/secrets';
import type { StoredEvent, StoredTicket } from '../../store';
import { tempUserFor, withinReachOf } from '../accounts';
import { notify } from '../notifications';
import { shortUnit } from '../units';
import { addTicket } from './create';
import { eventNews, textGuest } from './news';
import { holderOf, unitsToAddFrom } from './record';
import { endOf, requireEvent, requireOrganised, stoppedBecause, ticketsOf } from './rights';
import { removeTickets, requirePlaces } from './tickets';

/** By time; the named tickets right behind the person who took them. */
function inOrder({ db }: Context, { _id }: StoredEvent) {
  // The position in this result stands in for the time below, since equal times couldn't be told
  // apart.
  const tickets = db.tickets.find({ eventId: _id });
  // Those of one call have the same time.
  const turns = new Map(tickets.map((ticket, turn) => [ticket._id, turn]));
  const turnOf = (ticket: StoredTicket) => turns.get(ticket._id) ?? 0;
  // A named ticket is placed by the first ticket of whoever added it. If that person has none any
  // more, it is placed by its own turn.
  const taker = (ticket: StoredTicket) =>
    ticket.kind === 'named' ? (ticketsOf(db, _id, ticket.addedBy)[0] ?? ticket) : ticket;
  // Say A, B and then A's guest took tickets, at turns 0, 1 and 2. Their keys are (0, 0, 0), (1,
  // 0, 1) and (0, 1, 2), which gives A, the guest, B.
  return tickets.sort(
    by(
      (ticket) => turnOf(taker(ticket)),
      (ticket) => (ticket.kind === 'named' ? 1 : 0),
      turnOf,
    ),
  );
}

/**
 * What a reader gets depends on organises: the ticket id, which is what check-in asks for, and the
 * number are left out for everybody else. The number is looked up among temporary users only. A
 * holder without an account, such as a guest known by name, is pending.
 */
function participant(
  { db }: Context,
  ticket: StoredTicket,
  { organises }: { organises: boolean },
): EventParticipant {
  const { _id, eventId, kind, userId, addedBy, checkinAt, checkinBy } = ticket;
  // For a named ticket, whoever took it is also the one who brought the guest to the event.
  const addedToEventBy = kind === 'named' ? addedBy : ticket.addedToEventBy;
  const phone = organises ? db.tempUsers.get(userId)?.phone : undefined;
  return {
    ...holderOf(db, ticket),
    isPending: !db.users.get(userId),
    ...(phone && { phone: { number: phone } }),
    addedBy,
    isMultiTicket:
      kind === 'named' || (kind === 'own' && db.tickets.has({ eventId, addedBy, kind: 'named' })),
    ...(addedToEventBy && { addedToEventBy: personWithId(db, addedToEventBy) }),
    ...(organises && { ticketId: _id }),
    ...(checkinAt && { checkinAt }),
    ...(checkinBy && { checkinBy: personWithId(db, checkinBy) }),
  };
}

/**
 * A ticket of any kind counts, so a guest invited by number is found under the id of their
 * temporary user.
 */
const takesPart = ({ db }: Context, eventId: string, userId: string) =>
  db.tickets.has({ eventId, userId });

/** Puts people with an account on the list, all or none. Who is on it already stays as they are. */
function addPeople(context: UserContext, event: StoredEvent, userIds: string[]) {
  const { db, user } = context;
  const { _id: eventId } = event;
  // Repeated ids and people already on the list need no place: A, A and B, with B going already,
  // ask for one.
  const missing = [...new Set(userIds)].filter((id) => !takesPart(context, eventId, id));
  requirePlaces(context, event, missing.length);
  // This may give back fewer people than it was given. Those left out get neither ticket nor
  // message, and the caller gets no error. The places were counted for all who were missing.
  const added = withinReachOf(db, user._id, missing);
  for (const userId of added) addTicket(context, { eventId, userId, addedToEventBy: user._id });
  notify(context, added, eventNews(context, event, 'added', user._id));
}

/**
 * Hands the event back, so that it can be wrapped around requireOrganised.
 */
function requireRunning({ db }: Context, event: StoredEvent) {
  const stopped = stoppedBecause(db, event);
  if (stopped) throw conflict(stopped);
  return event;
}

export const attendeeMethods: MethodHandlers = {
  'v2:events.listParticipants'(context, { eventId, ...paging }) {
    const { event, organises, canListAttendees } = requireEvent(context, eventId);
    if (!canListAttendees) throw notAllowed();
    const hasName = matching<StoredTicket>(paging.keyword, (ticket) => {
      const { firstname, lastname } = holderOf(context.db, ticket);
      return [`${firstname} ${lastname}`];
    });
    // Ordered before the filter, so that a guest keeps the place behind their host even if the
    // keyword matches only one of them.
    return pageOf(inOrder(context, event).filter(hasName), paging, (ticket) =>
      participant(context, ticket, { organises }),
    );
  },

  'v2:events.addUsersViaContacts'(context, { eventId, users }) {
    const { db, now, user } = context;
    const event = requireRunning(context, requireOrganised(context, eventId));
    users.forEach((given, part) => {
      const { firstname, lastname, selectedValue } = given;
      const guest = { firstname: firstname?.trim() ?? '', lastname: lastname?.trim() ?? '' };
      // The number is optional, but a contact needs something to go by. Names are trimmed first,
      // so one of blanks only counts as missing.
      const phone = selectedValue ? requirePhone(selectedValue, user.phone) : null;
      if (!phone && !guest.firstname && !guest.lastname)
        throw invalid('A name or a number is needed');

      makeOnce(context, db.tickets, given, {
        part,
        place: eventId,
        make(_id) {
          // The holder is the account with this number, or else a temporary user for it. With only
          // a name there is nobody to look up, so a random id is used, and two guests both called
          // Bo can be added.
          const account = phone ? db.users.findOne({ phone }) : undefined;
          const tempUser = phone && !account ? tempUserFor(context, phone, guest) : undefined;
          const userId = (account ?? tempUser)?._id ?? randomId();
          if (takesPart(context, eventId, userId)) throw conflict('takes-part-already');
          requirePlaces(context, event, 1);
          // Leaves without a ticket and without an error, so the organiser isn't told that this
          // person is out of reach.
          if (account && withinReachOf(db, user._id, [account._id]).length === 0) return;
          // The holder's own language comes first, and the organiser's is used when none is known.
          const locale = readLocale((account ?? tempUser)?.locale ?? user.locale);
          const fields = { _id, eventId, userId, addedToEventBy: user._id };
          if (account) {
            addTicket(context, fields);
            notify(context, [userId], eventNews(context, event, 'added', user._id));
          } else {
            // Kept as a guest's ticket under the temporary user's id. When the number is claimed
            // by an account, numberClaimed turns it into that person's own.
            addTicket(context, { ...fields, kind: 'guest', guest, addedBy: user._id, locale });
          }
          // Whoever was added by number gets a text, with or without an account, unless the event
          // is already over.
          if (phone && endOf(event) > now) textGuest(context, event, phone, locale);
        },
        // A change that brings a number removes the ticket. Otherwise only the guest's name is
        // rewritten; a ticket without a guest, such as an account holder's, stays as it is.
        change(ticketId, { selectedValue: otherNumber }) {
          if (otherNumber !== undefined) db.tickets.remove(ticketId);
          else if (db.tickets.require(ticketId).guest) db.tickets.update(ticketId, { guest });
        },
      });
    });
    return true;
  },

  'v2:events.listTeamsForEvent'(context, { eventId, ...paging }) {
    const { db, user } = context;
    const event = requireOrganised(context, eventId);
    const units = unitsToAddFrom(db, event, user._id)
      .map((id) => db.units.require(id))
      .filter(matching(paging.keyword, ({ name }) => [name]))
      .sort(by(({ name }) => name));
    return pageOf(units, paging, shortUnit);
  },

  'v2:events.listUsersForAddToEvent'(context, { eventId, teamId, ...paging }) {
    const { db, user } = context;
    const event = requireOrganised(context, eventId);
    // Without this an organiser could read the members of any unit by sending its id.
    if (!unitsToAddFrom(db, event, user._id).includes(teamId)) throw notAllowed();
    const memberIds = db.unitMemberships.find({ teamId }).map(({ userId }) => userId);
    return pageOf(peopleByName(db, memberIds, paging.keyword), paging, (person) => ({
      ...personOf(person),
      isParticipant: takesPart(context, eventId, person._id),
    }));
  },

  'v2:events.addUsers'(context, { eventId, users }) {
    const { db, user } = context;
    const event = requireRunning(context, requireOrganised(context, eventId));
    const units = unitsToAddFrom(db, event, user._id);
    const isTheirs = (userId: string) =>
      units.some((teamId) => db.unitMemberships.has({ userId, teamId }));
    // Each person must be in at least one of the units. A single outsider refuses the whole call
    // before any ticket is written; an empty list passes and adds nobody.
    if (!users.every(isTheirs)) throw notAllowed();
    addPeople(context, event, users);
    return true;
  },

  'v2:events.removeUsers'(context, { eventId, users }) {
    const event = requireOrganised(context, eventId);
    const tickets = context.db.tickets.find({ eventId });
    // Ids without a ticket are passed over silently, and somebody with several tickets under their
    // id loses them all.
    removeTickets(
      context,
      event,
      tickets.filter(({ userId }) => users.includes(userId)),
    );
    return true;
  },
};
