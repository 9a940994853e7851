/*
 * Sends, withdraws and answers invitations into a unit, handing the request, its texts and the
 * lists to reload to a shared runner. Invitees known by phone go through one factory, which picks
 * the server method by role and groups. People known by id are reduced to their ids before the
 * request. Accepting and declining also pass through settleOwnInvitation, together with the id of
 * the invitation.
 */
import { GroupMemberRoles } from '@protocol/constants';

import {
  describeInviting,
  type PhoneInvitee,
  revokeInvitation,
  runAction,
  serverClient,
  settleOwnInvitation,
  toPersonByPhone,
} from '@/api';
import { __ } from '@/i18n';

import { memberLists } from './lists';

/**
 * Generic because only the way of naming an invitee differs: by phone or by id.
 */
interface Invitation<Invitee> {
  message: string;
  users: Invitee[];
  /**
   * May be empty. For an admin this changes the server method; without a role the empty list is
   * sent as it is.
   */
  groupIds: string[];
}
type ByPhone = Invitation<PhoneInvitee>;
type ById = Invitation<{ _id: string }>;

/**
 * Works in two steps: the first call fixes the role and the error text while the module loads, the
 * second takes the unit and the invitation. The error is a function so that its text is looked up
 * when the action runs; a plain string would be fixed at load.
 */
const inviteByPhone =
  (error: () => string, role?: typeof GroupMemberRoles.ADMIN) =>
  (teamId: string, { users, groupIds, message }: ByPhone) =>
    runAction({
      // An admin role with no groups goes to inviteAdminsFromContacts. The same role with one
      // group goes to inviteContactsManyGroups, and so does any invitation without a role, which
      // then carries role as undefined.
      call() {
        // Holds just the fields both methods share, so groupIds and role stay out of the request
        // for admins without a group.
        const invitation = { teamId, message, users: users.map(toPersonByPhone) };
        // Only admins may come without a group.
        return role && groupIds.length === 0
          ? serverClient.call('v2:teams.inviteAdminsFromContacts', invitation)
          : serverClient.call('v2:groups.inviteContactsManyGroups', {
              ...invitation,
              groupIds,
              role,
            });
      },
      success: describeInviting({ invited: __('alert.invitation_sent') }),
      error: error(),
      reload: memberLists,
    });

/**
 * Drops whatever else the people carry at run time: two members with ids a and b become ['a',
 * 'b'].
 */
const idsOf = (people: { _id: string }[]) => people.map(({ _id }) => _id);

/** Invitations into a unit: sending, taking back, and the invited person's answer. */
export const invitationActions = {
  inviteCustom: inviteByPhone(() => __('alert.unable_to_invite_users')),
  inviteFromContacts: inviteByPhone(() => __('alert.unable_to_invite_contacts')),
  inviteAdminCustom: inviteByPhone(
    () => __('units.server_actions.invite_admin_custom.error'),
    GroupMemberRoles.ADMIN,
  ),
  inviteAdminFromContacts: inviteByPhone(
    () => __('units.server_actions.invite_admin_from_contacts.error'),
    GroupMemberRoles.ADMIN,
  ),

  /** Invites members of another unit. */
  inviteFromUnit: (teamId: string, { users, ...options }: ById) =>
    runAction({
      // The spread brings in message and groupIds. The destructuring has already taken users out,
      // so only their ids are sent.
      call: () =>
        serverClient.call('v2:teams.inviteFromUnit', { teamId, ...options, users: idsOf(users) }),
      success: describeInviting({ invited: __('alert.invitation_sent') }),
      error: __('alert.unable_to_invite_users'),
      reload: memberLists,
    }),

  /** Invites members of the unit to administer it. */
  promoteToAdmin: (teamId: string, { users, message }: Omit<ById, 'groupIds'>) =>
    runAction({
      call: () =>
        serverClient.call('v2:teams.inviteAdminsFromUsers', {
          teamId,
          message,
          users: idsOf(users),
        }),
      success: describeInviting({
        invited: __('units.server_actions.promote_member.success'),
      }),
      error: __('units.server_actions.promote_member.error'),
      reload: memberLists,
    }),

  // Without options the spread adds nothing, so agreedToTeamTerms is then absent from the request,
  // not false.
  acceptInvite: (inviteId: string, options?: { agreedToTeamTerms?: boolean }) =>
    runAction({
      // The request is an argument here, so it has already started when settleOwnInvitation
      // receives it.
      call: () =>
        settleOwnInvitation(
          inviteId,
          serverClient.call('v2:teams.acceptInvite', { inviteId, ...options }),
        ),
      success: __('alert.invitation_accepted'),
      error: __('alert.unable_to_accept_invitation'),
      reload: ['Units.List.Admin', ...memberLists],
    }),

  // Asks before anything is sent. Unlike accepting, it leaves Units.List.Admin out of the reload.
  declineInvite: (inviteId: string) =>
    runAction({
      confirm: {
        title: __('system.decline_invitation'),
        body: __('units.server_actions.decline_invite.confirm_description'),
        action: __('system.decline'),
      },
      call: () =>
        settleOwnInvitation(inviteId, serverClient.call('v2:teams.declineInvite', { inviteId })),
      success: __('units.server_actions.decline_invite.success'),
      error: __('alert.unable_to_decline_invite'),
      reload: memberLists,
    }),

  // Uses revokeInvitation in place of runAction and hands it no question of its own.
  deleteInvite: (inviteId: string) =>
    revokeInvitation({
      call: () => serverClient.call('v2:teams.deleteInvite', { inviteId }),
      success: __('units.server_actions.delete_invite.success'),
      error: __('alert.unable_to_remove_invite'),
      reload: memberLists,
    }),
};
