import type { MemberSort } from '@protocol';
import { type ReactElement, useState } from 'react';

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
import { Loading } from '@/Interface/Loading';
import { MainView } from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
import { type ScreenProps, useLeave } from '@/navigation';
import { useGroup } from '@/screens/groups';
import { deepEqual } from '@/utils';

import {
  groupMembersFilter,
  type MembersFilter,
  permissionChoices,
  usualFilter,
  useMembersFilter,
} from './filter';

/** How to sort and narrow the list of a group's people. Nothing counts before it is applied. */
export function GroupMembersFilter({ route }: ScreenProps<'GroupMembersFilter'>) {
  const groupId = route.params._id;
  const record = useGroup(groupId);
  const stored = useMembersFilter(groupId);
  const { setFilter } = groupMembersFilter.useActions();
  const [filter, change] = useState(stored);
  const leave = useLeave();
  const count = countDifferences(filter, usualFilter);

  function apply(chosen: MembersFilter) {
    setFilter({ groupId, filter: chosen });
    leave();
  }
  const reset = () => apply(usualFilter);

  return (
    <MainView>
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
      <LiveRecord
        record={record}
        refusal={__('groups.details.error.general.title')}
        Placeholder={Loading}
      >
        {(group) => (
          <Filters
            filtersCount={count}
            canApply={!deepEqual(filter, stored)}
            onApply={() => apply(filter)}
            onReset={reset}
          >
            <FiltersSectionHeader icon={<Icons.Sort />}>
              {__('form.filter.sort')}
            </FiltersSectionHeader>
            <FiltersSectionContainer role="radiogroup">
              {sortChoices().map(({ sort, label, icon }) => (
                <Filter
                  key={sort}
                  role="radio"
                  selected={filter.sort === sort}
                  leftComponent={icon}
                  onPress={() => change({ ...filter, sort })}
                >
                  {label}
                </Filter>
              ))}
            </FiltersSectionContainer>

            <FiltersSectionHeader icon={<Icons.Permissions />}>
              {__('system.permissions')}
            </FiltersSectionHeader>
            <FiltersSectionContainer>
              {allPermissions.map((choice) => {
                const isChosen = filter.permissions === choice;
                return (
                  <Filter
                    key={choice}
                    selected={isChosen}
                    onPress={() => change({ ...filter, permissions: isChosen ? null : choice })}
                  >
                    {permissionLabel(choice)}
                  </Filter>
                );
              })}
            </FiltersSectionContainer>

            {group.sharedWithGroups.length > 0 && (
              <FiltersSectionHeader icon={<Icons.TabUnits />}>
                {__('system.units')}
              </FiltersSectionHeader>
            )}
            <FiltersSectionContainer>
              {group.sharedWithGroups.map(({ teamId, team }) => (
                <Filter
                  key={teamId}
                  selected={filter.units.includes(teamId)}
                  onPress={() => change({ ...filter, units: toggled(filter.units, teamId) })}
                >
                  {team.name}
                </Filter>
              ))}
            </FiltersSectionContainer>
          </Filters>
        )}
      </LiveRecord>
    </MainView>
  );
}

const toggled = (units: string[], unitId: string) =>
  units.includes(unitId) ? units.filter((id) => id !== unitId) : [...units, unitId];

const allPermissions = Object.keys(permissionChoices) as (keyof typeof permissionChoices)[];

function permissionLabel(value: keyof typeof permissionChoices) {
  if (value === 'BOTH') return __('system.can_request_can_contribute');
  return __(value === 'CAN_REQUEST' ? 'system.can_request' : 'system.can_contribute');
}

function sortChoices(): { sort: MemberSort; label: string; icon: ReactElement }[] {
  const name = __('system.name');
  const lastSeen = __('form.filter.last_seen');
  const ascending = __('form.filter.ascending');
  const descending = __('form.filter.descending');
  return [
    { sort: 'NAME_ASC', label: `${name} ${ascending}`, icon: <Icons.Sort variant="AscName" /> },
    { sort: 'NAME_DESC', label: `${name} ${descending}`, icon: <Icons.Sort variant="DescName" /> },
    { sort: 'LAST_SEEN_ASC', label: `${lastSeen} ${ascending}`, icon: <Icons.Eye /> },
    { sort: 'LAST_SEEN_DESC', label: `${lastSeen} ${descending}`, icon: <Icons.EyeOff /> },
  ];
}
