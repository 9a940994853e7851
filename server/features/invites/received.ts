/*
 * Shows people the invitations, notes and requests that concern them, and lets them put a note
 * away. Each stored invite becomes a row with its group, unit, sender and organisation, where
 * group, unit and organisation may be null. Hiding changes the status of the invite and withdraws
 * its news.
 */
import type { Organisation, ReceivedInviteRow } from '@protocol';
import { GroupInviteStatus } from '@protocol/constants';
import type { MethodHandlers } from '../../context';
import { notAllowed } from '../../lib/errors';
import { by, pageOf } from '../../lib/paging';
import { personWithId } from '../../lib/people';
import type { Store, StoredInvite } from '../../store';
import { organisationOf, receivedInvites, shortGroup } from '../groups';
import { findInvite, isNote, settleInvite } from './record';

/**
 * Spread into the row by kind, so a row carries at most one of these marks, and a link none.
 */
const flags = {
  toGroup: { isInviteToJoin: true },
  toAdministerUnit: { isAdminInviteToUnit: true },
  addedToGroup: { isAddedToGroup: true },
  unitAdded: { isAddedToCollab: true },
  requestToJoin: { isRequestToJoin: true },
  link: {},
};

/**
 * The group's organisation goes first. Without a group, as for an invitation to administer a unit,
 * the first account of the unit stands in, and null is the answer if that is not found either.
 */
function accountOf(db: Store, { groupId, teamId }: StoredInvite): Organisation | null {
  const group = db.groups.get(groupId);
  if (group) return organisationOf(db, group);
  const account = db.organisations.get(db.units.get(teamId)?.accountIds[0]);
  return account ? { _id: account._id, name: account.name, avatar: account.avatar } : null;
}

function receivedRow(db: Store, invite: StoredInvite): ReceivedInviteRow {
  const { _id, kind, role, groupId, teamId, invitedBy } = invite;
  const group = db.groups.get(groupId);
  const unit = db.units.get(teamId);
  return {
    _id,
    inviteType: kind === 'toAdministerUnit' ? 'TeamsInvite' : 'GroupsInvite',
    ...flags[kind],
    role,
    canDismiss: isNote(invite),
    invitedBy: personWithId(db, invitedBy),
    group: group ? shortGroup(group) : null,
    team: unit ? { _id: unit._id, name: unit.name } : null,
    account: accountOf(db, invite),
  };
}

export const receivedMethods: MethodHandlers = {
  'v2:users.listInvites'({ db, user }, paging) {
    const newestFirst = by<StoredInvite>(({ createdAt }) => -createdAt.getTime());
    const received = receivedInvites(db, user._id).sort(newestFirst);
    return pageOf(received, paging, (invite) => receivedRow(db, invite));
  },

  'v2:groups.hideInvite'(context, { inviteId }) {
    // Only notes can be hidden; the id of an invitation that awaits an answer ends as not found.
    const { invite, isReceiver } = findInvite(context, inviteId, ['addedToGroup', 'unitAdded']);
    // Those who manage the group can see the note as well, but putting it away is up to its
    // receiver.
    if (!isReceiver) throw notAllowed();
    // Nobody is passed as having answered, so authorizedBy and authorizedAt both stay null.
    settleInvite(context, invite, GroupInviteStatus.DISMISSED);
    return true;
  },
};
