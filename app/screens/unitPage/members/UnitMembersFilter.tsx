/*
 * Offers the sort orders and the unit's groups as choices for its list of members. The sheet hook
 * gets the applied and the usual filter and gives back the choices being edited, which the
 * sections show and alter through change. Applying hands them to the shared slice together with
 * the unit's id, under which the applied filter is also read.
 */
import type { MemberSort } from '@protocol';
import type { ReactElement } from 'react';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import {
  Filters,
  FiltersHeader,
  FiltersSectionChoices,
  FiltersSectionHeader,
  FiltersSortChoices,
  useFilterSheet,
} from '@/Interface/Filters';
import { Icons } from '@/Interface/Icons';
import { Loading } from '@/Interface/Loading';
import { MainView } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';

import { unitMembersFilter, usualFilter, useMembersFilter } from './filter';

/** How to sort and narrow the list of a unit's people. Nothing counts before it is applied. */
export function UnitMembersFilter({ route }: ScreenProps<'UnitMembersFilter'>) {
  const unitId = route.params._id;
  const { result, loading } = useMethod('v2:teams.listGroups', { teamId: unitId });
  // Without an answer this is empty, which also hides the heading of the groups.
  const groups = result?.items ?? [];
  const { setFilter } = unitMembersFilter.useActions();
  const {
    choices: filter,
    change,
    sheet,
  } = useFilterSheet({
    applied: useMembersFilter(unitId),
    usual: usualFilter,
    onApply: (chosen) => void setFilter({ unitId, filter: chosen }),
  });

  // Loading covers the choices only while there is no result, so a reload leaves them in place.
  // After a failed request the sort orders can still be used without the groups.
  return (
    <MainView>
      <FiltersHeader {...sheet} />
      {loading && !result ? (
        <Loading />
      ) : (
        <Filters {...sheet}>
          <FiltersSectionHeader icon={<Icons.Sort />}>
            {__('form.filter.sort')}
          </FiltersSectionHeader>
          <FiltersSortChoices
            options={sortChoices()}
            selected={filter.sort}
            onChange={(sort) => change({ sort })}
          />
          {groups.length > 0 && (
            <FiltersSectionHeader icon={<Icons.Tuvo />}>{__('nav.groups')}</FiltersSectionHeader>
          )}
          <FiltersSectionChoices
            options={groups.map(({ _id, title }) => ({ _id, label: title }))}
            selected={filter.groups}
            onChange={(chosen) => change({ groups: chosen })}
          />
        </Filters>
      )}
    </MainView>
  );
}

/**
 * This is a function so that the labels are translated on each render, and not just once when the
 * module is imported.
 */
const sortChoices = (): { sort: MemberSort; label: string; icon?: ReactElement }[] => [
  { sort: 'LAST_SEEN_DESC', label: __('form.filter.newest') },
  { sort: 'LAST_SEEN_ASC', label: __('form.filter.oldest') },
  { sort: 'NAME_ASC', label: __('system.name'), icon: <Icons.Sort variant="AscName" /> },
];
