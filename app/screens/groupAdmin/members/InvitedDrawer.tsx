/*
 * Offers the actions for one invitation: view it, send it again, contact the person or revoke it.
 * Each of the drawer's own actions is handed to `Drawer.close` as a callback, so it goes together
 * with closing the drawer. Failed server calls end in `alreadyTold`, so no rejection is left open.
 */
import type { InvitedRow } from '@protocol';

import { alreadyTold } from '@/api';
import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import {
  ActionDrawer,
  ActionDrawerOption,
  ActionDrawerUserHeader,
  Drawer,
} from '@/Interface/Overlays';
import { Navigate } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { ContactOptions } from '@/screens/members';

/** What can be done with somebody who is invited. Only those who run the group see them. */
export function InvitedDrawer({ invite }: { invite: InvitedRow }) {
  // `_id` belongs to the invitation, not to the person; viewing, resending and revoking all need
  // this one. The person is a `user` or a `tempUser`, and the header prefers the latter.
  const { _id, user, tempUser, team } = invite;
  // A `tempUser` alone has no id to compare, so a signed-in viewer still gets the contact options
  // for them.
  const isSelf = useUserId() === user?._id;
  const viewInvitation = () =>
    Drawer.close(() => void Navigate.to('GroupMembershipRequestsDetails', { _id, type: 'invite' }));

  return (
    <ActionDrawer>
      <ActionDrawerUserHeader
        user={{ ...(tempUser ?? user), isInviteToJoin: true, teams: team && [team] }}
        onPress={viewInvitation}
      />
      <ActionDrawerOption leftComponent={<Icons.User />} onPress={viewInvitation}>
        {__('system.view_profile')}
      </ActionDrawerOption>
      <ActionDrawerOption
        leftComponent={<Icons.Send />}
        onPress={() =>
          Drawer.close(() => void groupServerActions.notifyInvite(_id).catch(alreadyTold))
        }
      >
        {__('groups.members.actions.resend_invitation')}
      </ActionDrawerOption>
      {!isSelf && <ContactOptions person={user} phone={(user ?? tempUser)?.phone} />}
      <ActionDrawerOption
        variant="Destructive"
        leftComponent={<Icons.Close />}
        onPress={() =>
          Drawer.close(() => void groupServerActions.deleteInvite(_id).catch(alreadyTold))
        }
      >
        {__('system.revoke_invitation')}
      </ActionDrawerOption>
    </ActionDrawer>
  );
}
