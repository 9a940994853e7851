/*
 * Promotes and demotes admins, removes members and brings a member into groups. Promotion and
 * demotion ask in a drawer first and start the server action only after a yes, while removal
 * passes its question to runAction. Afterwards the lists of people are reloaded, except after a
 * removal, which takes the person out of them directly.
 */
import type { Person } from '@protocol';

import { DataFetch, describeInviting, runAction, serverClient } from '@/api';
import { __, __markup, escapeMarkup } from '@/i18n';
import { displayName } from '@/utils';

import { confirmInDrawer } from './ConfirmDrawer';
import { memberLists } from './lists';

/**
 * The whole person is needed, not just the id, because the questions and messages contain the
 * name.
 */
interface PersonInUnit {
  user: Person;
  unitId: string;
}

/** Changes to who is in a unit and who administers it. */
export const peopleActions = {
  async promoteUserToAdmin({ user, unitId }: PersonInUnit) {
    // Plain texts take the name as it is. The drawer's description is markup, so the name is
    // escaped there; otherwise a "<" in it could be read as the start of a tag.
    const name = user.firstname;
    // Resolves with true once the drawer has closed after the confirmation, and with false when it
    // is dismissed.
    const confirmed = await confirmInDrawer({
      title: __('units.server_actions.promote.confirm_title', { name }),
      description: __markup('units.server_actions.promote.confirm_description', {
        name: escapeMarkup(name),
      }),
      action: __('units.server_actions.promote.label'),
    });
    // A caller gets undefined when the person said no, and nothing has been sent by then.
    if (!confirmed) return undefined;
    return runAction({
      call: () => serverClient.call('v2:teams.promoteAdmin', { userId: user._id, teamId: unitId }),
      success: __('units.server_actions.promote_to_admin.success', { name }),
      error: __('units.server_actions.promote_to_admin.error', { name }),
      reload: memberLists,
    });
  },

  // Runs in the same order as the promotion, but isDestructive gives the drawer its Error variant.
  async demoteUserFromAdmin({ user, unitId }: PersonInUnit) {
    const name = user.firstname;
    const confirmed = await confirmInDrawer({
      title: __('units.server_actions.demote.confirm_title', { name }),
      description: __markup('units.server_actions.demote.confirm_description', {
        name: escapeMarkup(name),
      }),
      action: __('units.server_actions.demote.label'),
      isDestructive: true,
    });
    if (!confirmed) return undefined;
    return runAction({
      call: () => serverClient.call('v2:teams.demoteAdmin', { userId: user._id, teamId: unitId }),
      success: __('units.server_actions.demote_to_admin.success', { name }),
      error: __('units.server_actions.demote_to_admin.error', { name }),
      reload: memberLists,
    });
  },

  // The id is used for the request and the lists; the person is passed along only for the name in
  // the question.
  async removeMember(teamId: string, userId: string, { user }: { user: Person }) {
    const removed = await runAction({
      confirm: {
        title: __('units.server_actions.remove_member.confirm_title'),
        body: __('units.server_actions.remove_member.confirm_description', {
          name: displayName(user),
        }),
        action: __('system.remove'),
      },
      call: () => serverClient.call('v2:teams.removeUser', { userId, teamId }),
      success: __('units.server_actions.remove_member.success'),
      error: __('units.server_actions.remove_member.error'),
    });
    // Removes the entry by the person's id from the three lists in place of a reload. A falsy
    // result skips this, so the rows stay.
    if (removed) for (const list of memberLists) DataFetch.removeItem(list, userId);
    return removed;
  },

  // With two groupIds, one request invites the person into both, and the text for "added" gets a
  // count of 2.
  addToGroups: ({ user, unitId, groupIds }: PersonInUnit & { groupIds: string[] }) =>
    runAction({
      // The method takes a list of users, so the single id is wrapped in an array.
      call: () =>
        serverClient.call('v2:groups.inviteUsersManyGroups', {
          teamId: unitId,
          users: [user._id],
          groupIds,
        }),
      success: describeInviting({
        invited: __('alert.invitation_sent'),
        added: __('units.server_actions.add_to_groups.success', {
          name: displayName(user),
          count: groupIds.length,
        }),
      }),
      error: __('units.server_actions.add_to_groups.error'),
      reload: memberLists,
    }),
};
