/*
 * Puts into words what happens around invitations, in five languages, for the notifications. The
 * texts are tables by language, and deeds picks one by the kind of invite. The body of each news
 * item is a function of the language, so one item can be worded for readers of different
 * languages. Nothing is stored or sent here; callers pass the result on.
 */
import type { Translated } from '../../lib/language';
import type { Store, StoredInvite } from '../../store';
import type { News } from '../notifications';
import { isNote, pathOf } from './record';

const asked: Translated = {
  en: 'wants to join',
  nb: 'ønsker å bli med',
  sv: 'vill gå med',
  da: 'vil gerne være med',
  de: 'möchte beitreten',
};
const invited: Translated = {
  en: 'invited you',
  nb: 'inviterte deg',
  sv: 'bjöd in dig',
  da: 'inviterede dig',
  de: 'hat Sie eingeladen',
};
const addedYou: Translated = {
  en: 'added you',
  nb: 'la deg til',
  sv: 'lade till dig',
  da: 'tilføjede dig',
  de: 'hat Sie hinzugefügt',
};
/**
 * UNIT is a placeholder that inviteNews replaces with the unit's name. It stands inside the text
 * because German puts the verb after it.
 */
const addedUnit: Translated = {
  en: 'added UNIT',
  nb: 'la til UNIT',
  sv: 'lade till UNIT',
  da: 'tilføjede UNIT',
  de: 'hat UNIT hinzugefügt',
};
const joined: Translated = {
  en: 'joined',
  nb: 'ble med',
  sv: 'gick med',
  da: 'kom med',
  de: 'ist beigetreten',
};
const isMember: Translated = {
  en: 'You are now a member',
  nb: 'Du er nå medlem',
  sv: 'Du är nu medlem',
  da: 'Du er nu medlem',
  de: 'Sie sind jetzt Mitglied',
};

/**
 * The type demands a text for every kind, so a new kind of invite does not compile until it has
 * one here.
 */
const deeds: Record<StoredInvite['kind'], Translated> = {
  requestToJoin: asked,
  toGroup: invited,
  toAdministerUnit: invited,
  link: invited,
  addedToGroup: addedYou,
  unitAdded: addedUnit,
};

/**
 * A request opens among the group's requests, where it is answered. A note has nothing to answer
 * and opens the group itself.
 */
function hrefOf(invite: StoredInvite) {
  const { _id, kind, groupId } = invite;
  if (kind === 'requestToJoin') return `/groups/${groupId}/membershipRequests/${_id}`;
  return isNote(invite) ? `/groups/${groupId}` : pathOf(invite);
}

/** What a new invitation, note or request to join tells those whom it concerns. */
export function inviteNews(db: Store, invite: StoredInvite): News {
  const { _id, kind, groupId, teamId, invitedBy, message } = invite;
  // An invitation shows its message on its own page; a note has none.
  const words = kind === 'addedToGroup' && message ? `: ${message}` : '';
  // An invitation to administer a unit need not have a group, and the title then falls back on the
  // unit's name.
  const group = db.groups.get(groupId);
  const unitName = db.units.get(teamId)?.name ?? '';

  return {
    kind: 'membership',
    fromUserId: invitedBy,
    title: group?.title ?? unitName,
    // The name is put in by a function because replace would read signs such as $& in a plain
    // string as a pattern. With Kari and the unit Nord, the Norwegian text becomes "Kari la til
    // Nord"; an added person with a message reads "Kari added you: Welcome".
    body: (locale, name) =>
      `${name} ${deeds[kind][locale].replace('UNIT', () => unitName)}${words}`,
    href: hrefOf(invite),
    item: { itemType: 'Invites', itemId: _id },
  };
}

/** What somebody wrote on saying yes, for those who look after the group. */
export const greetingNews = (
  db: Store,
  groupId: string,
  fromUserId: string,
  words: string,
): News => ({
  kind: 'membership',
  fromUserId,
  title: db.groups.require(groupId).title,
  // The words are always appended, so this is for a greeting that has some.
  body: (locale, name) => `${name} ${joined[locale]}: ${words}`,
  href: `/groups/${groupId}/member/${fromUserId}`,
  item: { itemType: 'Groups', itemId: groupId },
});

export function acceptedNews(db: Store, groupId: string, fromUserId: string): News {
  return {
    kind: 'membership',
    fromUserId,
    title: db.groups.require(groupId).title,
    // Speaks to the new member directly, so the name that is passed along is not used.
    body: (locale) => isMember[locale],
    href: `/groups/${groupId}`,
    item: { itemType: 'Groups', itemId: groupId },
  };
}
