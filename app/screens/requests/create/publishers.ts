import type { GroupRecord } from '@protocol';

export type PublishingUnit = ReturnType<typeof publishersOf>[number];

/** The units for which the person may ask for help in the group, and in whose name. */
export const publishersOf = ({ sharedWithGroups }: Pick<GroupRecord, 'sharedWithGroups'>) =>
  sharedWithGroups
    .filter(({ canCreateRequest }) => canCreateRequest)
    .map(({ team, canRequestAsTeamProfile }) => ({ ...team, canRequestAsTeamProfile }));
