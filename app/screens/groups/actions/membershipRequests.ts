import { DataFetch, runAction, serverClient } from '@/api';
import { __ } from '@/i18n';

import { groupLists } from '../lists/data';

const lists = {
  waiting: 'GroupMembershipRequests.List.New',
  accepted: 'GroupMembershipRequests.List.Accepted',
  rejected: 'GroupMembershipRequests.List.Rejected',
} as const;

/** The row goes at once; where it turns up again, the reload brings it. */
function takeOut<Answer>(inviteId: string, answer: Answer) {
  for (const list of Object.values(lists)) DataFetch.removeItem(list, inviteId);
  return answer;
}

/** How those who run a group answer the requests to join it, once they have been asked. */
export const membershipRequestActions = {
  acceptMembershipRequest: (inviteId: string) =>
    runAction({
      call: async () =>
        takeOut(inviteId, await serverClient.call('v2:groups.acceptRequestToJoin', { inviteId })),
      success: __('groups.server_actions.accept_membership_request.success'),
      error: __('groups.server_actions.accept_membership_request.error'),
      reload: [lists.waiting, lists.rejected, lists.accepted, ...groupLists],
    }),

  declineMembershipRequest: (inviteId: string) =>
    runAction({
      call: async () =>
        takeOut(inviteId, await serverClient.call('v2:groups.declineRequestToJoin', { inviteId })),
      success: __('groups.server_actions.decline_membership_request.success'),
      error: __('groups.server_actions.decline_membership_request.error'),
      reload: [lists.waiting, lists.rejected, ...groupLists],
    }),

  /** Clears an answered request off its list. */
  removeMembershipRequest: (inviteId: string) =>
    runAction({
      call: async () =>
        takeOut(inviteId, await serverClient.call('v2:groups.deleteInvite', { inviteId })),
      success: __('groups.server_actions.remove_membership_request.success'),
      error: __('alert.unable_to_remove_invite'),
      reload: [lists.rejected, 'GroupMembers.List.Invited', ...groupLists],
    }),
};
