import type { Locale } from '@protocol';
import type { Context, UserContext } from '../../context';
import { readLocale, type Translated } from '../../lib/language';
import { nameIn } from '../../lib/people';
import type { StoredEvent } from '../../store';
import { type News, sendSms } from '../notifications';

type Happening =
  'published' | 'moved' | 'changed' | 'cancelled' | 'deleted' | 'joined' | 'added' | 'removed';

const sentences: Record<Happening, Translated<(name: string, time: string) => string>> = {
  published: {
    en: (name) => `${name} invites to an event`,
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
  deleted: {
    en: (name) => `${name} deleted the event`,
    nb: (name) => `${name} slettet arrangementet`,
    sv: (name) => `${name} tog bort evenemanget`,
    da: (name) => `${name} slettede arrangementet`,
    de: (name) => `${name} hat die Veranstaltung gelöscht`,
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
};

const timeOf = ({ startDate }: StoredEvent, locale: Locale, timeZone: string) =>
  new Intl.DateTimeFormat(locale, { timeZone, dateStyle: 'medium', timeStyle: 'short' }).format(
    startDate,
  );

export const eventNews = (
  { settings }: Context,
  event: StoredEvent,
  what: Happening,
  fromUserId: string,
): News => ({
  kind: 'event',
  fromUserId,
  title: event.name,
  body: (locale, name) => sentences[what][locale](name, timeOf(event, locale, settings.timeZone)),
  href: what === 'deleted' ? '/events' : `/events/${event._id}`,
  // What is deleted can no longer be seen, and still has to be told.
  item: what === 'deleted' ? undefined : { itemType: 'Events', itemId: event._id },
  groupIds: event.groupIds,
});

/** Tells everybody with a ticket and a phone, guests included, by SMS. */
export function textHolders(
  context: UserContext,
  event: StoredEvent,
  what: 'cancelled' | 'deleted',
) {
  const { db, settings, user } = context;
  for (const { userId } of db.tickets.find({ eventId: event._id })) {
    const holder = db.users.get(userId) ?? db.tempUsers.get(userId);
    if (!holder?.phone) continue;
    const locale = readLocale(holder.locale);
    const organiser = nameIn(locale, db.users.require(event.createdBy));
    const text = `${event.name}, ${timeOf(event, locale, settings.timeZone)}: ${sentences[what][locale](organiser, '')}`;
    sendSms(context, user._id, holder.phone, text);
  }
}

/** The way in for somebody whom an organiser has put on the list by their number. */
export function textGuest(context: UserContext, event: StoredEvent, phone: string, locale: Locale) {
  const { settings, user } = context;
  const parts = [
    event.name,
    timeOf(event, locale, settings.timeZone),
    event.location.formattedAddress,
    `${settings.webApp}/events/${event._id}`,
  ];
  sendSms(context, user._id, phone, parts.filter(Boolean).join('\n'));
}
