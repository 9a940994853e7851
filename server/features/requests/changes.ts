/*
 * Turns the stored changes of a request into sentences for one reader. An entry holds a kind, a
 * moment and user ids but no text, so language and names are settled at reading, and somebody who
 * has since changed their name appears under the new one. A new kind of change needs its sentence
 * here, as the record is typed to have one for each kind.
 */
import type { RequestRow } from '@protocol';
import type { UserContext } from '../../context';
import { html } from '../../lib/html';
import { readLocale, type Translated } from '../../lib/language';
import { nameIn, personWithId } from '../../lib/people';
import type { RequestChange, StoredRequest } from '../../store';

/** {who} did it; {other} is the other side of an agreement. */
const sentences: Record<RequestChange['kind'], Translated> = {
  edited: {
    en: '{who} edited the request',
    nb: '{who} redigerte forespørselen',
    sv: '{who} redigerade förfrågan',
    da: '{who} redigerede forespørgslen',
    de: '{who} hat die Anfrage bearbeitet',
  },
  agreed: {
    en: '{who} made an agreement with {other}',
    nb: '{who} inngikk en avtale med {other}',
    sv: '{who} gjorde ett avtal med {other}',
    da: '{who} indgik en aftale med {other}',
    de: '{who} hat eine Vereinbarung mit {other} getroffen',
  },
  agreementRemoved: {
    en: '{who} ended the agreement with {other}',
    nb: '{who} avsluttet avtalen med {other}',
    sv: '{who} avslutade avtalet med {other}',
    da: '{who} ophævede aftalen med {other}',
    de: '{who} hat die Vereinbarung mit {other} aufgehoben',
  },
  closed: {
    en: '{who} closed the request',
    nb: '{who} lukket forespørselen',
    sv: '{who} stängde förfrågan',
    da: '{who} lukkede forespørgslen',
    de: '{who} hat die Anfrage geschlossen',
  },
  reposted: {
    en: '{who} activated the request again',
    nb: '{who} aktiverte forespørselen igjen',
    sv: '{who} aktiverade förfrågan igen',
    da: '{who} aktiverede forespørgslen igen',
    de: '{who} hat die Anfrage wieder aktiviert',
  },
  askerGone: {
    en: '{who} is no longer in the group',
    nb: '{who} er ikke lenger i gruppen',
    sv: '{who} är inte längre med i gruppen',
    da: '{who} er ikke længere i gruppen',
    de: '{who} ist nicht mehr in der Gruppe',
  },
};

/** A request's history in the reader's language, newest first. */
export function changesOf(
  { db, user }: UserContext,
  { changes }: StoredRequest,
): RequestRow['changes'] {
  const locale = readLocale(user.locale);
  // Null gives an empty string, as for changes that have no other side.
  const bold = (id: string | null) =>
    id ? html`<b>${nameIn(locale, db.users.require(id))}</b>`.text : '';
  // Entries are stored oldest first, since changeRequest appends, and map makes a new array, so
  // reversing leaves the stored one alone. The replacement is a function because a dollar sign in
  // a name would otherwise be read as a pattern. With Anna and Omar, agreed reads in English: Anna
  // made an agreement with Omar, both names in bold.
  return changes
    .map(({ kind, at, userId, withUserId }) => ({
      text: sentences[kind][locale].replace(/\{\w+\}/g, (slot) =>
        bold(slot === '{who}' ? userId : withUserId),
      ),
      date: at,
      user: personWithId(db, userId),
    }))
    .reverse();
}
