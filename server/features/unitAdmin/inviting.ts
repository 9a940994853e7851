/*
 * Brings people into groups or asks them to administer a unit. Each method first checks the
 * caller's rights, then turns the named people into receivers, and hands these to one of two
 * senders: one invitation per group, or a single one for the admin's task. Known members of the
 * unit are the exception, as they are put into the groups at once. The result of every step is
 * gathered by outcomeOf into one answer.
 */
import { GroupMemberRoles } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../context';
import { invalid, notAllowed } from '../../lib/errors';
import { isGroupAdminOf } from '../groups';
import { addToGroup, outcomeOf, receiversOf, sendInvite } from '../invites';
import { administers } from '../units';
import { requireAdministered } from './rights';

type Receiver = ReturnType<typeof receiversOf>[number];

/**
 * The caller must be an admin of every group named, as part of this unit. The empty list is
 * refused first, because every() holds for an empty list and would let anybody pass.
 */
const requireMayInvite = ({ db, user }: UserContext, teamId: string, groupIds: string[]) => {
  if (groupIds.length === 0) throw invalid('No group is named');
  const mayInvite = (groupId: string) => isGroupAdminOf(db, { groupId, teamId }, user._id);
  if (!groupIds.every(mayInvite)) throw notAllowed();
};

/**
 * One outsider refuses the whole call, before anybody has been added.
 */
function requireInUnit({ db }: UserContext, teamId: string, userIds: string[]) {
  if (!userIds.every((userId) => db.unitMemberships.has({ teamId, userId }))) {
    throw invalid('Everybody must be in the unit');
  }
}

/** An invitation of its own for each group. */
function inviteToGroups(
  context: UserContext,
  { teamId, groupIds, message }: { teamId: string; groupIds: string[]; message?: string | null },
  receivers: Receiver[],
) {
  // Two receivers and three groups make six steps. A group named twice counts once, and a receiver
  // who is already in the group through this unit yields undefined instead of an invitation.
  const steps = receivers.flatMap((receiver) =>
    [...new Set(groupIds)].map((groupId) => {
      const { userId } = receiver;
      if (userId && context.db.groupMemberships.has({ groupId, teamId, userId })) return undefined;
      const way = { kind: 'toGroup', role: GroupMemberRoles.MEMBER, groupId, teamId } as const;
      return sendInvite(context, { ...way, ...receiver }, message);
    }),
  );
  return outcomeOf(steps);
}

/** One invitation, which carries the groups that come with the task. */
function inviteAdmins(
  context: UserContext,
  {
    teamId,
    groupIds = [],
    message,
  }: { teamId: string; groupIds?: string[]; message?: string | null },
  receivers: Receiver[],
) {
  const way = { kind: 'toAdministerUnit', role: GroupMemberRoles.ADMIN, groupId: null } as const;
  // Those who already administer the unit get no invitation. A receiver without a userId has no
  // account to check, so that one stays in.
  const newcomers = receivers.filter(
    ({ userId }) => !(userId && administers(context.db, userId, teamId)),
  );
  return outcomeOf(
    newcomers.map((receiver) =>
      sendInvite(context, { ...way, teamId, groupIds, ...receiver }, message),
    ),
  );
}

const accounts = (userIds: string[]): Receiver[] =>
  [...new Set(userIds)].map((userId) => ({ userId, tempUserId: null }));

export const invitingMethods: MethodHandlers = {
  'v2:groups.inviteUsersManyGroups'(context, { teamId, users, groupIds }) {
    // The rights come before the membership check, so a caller without rights learns nothing about
    // who is in the unit.
    requireMayInvite(context, teamId, groupIds);
    requireInUnit(context, teamId, users);
    return outcomeOf(
      users.flatMap((userId) =>
        groupIds.map((groupId) => addToGroup(context, { groupId, teamId, userId })),
      ),
    );
  },

  'v2:groups.inviteContactsManyGroups'(context, { users, role, ...invitation }) {
    const { teamId, groupIds } = invitation;
    // This must come before requireMayInvite, which refuses an empty list of groups: an admin's
    // invitation may name none.
    if (role === GroupMemberRoles.ADMIN) {
      requireAdministered(context, teamId);
      return inviteAdmins(context, invitation, receiversOf(context, users));
    }
    requireMayInvite(context, teamId, groupIds);
    return inviteToGroups(context, invitation, receiversOf(context, users));
  },

  'v2:teams.inviteAdminsFromContacts'(context, { users, ...invitation }) {
    requireAdministered(context, invitation.teamId);
    return inviteAdmins(context, invitation, receiversOf(context, users));
  },

  'v2:teams.inviteAdminsFromUsers'(context, { users, ...invitation }) {
    requireAdministered(context, invitation.teamId);
    requireInUnit(context, invitation.teamId, users);
    return inviteAdmins(context, invitation, accounts(users));
  },

  'v2:teams.inviteFromUnit'(context, { users, ...invitation }) {
    const { db, user } = context;
    const { teamId, groupIds } = invitation;
    requireMayInvite(context, teamId, groupIds);
    // The people may come from another unit than teamId, as long as the caller administers at
    // least one unit they belong to.
    const isOfOwnUnit = (userId: string) =>
      db.unitMemberships.find({ userId }).some((place) => administers(db, user._id, place.teamId));
    if (!users.every(isOfOwnUnit)) throw notAllowed();
    return inviteToGroups(context, invitation, accounts(users));
  },
};
