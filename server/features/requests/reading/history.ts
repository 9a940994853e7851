import type { RequestRow } from '@protocol';
import type { UserContext } from '../../../context';
import { html } from '../../../lib/html';
import { readLocale, type Translated } from '../../../lib/language';
import { nameIn, personWithId } from '../../../lib/people';
import type { RequestChange, StoredRequest } from '../../../store';

/** {name} did it; {other} is the other side of an agreement. */
export const sentences: Record<RequestChange['kind'], Translated> = {
  edited: {
    en: '{name} edited the request',
    nb: '{name} redigerte forespørselen',
    sv: '{name} redigerade förfrågan',
    da: '{name} redigerede forespørgslen',
    de: '{name} hat die Anfrage bearbeitet',
  },
  agreed: {
    en: '{name} made an agreement with {other}',
    nb: '{name} inngikk en avtale med {other}',
    sv: '{name} gjorde ett avtal med {other}',
    da: '{name} indgik en aftale med {other}',
    de: '{name} hat eine Vereinbarung mit {other} getroffen',
  },
  agreementRemoved: {
    en: '{name} ended the agreement with {other}',
    nb: '{name} avsluttet avtalen med {other}',
    sv: '{name} avslutade avtalet med {other}',
    da: '{name} ophævede aftalen med {other}',
    de: '{name} hat die Vereinbarung mit {other} aufgehoben',
  },
  closed: {
    en: '{name} closed the request',
    nb: '{name} lukket forespørselen',
    sv: '{name} stängde förfrågan',
    da: '{name} lukkede forespørgslen',
    de: '{name} hat die Anfrage geschlossen',
  },
  reposted: {
    en: '{name} activated the request again',
    nb: '{name} aktiverte forespørselen igjen',
    sv: '{name} aktiverade förfrågan igen',
    da: '{name} aktiverede forespørgslen igen',
    de: '{name} hat die Anfrage wieder aktiviert',
  },
  askerGone: {
    en: '{name} is no longer in the group',
    nb: '{name} er ikke lenger i gruppen',
    sv: '{name} är inte längre med i gruppen',
    da: '{name} er ikke længere i gruppen',
    de: '{name} ist nicht mehr in der Gruppe',
  },
};

/** A request's history in the reader's language, newest first. */
export function changesOf(
  { db, user }: UserContext,
  { changes }: StoredRequest,
): RequestRow['changes'] {
  const locale = readLocale(user.locale);
  const bold = (id: string | null) =>
    id ? html`<b>${nameIn(locale, db.users.require(id))}</b>`.text : '';
  return changes
    .map(({ kind, at, userId, withUserId }) => ({
      text: sentences[kind][locale].replace(/\{\w+\}/g, (slot) =>
        bold(slot === '{name}' ? userId : withUserId),
      ),
      date: at,
      user: personWithId(db, userId),
    }))
    .reverse();
}
