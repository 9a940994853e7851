/*
 * Lets a group's owners and group admins list open invitations, look through a unit's people and
 * bring them in. Both sending methods first go through requireMayInvite, which checks the caller's
 * right and returns the way in: group, unit and role. That way then sorts out who is in already
 * and is spread into the invitations that are sent. The two listings check rights on their own:
 * one filters its rows, the other refuses.
 */
import type { InvitedRow } from '@protocol';
import { GroupInviteStatus, GroupMemberRoles } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../context';
import { invalid, notAllowed } from '../../lib/errors';
import { by, pageOf } from '../../lib/paging';
import { peopleByName, personOf } from '../../lib/people';
import type { Store, StoredInvite } from '../../store';
import { isGroupAdminOf, requireGroup, rightsIn } from '../groups';
import { isFor, phoneOf, receiverOf } from './record';
import { addToGroup, outcomeOf, receiversOf, sendInvite } from './sending';

const { MEMBER, OWNER } = GroupMemberRoles;

const owns = ({ db, user }: UserContext, groupId: string) =>
  db.groupOwners.has({ groupId, userId: user._id });

/** Members come in through a unit, and its group admins invite them; owners invite owners. */
function requireMayInvite(
  context: UserContext,
  { groupId, teamId }: { groupId: string; teamId?: string | null },
  role: typeof MEMBER | typeof OWNER | null = MEMBER,
) {
  const { db, user } = context;
  requireGroup(context, groupId);
  // Only OWNER takes this branch. An explicit null skips the default of MEMBER, yet still ends
  // below as a member's way.
  if (role === OWNER) {
    if (!owns(context, groupId)) throw notAllowed();
    // The null unit is what makes isIn look among the owners instead of the members.
    return { kind: 'toGroup', role: OWNER, groupId, teamId: null } as const;
  }
  if (!teamId) throw invalid('Members come in through a unit');
  if (!isGroupAdminOf(db, { groupId, teamId }, user._id)) throw notAllowed();
  return { kind: 'toGroup', role: MEMBER, groupId, teamId } as const;
}

type Way = ReturnType<typeof requireMayInvite>;

/**
 * A way with a unit asks about that unit alone, so somebody who is in the group through T1 still
 * counts as a newcomer for T3. A receiver without a user id is never in.
 */
const isIn = (db: Store, { groupId, teamId }: Way, userId: string | null) =>
  userId !== null &&
  (teamId
    ? db.groupMemberships.has({ groupId, teamId, userId })
    : db.groupOwners.has({ groupId, userId }));

function invitedRow({ db, user: viewer }: UserContext, invite: StoredInvite): InvitedRow {
  const { _id, role, teamId } = invite;
  const { user, tempUser } = receiverOf(db, invite);
  const unit = db.units.get(teamId);
  // The phone stands after the spread, so it replaces whatever the person carries with the number
  // that this viewer may see.
  return {
    _id,
    isInviteToJoin: true,
    role,
    team: unit && { _id: unit._id, name: unit.name },
    user: user && { ...user, phone: phoneOf(db, viewer._id, invite) },
    tempUser,
  };
}

export const invitingMethods: MethodHandlers = {
  'v2:groups.listNewInvites'(context, { groupId, keyword, ...paging }) {
    const { db, user } = context;
    const isOwner = owns(context, groupId);
    // Nobody is refused here. Whoever neither owns the group nor is a group admin of an
    // invitation's unit gets a list without that row.
    const open = db.invites
      .find({ groupId, kind: 'toGroup', status: GroupInviteStatus.NEW_INVITE })
      .filter(({ teamId }) => isOwner || isGroupAdminOf(db, { groupId, teamId }, user._id))
      .filter(isFor(context, keyword))
      .sort(by(({ createdAt }) => -createdAt.getTime()));
    return pageOf(open, paging, (invite) => invitedRow(context, invite));
  },

  'v2:groups.listMembersForInvites'(context, { groupId, teamId, includeExisting, ...paging }) {
    const { db, user } = context;
    const group = requireGroup(context, groupId);
    if (!owns(context, groupId) && !isGroupAdminOf(db, { groupId, teamId }, user._id)) {
      throw notAllowed();
    }
    const people = db.unitMemberships
      .find({ teamId: db.collaborations.has({ groupId, teamId }) ? teamId : '' })
      .map(({ userId }) => userId)
      .filter((userId) => includeExisting || !rightsIn(db, group, userId).isMember);
    // The rights are worked out again for each row, because with includeExisting the list also
    // holds people who are in.
    return pageOf(peopleByName(db, people, paging.keyword), paging, (person) => {
      const { isMember, isOwner } = rightsIn(db, group, person._id);
      // This is about the unit, not about the group.
      const isAdmin = db.unitMemberships.has({ teamId, userId: person._id, isAdmin: true });
      return { ...personOf(person), isMember, isOwner, isAdmin };
    });
  },

  'v2:groups.inviteContacts'(context, { users, message, role, ...place }) {
    const way = requireMayInvite(context, place, role);
    const newcomers = receiversOf(context, users).filter(
      ({ userId }) => !isIn(context.db, way, userId),
    );
    return outcomeOf(
      newcomers.map((receiver) => sendInvite(context, { ...way, ...receiver }, message)),
    );
  },

  'v2:groups.inviteUsers'(context, { users, message, role, ...place }) {
    const { db } = context;
    const { groupId, teamId } = place;
    const way = requireMayInvite(context, place, role);
    const isUnitIn = db.collaborations.has({ groupId, teamId });
    // One person from outside the unit refuses the whole call before anything is sent.
    if (!isUnitIn || !users.every((userId) => db.unitMemberships.has({ teamId, userId }))) {
      throw invalid('Everybody must be in a unit of the group');
    }
    // The set keeps a person named twice from being handled twice: with A, A and B given and B
    // already in, A alone is left.
    const newcomers = [...new Set(users)].filter((userId) => !isIn(db, way, userId));
    // Members of the unit go through addToGroup, while a future owner is sent an invitation.
    return outcomeOf(
      newcomers.map((userId) =>
        way.role === MEMBER
          ? addToGroup(context, { ...place, userId }, message)
          : sendInvite(context, { ...way, userId }, message),
      ),
    );
  },
};
