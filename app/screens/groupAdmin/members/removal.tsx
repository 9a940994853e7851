import type { GroupMemberRecord } from '@protocol';

import { alreadyTold, confirmDestructive } from '@/api';
import { __ } from '@/i18n';
import { Drawer, Popup } from '@/Interface/Overlays';
import { groupServerActions } from '@/screens/groups';
import { displayName, smartJoin } from '@/utils';

import { RemoveDrawer } from './RemoveDrawer';
import { RemovePermittedPopup } from './RemovePermittedPopup';

/** What the viewer may take from somebody. "permitted" means only the units that they manage. */
export function removalsOf({
  removeUserOptions: { permissions },
}: Pick<GroupMemberRecord, 'removeUserOptions'>) {
  const may = (permission: (typeof permissions)[number]) => permissions.includes(permission);
  const fromUnits = may('RemoveAll') || may('RemovePermitted');
  return {
    fromGroup: may('RemoveAll') || may('RemoveOwner') ? 'all' : fromUnits ? 'permitted' : undefined,
    /** Apart from the group, which an owner without units would leave with the role. */
    asOwner: may('RemoveOwner') && fromUnits,
  };
}

export async function removeFromGroup(groupId: string, member: GroupMemberRecord) {
  if (removalsOf(member).fromGroup === 'permitted')
    return Popup.open(<RemovePermittedPopup groupId={groupId} member={member} />);

  const { _id, teams, removeUserOptions } = member;
  const name = displayName(member);
  const isAdmin = teams.some((unit) => unit.isAdmin);
  const isConfirmed = await confirmDestructive({
    ...(isAdmin
      ? {
          title: __('groups.members.remove_member.all_members_admin.confirm.title'),
          body: __('groups.members.remove_member.all_members_admin.confirm.body', {
            name,
            units: smartJoin(teams, { key: 'name' }),
          }),
        }
      : {
          title: __('system.remove_from_group'),
          body: __('groups.members.remove_member.all_members.confirm.body', { name }),
        }),
    action: __('system.remove'),
  });
  if (!isConfirmed) return;

  await groupServerActions
    .removeMember(_id, groupId, {
      unitIds: teams.map((unit) => unit._id),
      removeAsOwner: removeUserOptions.permissions.includes('RemoveOwner'),
      as: isAdmin ? 'admin' : 'member',
    })
    .catch(alreadyTold);
}

/** The same for whoever may want to leave the person some of their places in the group. */
export async function removeByChoice(groupId: string, member: GroupMemberRecord) {
  if (member.teams.length === 1 && !member.isOwner) return removeFromGroup(groupId, member);
  Drawer.open(<RemoveDrawer {...{ groupId, member }} />, { type: 'warning' });
}

/** Takes the role only: who is also in through units stays. */
export async function removeAsOwner(groupId: string, member: GroupMemberRecord) {
  const isConfirmed = await confirmDestructive({
    title: __('groups.members.remove_member.owner.confirm.title'),
    body: __('groups.members.remove_member.owner.confirm.body', { name: displayName(member) }),
    action: __('system.remove'),
  });
  if (!isConfirmed) return;
  await groupServerActions
    .removeMember(member._id, groupId, { removeAsOwner: true, as: 'owner' })
    .catch(alreadyTold);
}
