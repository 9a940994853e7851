/*
 * Creates, changes, cancels and deletes events, and tells the people concerned. Input passes
 * through storable, which checks the unit and cleans or limits the fields that cannot be kept as
 * sent, before it reaches the store. Creating goes through makeOnce, which either makes a new
 * event or hands changes to updateEvent, the same path that an ordinary update takes. Changing,
 * cancelling and deleting start from requireOrganised, and the event as it was before decides who
 * hears what.
 */
import type { EventFields } from '@protocol';
import { createRecurrenceString, updateRRule } from '@protocol/recurrence';
import type { MethodHandlers, UserContext } from '../../context';
import { later, MINUTE } from '../../lib/clock';
import { invalid, notAllowed } from '../../lib/errors';
import { clockIn } from '../../lib/localTime';
import { makeOnce } from '../../lib/makeOnce';
import { withoutScripts } from '../../lib/markup';
import { ownPicture } from '../../lib/pictures';
import { readRepetition } from '../../lib/repetition';
import { isSame } from '../../lib/values';
import type { StoredEvent } from '../../store';
import { requireMembership } from '../groups';
import { notify, withdrawNews } from '../notifications';
import { administers } from '../units';
import { createEvent } from './create';
import { leaveBehind } from './leaving';
import { concernedBy, eventNews, tellConcerned, tellOfEnd } from './news';
import { closedBecause, groupsForEvents, insidersOf, organises, requireOrganised } from './rights';

/** The app sends "now" without its seconds, and pictures take a while to upload. */
const LATEST_PAST_START = 10 * MINUTE;

function storableRule(frequency: string, start: Date) {
  try {
    // The rule is read even when only the plain word is kept, because a word that cannot be read
    // has to fail here. A rule with a colon is written anew from what was read; a word such as
    // 'weekly' becomes 'WEEKLY'.
    const recurrence = readRepetition(frequency, start);
    return frequency.includes(':') ? createRecurrenceString(recurrence) : frequency.toUpperCase();
  } catch {
    throw invalid('The recurrence cannot be read');
  }
}

/** The fields that are not stored as they come. What is not given stays away. */
function storable(context: UserContext, given: Partial<EventFields>, start: Date) {
  const { db, user } = context;
  const { description, image, repeat, organizerTeamId: teamId, seats = -1, maxTickets } = given;
  // Publishing for a unit takes an admin of that unit. Null or no unit needs no such right.
  if (teamId && !administers(db, user._id, teamId)) throw notAllowed();
  // Nobody may hold more tickets than there are seats, nor fewer than one: with 4 seats a wish for
  // 10 becomes 4 and 0 becomes 1. With seats at -1 the 10 stays.
  const most = seats === -1 ? Infinity : seats;
  return {
    teamId,
    image: ownPicture(context, image),
    description: description && withoutScripts(description),
    maxTickets: maxTickets === undefined ? undefined : Math.max(1, Math.min(maxTickets, most)),
    repeat: repeat ? storableRule(repeat.frequency, start) : repeat,
  };
}

function requireMayPublishIn(context: UserContext, groupIds: string[]) {
  const { db, user } = context;
  for (const groupId of groupIds) requireMembership(context, groupId);
  const allowed = groupsForEvents(db, user._id).map(({ _id }) => _id);
  // The check for an empty list matters for an event outside any group: with no groupIds the
  // second test finds nothing to refuse, yet the caller must be able to publish in at least one
  // group.
  if (allowed.length === 0 || groupIds.some((id) => !allowed.includes(id))) throw notAllowed();
}

/** The caller speaks only of groups where they may publish; in its others the event stays. */
function groupsAfter({ db, user }: UserContext, { groupIds }: StoredEvent, wanted: string[]) {
  const own = groupsForEvents(db, user._id).map(({ _id }) => _id);
  // Take an event in A and B and a caller who may publish in A and C. Asking for C alone drops A,
  // keeps B, which is not theirs to drop, and gives [B, C]. Asking for a new group D is refused.
  // Groups that stay keep their order at the front, and hostOf looks at the first one.
  const kept = groupIds.filter((id) => wanted.includes(id) || !own.includes(id));
  const added = wanted.filter((id) => !groupIds.includes(id));
  if (added.some((id) => !own.includes(id))) throw notAllowed();
  return [...kept, ...new Set(added)];
}

/** Invites whoever is new to the event, as all are to a new one. */
function tellNewcomers(context: UserContext, event: StoredEvent, before?: StoredEvent) {
  const { db, user } = context;
  // Without an earlier state nobody is known yet, so all insiders are invited. Otherwise those who
  // were insiders before, or are concerned already, are left out.
  const known = before ? [...insidersOf(db, before), ...concernedBy(db, event)] : [];
  const newcomers = insidersOf(db, event).filter((id) => !known.includes(id));
  notify(context, newcomers, eventNews(context, event, 'published', user._id));
}

export function removeEvent(context: UserContext, event: StoredEvent) {
  const { db, user } = context;
  const eventId = event._id;
  // The event stays in the store with a mark, which lets a repeated delete recognise it. Clearing
  // the rule ends the series.
  db.events.update(eventId, { removed: true, repeat: null });
  withdrawNews(db, eventId);
  // The tickets are removed after this, so they are still in the store while the news goes out.
  tellOfEnd(context, event, 'deleted', user._id);
  db.tickets.removeAll({ eventId });
  for (const { _id } of db.comments.find({ itemId: eventId })) {
    db.comments.update(_id, { removed: true });
  }
}

function updateEvent(
  context: UserContext,
  { eventId, notify: tells, ...given }: Partial<EventFields> & { eventId: string; notify: boolean },
) {
  const { db, user } = context;
  const before = requireOrganised(context, eventId);
  // Without a new start the stored Date object itself is used, so the comparison by reference
  // further down sees no change.
  const { startDate = before.startDate, organizerTeamId: _, groupIds, ...asGiven } = given;
  // The stored seats fill in when none are given. Otherwise raising only maxTickets to 10 on an
  // event with 4 seats would be measured against no limit.
  const stored = storable(context, { seats: before.seats, ...given }, startDate);
  // The stored fields come last so that the cleaned text and the limited numbers win over what was
  // sent.
  const fields = { ...asGiven, startDate, ...stored };
  if (given.repeat === undefined && before.repeat && startDate !== before.startDate) {
    // The start moved but no rule came with it, so the existing rule is fitted to the new start. A
    // rule that was given, or cleared with null, is left alone.
    fields.repeat = updateRRule(before.repeat, startDate, clockIn(context.settings.timeZone));
  }
  const event = db.events.update(eventId, {
    ...fields,
    groupIds: groupIds && groupsAfter(context, before, groupIds),
  });
  // From here on before must still show the event as it was: the groups it left, the news of a
  // change and the choice of newcomers all come from comparing the two.
  for (const groupId of before.groupIds) {
    if (!event.groupIds.includes(groupId)) leaveBehind(context, eventId, groupId);
  }
  if (!tells || isSame(event, before)) return;
  // What is cancelled has no new time.
  const isMoved = !event.isCancelled && !isSame(event.startDate, before.startDate);
  tellConcerned(context, event, isMoved ? 'moved' : 'changed', user._id);
  // Nobody new is invited to an event that can no longer be joined, though those concerned have
  // heard of the change.
  if (!closedBecause(context, event)) tellNewcomers(context, event, before);
}

export const writingMethods: MethodHandlers = {
  'v2:events.create'(context, given) {
    const { db, now, user } = context;
    const { organizerTeamId: _, ...asGiven } = given;
    const { groupIds, startDate } = given;
    return makeOnce(context, db.events, given, {
      make(_id) {
        requireMayPublishIn(context, groupIds);
        // If it is 12:00, a start at 11:50 is still accepted and one at 11:49 is refused. This
        // check belongs to making an event; updateEvent has no such limit.
        if (startDate < later(now, -LATEST_PAST_START)) {
          throw invalid('The event has begun already');
        }
        // A new event needs null where nothing was given, while storable leaves undefined, which
        // in an update stands for no change.
        const {
          teamId = null,
          repeat = null,
          image = null,
          maxTickets,
        } = storable(context, given, startDate);
        const event = createEvent(context, {
          ...asGiven,
          _id,
          createdBy: user._id,
          description: withoutScripts(given.description),
          image,
          rsvpDate: given.rsvpDate ?? null,
          maxTickets,
          teamId,
          repeat,
        });
        tellNewcomers(context, event);
      },
      change: (eventId, changes) => updateEvent(context, { eventId, notify: true, ...changes }),
    });
  },

  'v2:events.update'(context, changes) {
    updateEvent(context, changes);
    return true;
  },

  'v2:events.cancel'(context, { eventId, clearRepeat }) {
    const before = requireOrganised(context, eventId);
    // Unless the rule is cleared, the series goes on: continueSeries publishes the next date as an
    // event that is not cancelled.
    context.db.events.update(eventId, {
      isCancelled: true,
      repeat: clearRepeat ? null : undefined,
    });
    // Cancelling a second time succeeds without telling everybody again.
    if (!before.isCancelled) tellOfEnd(context, before, 'cancelled', context.user._id);
    return true;
  },

  'v2:events.delete'(context, { eventId }) {
    const { db, user } = context;
    const known = db.events.get(eventId);
    // A removed event has no role for anybody, so requireOrganised would call it missing. Asking
    // organises directly lets an organiser repeat the call with success, while others still get
    // the refusal.
    if (known?.removed && organises(db, known, user._id)) return true;

    const event = requireOrganised(context, eventId);
    removeEvent(context, event);
    return true;
  },
};
