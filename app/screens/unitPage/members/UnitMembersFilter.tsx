import type { MemberSort } from '@protocol';
import { type ReactElement, useState } from 'react';

import { useMethod } from '@/api';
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
import { type ScreenProps, useLeave } from '@/navigation';
import { deepEqual } from '@/utils';

import { type MembersFilter, unitMembersFilter, usualFilter, useMembersFilter } from './filter';

/** How to sort and narrow the list of a unit's people. Nothing counts before it is applied. */
export function UnitMembersFilter({ route }: ScreenProps<'UnitMembersFilter'>) {
  const unitId = route.params._id;
  const { result, loading } = useMethod('v2:teams.listGroups', { teamId: unitId });
  const groups = result?.items ?? [];
  const stored = useMembersFilter(unitId);
  const { setFilter } = unitMembersFilter.useActions();
  const [filter, change] = useState(stored);
  const leave = useLeave();
  const count = countDifferences(filter, usualFilter);

  function apply(chosen: MembersFilter) {
    setFilter({ unitId, filter: chosen });
    leave();
  }
  const reset = () => apply(usualFilter);

  function toggleGroup(_id: string) {
    const others = filter.groups.filter((group) => group !== _id);
    change({ ...filter, groups: filter.groups.includes(_id) ? others : [...others, _id] });
  }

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
      {loading && !result ? (
        <Loading />
      ) : (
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
          {groups.length > 0 && (
            <FiltersSectionHeader icon={<Icons.Tuvo />}>{__('nav.groups')}</FiltersSectionHeader>
          )}
          <FiltersSectionContainer>
            {groups.map(({ _id, title }) => (
              <Filter
                key={_id}
                selected={filter.groups.includes(_id)}
                onPress={() => toggleGroup(_id)}
              >
                {title}
              </Filter>
            ))}
          </FiltersSectionContainer>
        </Filters>
      )}
    </MainView>
  );
}

const sortChoices = (): { sort: MemberSort; label: string; icon?: ReactElement }[] => [
  { sort: 'LAST_SEEN_DESC', label: __('form.filter.newest') },
  { sort: 'LAST_SEEN_ASC', label: __('form.filter.oldest') },
  { sort: 'NAME_ASC', label: __('system.name'), icon: <Icons.Sort variant="AscName" /> },
];
