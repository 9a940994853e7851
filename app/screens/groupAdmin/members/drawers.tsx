/*
 * Opens the drawer for a person tapped in a group's lists and puts together the actions it offers.
 * For a member, the contact options are followed by the removals that the record's permissions
 * allow. For an invitation, the contact options stand between resending and revoking. The options
 * hand over to the removal functions or to the group's server actions.
 */
import type { GroupMemberRecord, InvitedRow } from '@protocol';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { contactOptions, isSelf, PersonDrawer, type PersonOption } from '@/screens/members';

import { removalsOf, removeAsOwner, removeFromGroup } from './removal';

/** What can be done with somebody who is in the group. */
export function memberOptions(
  groupId: string,
  member: GroupMemberRecord,
  remove = removeFromGroup,
): PersonOption[] {
  // Viewers get no removal options for themselves. Both entries below are then falsy but stay in
  // the array, so whoever renders the options has to skip such values.
  const removals = isSelf(member._id) ? undefined : removalsOf(member);
  return [
    ...contactOptions(member, member.phone),
    !!removals?.fromGroup && {
      label: __('system.remove_from_group'),
      icon: <Icons.User variant="Remove" />,
      isDestructive: true,
      // A caller can swap the way of removing by passing a function with the same arguments, as
      // removeByChoice has. openMember keeps the default.
      onPress: () => remove(groupId, member),
    },
    removals?.asOwner && {
      label: __('system.remove_as_group_owner'),
      icon: <Icons.GroupOwner variant="Remove" />,
      isDestructive: true,
      onPress: () => removeAsOwner(groupId, member),
    },
  ];
}

export const openMember = (groupId: string, member: GroupMemberRecord) =>
  Drawer.open(
    <PersonDrawer
      user={member}
      onView={() => Navigate.to('Member', { _id: member._id, groupId })}
      options={memberOptions(groupId, member)}
    />,
  );

/** Only those who run the group see who is invited. */
export const openInvited = ({ _id, user, tempUser, team }: InvitedRow) =>
  Drawer.open(
    <PersonDrawer
      user={{ ...(tempUser ?? user), isInviteToJoin: true, teams: team && [team] }}
      onView={() => Navigate.to('GroupMembershipRequestsDetails', { _id })}
      options={[
        {
          label: __('groups.members.actions.resend_invitation'),
          icon: <Icons.Send />,
          onPress: () => groupServerActions.notifyInvite(_id),
        },
        ...contactOptions(user, (user ?? tempUser)?.phone),
        {
          label: __('system.revoke_invitation'),
          icon: <Icons.Close />,
          isDestructive: true,
          // Like resending, this goes by the _id of the invitation and not of the person.
          onPress: () => groupServerActions.deleteInvite(_id),
        },
      ]}
    />,
  );
