/*
 * Inserts events and tickets with their defaults filled in. It checks neither rights nor places,
 * so callers must have done that.
 */
import type { Context } from '../../context';
import type { StoredEvent, StoredTicket } from '../../store';

/**
 * These have no default below, so the type makes each caller give them.
 */
type Needed =
  'createdBy' | 'groupIds' | 'name' | 'description' | 'location' | 'startDate' | 'duration';

export function createEvent(
  { db, now }: Context,
  fields: Pick<StoredEvent, Needed> & Partial<StoredEvent>,
) {
  // The fields are spread last and win over the defaults, even where one is explicitly undefined.
  return db.events.insert({
    createdAt: now,
    teamId: null,
    image: null,
    rsvpDate: null,
    seats: -1,
    maxTickets: 1,
    repeat: null,
    showParticipants: true,
    isPublic: false,
    commentsEnabled: true,
    notifyOnJoin: false,
    isCancelled: false,
    removed: false,
    ...fields,
  });
}

/** A person's own ticket, unless the fields say otherwise. */
export function addTicket(
  { db, now }: Context,
  fields: Pick<StoredTicket, 'eventId' | 'userId'> & Partial<StoredTicket>,
) {
  // Without an addedBy, the holder counts as the one who took the ticket.
  return db.tickets.insert({
    kind: 'own',
    guest: null,
    addedBy: fields.userId,
    addedToEventBy: null,
    createdAt: now,
    checkinAt: null,
    checkinBy: null,
    ...fields,
  });
}
