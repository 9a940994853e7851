import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';

import { type ActionFields, runAction, serverClient, settleOwnInvitation } from '@/api';
import { __ } from '@/i18n';

import { groupLists } from '../lists/data';

type Teams = ActionFields<'v2:groups.requestToJoin', 'groupId'>['teams'];

const requestToJoin = (groupId: string, teams: Teams) =>
  runAction({
    call: () => serverClient.call('v2:groups.requestToJoin', { groupId, teams }),
    error: __('groups.server_actions.request_to_join.error'),
    reload: groupLists,
  });

/** Whether an admin of the unit gets in by one press: no terms to read, no identity to check. */
export const letsAdminIn = (unit: GroupCollaboratorRecord) =>
  unit.canJoinAsAdmin &&
  !unit.team.customAgreementRequired &&
  !unit.verifyByEntraRequired &&
  !unit.verifyByIdPortenRequired;

/** How people come into a group by themselves, and leave it. */
export const joiningActions = {
  requestToJoin,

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
      call: () =>
        settleOwnInvitation(inviteId, serverClient.call('v2:groups.deleteInvite', { inviteId })),
      success: __('groups.server_actions.cancel_membership_request.success'),
      error: __('groups.server_actions.cancel_membership_request.error'),
      reload: ['GroupMembershipRequests.List.Rejected', ...groupLists],
    }),

  leave: ({ _id: groupId, facesCount, sharedWithGroups }: GroupRecord) =>
    runAction({
      confirm: {
        title: __('system.leave_group'),
        // Where units take part, the next of their admins to come in takes the group over.
        body: __(
          facesCount === 1 && sharedWithGroups.length === 0
            ? 'groups.server_actions.leave.confirm_for_ever'
            : 'groups.server_actions.leave.confirm_description',
        ),
        action: __('system.leave_group'),
      },
      call: () =>
        serverClient.call('v2:groups.leave', {
          groupId,
          teamIds: sharedWithGroups.map(({ teamId }) => teamId),
          removeAsAdmins: true,
          removeAsMember: true,
          removeAsOwner: true,
        }),
      success: __('groups.server_actions.leave.success'),
      error: __('groups.server_actions.leave.error'),
      reload: groupLists,
    }),

  leaveAll: (groupIds: string[]) =>
    runAction({
      call: () => serverClient.call('v2:groups.leaveFromMany', { groupIds }),
      success: __('groups.server_actions.leave_all.success'),
      error: __('groups.server_actions.leave_all.error'),
      reload: groupLists,
    }),
};
