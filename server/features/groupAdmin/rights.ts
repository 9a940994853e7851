/*
 * Guards for the methods that manage a group: one lets owners through, the other also the group
 * admins of a given unit. Both throw if the caller may not proceed and otherwise return the
 * records they have read, so callers need not look them up again.
 */
import type { UserContext } from '../../context';
import { notAllowed, notFound } from '../../lib/errors';
import { isGroupAdminOf, requireGroup } from '../groups';

const owns = ({ db, user }: UserContext, groupId: string) =>
  db.groupOwners.has({ groupId, userId: user._id });

/**
 * The group is fetched first, so its own checks come before the question of ownership.
 */
export function requireOwned(context: UserContext, groupId: string) {
  const group = requireGroup(context, groupId);
  if (!owns(context, groupId)) throw notAllowed();
  return group;
}

/** For owners and the unit's own group admins. */
export function requireManagedUnit(
  context: UserContext,
  { groupId, teamId }: { groupId: string; teamId: string },
) {
  const { db, user } = context;
  const group = requireGroup(context, groupId);
  const unit = db.collaborations.findOne({ groupId, teamId });
  // Comes before the check of rights: a unit that is not in the group is reported as not found, to
  // owners as well.
  if (!unit) throw notFound();
  const isOwner = owns(context, groupId);
  if (!isOwner && !isGroupAdminOf(db, { groupId, teamId }, user._id)) throw notAllowed();
  return { group, unit, isOwner };
}
