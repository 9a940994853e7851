/*
 * Shows a searchable list of units under a header of its own. Typed text goes into the unitsSearch
 * slice, comes back through its selector and, once typing has paused, becomes the keyword that the
 * list is fetched with. The user record steers both parts: a changed teamsAdminCount reloads the
 * list, and canCreateUnit decides whether the header offers to create a unit.
 */
import { defineList, Tracking, useDataFetch, useTrackingWhenFocused } from '@/api';
import { useUser } from '@/core/store';
import { useDebouncedValue } from '@/hooks';
import { __ } from '@/i18n';
import {
  type NavigatorHeaderProps,
  RootStackHeader,
  RootStackHeaderAction,
  type RootStackHeaderProps,
} from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ListItemPlaceholder } from '@/Interface/ListItem';
import { MainViewListSearch, MainViewStaticDataList } from '@/Interface/MainView';
import { TalkingState } from '@/Interface/States';
import { Navigate } from '@/navigation';

import { unitsSearch } from './search';
import { NoUnits } from './states';
import { UnitItem } from './UnitItem';

interface Shown {
  keyword: string;
  /**
   * Not sent to the server; it is here only so that shouldReloadOnUpdate can compare it.
   */
  unitCount?: number;
}

const unitList = defineList({
  key: 'Units.List.Admin',
  name: 'v2:teams.listForAdmin',
  // An empty keyword becomes undefined, so that no search text is asked for.
  params: ({ keyword }: Shown) => ({ keyword: keyword || undefined }),
  // The person's own record tells that they have been promoted or demoted.
  shouldReloadOnUpdate: ({ props, prevProps }) => props.unitCount !== prevProps.unitCount,
});

/** The units that the person administers. */
export function UnitsRoot() {
  useTrackingWhenFocused(Tracking.UnitsListingViewed);
  const typed = unitsSearch.useSelector(({ searchValue }) => searchValue);
  const { setSearchValue } = unitsSearch.useActions();
  const paused = useDebouncedValue(typed, 300);
  // An emptied field shows all units at once.
  const keyword = typed && paused;
  const list = useDataFetch(unitList, { keyword, unitCount: useUser()?.teamsAdminCount });
  // A search without hits also has a total of 0, so the field must be empty as well. Otherwise the
  // search field would vanish and the person could not change what they typed.
  const hasNone = !typed && list.total === 0;

  return (
    <MainViewStaticDataList
      list={list}
      data={list.data}
      ListHeaderComponent={
        hasNone ? undefined : (
          <MainViewListSearch
            placeholder={__('units.search.placeholder')}
            value={typed}
            onChange={setSearchValue}
            isLoading={!!keyword && list.isLoading}
          />
        )
      }
      ItemComponent={UnitItem}
      ItemPlaceholderComponent={ListItemPlaceholder}
      pageSize={4}
      onPress={({ _id }) => void Navigate.to('Unit', { _id })}
      emptyState={
        keyword ? (
          <TalkingState>{__('units.search.not_found', { value: keyword })}</TalkingState>
        ) : (
          <NoUnits />
        )
      }
      showsVerticalScrollIndicator={list.data.length > 0}
    />
  );
}

UnitsRoot.navigationOptions = () => ({
  title: __('nav.units'),
  // Returns an element instead of calling UnitsHeader, which makes it a component of its own that
  // may use hooks.
  header: (props: NavigatorHeaderProps) => <UnitsHeader {...props} />,
});

function UnitsHeader(props: RootStackHeaderProps) {
  // Without a user, or without the right to create units, nothing is drawn on the right.
  const user = useUser();
  return (
    <RootStackHeader
      {...props}
      title={__('nav.units')}
      rightComponent={
        user?.canCreateUnit && (
          <RootStackHeaderAction
            variant="Primary"
            aria-label={__('units.create.title')}
            onPress={() => Navigate.to('UnitCreate')}
          >
            <Icons.Add />
          </RootStackHeaderAction>
        )
      }
    />
  );
}
