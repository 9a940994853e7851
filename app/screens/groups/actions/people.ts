/*
 * Changes the admins, contact persons and members of a group. Admins and members are taken out by
 * the same server call, and its flags decide which roles are lost. The list keys are shared
 * constants because a change is followed by a reload and, for a unit's admin, by taking the row
 * out directly.
 */
import { DataFetch, runAction, serverClient } from '@/api';
import { __ } from '@/i18n';

interface UnitInGroup {
  groupId: string;
  unitId: string;
}

const MEMBERS = 'GroupMembers.List.Members';
const ADMINS = 'GroupMembers.List.Admins';
const UNIT_ADMINS = 'Groups.Units.Admins.List';

/**
 * `as` only selects the texts: 'owner' leads to `remove_owner.success` or `remove_owner.error`.
 * What is really removed depends on the other two fields, so the caller must keep them in step.
 */
interface Removal {
  /** The units through which the person is to be in the group no longer. */
  unitIds?: string[];
  removeAsOwner?: boolean;
  /** What the person loses, for the snackbar. */
  as?: 'admin' | 'owner' | 'member' | 'qualifications';
}

/** Changes to who is in a group and who runs it. */
export const peopleActions = {
  groupAddAdmins: ({ groupId, unitId, userIds }: UnitInGroup & { userIds: string[] }) =>
    runAction({
      call: () => serverClient.call('v2:groups.addAdmins', { groupId, teamId: unitId, userIds }),
      success: __('groups.server_actions.group_add_admins.success'),
      error: __('groups.server_actions.group_add_admins.error'),
      reload: [ADMINS, UNIT_ADMINS],
    }),

  // Only the admin flag is set, and only for this one unit; the call does not ask to end the
  // membership.
  async groupRemoveAdmin({ groupId, unitId, userId }: UnitInGroup & { userId: string }) {
    const removed = await runAction({
      confirm: {
        title: __('groups.server_actions.group_remove_admin.confirm_title'),
        body: __('groups.server_actions.group_remove_admin.confirm_description'),
        action: __('system.remove'),
      },
      call: () =>
        serverClient.call('v2:groups.removeUser', {
          groupId,
          userId,
          teamIds: [unitId],
          removeAsAdmins: true,
        }),
      success: __('groups.server_actions.group_remove_admin.success'),
      error: __('groups.server_actions.group_remove_admin.error'),
      reload: [ADMINS, UNIT_ADMINS],
    });
    // Rows of this list are removed by the user's id. An unconfirmed removal gives nothing back,
    // so the row stays.
    if (removed) DataFetch.removeItem(UNIT_ADMINS, userId);
    return removed;
  },

  // The contact is one of the unit's permissions in the group, hence the call that
  // `updateCollaborator` uses too.
  groupSetContact: ({ groupId, unitId, userId }: UnitInGroup & { userId: string }) =>
    runAction({
      call: () =>
        serverClient.call('v2:groups.updateCollabPermissions', {
          groupId,
          teamId: unitId,
          contact: userId,
        }),
      success: __('groups.server_actions.group_set_contact.success'),
      error: __('groups.server_actions.group_set_contact.error'),
    }),

  /** The screens ask first: each question names what the person would lose. */
  removeMember(
    userId: string,
    groupId: string,
    { unitIds = [], removeAsOwner = false, as = 'member' }: Removal,
  ) {
    // Without units neither `teamIds` nor the two flags are sent, since spreading false adds
    // nothing. Removing just an owner sends `removeAsOwner` true beside the ids; `unitIds` ['t1']
    // alone sends `teamIds` ['t1'], both flags true and `removeAsOwner` false.
    const fromUnits = unitIds.length > 0;
    return runAction({
      call: () =>
        serverClient.call('v2:groups.removeUser', {
          groupId,
          userId,
          ...(fromUnits && { teamIds: unitIds, removeAsMember: true, removeAsAdmins: true }),
          removeAsOwner,
        }),
      success: __(`groups.server_actions.remove_${as}.success`),
      error: __(`groups.server_actions.remove_${as}.error`),
      reload: [MEMBERS, ADMINS],
    });
  },
};
