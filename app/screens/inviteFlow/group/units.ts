import type { GroupRecord } from '@protocol';
import { useState } from 'react';

type Units = Pick<GroupRecord, 'sharedWithGroups'>;

export const unitIn = ({ sharedWithGroups }: Units, unitId: string | undefined) =>
  sharedWithGroups.find(({ teamId }) => teamId === unitId);

/** The units through which the viewer may bring people into the group. */
export const invitingUnits = ({ sharedWithGroups }: Units) =>
  sharedWithGroups.flatMap(({ canInviteMembers, team }) => (canInviteMembers ? team : []));

/** The unit that invited people come in through. Where there is only one, it is chosen. */
export function useUnitChoice(group: Units) {
  const units = invitingUnits(group);
  const [chosenId, onChange] = useState<string>();
  const value = chosenId ?? (units.length === 1 ? units[0]?._id : undefined);
  return { units, value, onChange };
}
