/*
 * Puts a step inside the frame of its group, and puts the shared selection, the group's id and the
 * role into the invite flow's context, where the step's content reads them. The children are a
 * function because the group is known only inside the frame.
 */
import type { GroupRecord } from '@protocol';
import type { ReactNode } from 'react';

import type { RouteParams } from '@/navigation';
import { GroupFrame, type GroupHeading, invitedToGroup } from '@/screens/groups';

import { InviteFlowProvider, useInviteFlowSelection } from '../InviteFlow';

interface GroupInviteStepProps {
  route: { params: RouteParams<'GroupInviteMember'> };
  heading?: (group: GroupRecord) => GroupHeading;
  children: (group: GroupRecord) => ReactNode;
}

/** The frame of every step of inviting to a group. Only an owner makes others owners. */
export function GroupInviteStep({ route, heading, children }: GroupInviteStepProps) {
  const { _id, role } = route.params;
  // Any other role, a missing one included, counts as inviting members.
  const isForOwners = role === 'OWNER';
  // Called here and not in the function below, which is no component of its own and so must not
  // call hooks.
  const selection = useInviteFlowSelection(invitedToGroup);
  return (
    <GroupFrame
      groupId={_id}
      heading={heading}
      isFor={({ isOwner, canInviteMembers }) => (isForOwners ? isOwner : canInviteMembers)}
    >
      {(group) => (
        <InviteFlowProvider
          {...selection}
          entityId={_id}
          config={{ role: isForOwners ? 'owner' : 'member' }}
        >
          {children(group)}
        </InviteFlowProvider>
      )}
    </GroupFrame>
  );
}
