/*
 * Renders the header button that invites people to a unit. Whoever can edit the unit gets a menu
 * to choose between a member and an admin. For others the button leads straight to the member
 * invitation, and it appears only when at least one group lets them invite.
 */
import type { UnitRecord } from '@protocol';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Navigate } from '@/navigation';

/** Invites to the unit: its admins also other admins, everybody else where a group lets them. */
export function AddAction({ unit: { _id, canEdit } }: { unit: UnitRecord }) {
  // The menu does not depend on this answer, so the request is skipped for those who can edit.
  const { result } = useMethod(
    'v2:teams.listGroups',
    { teamId: _id, canInviteMembers: true },
    { skip: canEdit },
  );
  const inviteMember = () => void Navigate.to('UnitInviteMembers', { _id });

  // While the answer is missing or its total is 0, the double negation gives false and no button
  // appears, where a bare 0 would be rendered as a number.
  if (!canEdit) {
    return (
      !!result?.total && (
        <StackHeaderAction aria-label={__('units.invite_member.title')} onPress={inviteMember}>
          <Icons.User variant="Add" />
        </StackHeaderAction>
      )
    );
  }
  return (
    <ContextMenu
      aria-label={__('units.invite_member.title')}
      trigger={
        <StackHeaderAction>
          <Icons.User variant="Add" />
        </StackHeaderAction>
      }
    >
      <ContextMenuItem icon={<Icons.User variant="Add" />} onPress={inviteMember}>
        {__('system.member')}
      </ContextMenuItem>
      <ContextMenuItem
        icon={<Icons.UnitAdmin />}
        onPress={() => void Navigate.to('UnitInviteAdmin', { _id })}
      >
        {__('system.admin')}
      </ContextMenuItem>
    </ContextMenu>
  );
}
