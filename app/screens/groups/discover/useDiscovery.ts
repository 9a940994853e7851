import { defineList, useDataFetch } from '@/api';
import { useDebouncedValue } from '@/hooks';
import type { SearchPosition } from '@/utils';

import { groupsDiscover } from '../slices';

interface Discovery {
  keyword: string;
  place: SearchPosition | null;
}

/** The groups that the person could join. */
const otherGroups = defineList<'v2:groups.list', Discovery>({
  key: 'Groups.Discover',
  name: 'v2:groups.list',
  params: ({ keyword, place }) => ({
    excludeForAdmin: true,
    excludeForUser: true,
    keyword: keyword || undefined,
    ...place?.position,
  }),
});

/** What the person looks for, and what there is of it. It follows the typing with a short wait. */
export function useDiscovery() {
  const typed = groupsDiscover.useSelector(({ searchGroupsValue }) => searchGroupsValue);
  const place = groupsDiscover.useSelector(({ locationData }) => locationData);
  const keyword = useDebouncedValue(typed, 300);
  return { keyword, place, list: useDataFetch(otherGroups, { keyword, place }) };
}
