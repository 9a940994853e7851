import type { Person } from '@protocol';

import { useMethod } from '@/api';
import { useUser } from '@/core/store';

/** Who may sign a welcome post: the group's owners, or the unit's admins in the group. */
export function useSenders(groupId: string, unitId?: string) {
  const user = useUser();
  const owners = useMethod('v2:groups.listOwners', { groupId }, { skip: !!unitId });
  const admins = useMethod(
    'v2:groups.listAdmins',
    { groupId, teams: [unitId ?? ''], pageSize: 999 },
    { skip: !unitId },
  );
  const { result, err, loading, fetch: retry } = unitId ? admins : owners;

  // Until they are known, the person writes in their own name.
  const senders: Person[] = result?.items ?? (user ? [user] : []);
  return { senders, usual: senders.find(({ _id }) => _id === user?._id), err, loading, retry };
}
