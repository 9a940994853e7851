import type { GroupRecord } from '@protocol';

/** The units through which the viewer may bring people into the group. */
export const invitingUnits = ({ sharedWithGroups }: Pick<GroupRecord, 'sharedWithGroups'>) =>
  sharedWithGroups.flatMap(({ canInviteMembers, team }) => (canInviteMembers ? team : []));
