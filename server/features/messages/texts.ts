// What the server itself says in conversations.
import type { Locale } from '@protocol';
import type { Translated } from '../../lib/language';
import { nameIn } from '../../lib/people';
import type { LineContent, Store } from '../../store';

/** What follows the name of who did it. */
const lines: Record<LineContent['kind'] | 'unnamed', Translated> = {
  created: {
    en: 'started the chat',
    nb: 'startet chatten',
    sv: 'startade chatten',
    da: 'startede chatten',
    de: 'hat den Chat gestartet',
  },
  renamed: {
    en: 'named the chat “{subject}”',
    nb: 'ga chatten navnet «{subject}»',
    sv: 'gav chatten namnet ”{subject}”',
    da: 'gav chatten navnet »{subject}«',
    de: 'hat den Chat „{subject}“ genannt',
  },
  unnamed: {
    en: 'removed the name of the chat',
    nb: 'fjernet navnet på chatten',
    sv: 'tog bort chattens namn',
    da: 'fjernede chattens navn',
    de: 'hat den Namen des Chats entfernt',
  },
  added: {
    en: 'added {others}',
    nb: 'la til {others}',
    sv: 'lade till {others}',
    da: 'tilføjede {others}',
    de: 'hat {others} hinzugefügt',
  },
  removed: {
    en: 'removed {others}',
    nb: 'fjernet {others}',
    sv: 'tog bort {others}',
    da: 'fjernede {others}',
    de: 'hat {others} entfernt',
  },
  left: {
    en: 'left the conversation',
    nb: 'forlot samtalen',
    sv: 'lämnade konversationen',
    da: 'forlod samtalen',
    de: 'hat die Unterhaltung verlassen',
  },
  promoted: {
    en: 'made {others} an administrator',
    nb: 'gjorde {others} til administrator',
    sv: 'gjorde {others} till administratör',
    da: 'gjorde {others} til administrator',
    de: 'hat {others} zum Administrator gemacht',
  },
  demoted: {
    en: 'removed {others} as an administrator',
    nb: 'fjernet {others} som administrator',
    sv: 'tog bort {others} som administratör',
    da: 'fjernede {others} som administrator',
    de: 'hat {others} als Administrator entfernt',
  },
  tookOver: {
    en: 'is now an administrator',
    nb: 'er nå administrator',
    sv: 'är nu administratör',
    da: 'er nu administrator',
    de: 'ist jetzt Administrator',
  },
};

/** Who did it, and what: "Kari", "left the conversation". */
export function lineText(db: Store, locale: Locale, content: LineContent): [string, string] {
  // Lines are stored with ids only. Names are looked up when the line is read, so they come in the
  // reader's locale and follow later changes to the person.
  const name = (id: string) => nameIn(locale, db.users.require(id));
  // Only a rename carries a `subject`; the other kinds carry `otherUserIds`. Keeping the test in a
  // constant still lets TypeScript narrow `content` in the choice below.
  const isRename = content.kind === 'renamed';
  // The list is joined as the locale does it: Kari, Ola and Per become “Kari, Ola, and Per” in
  // English. With no other people the result is an empty string, which does no harm, since kinds
  // such as `left` have no placeholder to fill.
  const words = isRename
    ? content.subject
    : new Intl.ListFormat(locale).format(content.otherUserIds.map(name));
  // An empty subject means that the name was taken away, so the text comes from `unnamed`. That
  // key exists only in this table and is not a kind of stored line.
  const line = lines[isRename && !content.subject ? 'unnamed' : content.kind][locale];
  // The replacement is a function so that its result is inserted as it stands. As a plain string,
  // a chat name containing `$&` would be read as a pattern and put the placeholder back. Only the
  // first placeholder is filled, so a translation may hold no more than one. The name is returned
  // apart from the rest because the message body sets it in bold, while the short text joins the
  // two with a space.
  return [name(content.userId), line.replace(/\{\w+\}/, () => words)];
}

/**
 * `satisfies` checks that the entries are translated while keeping the exact keys, so a mistyped
 * key fails to compile. Some keys are picked by computed value: `requireOpenTo` uses its reason,
 * `deleted` or `blocked`, as the key, and `subjectTitle` chooses between `archive` and
 * `moveToInbox`. Renaming one means changing those places too.
 */
export const texts = {
  archive: {
    en: 'Archive',
    nb: 'Arkiver',
    sv: 'Arkivera',
    da: 'Arkivér',
    de: 'Archivieren',
  },
  moveToInbox: {
    en: 'Move to inbox',
    nb: 'Flytt til innboks',
    sv: 'Flytta till inkorgen',
    da: 'Flyt til indbakke',
    de: 'In den Posteingang verschieben',
  },
  block: {
    en: 'Block user',
    nb: 'Blokker bruker',
    sv: 'Blockera användare',
    da: 'Bloker bruger',
    de: 'Benutzer blockieren',
  },
  onlyYou: {
    en: 'Only you',
    nb: 'Bare deg',
    sv: 'Bara du',
    da: 'Kun dig',
    de: 'Nur Sie',
  },
  blocked: {
    en: 'You can not write to this person.',
    nb: 'Du kan ikke skrive til denne personen.',
    sv: 'Du kan inte skriva till den här personen.',
    da: 'Du kan ikke skrive til denne person.',
    de: 'Sie können dieser Person nicht schreiben.',
  },
  deleted: {
    en: 'This person has deleted their account.',
    nb: 'Denne personen har slettet kontoen sin.',
    sv: 'Den här personen har tagit bort sitt konto.',
    da: 'Denne person har slettet sin konto.',
    de: 'Diese Person hat ihr Konto gelöscht.',
  },
} satisfies Record<string, Translated>;
