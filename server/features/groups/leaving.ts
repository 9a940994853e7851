import { announce, type Context, type MethodHandlers, type UserContext } from '../../context';
import { notFound } from '../../lib/errors';
import type { Store, StoredRemoval, WelcomePost } from '../../store';
import { administers, bySeniority, seniorAdminOf } from '../units';
import { takeOver } from './membership';
import { groupIdsOf, isGroupAdminOf, rightsIn } from './rights';

/** The group admin who has been in the group longest, of all or of one unit. */
function seniorAdmin(db: Store, among: { groupId: string; teamId?: string }, leaverId: string) {
  return db.groupMemberships
    .find(among)
    .sort(bySeniority)
    .find(
      ({ teamId, userId }) =>
        userId !== leaverId && db.unitMemberships.has({ teamId, userId, isAdmin: true }),
    )?.userId;
}

/**
 * What a unit has published is the unit's, whoever typed it. When that person has gone, this admin
 * speaks for it: somebody in the group, if there is one.
 */
export const successorOf = (
  db: Store,
  { groupId, teamId }: { groupId?: string; teamId: string },
  leaverId: string,
) =>
  (groupId && seniorAdmin(db, { groupId, teamId }, leaverId)) ||
  seniorAdminOf(db, teamId, leaverId);

/**
 * Ends one way of being in a group: through a unit, or as owner where `teamId` is null. Group admins
 * follow the person as last owner and as contact of a unit.
 */
export function leaveGroup(
  context: Context,
  place: { groupId: string; userId: string; teamId: string | null },
  { isRemoved = false } = {},
) {
  const { db } = context;
  const { groupId, userId, teamId } = place;
  if (teamId === null) {
    if (!db.groupOwners.has({ groupId, userId })) return;
    db.groupOwners.removeAll({ groupId, userId });
    const heir = !db.groupOwners.has({ groupId }) && seniorAdmin(db, { groupId }, userId);
    if (heir) takeOver(context, { groupId, userId: heir });
  } else {
    if (!db.groupMemberships.has({ groupId, userId, teamId })) return;
    db.groupMemberships.removeAll({ groupId, userId, teamId });
  }
  replaceContact(context, place);
  announce(context, 'leftGroup', place);
  if (!groupIdsOf(db, userId).includes(groupId)) {
    announce(context, 'goneFromGroup', { groupId, userId, isRemoved });
  }
}

/**
 * Whoever no longer looks after a unit's part, or the group, is not its contact any more, and does not
 * sign its welcome post.
 */
export function replaceContact(
  { db }: Context,
  { groupId, userId, teamId }: { groupId: string; userId: string; teamId: string | null },
) {
  const entry = teamId && db.collaborations.findOne({ groupId, teamId });
  if (entry && !isGroupAdminOf(db, entry, userId)) {
    const heirId = seniorAdmin(db, { groupId, teamId }, userId);
    db.collaborations.update(entry._id, {
      contactId: entry.contactId === userId ? (heirId ?? null) : undefined,
      welcomePost: passOn(entry.welcomePost, userId, heirId),
    });
  }
  const group = db.groups.require(groupId);
  if (!rightsIn(db, group, userId).manages) {
    db.groups.update(groupId, {
      contactId: group.contactId === userId ? null : undefined,
      welcomePost: passOn(group.welcomePost, userId, db.groupOwners.findOne({ groupId })?.userId),
    });
  }
}

/** Undefined where nothing changes. */
const passOn = (post: WelcomePost | null, leaverId: string, heirId: string | undefined) =>
  post?.authorId === leaverId ? { ...post, authorId: heirId ?? null } : undefined;

interface PlacesToEnd {
  teamIds: readonly string[];
  removeAsMember?: boolean | null;
  removeAsAdmins?: boolean | null;
  removeAsOwner?: boolean | null;
}

/** Ends the named ways in which a person is in a group; others are ignored. */
export function endPlaces(
  context: UserContext,
  { groupId, userId }: { groupId: string; userId: string },
  { teamIds, removeAsMember, removeAsAdmins, removeAsOwner }: PlacesToEnd,
) {
  const how = { isRemoved: userId !== context.user._id };
  if (removeAsOwner) leaveGroup(context, { groupId, userId, teamId: null }, how);
  for (const teamId of teamIds) {
    const isAdmin = administers(context.db, userId, teamId);
    if (isAdmin ? removeAsAdmins : removeAsMember) {
      leaveGroup(context, { groupId, userId, teamId }, how);
    }
  }
}

/** From now on no link and no open door lets them back in without a word from those inside. */
export function rememberRemoval({ db }: Context, removal: Omit<StoredRemoval, '_id'>) {
  if (!db.removals.has(removal)) db.removals.insert(removal);
}

export const leavingMethods: MethodHandlers = {
  'v2:groups.leave'(context, { groupId, ...places }) {
    if (!context.db.groups.get(groupId)) throw notFound();
    endPlaces(context, { groupId, userId: context.user._id }, places);
    return true;
  },

  'v2:groups.leaveFromMany'(context, { groupIds }) {
    const { db, user } = context;
    const userId = user._id;
    for (const groupId of groupIds) {
      const teamIds = db.groupMemberships.find({ groupId, userId }).map((place) => place.teamId);
      const everything = { removeAsMember: true, removeAsAdmins: true, removeAsOwner: true };
      endPlaces(context, { groupId, userId }, { teamIds, ...everything });
    }
    return true;
  },
};
