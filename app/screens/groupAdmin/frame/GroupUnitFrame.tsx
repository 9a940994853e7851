import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import type { ReactNode } from 'react';

import { GroupFrame, type GroupHeading } from '@/screens/groups';

interface GroupUnit {
  group: GroupRecord;
  unit: GroupCollaboratorRecord;
}

interface GroupUnitFrameProps {
  groupId: string;
  unitId: string;
  /** For what the unit's admins may not decide themselves. */
  ownersOnly?: boolean;
  /** The unit's name as the subtitle unless given. */
  heading?: (place: GroupUnit) => GroupHeading;
  children: (place: GroupUnit) => ReactNode;
}

/** The same for one unit in a group: for the group's owners and for the unit's admins there. */
export function GroupUnitFrame({
  groupId,
  unitId,
  ownersOnly,
  heading = ({ unit }) => ({ subtitle: unit.team.name }),
  children,
}: GroupUnitFrameProps) {
  const unitOf = (group: GroupRecord) =>
    group.sharedWithGroups.find(({ teamId }) => teamId === unitId);

  return (
    <GroupFrame
      groupId={groupId}
      isFor={(group) => !!unitOf(group)?.canUpdateSettings && (group.isOwner || !ownersOnly)}
      heading={(group) => {
        const unit = unitOf(group);
        return unit ? heading({ group, unit }) : {};
      }}
    >
      {(group) => {
        const unit = unitOf(group);
        return unit && children({ group, unit });
      }}
    </GroupFrame>
  );
}
