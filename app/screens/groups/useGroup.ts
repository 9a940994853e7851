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
