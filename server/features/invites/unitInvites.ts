/*
 * Lists a unit's open invitations to its admins, and takes an invitation to administer a unit
 * through its details, acceptance, refusal and withdrawal. Those four go through
 * requireUnitInvite, which asks for that one kind, and the two answers add requireOwn, which lets
 * only the receiver pass. Accepting makes the person an admin, settles the invitation and then
 * enters the groups it names. settleAdminInvites is for other changes of somebody's role and
 * closes what the new role has made pointless.
 */
import type { UnitInviteRow } from '@protocol';
import { GroupInviteStatus } from '@protocol/constants';
import type { Context, MethodHandlers, UserContext } from '../../context';
import { notAllowed, notFound, termsRequired } from '../../lib/errors';
import { by, pageOf } from '../../lib/paging';
import { personWithId } from '../../lib/people';
import type { Store, StoredInvite } from '../../store';
import { enterGroup, lacksAnyCheck } from '../groups';
import { administers, enterUnit, owesTerms, shortUnit } from '../units';
import {
  findInvite,
  isFor,
  isOver,
  phoneOf,
  receiverOf,
  requireRevocable,
  settleInvite,
} from './record';

const { NEW_INVITE, ACCEPTED, REJECTED, DELETED } = GroupInviteStatus;

/** A row of the unit's open invitations, which are of two kinds. */
function unitInviteRow(db: Store, viewerId: string, invite: StoredInvite): UnitInviteRow {
  const { _id, kind, role, invitedBy } = invite;
  // The row spreads conditions into itself: a false or missing one adds no key, so a flag such as
  // isTempUser is either true or absent, never false.
  const receiver = receiverOf(db, invite);
  // Only a row whose group is found names the inviter and the group; the others leave both out.
  const group = db.groups.get(invite.groupId);
  const asAdmin = kind === 'toAdministerUnit';
  return {
    _id,
    isInviteToJoin: true,
    role,
    ...receiver,
    ...(receiver.tempUser && { isTempUser: true }),
    phone: phoneOf(db, viewerId, invite),
    ...(asAdmin && { isTeamsInvite: true, isInvite: true, asAdmin: true }),
    ...(group && {
      invitedBy: personWithId(db, invitedBy),
      group: { _id: group._id, title: group.title },
    }),
  };
}

/**
 * An invitation left open would make an admin of somebody again who has been demoted. And whoever has been
 * demoted can't enter the groups any more that their unit was added to.
 */
export function settleAdminInvites(context: Context, place: { teamId: string; userId: string }) {
  const { db } = context;
  const open = (kind: StoredInvite['kind']) =>
    db.invites.find({ ...place, kind, status: NEW_INVITE });
  // Reads the role as it stands now, so a change of role must be stored before this is called. An
  // admin's open invitations to administer become ACCEPTED; for anybody else the open unitAdded
  // notes become DELETED.
  if (administers(db, place.userId, place.teamId)) {
    for (const invite of open('toAdministerUnit')) {
      settleInvite(context, invite, ACCEPTED, place.userId);
    }
  } else for (const note of open('unitAdded')) settleInvite(context, note, DELETED);
}

function requireUnitInvite(context: UserContext, inviteId: string) {
  const { invite, isReceiver, manages } = findInvite(context, inviteId, ['toAdministerUnit']);
  const unit = context.db.units.require(invite.teamId ?? '');
  return { invite, unit, isReceiver, manages };
}

/** Only the invited person answers; who has given the same answer before finds the work done. */
function requireOwn(context: UserContext, inviteId: string, answer: StoredInvite['status']) {
  const { invite, unit, isReceiver } = requireUnitInvite(context, inviteId);
  if (!isReceiver) throw notAllowed();
  // When accepting, an open or an already accepted invitation passes, while a rejected or deleted
  // one counts as not found. Declining works the same way with REJECTED.
  if (invite.status !== NEW_INVITE && invite.status !== answer) throw notFound();
  return { invite, unit, isAnswered: invite.status === answer };
}

export const unitInviteMethods: MethodHandlers = {
  'v2:teams.listInvites'(context, { teamId, keyword, ...paging }) {
    const { db, user } = context;
    // Who does not administer the unit gets an empty page and no error, because the filter below
    // then drops every row.
    const mayList = administers(db, user._id, teamId);
    const open = db.invites
      .find({ teamId, status: NEW_INVITE })
      .filter(({ kind }) => mayList && (kind === 'toGroup' || kind === 'toAdministerUnit'))
      .filter(isFor(context, keyword))
      .sort(by(({ createdAt }) => -createdAt.getTime()));
    return pageOf(open, paging, (invite) => unitInviteRow(db, user._id, invite));
  },

  'v2:teams.inviteDetails'(context, { inviteId }) {
    const { db, user } = context;
    const { invite, unit, isReceiver, manages } = requireUnitInvite(context, inviteId);
    // A stranger gets the same answer as somebody who asks for a settled invitation.
    if (invite.status !== NEW_INVITE || !(isReceiver || manages)) throw notFound();
    return {
      _id: invite._id,
      team: {
        ...shortUnit(unit),
        coverImage: unit.coverImage,
        customAgreementRequired: owesTerms(db, unit, user._id),
      },
      accounts: unit.accountIds.map((_id) => ({ _id, name: db.organisations.require(_id).name })),
      isInviteToJoin: true,
      invitedBy: personWithId(db, invite.invitedBy),
      message: invite.message,
      createdAt: invite.createdAt,
      ...receiverOf(db, invite),
    };
  },

  'v2:teams.acceptInvite'(context, { inviteId, agreedToTeamTerms }) {
    const { db, user } = context;
    const { invite, unit, isAnswered } = requireOwn(context, inviteId, ACCEPTED);
    // Accepting again stops here, so neither the unit nor the groups are entered a second time.
    if (isAnswered) return true;
    // Thrown before anything is written, so the same call can be repeated with agreedToTeamTerms
    // set.
    if (!agreedToTeamTerms && owesTerms(db, unit, user._id)) throw termsRequired();

    const [teamId, userId] = [unit._id, user._id];
    const acceptsTerms = Boolean(agreedToTeamTerms);
    enterUnit(context, { teamId, userId }, { asAdmin: true, acceptsTerms });
    settleInvite(context, invite, ACCEPTED, userId);
    // groupIds dates from the invitation. A group that the unit is not in now has no entry and is
    // skipped.
    for (const groupId of invite.groupIds) {
      const entry = db.collaborations.findOne({ groupId, teamId });
      // The others stay open to the new admin, who can join them once verified.
      if (entry && !lacksAnyCheck(user, entry)) enterGroup(context, { groupId, teamId, userId });
    }
    return true;
  },

  'v2:teams.declineInvite'(context, { inviteId }) {
    const { invite, isAnswered } = requireOwn(context, inviteId, REJECTED);
    if (!isAnswered) settleInvite(context, invite, REJECTED, context.user._id);
    return true;
  },

  'v2:teams.deleteInvite'(context, { inviteId }) {
    const { invite, manages } = requireUnitInvite(context, inviteId);
    if (!manages) throw notAllowed();
    requireRevocable(invite);
    // An invitation that is over by now keeps its status, and the call still succeeds.
    if (!isOver(invite)) settleInvite(context, invite, DELETED);
    return true;
  },
};
