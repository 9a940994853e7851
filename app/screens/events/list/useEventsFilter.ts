import { useUser } from '@/core/store';
import { useGroup } from '@/screens/groups';

import { eventsFilter } from '../slices';

/** What all lists are narrowed to, but only by units that can be chosen here: a group's, or one's own. */
export function useEventsFilter(groupId?: string) {
  const filter = eventsFilter.useSelector();
  const ownUnits = useUser()?.teams;
  const [group] = useGroup(groupId);
  const units = groupId ? group?.sharedWithGroups.map(({ team }) => team) : ownUnits;
  const isOffered = (unitId: string) => !!units?.some(({ _id }) => _id === unitId);
  return { ...filter, unitIds: filter.unitIds.filter(isOffered) };
}
