/*
 * Words the news of events and hands it on for delivery. A happening picks a sentence by language;
 * eventNews wraps it with title, link and item for the inbox, and tellConcerned sends that to
 * whoever concernedBy finds. When an event does not take place, tellOfEnd sends the inbox news
 * first and then an SMS to the same people and to guests. The recipients are read from the tickets
 * at the moment of the call, so tell people before their tickets are removed.
 */
import type { Locale } from '@protocol';
import type { Context, UserContext } from '../../context';
import { readLocale, type Translated } from '../../lib/language';
import { nameIn } from '../../lib/people';
import { once } from '../../lib/values';
import type { Store, StoredEvent } from '../../store';
import { type News, notify, sendSms } from '../notifications';
import { endOf, hostOf } from './rights';

/**
 * A new member here does not compile until sentences has a text for it in each language.
 */
type Happening =
  | 'published'
  | 'moved'
  | 'changed'
  | 'cancelled'
  | 'abandoned'
  | 'deleted'
  | 'passedOn'
  | 'lastPassedOn'
  | 'joined'
  | 'added'
  | 'removed'
  | 'guestRemoved'
  | 'expelled';

/**
 * Each sentence is given both the name and the time and takes what it needs; those of abandoned
 * and expelled use neither.
 */
const sentences: Record<Happening, Translated<(name: string, time: string) => string>> = {
  published: {
    en: (name) => `${name} invites you to an event`,
    nb: (name) => `${name} inviterer til et arrangement`,
    sv: (name) => `${name} bjuder in till ett evenemang`,
    da: (name) => `${name} inviterer til et arrangement`,
    de: (name) => `${name} lädt zu einer Veranstaltung ein`,
  },
  moved: {
    en: (_, time) => `New time: ${time}`,
    nb: (_, time) => `Nytt tidspunkt: ${time}`,
    sv: (_, time) => `Ny tid: ${time}`,
    da: (_, time) => `Nyt tidspunkt: ${time}`,
    de: (_, time) => `Neuer Termin: ${time}`,
  },
  changed: {
    en: (name) => `${name} changed the event`,
    nb: (name) => `${name} endret arrangementet`,
    sv: (name) => `${name} ändrade evenemanget`,
    da: (name) => `${name} ændrede arrangementet`,
    de: (name) => `${name} hat die Veranstaltung geändert`,
  },
  cancelled: {
    en: (name) => `${name} cancelled the event`,
    nb: (name) => `${name} avlyste arrangementet`,
    sv: (name) => `${name} ställde in evenemanget`,
    da: (name) => `${name} aflyste arrangementet`,
    de: (name) => `${name} hat die Veranstaltung abgesagt`,
  },
  abandoned: {
    en: () => 'The event is cancelled, since nobody looks after it any more',
    nb: () => 'Arrangementet er avlyst, siden ingen tar seg av det lenger',
    sv: () => 'Evenemanget är inställt, eftersom ingen tar hand om det längre',
    da: () => 'Arrangementet er aflyst, da ingen tager sig af det længere',
    de: () => 'Die Veranstaltung fällt aus, da sich niemand mehr um sie kümmert',
  },
  deleted: {
    en: (name) => `${name} deleted the event`,
    nb: (name) => `${name} slettet arrangementet`,
    sv: (name) => `${name} tog bort evenemanget`,
    da: (name) => `${name} slettede arrangementet`,
    de: (name) => `${name} hat die Veranstaltung gelöscht`,
  },
  passedOn: {
    en: (name) => `${name} has taken over the event`,
    nb: (name) => `${name} har overtatt arrangementet`,
    sv: (name) => `${name} har tagit över evenemanget`,
    da: (name) => `${name} har overtaget arrangementet`,
    de: (name) => `${name} hat die Veranstaltung übernommen`,
  },
  lastPassedOn: {
    en: (name) => `${name} has taken over the event, which is the last of its series`,
    nb: (name) => `${name} har overtatt arrangementet, som er det siste i serien`,
    sv: (name) => `${name} har tagit över evenemanget, som är det sista i serien`,
    da: (name) => `${name} har overtaget arrangementet, som er det sidste i serien`,
    de: (name) => `${name} hat diese letzte Veranstaltung der Reihe übernommen`,
  },
  joined: {
    en: (name) => `${name} is going`,
    nb: (name) => `${name} kommer`,
    sv: (name) => `${name} kommer`,
    da: (name) => `${name} kommer`,
    de: (name) => `${name} nimmt teil`,
  },
  added: {
    en: (name) => `${name} added you`,
    nb: (name) => `${name} la deg til`,
    sv: (name) => `${name} lade till dig`,
    da: (name) => `${name} tilføjede dig`,
    de: (name) => `${name} hat Sie hinzugefügt`,
  },
  removed: {
    en: (name) => `${name} took you off the list`,
    nb: (name) => `${name} tok deg av listen`,
    sv: (name) => `${name} tog bort dig från listan`,
    da: (name) => `${name} tog dig af listen`,
    de: (name) => `${name} hat Sie von der Liste genommen`,
  },
  guestRemoved: {
    en: (name) => `${name} took your guest off the list`,
    nb: (name) => `${name} tok gjesten din av listen`,
    sv: (name) => `${name} tog bort din gäst från listan`,
    da: (name) => `${name} tog din gæst af listen`,
    de: (name) => `${name} hat Ihren Gast von der Liste genommen`,
  },
  expelled: {
    en: () => 'You are no longer on the list',
    nb: () => 'Du står ikke lenger på listen',
    sv: () => 'Du står inte längre på listan',
    da: () => 'Du står ikke længere på listen',
    de: () => 'Sie stehen nicht mehr auf der Liste',
  },
};

/** These can no longer be seen, and still have to be told. */
const isOutOfSight = (what: Happening) => what === 'deleted' || what === 'expelled';

/**
 * The reader's locale decides the wording, but the zone is that of the settings, so everybody is
 * told the same hour wherever they or the server are.
 */
const timeOf = ({ startDate }: StoredEvent, locale: Locale, timeZone: string) =>
  new Intl.DateTimeFormat(locale, { timeZone, dateStyle: 'medium', timeStyle: 'short' }).format(
    startDate,
  );

/**
 * Title and time come from the event that is passed in. For a move, pass the event as it is after
 * the update, or the old time is announced.
 */
export function eventNews(
  { settings }: Context,
  event: StoredEvent,
  what: Happening,
  fromUserId: string,
): News {
  // Most readers share a language, and a large group would wait a second for its dates.
  const time = once((locale: Locale) => timeOf(event, locale, settings.timeZone));
  // What is out of sight links to the list and carries no item. That matters to leave in
  // leaving.ts: it calls expel first and then removes unread notifications whose item is an event
  // the person no longer belongs to, which would take the news of the expulsion with it.
  return {
    kind: 'event',
    fromUserId,
    title: event.name,
    // The time is formatted even for sentences that ignore it, so any news needs a valid
    // startDate: format throws a RangeError on an invalid one.
    body: (locale, name) => sentences[what][locale](name, time(locale)),
    href: isOutOfSight(what) ? '/events' : `/events/${event._id}`,
    item: isOutOfSight(what) ? undefined : { itemType: 'Events', itemId: event._id },
    groupIds: event.groupIds,
  };
}

/** Whom news of an event concern: its host, and whoever holds a ticket or took one for somebody. */
export function concernedBy(db: Store, event: StoredEvent) {
  // A named ticket stands for somebody who was only given by name, so its news goes to whoever
  // added it. When P6 brings Bo, P6 is told.
  const takers = db.tickets
    .find({ eventId: event._id })
    .map(({ kind, userId, addedBy }) => (kind === 'named' ? addedBy : userId));
  // The Set tells a host who also holds a ticket just once, and puts the host first. Ids without a
  // user record drop out here, which covers guests and an event that has no host.
  return [...new Set([hostOf(db, event), ...takers])].flatMap((id) => db.users.get(id)?._id ?? []);
}

/**
 * The sender is not taken out of the recipients here.
 */
export const tellConcerned = (
  context: Context,
  event: StoredEvent,
  what: Happening,
  fromUserId: string,
) => notify(context, concernedBy(context.db, event), eventNews(context, event, what, fromUserId));

/**
 * That an event does not take place is told by SMS too, and to guests only so. Give the event as it was:
 * what was cancelled already, or is over, needs no SMS.
 */
export function tellOfEnd(
  context: Context,
  event: StoredEvent,
  what: 'cancelled' | 'abandoned' | 'deleted',
  fromUserId: string,
) {
  const { db, now, settings } = context;
  // This comes before the check below, so the inbox hears even of an event that was cancelled
  // already or is over.
  tellConcerned(context, event, what, fromUserId);
  if (event.isCancelled || endOf(event) <= now) return;

  // concernedBy returns only ids that have a user record, so require finds each of them.
  const people = concernedBy(db, event).map((id) => db.users.require(id));
  // Tickets whose holder is no temporary user, or one without a phone, give an empty list and
  // vanish in flatMap.
  const guests = db.tickets.find({ eventId: event._id }).flatMap(({ userId, addedBy, locale }) => {
    const phone = db.tempUsers.get(userId)?.phone;
    // Older tickets do not know the language. It was that of whoever added the guest.
    return phone ? { _id: userId, phone, locale: locale ?? db.users.get(addedBy)?.locale } : [];
  });
  // People may have no phone number, and whoever ended the event needs no SMS about it.
  for (const { _id, phone, locale: code } of [...people, ...guests]) {
    if (!phone || _id === fromUserId) continue;
    const locale = readLocale(code);
    // The sender's user record must still exist at this point, even for abandoned, whose sentence
    // leaves the name out.
    const name = nameIn(locale, db.users.require(fromUserId));
    const time = timeOf(event, locale, settings.timeZone);
    // Gives for example "Kite day, (time): Anna Berg cancelled the event", in the language of the
    // one who receives it.
    const text = `${event.name}, ${time}: ${sentences[what][locale](name, time)}`;
    sendSms(context, fromUserId, phone, text);
  }
}

/** The way in for somebody whom an organiser has put on the list by their number. */
export function textGuest(context: UserContext, event: StoredEvent, phone: string, locale: Locale) {
  const { settings, user } = context;
  // One part to a line. An empty address is filtered out below, so that it leaves no blank line.
  const parts = [
    event.name,
    timeOf(event, locale, settings.timeZone),
    event.location.formattedAddress,
    `${settings.webApp}/events/${event._id}`,
  ];
  sendSms(context, user._id, phone, parts.filter(Boolean).join('\n'));
}
