/*
 * The sheet for narrowing the event lists starts from the choices in the shared filter, works on
 * its own `choices` through `change`, and writes to the store in `onApply`. What can be chosen
 * depends on `groupId`: with one, the units the group is shared with, and without one, the
 * person's groups and units. Since the filter is shared, what is applied here reaches the lists
 * and the search bar too.
 */
import { useMethod } from '@/api';
import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import {
  Filter,
  Filters,
  FiltersHeader,
  FiltersSectionChoices,
  FiltersSectionContainer,
  FiltersSectionHeader,
  useFilterSheet,
} from '@/Interface/Filters';
import { Icons } from '@/Interface/Icons';
import type { ScreenProps } from '@/navigation';
import { useGroup } from '@/screens/groups';

import { type EventChoices, eventsFilter, noChoices } from '../slices';
import { useEventsFilter } from './useEventsFilter';

/** Which events the lists show. */
export function EventsFilters({ route }: ScreenProps<'EventsFilters'>) {
  const groupId = route.params?.groupId;
  // The search word is left out on purpose: it belongs to the search bar, and applying the sheet
  // must not touch it.
  const { seats, groupIds, unitIds } = useEventsFilter(groupId);
  const { setChoices } = eventsFilter.useActions();
  const { choices, change, sheet } = useFilterSheet<EventChoices>({
    applied: { seats, groupIds, unitIds },
    usual: noChoices,
    // A group's own sheet offers no groups, and so leaves those that are chosen elsewhere.
    onApply: ({ groupIds: chosen, ...others }) =>
      void setChoices(groupId ? others : { ...others, groupIds: chosen }),
  });
  const { groups, units, isLoading } = useOffer(groupId);

  // `seats` has three values: 1 for events with spots, 0 for those without, -1 for no preference.
  // Pressing the selected one takes it back: with 1 chosen, the first option gives -1 and the
  // second gives 0. Headings for groups and units are left out when there is nothing under them.
  return (
    <>
      <FiltersHeader {...sheet} />
      <Filters {...sheet} loading={isLoading}>
        <FiltersSectionHeader icon={<Icons.Circles />}>
          {__('events.filter.spots_available')}
        </FiltersSectionHeader>
        <FiltersSectionContainer>
          {([1, 0] as const).map((value) => (
            <Filter
              key={value}
              selected={choices.seats === value}
              onPress={() => change({ seats: choices.seats === value ? -1 : value })}
            >
              {__(value ? 'events.filter.has_spots' : 'events.filter.no_spots')}
            </Filter>
          ))}
        </FiltersSectionContainer>

        {groups.length > 0 && (
          <FiltersSectionHeader icon={<Icons.Tuvo />}>{__('nav.groups')}</FiltersSectionHeader>
        )}
        <FiltersSectionChoices
          options={groups}
          selected={choices.groupIds}
          onChange={(ids) => change({ groupIds: ids })}
        />

        {units.length > 0 && (
          <FiltersSectionHeader icon={<Icons.TabUnits />}>
            {__('system.units')}
          </FiltersSectionHeader>
        )}
        <FiltersSectionChoices
          options={units}
          selected={choices.unitIds}
          onChange={(ids) => change({ unitIds: ids })}
        />
      </Filters>
    </>
  );
}

EventsFilters.navigationOptions = { headerShown: false };

/** The groups and units to choose from: the person's own, or in a group its units. */
function useOffer(groupId?: string) {
  const userId = useUserId();
  // Hooks have to run in the same order on each render, so both sources are asked for here, and
  // `skip` spares the one a group doesn't need.
  const { result, loading } = useMethod('v2:users.info', { userId }, { skip: !!groupId });
  const [group, isLoadingGroup] = useGroup(groupId);
  // Units carry a `name` and groups a `title`; both must end up as `label` for the list of
  // choices.
  const named = ({ _id, name }: { _id: string; name: string }) => ({ _id, label: name });
  if (groupId) {
    // Until the group is known this is an empty list, and `isLoading` tells the sheet that more
    // may come.
    const units = group?.sharedWithGroups.map(({ team }) => named(team)) ?? [];
    return { groups: [], units, isLoading: isLoadingGroup };
  }
  return {
    groups: result?.groups.map(({ _id, title }) => ({ _id, label: title })) ?? [],
    units: result?.teams.map(named) ?? [],
    isLoading: loading,
  };
}
