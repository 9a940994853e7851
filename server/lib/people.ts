import type { Locale, MemberSort, Person } from '@protocol';
import type { Store, StoredUser } from '../store';
import type { Translated } from './language';
import { by, matching } from './paging';

/** The form in which a person appears to others. */
export function personOf({ _id, firstname, lastname, avatar, deletedBy }: StoredUser): Person {
  return deletedBy
    ? { _id, firstname, lastname, avatar, deletedBy }
    : { _id, firstname, lastname, avatar };
}

export const personWithId = (db: Store, userId: string) => personOf(db.users.require(userId));

export const verificationsOf = ({ verifyByIdPorten, verifyByEntra }: StoredUser) => ({
  verifyByIdPorten,
  verifyByEntra,
});

/** "" for somebody without a name. */
export const fullName = (user: StoredUser) => `${user.firstname} ${user.lastname}`.trim();

const deleted: Translated = {
  en: 'Deleted',
  nb: 'Slettet',
  sv: 'Borttagen',
  da: 'Slettet',
  de: 'Gelöscht',
};
const anonymous: Translated = {
  en: 'Anonymous',
  nb: 'Anonym',
  sv: 'Anonym',
  da: 'Anonym',
  de: 'Anonym',
};

/** What a sentence of ours calls a person. */
export const nameIn = (locale: Locale, user: StoredUser) =>
  fullName(user) || (user.deletedBy ? deleted : anonymous)[locale];

/** The people whose name holds the keyword, by name; those without one come last. */
export const peopleByName = (db: Store, userIds: Iterable<string>, keyword?: string | null) =>
  Array.from(userIds, (id) => db.users.require(id))
    .filter(matching(keyword, (user) => [fullName(user)]))
    .sort(by((user) => (fullName(user) ? 0 : 1), fullName));

/** The same people in the order that a member list asks for. Who was never seen counts as longest ago. */
export function sortedPeople(
  db: Store,
  userIds: Iterable<string>,
  { keyword, sort }: { keyword?: string | null; sort?: MemberSort | null },
) {
  const people = peopleByName(db, userIds, keyword);
  const seenAt = ({ _id }: StoredUser) => db.presence.get(_id)?.lastSeenAt.getTime() ?? 0;
  if (sort === 'NAME_DESC') return people.reverse();
  if (sort === 'LAST_SEEN_ASC') return people.sort(by(seenAt));
  if (sort === 'LAST_SEEN_DESC') return people.sort(by((person) => -seenAt(person)));
  return people;
}
