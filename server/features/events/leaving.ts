// What becomes of events and tickets when somebody goes.
import type { Context, Feature } from '../../context';
import type { Translated } from '../../lib/language';
import type { Store, StoredEvent } from '../../store';
import { groupIdsOf, successorOf } from '../groups';
import { inform } from '../notifications';
import { eventNews, tellConcerned, tellOfEnd } from './news';
import {
  belongsTo,
  endOf,
  groupsOfEvent,
  hostOf,
  isInside,
  organises,
  ticketsOf,
  wasSentAway,
} from './rights';

const takenOver: Translated = {
  en: 'You have taken over',
  nb: 'Du har overtatt',
  sv: 'Du har tagit över',
  da: 'Du har overtaget',
  de: 'Sie haben übernommen',
};

const ownerOf = (db: Store, event: StoredEvent) =>
  groupsOfEvent(db, event).flatMap(({ _id }) => db.groupOwners.find({ groupId: _id }))[0]?.userId;

/**
 * What a unit organises goes on under another of its admins. Any other series ends with its host, but
 * people count on the date that is announced: an owner of its group takes that over, who can also call
 * it off. Only what nobody can look after any more is cancelled at once.
 */
export function replaceHost(context: Context, event: StoredEvent): StoredEvent {
  const { db, now } = context;
  const { _id, createdBy, groupIds, teamId, repeat, isCancelled } = event;
  const successor = teamId && successorOf(db, { groupId: groupIds[0], teamId }, createdBy);
  if (successor) return db.events.update(_id, { createdBy: successor });

  const owner = ownerOf(db, event);
  // Whoever deletes their account leaves their units first. It passes on when they leave the group.
  if (owner === createdBy) return event;

  db.events.update(_id, { repeat: null });
  if (isCancelled || endOf(event) <= now) return db.events.require(_id);

  if (!owner) {
    tellOfEnd(context, event, 'abandoned', createdBy);
    return db.events.update(_id, { isCancelled: true });
  }
  // Nobody is left in its unit, if it had one.
  const passedOn = db.events.update(_id, { createdBy: owner, teamId: null });
  tellConcerned(context, passedOn, repeat ? 'lastPassedOn' : 'passedOn', owner);
  return passedOn;
}

/** Finds new hosts for what somebody has hosted in a place that they have left, and tells each once. */
function passOn(context: Context, events: StoredEvent[], userId: string, place: string) {
  const { db, now } = context;
  const passedOn = events
    .filter((event) => event.createdBy === userId && !hostOf(db, event))
    .filter((event) => event.repeat || (!event.isCancelled && endOf(event) > now))
    .map((event) => replaceHost(context, event))
    .filter(({ createdBy }) => createdBy !== userId);
  for (const heirId of new Set(passedOn.map(({ createdBy }) => createdBy))) {
    const theirs = passedOn.filter(({ createdBy }) => createdBy === heirId);
    const names = theirs.map(({ name }) => name).join(', ');
    const [itemId, ...others] = theirs.map(({ _id }) => _id);
    const isOne = itemId !== undefined && others.length === 0;
    inform(context, heirId, {
      kind: 'event',
      title: place,
      body: (locale) => `${takenOver[locale]}: ${names}`,
      href: isOne ? `/events/${itemId}` : '/events',
      item: isOne ? { itemType: 'Events', itemId } : undefined,
    });
  }
}

/** Takes the coming tickets of somebody who was removed, unless they still belong to the event. */
export function expel(context: Context, events: StoredEvent[], userId: string) {
  const { db, now } = context;
  for (const event of events.filter((each) => endOf(each) > now)) {
    const tickets = ticketsOf(db, event._id, userId);
    if (tickets.length === 0 || isInside(db, event, userId) || organises(db, event, userId)) {
      continue;
    }
    for (const { _id } of tickets) db.tickets.remove(_id);
    if (!event.isCancelled) inform(context, userId, eventNews(context, event, 'expelled', userId));
  }
}

/**
 * Who leaves by themselves keeps their tickets, and what goes with those. Whom another group of the event has
 * removed had them through this one alone.
 */
function leave(
  context: Context,
  events: StoredEvent[],
  { userId, isRemoved }: { userId: string; isRemoved: boolean },
  place: string,
) {
  const { db } = context;
  const isSentAway = (event: StoredEvent) => isRemoved || wasSentAway(db, event, userId);
  expel(context, events.filter(isSentAway), userId);
  for (const { _id, item } of db.notifications.find({ userId, readAt: null })) {
    const event = events.find((each) => each._id === item?.itemId);
    // They can't accept its invitation any more, nor read its comments.
    if (event && !belongsTo(db, event, userId)) db.notifications.remove(_id);
  }
  passOn(context, events, userId, place);
}

/** An event has left a group. Whoever was in it through that alone goes as if they had left themselves. */
export function leaveBehind(context: Context, eventId: string, groupId: string) {
  const { db } = context;
  const event = db.events.require(eventId);
  const { title } = db.groups.require(groupId);
  const takers = db.tickets.find({ eventId }).map(({ addedBy }) => addedBy);
  for (const userId of new Set([event.createdBy, ...takers])) {
    if (groupIdsOf(db, userId).includes(groupId)) {
      leave(context, [event], { userId, isRemoved: false }, title);
    }
  }
}

export const onLeaving: Feature['on'] = {
  goneFromGroup(context, { groupId, ...leaver }) {
    const { db } = context;
    const events = db.events.find({ groupIds: groupId, removed: false });
    leave(context, events, leaver, db.groups.require(groupId).title);
  },

  leftUnit(context, { teamId, ...leaver }) {
    const { db } = context;
    const events = db.events.find({ teamId, removed: false });
    leave(context, events, leaver, db.units.require(teamId).name);
  },

  /** Their places are free again, also those of whom they would have brought. */
  personDeleted(context, { userId }) {
    const { db, now } = context;
    for (const { _id, kind, eventId } of db.tickets.find({ addedBy: userId })) {
      if (kind !== 'guest' && endOf(db.events.require(eventId)) > now) db.tickets.remove(_id);
    }
    // These were in no group and no unit that they could leave.
    for (const event of db.events.find({ createdBy: userId, teamId: null, removed: false })) {
      if (groupsOfEvent(db, event).length === 0) replaceHost(context, event);
    }
  },
};
