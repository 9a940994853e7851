import { useSelector } from '@/core/store';

/** How many requests to join the group wait for an answer of this person. */
export const useGroupBadge = (groupId: string) =>
  useSelector(
    ({ badges }) =>
      badges.groupsRequestsToJoin.groups.find((group) => group.groupId === groupId)
        ?.requestsToJoinCount ?? 0,
  );
