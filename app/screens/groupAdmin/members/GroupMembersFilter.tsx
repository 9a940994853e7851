/*
 * Lets the viewer choose the order, the permissions and the units by which a group's members are
 * listed. The choices start from the filter in use and are held by the filter sheet while they are
 * edited; each section reads its part and reports a change of that part alone. Applying them
 * writes the whole set to the store under the group's id, where the list finds it. The group's
 * record is needed just for the names of its units.
 */
import type { MemberSort } from '@protocol';
import type { ReactElement } from 'react';

import { __ } from '@/i18n';
import {
  Filter,
  Filters,
  FiltersHeader,
  FiltersSectionChoices,
  FiltersSectionContainer,
  FiltersSectionHeader,
  FiltersSortChoices,
  useFilterSheet,
} from '@/Interface/Filters';
import { Icons } from '@/Interface/Icons';
import { Loading } from '@/Interface/Loading';
import { MainView } from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
import type { ScreenProps } from '@/navigation';
import { useGroup } from '@/screens/groups';

import { groupMembersFilter, permissionChoices, usualFilter, useMembersFilter } from './filter';

/** How to sort and narrow the list of a group's people. Nothing counts before it is applied. */
export function GroupMembersFilter({ route }: ScreenProps<'GroupMembersFilter'>) {
  // The same id reads the applied filter and stores the new one, so the filters of different
  // groups stay apart.
  const groupId = route.params._id;
  const record = useGroup(groupId);
  const { setFilter } = groupMembersFilter.useActions();
  const {
    choices: filter,
    change,
    sheet,
  } = useFilterSheet({
    applied: useMembersFilter(groupId),
    usual: usualFilter,
    // Replaces the group's filter as a whole with what was chosen on the sheet.
    onApply: (chosen) => void setFilter({ groupId, filter: chosen }),
  });

  return (
    <MainView>
      <FiltersHeader {...sheet} />
      <LiveRecord
        record={record}
        refusal={__('groups.details.error.general.title')}
        Placeholder={Loading}
      >
        {(group) => (
          <Filters {...sheet}>
            <FiltersSectionHeader icon={<Icons.Sort />}>
              {__('form.filter.sort')}
            </FiltersSectionHeader>
            <FiltersSortChoices
              options={sortChoices()}
              selected={filter.sort}
              onChange={(sort) => change({ sort })}
            />

            <FiltersSectionHeader icon={<Icons.Permissions />}>
              {__('system.permissions')}
            </FiltersSectionHeader>
            <FiltersSectionContainer>
              {allPermissions.map((choice) => {
                // One value is held, not a list: with 'CAN_REQUEST' chosen, a press on 'BOTH'
                // replaces it.
                const isChosen = filter.permissions === choice;
                // Pressing the chosen one again sets null, which is the way to ask for no
                // permission in particular.
                return (
                  <Filter
                    key={choice}
                    selected={isChosen}
                    onPress={() => change({ permissions: isChosen ? null : choice })}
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
            <FiltersSectionChoices
              options={group.sharedWithGroups.map(({ teamId, team }) => ({
                _id: teamId,
                label: team.name,
              }))}
              selected={filter.units}
              onChange={(units) => change({ units })}
            />
          </Filters>
        )}
      </LiveRecord>
    </MainView>
  );
}

/**
 * Follows the keys of `permissionChoices`, so an entry added there appears here as well, in the
 * order of the keys. The cast is needed because Object.keys is typed as plain strings.
 */
const allPermissions = Object.keys(permissionChoices) as (keyof typeof permissionChoices)[];

/**
 * Anything but 'BOTH' and 'CAN_REQUEST' gets the label for contributing. A further key in
 * `permissionChoices` would carry that label too until it has its own branch.
 */
function permissionLabel(value: keyof typeof permissionChoices) {
  if (value === 'BOTH') return __('system.can_request_can_contribute');
  return __(value === 'CAN_REQUEST' ? 'system.can_request' : 'system.can_contribute');
}

/**
 * A function and not a constant, so that the labels are translated when the sheet renders and not
 * when the module loads.
 */
function sortChoices(): { sort: MemberSort; label: string; icon: ReactElement }[] {
  const name = __('system.name');
  const lastSeen = __('form.filter.last_seen');
  const ascending = __('form.filter.ascending');
  const descending = __('form.filter.descending');
  // The words are joined with a space, the field first: 'NAME_ASC' reads as the name followed by
  // the word for ascending. The options are shown in the order of this list.
  return [
    { sort: 'NAME_ASC', label: `${name} ${ascending}`, icon: <Icons.Sort variant="AscName" /> },
    { sort: 'NAME_DESC', label: `${name} ${descending}`, icon: <Icons.Sort variant="DescName" /> },
    { sort: 'LAST_SEEN_ASC', label: `${lastSeen} ${ascending}`, icon: <Icons.Eye /> },
    { sort: 'LAST_SEEN_DESC', label: `${lastSeen} ${descending}`, icon: <Icons.EyeOff /> },
  ];
}
