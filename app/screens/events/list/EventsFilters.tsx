import { useState } from 'react';

import { useMethod } from '@/api';
import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import {
  countDifferences,
  Filter,
  Filters,
  FiltersSectionContainer,
  FiltersSectionHeader,
} from '@/Interface/Filters';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { type ScreenProps, useLeave } from '@/navigation';
import { useGroup } from '@/screens/groups';
import { deepEqual } from '@/utils';

import { type EventChoices, eventsFilter, noChoices } from '../slices';

const toggled = (ids: string[], id: string) =>
  ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id];

/** Which events the lists show. The choice counts once it is applied. */
export function EventsFilters({ route }: ScreenProps<'EventsFilters'>) {
  const groupId = route.params?.groupId;
  const { seats, groupIds, unitIds } = eventsFilter.useSelector();
  const applied: EventChoices = { seats, groupIds, unitIds };
  const { setChoices } = eventsFilter.useActions();
  const [choices, setOwnChoices] = useState(applied);
  const change = (changed: Partial<EventChoices>) => setOwnChoices({ ...choices, ...changed });
  const { groups, units, isLoading } = useOffer(groupId);

  const leave = useLeave();
  const apply = (next: EventChoices) => {
    setChoices(next);
    leave();
  };
  const reset = () => apply(noChoices);
  const count = countDifferences(choices, noChoices);

  return (
    <>
      <StackHeader
        isModal
        alwaysShowTitle
        scheme="White"
        title={__('form.filter.title')}
        leftComponent={<StackHeaderAction onPress={leave}>{__('system.cancel')}</StackHeaderAction>}
        rightComponent={
          <StackHeaderAction bold disabled={count === 0} onPress={reset}>
            {__('system.reset')}
          </StackHeaderAction>
        }
      />
      <Filters
        loading={isLoading}
        filtersCount={count}
        canApply={!deepEqual(choices, applied)}
        onApply={() => apply(choices)}
        onReset={reset}
      >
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
        {groups.length > 0 && (
          <FiltersSectionContainer>
            {groups.map(({ _id, title }) => (
              <Filter
                key={_id}
                selected={choices.groupIds.includes(_id)}
                onPress={() => change({ groupIds: toggled(choices.groupIds, _id) })}
              >
                {title}
              </Filter>
            ))}
          </FiltersSectionContainer>
        )}

        {units.length > 0 && (
          <FiltersSectionHeader icon={<Icons.TabUnits />}>
            {__('system.units')}
          </FiltersSectionHeader>
        )}
        {units.length > 0 && (
          <FiltersSectionContainer>
            {units.map(({ _id, name }) => (
              <Filter
                key={_id}
                selected={choices.unitIds.includes(_id)}
                onPress={() => change({ unitIds: toggled(choices.unitIds, _id) })}
              >
                {name}
              </Filter>
            ))}
          </FiltersSectionContainer>
        )}
      </Filters>
    </>
  );
}

EventsFilters.navigationOptions = { headerShown: false };

/** The groups and units to choose from: the person's own, or in a group its units. */
function useOffer(groupId?: string) {
  const userId = useUserId();
  const { result, loading } = useMethod('v2:users.info', { userId }, { skip: !!groupId });
  const [group, isLoadingGroup] = useGroup(groupId);
  if (groupId) {
    const units = group?.sharedWithGroups.map(({ team }) => team) ?? [];
    return { groups: [], units, isLoading: isLoadingGroup };
  }
  return { groups: result?.groups ?? [], units: result?.teams ?? [], isLoading: loading };
}
