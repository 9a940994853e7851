/*
 * Creates groups and the rows that tie people and units to them: owners, memberships through a
 * unit, and collaborations between a unit and a group. Entering through a unit passes through the
 * unit first, then adds the group membership, and last lets an admin of that unit fill an empty
 * ownership or sign an unsigned welcome post. Owner and membership rows are looked up before they
 * are inserted, so a repeated call adds no second row and no second `enteredGroup`.
 */
import { GroupMemberAccess } from '@protocol/constants';
import { announce, type Context } from '../../context';
import type { StoredCollaboration, StoredGroup, WelcomePost } from '../../store';
import { administers, enterUnit } from '../units';

/** Its author becomes its owner. */
export function createGroup(
  context: Context,
  fields: Pick<StoredGroup, 'title' | 'accountId' | 'createdBy'> & Partial<StoredGroup>,
) {
  // The spread of `fields` stands last, so a passed value beats its default. A key passed
  // explicitly as undefined beats it too.
  const group = context.db.groups.insert({
    createdAt: context.now,
    description: null,
    coverImage: null,
    location: null,
    contactId: null,
    isPrivate: false,
    enabledFeatures: [],
    placeholderText: null,
    expiryDuration: 86400,
    trackRequestDuration: false,
    allowSelfRegistration: false,
    requestOptions: {
      allowAgreementLimit: true,
      allowStartDate: true,
      allowPublishDate: true,
      allowRepeats: true,
      allowDirectAgreements: true,
    },
    permissionsLabel: null,
    welcomePost: null,
    removed: false,
    ...fields,
  });
  // `createdBy` alone gives no rights: `rightsIn` looks only at the owner rows.
  addOwner(context, { groupId: group._id, userId: group.createdBy });
  return group;
}

export function addOwner(context: Context, role: { groupId: string; userId: string }) {
  if (context.db.groupOwners.has(role)) return;
  context.db.groupOwners.insert({ ...role, joinedAt: context.now });
  announce(context, 'enteredGroup', { ...role, teamId: null });
}

/** For whoever comes to lead a group without having asked for it. */
export function takeOver(context: Context, role: { groupId: string; userId: string }) {
  // `addOwner` does nothing for an existing owner, but `tookOver` is announced regardless. Hence
  // `adoptGroup` first checks that the group has no owner.
  addOwner(context, role);
  announce(context, 'tookOver', role);
}

export function addCollaboration(
  { db, now }: Context,
  fields: Pick<StoredCollaboration, 'groupId' | 'teamId'> & Partial<StoredCollaboration>,
) {
  return db.collaborations.insert({
    addedAt: now,
    contactId: null,
    canRequest: false,
    canContribute: false,
    canCreateEvents: false,
    canCreateNotices: false,
    canRequestAsTeamProfile: false,
    idVerifications: [],
    requestDelay: 0,
    description: '',
    access: GroupMemberAccess.PRIVATE,
    showMembers: true,
    welcomePost: null,
    ...fields,
  });
}

/** Entering through a unit makes the person a member of that unit too. */
export function enterGroup(
  context: Context,
  membership: { groupId: string; userId: string; teamId: string },
  { acceptsTerms = false } = {},
) {
  enterUnit(context, membership, { acceptsTerms });
  // The lookup includes the unit, so somebody who enters through a second unit gets a second row
  // and is announced again.
  if (context.db.groupMemberships.has(membership)) return;
  context.db.groupMemberships.insert({ ...membership, joinedAt: context.now });
  announce(context, 'enteredGroup', membership);
  adoptGroup(context, membership);
}

/** A group whose last owner has left waits for its next admin, as does a welcome post for its sender. */
export function adoptGroup(
  context: Context,
  { groupId, userId, teamId }: { groupId: string; userId: string; teamId: string },
) {
  const { db } = context;
  if (!administers(db, userId, teamId)) return;
  if (!db.groupOwners.has({ groupId })) takeOver(context, { groupId, userId });

  // A missing post or one with an author yields an empty change, so an existing author is never
  // replaced.
  const signed = (post: WelcomePost | null) =>
    post && !post.authorId ? { welcomePost: { ...post, authorId: userId } } : {};
  db.groups.update(groupId, signed(db.groups.require(groupId).welcomePost));
  for (const unit of db.collaborations.find({ groupId, teamId })) {
    db.collaborations.update(unit._id, signed(unit.welcomePost));
  }
}
