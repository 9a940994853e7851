import { Groups, usePub } from '@/api';

/** The live group: `[group, loading, error, restart]`. Without an id it asks for nothing. */
export function useGroup(groupId: string | null | undefined) {
  return usePub({
    name: 'v2:groups.single',
    params: { groupId: groupId ?? undefined },
    collection: Groups,
    id: groupId,
  });
}

interface GroupAndUnit {
  groupId: string;
  unitId: string;
}

/** A live group and one of its units, if that still takes part: `[{ group, unit }, loading, ...]`. */
export function useGroupUnit({ groupId, unitId }: GroupAndUnit) {
  const [group, ...state] = useGroup(groupId);
  const unit = group?.sharedWithGroups.find(({ teamId }) => teamId === unitId);
  return [{ group, unit }, ...state] as const;
}
