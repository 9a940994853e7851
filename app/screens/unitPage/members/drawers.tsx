/*
 * Opens a drawer with what can be done with one member or one invite. Both functions are plain
 * calls and use no hooks, so an event handler can call them directly. They fill the same drawer
 * component with a person, a way to view them and a list of options. An option whose condition
 * fails leaves a falsy entry in that list in place of an object.
 */
import type { UnitInviteRow, UnitMemberRecord, UnitRecord } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';

import { __, __markup, escapeMarkup } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Drawer } from '@/Interface/Overlays';
import { TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { contactOptions, isSelf, PersonDrawer } from '@/screens/members';
import { unitServerActions } from '@/screens/units';
import { displayName } from '@/utils';

/** What can be done with somebody who is in the unit. */
export function openMember({ _id: unitId, canEdit }: UnitRecord, member: UnitMemberRecord) {
  const { _id, canBePromoted, canBeDemoted } = member;
  // The actions are taken off their object, so they run without it as their this.
  const { promoteUserToAdmin, demoteUserFromAdmin, removeMember } = unitServerActions;
  // Two sources decide what is offered: the unit's canEdit covers adding to groups and removal,
  // the member's flags cover promoting and demoting.
  Drawer.open(
    <PersonDrawer
      user={member}
      onView={() => Navigate.to('Member', { _id, unitId })}
      options={[
        ...contactOptions(member, member.phone),
        canEdit && {
          label: __('units.invite_member.groups.title'),
          icon: <Icons.Add />,
          onPress: () => Navigate.to('UnitAddToGroups', { _id, unitId }),
        },
        canBePromoted && {
          label: __('units.server_actions.promote.label'),
          icon: <Icons.UnitAdmin />,
          // The promise is returned and not caught here, so a failure is passed on to whoever
          // calls the handler.
          onPress: () => promoteUserToAdmin({ user: member, unitId }),
        },
        canBeDemoted && {
          label: __('units.server_actions.demote.label'),
          icon: <Icons.UnitAdmin />,
          isDestructive: true,
          onPress: () => demoteUserFromAdmin({ user: member, unitId }),
        },
        canEdit &&
          !isSelf(_id) && {
            label: __('units.members.actions.remove_from_your_unit'),
            icon: <Icons.Exit />,
            isDestructive: true,
            onPress: () => removeMember(unitId, _id, { user: member }),
          },
      ]}
    />,
  );
}

/** What can be done with somebody who is invited to the unit or to one of its groups. */
export function openInvited({
  _id,
  user,
  tempUser,
  phone,
  invitedBy,
  group,
  isTeamsInvite,
  role,
}: UnitInviteRow) {
  // The invite id is sent to the unit's or the group's action, depending on the kind of invite.
  const { deleteInvite } = isTeamsInvite ? unitServerActions : groupServerActions;
  // The header prefers the tempUser, while the contact options get the user, who may be missing,
  // and the phone of the invite. The inviter's and the group's names are escaped before they go
  // into the markup, so that their signs are shown as text.
  Drawer.open(
    <PersonDrawer
      user={{
        ...(tempUser ?? user),
        isInviteToJoin: true,
        isAdmin: role === GroupMemberRoles.ADMIN,
      }}
      onView={() => Navigate.to('UnitInviteDetails', { _id, isAdmin: !!isTeamsInvite })}
      options={[
        ...contactOptions(user, phone),
        !isSelf(user?._id) && {
          label: __('system.revoke_invitation'),
          icon: <Icons.Close />,
          isDestructive: true,
          onPress: () => deleteInvite(_id),
        },
      ]}
    >
      {invitedBy && group && (
        <TypographyMarkup
          tags={{ main: { variant: 'Small', color: 'SecondaryGrey' } }}
          mainStyle={{ textAlign: 'center' }}
        >
          {__markup('units.members.invited_list.invited_details', {
            invitedBy: escapeMarkup(displayName(invitedBy)),
            groupName: escapeMarkup(group.title),
          })}
        </TypographyMarkup>
      )}
    </PersonDrawer>,
  );
}
