/*
 * Invites people to a group by phone number or from a unit, reminds them, takes invitations back,
 * and manages the links that let people in. The two ways by phone share `inviteByPhone` and differ
 * only in their texts. `describeInviting` turns the server's answer into the success text, since
 * people may have been invited, added at once, or both. The link actions also keep the list named
 * by `LINKS` up to date.
 */
import { GroupMemberRoles } from '@protocol/constants';

import {
  type ActionFields,
  DataFetch,
  describeInviting,
  type PhoneInvitee,
  revokeInvitation,
  runAction,
  serverClient,
  toPersonByPhone,
} from '@/api';
import { __ } from '@/i18n';

import { groupLists } from '../lists/data';

/**
 * The invitee is left open because people come either as typed or picked phone numbers, or as
 * users who already have an id.
 */
interface Invitation<Invitee> {
  /** The unit through which they come in; an owner needs none. */
  teamId?: string;
  message: string;
  users: Invitee[];
  /**
   * Left out, it counts as 'MEMBER'. Callers give the name, and the actions look up the value for
   * the server in `GroupMemberRoles`.
   */
  role?: 'MEMBER' | 'OWNER';
}

/**
 * Each invitee is converted by `toPersonByPhone` before sending. An invitation without a unit
 * leaves `teamId` undefined.
 */
const inviteByPhone = (groupId: string, invitation: Invitation<PhoneInvitee>) =>
  serverClient.call('v2:groups.inviteContacts', {
    groupId,
    teamId: invitation.teamId,
    message: invitation.message,
    role: GroupMemberRoles[invitation.role ?? 'MEMBER'],
    users: invitation.users.map(toPersonByPhone),
  });

/**
 * The same key serves for reloading the links and for taking a single one out, so the two must not
 * drift apart.
 */
const LINKS = 'GroupInvite.Member.SharingLink.List';

/** How people are invited to a group, and how an invitation is taken back. */
export const invitingActions = {
  /** Invites people whose numbers were typed in. */
  inviteCustom: (groupId: string, invitation: Invitation<PhoneInvitee>) =>
    runAction({
      call: () => inviteByPhone(groupId, invitation),
      success: describeInviting({ invited: __('alert.invitation_sent_to_selected_users') }),
      error: __('alert.unable_to_invite_users'),
      reload: ['GroupMembers.List.Invited', ...groupLists],
    }),

  inviteFromContacts: (groupId: string, invitation: Invitation<PhoneInvitee>) =>
    runAction({
      call: () => inviteByPhone(groupId, invitation),
      success: describeInviting({
        invited: __('groups.server_actions.invite_from_contacts.success'),
      }),
      error: __('alert.unable_to_invite_contacts'),
      reload: ['GroupMembers.List.Invited', ...groupLists],
    }),

  // The unit is required here, although `Invitation` leaves it optional. Only ids are sent: users
  // with the ids 'u1' and 'u2' go out as ['u1', 'u2']. Members and admins are reloaded along with
  // the invited, because the server may add people at once.
  inviteFromUnit: (
    groupId: string,
    { teamId, message, users, role }: Invitation<{ _id: string }> & { teamId: string },
  ) =>
    runAction({
      call: () =>
        serverClient.call('v2:groups.inviteUsers', {
          groupId,
          teamId,
          message,
          role: GroupMemberRoles[role ?? 'MEMBER'],
          users: users.map(({ _id }) => _id),
        }),
      success: describeInviting({ invited: __('alert.invitation_sent_to_selected_users') }),
      error: __('groups.server_actions.invite_from_team.error1'),
      reload: [
        'GroupMembers.List.Members',
        'GroupMembers.List.Admins',
        'GroupMembers.List.Invited',
      ],
    }),

  // A reminder names no list to reload.
  notifyInvite: (inviteId: string) =>
    runAction({
      call: () => serverClient.call('v2:groups.notifyInvite', { inviteId }),
      success: __('groups.server_actions.notify_invite.success'),
      error: __('groups.server_actions.notify_invite.error'),
    }),

  // Goes through `revokeInvitation` and not `runAction`. The lists of the units are reloaded too,
  // not just those of the group.
  deleteInvite: (inviteId: string) =>
    revokeInvitation({
      call: () => serverClient.call('v2:groups.deleteInvite', { inviteId }),
      success: __('groups.server_actions.delete_invite.success'),
      error: __('groups.server_actions.delete_invite.error'),
      reload: [
        'GroupMembers.List.Invited',
        ...groupLists,
        'UnitMembers.List.Members',
        'UnitMembers.List.Invited',
        'UnitAdmins.List.Members',
      ],
    }),

  /** Makes a recruitment link. Resolves with it. */
  async inviteLink(
    seed: string,
    groupId: string,
    fields: ActionFields<'v2:groups.createInviteMembersLink', 'groupId' | 'expiryDuration'>,
  ) {
    const links = await runAction({
      // `expiryDuration` stands after the spread and is left out of the type of `fields`, so
      // callers cannot choose it.
      call: () =>
        serverClient.create(seed, 'v2:groups.createInviteMembersLink', {
          groupId,
          ...fields,
          expiryDuration: -1,
        }),
      success: __('groups.server_actions.invite_link.success'),
      error: __('groups.server_actions.invite_link.error'),
      reload: [...groupLists, LINKS],
    });
    // The creation answers with a list, of which the first link is handed on. An absent or empty
    // answer gives undefined.
    return links?.[0];
  },

  updateInviteLink: (
    inviteId: string,
    fields: ActionFields<'v2:groups.updateInvite', 'inviteId'>,
  ) =>
    runAction({
      call: () => serverClient.call('v2:groups.updateInvite', { inviteId, ...fields }),
      success: __('groups.server_actions.update_invite_link.success'),
      error: __('groups.server_actions.update_invite_link.error'),
      reload: [...groupLists, LINKS],
    }),

  async deleteInviteLink(inviteId: string) {
    const deleted = await runAction({
      confirm: {
        title: __('system.delete_request'),
        body: __('groups.server_actions.delete_invite_link.confirm_description'),
        action: __('system.delete'),
      },
      call: () => serverClient.call('v2:groups.deleteInvite', { inviteId }),
      success: __('groups.server_actions.delete_invite_link.success'),
      error: __('groups.server_actions.delete_invite_link.error'),
      reload: ['GroupMembers.List.Invited', ...groupLists],
    });
    // `LINKS` is not named in the reload above, so the row is taken out by hand. This waits for
    // the answer, because a person who says no to the question must keep the link.
    if (deleted) DataFetch.removeItem(LINKS, inviteId);
    return deleted;
  },
};
