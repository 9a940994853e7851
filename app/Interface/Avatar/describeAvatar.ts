/**
 * Works out what an avatar shows and is called, from whichever record the caller hands over.
 * Initials, picture and label are chosen separately, each with its own order of preference, so a
 * change to the order in one does not carry over to the others. A source is looked at first in all
 * three, then a user. Missing texts are expected everywhere: initials may end up empty and the
 * picture undefined, but the label has a fixed text to fall back on.
 */
type Text = string | null;
type Picture = { secure_url?: Text } | null;

/** What an avatar reads of a person, unit, organisation or group. */
export interface AvatarRecord {
  title?: Text;
  name?: Text;
  firstname?: Text;
  lastname?: Text;
  company?: Text;
  avatar?: Picture;
  logo?: Picture;
  image?: Picture;
  coverImage?: Picture;
}

export interface AvatarSubject {
  user?: AvatarRecord | null;
  unit?: AvatarRecord | null;
  /** An organisation. */
  account?: AvatarRecord | null;
  group?: AvatarRecord | null;
  /** A picture's address, or any record, whose cover then comes before its avatar. */
  source?: AvatarRecord | string | null;
  /** A picture's address, in place of the record's own. */
  image?: Text;
}

// By code point: half of an emoji is no letter.
const firstLetter = (text?: Text) => ([...(text ?? '')][0] ?? '').trim().toUpperCase();

/**
 * A full name wins and gives at most two letters: "Ola Johan Moe" becomes OJ. Separate names come
 * next, where a missing one adds nothing, and the company's first letter is the last resort.
 */
function personInitials({ name, firstname, lastname, company }: AvatarRecord) {
  if (name) return name.split(' ', 2).map(firstLetter).join('');
  if (firstname || lastname) return firstLetter(firstname) + firstLetter(lastname);
  return firstLetter(company);
}

const personName = ({ name, firstname, lastname }: AvatarRecord) =>
  name || [firstname, lastname].filter(Boolean).join(' ');

/**
 * A source given as an address has no name to read, so the other records supply the initials. A
 * user ends the search even when it yields no letters, while a unit without a name lets the
 * account and then the group have a try.
 */
function initialsOf({ source, user, unit, account, group }: AvatarSubject) {
  if (source && typeof source === 'object') {
    return source.title ? firstLetter(source.title) : personInitials(source);
  }
  if (user) return personInitials(user);
  return firstLetter(unit?.name) || firstLetter(account?.name) || firstLetter(group?.title);
}

/**
 * The record is chosen by its presence, not by its picture: a user without one does not borrow the
 * unit's. Within the record an empty address counts as none and the next field is tried. Beside a
 * source, neither image nor the other records are read.
 */
function pictureOf({ source, image, user, unit, account, group }: AvatarSubject) {
  if (source) {
    if (typeof source === 'string') return source;
    return source.coverImage?.secure_url || source.avatar?.secure_url;
  }
  const record = user ?? unit ?? group ?? account;
  return (
    image || record?.avatar?.secure_url || record?.logo?.secure_url || record?.image?.secure_url
  );
}

function labelOf({ source, user, unit, account, group }: AvatarSubject) {
  if (source)
    return (typeof source === 'object' && (source.title || personName(source))) || 'Avatar';
  if (user) return personName(user) || 'User avatar';
  if (unit) return unit.name || 'Unit avatar';
  if (account) return account.name || 'Account avatar';
  if (group) return group.title || 'Group avatar';
  return 'Avatar';
}

export function describeAvatar(subject: AvatarSubject) {
  return { initials: initialsOf(subject), picture: pictureOf(subject), label: labelOf(subject) };
}
