/*
 * Lets people ask to join a group, come in as admins of a unit, withdraw a request and leave
 * again. Joining as an admin filters the units with `letsAdminIn` and then takes the same path as
 * an ordinary request. Leaving picks its question from the group record, according to who would
 * remain. `whyNotIn` is shared with the accepting of invitations, so both explain a group without
 * leaders in the same words.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { ErrorCode } from '@protocol/constants';

import { type ActionFields, errorCode, runAction, serverClient, settleOwnInvitation } from '@/api';
import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';

import { groupLists } from '../lists/data';

type Teams = ActionFields<'v2:groups.requestToJoin', 'groupId'>['teams'];

/** A request that nobody could answer is refused. */
export const whyNotIn = (text: string) => (failure: unknown) => {
  // A conflict gets the text that nobody leads the group, whatever `text` says; other failures
  // show `text`. The text is bound when the action is built, the failure arrives later.
  const isUnled = errorCode(failure) === ErrorCode.CONFLICT;
  Snackbar.add({ body: isUnled ? __('groups.general.nobody_leads') : text, variant: 'Error' });
};

const requestToJoin = (groupId: string, teams: Teams) =>
  runAction({
    call: () => serverClient.call('v2:groups.requestToJoin', { groupId, teams }),
    error: whyNotIn(__('groups.server_actions.request_to_join.error')),
    reload: groupLists,
  });

/** Whether an admin of the unit gets in by one press: no terms to read, no identity to check. */
export const letsAdminIn = (unit: GroupCollaboratorRecord) =>
  unit.canJoinAsAdmin &&
  !unit.team.customAgreementRequired &&
  !unit.verifyByEntraRequired &&
  !unit.verifyByIdPortenRequired;

/**
 * With a single leader who is this very person, nobody else leads. Two leaders, or one leader
 * while neither flag is set, do not count.
 */
export const isLastLeader = ({ leadersCount, isOwner, isAdmin }: GroupRecord) =>
  leadersCount === 1 && (isOwner || isAdmin);

/** What leaving means for those who stay. */
function questionFor(group: GroupRecord) {
  // Where units take part, the next of their admins to come in takes the group over.
  if (group.facesCount === 1 && group.sharedWithGroups.length === 0) return 'confirm_for_ever';
  // Reached only when other people or at least one unit remain. The order matters, as the last
  // person may be the last leader too and would otherwise hear the milder question.
  return isLastLeader(group) ? 'confirm_last_leader' : 'confirm_description';
}

/** How people come into a group by themselves, and leave it. */
export const joiningActions = {
  requestToJoin,

  // Units that ask for more are left out silently, and if none passes, the list goes out empty.
  // The agreement can be stated for the rest because `letsAdminIn` keeps out units with terms of
  // their own.
  joinAsUnitAdmin: (groupId: string, units: GroupCollaboratorRecord[]) =>
    requestToJoin(
      groupId,
      units.filter(letsAdminIn).map(({ teamId }) => ({ teamId, agreedToTeamTerms: true })),
    ),

  cancelMembershipRequest: (inviteId: string) =>
    runAction({
      confirm: {
        title: __('system.cancel_membership_request'),
        body: __('groups.server_actions.cancel_membership_request.confirm_description'),
        action: __('system.confirm'),
      },
      // A pending request is withdrawn by the call that also deletes invitations, so it takes an
      // invite id.
      call: () =>
        settleOwnInvitation(inviteId, serverClient.call('v2:groups.deleteInvite', { inviteId })),
      success: __('groups.server_actions.cancel_membership_request.success'),
      error: __('groups.server_actions.cancel_membership_request.error'),
      reload: ['GroupMembershipRequests.List.Rejected', ...groupLists],
    }),

  leave: (group: GroupRecord) =>
    runAction({
      confirm: {
        title: __('system.leave_group'),
        body: __(`groups.server_actions.leave.${questionFor(group)}`),
        action: __('system.leave_group'),
      },
      // The person is taken out in every role and through all units in the given record, so the
      // record must list them fully. A group without units sends an empty `teamIds`.
      call: () =>
        serverClient.call('v2:groups.leave', {
          groupId: group._id,
          teamIds: group.sharedWithGroups.map(({ teamId }) => teamId),
          removeAsAdmins: true,
          removeAsMember: true,
          removeAsOwner: true,
        }),
      success: __('groups.server_actions.leave.success'),
      error: __('groups.server_actions.leave.error'),
      reload: groupLists,
    }),

  // Asks no question itself, and leaves all the groups with one call.
  leaveAll: (groupIds: string[]) =>
    runAction({
      call: () => serverClient.call('v2:groups.leaveFromMany', { groupIds }),
      success: __('groups.server_actions.leave_all.success'),
      error: __('groups.server_actions.leave_all.error'),
      reload: groupLists,
    }),
};
