/*
 * Sends a person's answers to the invitations they hold, whether for themselves or for a whole
 * unit. Calls about the person's own invitation run through `settleOwnInvitation` together with
 * its id, while those for a unit go straight to the server. Declining asks for confirmation first;
 * accepting and hiding do not.
 */
import { type ActionFields, runAction, serverClient, settleOwnInvitation } from '@/api';
import { __ } from '@/i18n';

import { groupLists } from '../lists/data';
import { whyNotIn } from './joining';

/** What a person does with the invitations that they have received. */
export const invitationActions = {
  /** Also takes up a recruitment link. The answer's `joined` is false while approval is awaited. */
  acceptInvite: (inviteId: string, fields?: ActionFields<'v2:groups.acceptInvite', 'inviteId'>) =>
    runAction({
      // The call has already begun when `settleOwnInvitation` receives its promise, so the helper
      // gets the pending answer and not the finished one.
      call: () =>
        settleOwnInvitation(
          inviteId,
          serverClient.call('v2:groups.acceptInvite', { inviteId, ...fields }),
        ),
      // One call has two good outcomes, so the text is chosen from the answer: `joined` true says
      // that the invitation was accepted, false that a request was sent.
      success: ({ joined }) =>
        joined ? __('alert.invitation_accepted') : __('groups.join.summary.request.title'),
      error: whyNotIn(__('alert.unable_to_accept_invitation')),
      reload: ['Home.Feed', ...groupLists, 'Units.List.Admin', 'UnitMembers.List.Members'],
    }),

  // The group's title only fills the question; the server is told the id alone.
  declineInvite: (inviteId: string, { group }: { group: { title: string } }) =>
    runAction({
      confirm: {
        title: __('system.decline_invitation'),
        body: __('groups.server_actions.decline_invite.confirm_description', {
          groupName: group.title,
        }),
        action: __('system.decline'),
      },
      call: () =>
        settleOwnInvitation(inviteId, serverClient.call('v2:groups.declineInvite', { inviteId })),
      success: __('groups.server_actions.decline_invite.success'),
      error: __('alert.unable_to_decline_invite'),
      reload: ['Home.Feed', ...groupLists],
    }),

  /** The same answers to a group's invitation of a whole unit. */
  acceptCollab: (inviteId: string) =>
    runAction({
      call: () => serverClient.call('v2:groups.acceptCollab', { inviteId }),
      error: __('groups.server_actions.accept_collab.error'),
      reload: ['Home.Feed'],
    }),

  declineCollab: (inviteId: string) =>
    runAction({
      confirm: {
        title: __('system.decline_invitation'),
        body: __('groups.server_actions.decline_collaborate_invite.confirm_description'),
        action: __('system.decline'),
      },
      // The unit's invitation is not passed to `settleOwnInvitation`, so the reload of the feed is
      // what this action itself asks for to bring the screen up to date.
      call: () => serverClient.call('v2:groups.declineCollab', { inviteId }),
      success: __('units.server_actions.decline_invite.success'),
      error: __('groups.server_actions.decline_collaborate_invite.error'),
      reload: ['Home.Feed'],
    }),

  /** Dismisses a note such as "you were added to a group". */
  hideInvite: (inviteId: string) =>
    runAction({
      // Without a success text or a reload, the settling is all that this action asks for beside
      // the call.
      call: () =>
        settleOwnInvitation(inviteId, serverClient.call('v2:groups.hideInvite', { inviteId })),
      error: __('groups.server_actions.hide_invite.error'),
    }),
};
