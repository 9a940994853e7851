import { useUser } from '@/core/store';
import { useGroup } from '@/screens/groups';

import { eventsFilter } from '../slices';

/** What all lists are narrowed to, as far as it can be chosen here: a group offers its units, and no groups. */
export function useEventsFilter(groupId?: string) {
  const filter = eventsFilter.useSelector();
  const ownUnits = useUser()?.teams;
  const [group] = useGroup(groupId);
  const units = groupId ? group?.sharedWithGroups.map(({ team }) => team) : ownUnits;
  const isOffered = (unitId: string) => !!units?.some(({ _id }) => _id === unitId);
  return {
    ...filter,
    groupIds: groupId ? [] : filter.groupIds,
    unitIds: filter.unitIds.filter(isOffered),
  };
}
