/*
 * Builds the action drawer for one invite. Whether it is an invite to the unit decides both which
 * set of server actions revokes it and which kind of invite the details screen is told to load.
 * Viewing and revoking each hand their work to the closing of the drawer instead of starting it at
 * once.
 */
import type { UnitInviteRow } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';

import { alreadyTold } from '@/api';
import { useUserId } from '@/core/store';
import { __, __markup, escapeMarkup } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import {
  ActionDrawer,
  ActionDrawerOption,
  ActionDrawerUserHeader,
  Drawer,
} from '@/Interface/Overlays';
import { TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { ContactOptions } from '@/screens/members';
import { unitServerActions } from '@/screens/units';
import { displayName } from '@/utils';

/** What can be done with somebody who is invited to the unit or to one of its groups. */
export function InvitedDrawer({ invite }: { invite: UnitInviteRow }) {
  const { _id, user, tempUser, invitedBy, group, isTeamsInvite, role } = invite;
  // An invite that carries no user gives undefined here, which differs from the id of a signed-in
  // user, so the contact and revoke options stay.
  const isSelf = useUserId() === user?._id;
  // Both sets have a deleteInvite that takes an invite id, so the choice has to follow the kind of
  // invite.
  const { deleteInvite } = isTeamsInvite ? unitServerActions : groupServerActions;
  const viewInvitation = () =>
    Drawer.close(() => void Navigate.to('UnitInviteDetails', { _id, isAdmin: !!isTeamsInvite }));

  // The header shows the tempUser if there is one and the user otherwise. The line below it needs
  // both an inviter and a group. Their names are escaped because they are put into markup, where
  // signs in a name could be read as tags.
  return (
    <ActionDrawer>
      <ActionDrawerUserHeader
        user={{
          ...(tempUser ?? user),
          isInviteToJoin: true,
          isAdmin: role === GroupMemberRoles.ADMIN,
        }}
        onPress={viewInvitation}
      >
        {invitedBy && group && (
          <TypographyMarkup
            tags={{
              main: { variant: 'Small', color: 'SecondaryGrey', style: { textAlign: 'center' } },
            }}
          >
            {__markup('units.members.invited_list.invited_details', {
              invitedBy: escapeMarkup(displayName(invitedBy)),
              groupName: escapeMarkup(group.title),
            })}
          </TypographyMarkup>
        )}
      </ActionDrawerUserHeader>
      <ActionDrawerOption leftComponent={<Icons.User />} onPress={viewInvitation}>
        {__('system.view_profile')}
      </ActionDrawerOption>
      {!isSelf && (
        <>
          <ContactOptions person={user} phone={invite.phone} />
          <ActionDrawerOption
            variant="Destructive"
            leftComponent={<Icons.Close />}
            onPress={() => Drawer.close(() => void deleteInvite(_id).catch(alreadyTold))}
          >
            {__('system.revoke_invitation')}
          </ActionDrawerOption>
        </>
      )}
    </ActionDrawer>
  );
}
