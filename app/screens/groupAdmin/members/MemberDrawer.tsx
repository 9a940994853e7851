/*
 * Offers the actions for one member: open the profile, contact them, or take away their place or
 * their ownership. Which removals appear is decided by `removalsOf`, and the removals themselves
 * run elsewhere, so this drawer just connects the two. Each of its own actions closes the drawer
 * and passes the next step along as a callback.
 */
import type { GroupMemberRecord } from '@protocol';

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
import { ContactOptions } from '@/screens/members';

import { removalsOf, removeAsOwner, removeFromGroup } from './removal';

interface MemberDrawerProps {
  groupId: string;
  member: GroupMemberRecord;
}

/** What can be done with somebody who is in the group. */
export function MemberDrawer({ groupId, member }: MemberDrawerProps) {
  // The person's own id here, unlike in the drawer for invitations.
  const { _id } = member;
  // On their own entry viewers see just the profile: contact and removal are both hidden, whatever
  // `removals` says.
  const isSelf = useUserId() === _id;
  // Two separate answers, `fromGroup` and `asOwner`, so a member may show both options, one or
  // neither.
  const removals = removalsOf(member);
  // The group's id goes along, so the profile is opened with the group it was reached from.
  const viewProfile = () => Drawer.close(() => void Navigate.to('Member', { _id, groupId }));

  return (
    <ActionDrawer>
      <ActionDrawerUserHeader user={member} onPress={viewProfile} />
      <ActionDrawerOption leftComponent={<Icons.User />} onPress={viewProfile}>
        {__('system.view_profile')}
      </ActionDrawerOption>
      {!isSelf && (
        <>
          <ContactOptions person={member} phone={member.phone} />
          {removals.fromGroup && (
            <ActionDrawerOption
              variant="Destructive"
              leftComponent={<Icons.User variant="Remove" />}
              onPress={() => Drawer.close(() => void removeFromGroup(groupId, member))}
            >
              {__('system.remove_from_group')}
            </ActionDrawerOption>
          )}
          {removals.asOwner && (
            <ActionDrawerOption
              variant="Destructive"
              leftComponent={<Icons.GroupOwner variant="Remove" />}
              onPress={() => Drawer.close(() => void removeAsOwner(groupId, member))}
            >
              {__('system.remove_as_group_owner')}
            </ActionDrawerOption>
          )}
        </>
      )}
    </ActionDrawer>
  );
}
