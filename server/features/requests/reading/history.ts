/*
 * Renders the stored changes of a request as sentences in the reader's language, with people's
 * names set in bold.
 */
import type { RequestRow } from '@protocol';
import type { UserContext } from '../../../context';
import { html } from '../../../lib/html';
import { readLocale } from '../../../lib/language';
import { nameIn, personWithId } from '../../../lib/people';
import type { StoredRequest } from '../../../store';
import { happenings } from '../texts';

/** A request's history in the reader's language, newest first. */
export function changesOf(
  { db, user }: UserContext,
  { changes }: StoredRequest,
): RequestRow['changes'] {
  const locale = readLocale(user.locale);
  // A slot that has no person behind it, such as a null withUserId, becomes empty text.
  const bold = (id: string | null) =>
    id ? html`<b>${nameIn(locale, db.users.require(id))}</b>`.text : '';
  // The reversal works on the new array from map, so the stored changes keep their order.
  return changes
    .map(({ kind, at, userId, withUserId }) => ({
      text: happenings[kind][locale].replace(/\{\w+\}/g, (slot) =>
        bold(slot === '{name}' ? userId : withUserId),
      ),
      date: at,
      user: personWithId(db, userId),
    }))
    .reverse();
}
