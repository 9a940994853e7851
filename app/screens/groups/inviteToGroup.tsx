/*
 * Leads from a group to the invitation modal, by way of a sheet of choices only if the record says
 * `isOwner`.
 */
import type { GroupRecord } from '@protocol';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { BottomSheet } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';

/** Starts an invitation. Owners first say whether they want a member or another owner. */
export function inviteToGroup({ _id, isOwner, isAdmin }: GroupRecord) {
  // Admins who are not owners go straight to inviting a member; without either flag nothing
  // happens.
  if (!isOwner) return void (isAdmin && Navigate.to('GroupInviteMemberModal', { _id }));
  BottomSheet.showBottomSheetWithOptions(
    {
      title: __('system.invite'),
      options: [
        { label: __('system.member'), icon: Icons.User },
        { label: __('system.group_owner'), icon: Icons.GroupOwner },
        __('system.cancel'),
      ],
      cancelButtonIndex: 2,
    },
    (choice) => {
      // `choice` is the index in `options`, so their order matters; cancel is 2 and matches
      // neither test.
      if (choice === 0) void Navigate.to('GroupInviteMemberModal', { _id });
      if (choice === 1) void Navigate.to('GroupInviteMemberModal', { _id, role: 'OWNER' });
    },
  );
}
