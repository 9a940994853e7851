/*
 * Shows one kind of the person's groups in full, as rows of two cards under a search bar. The
 * route name picks the entry in `groupKinds`, which gives the list to fetch and the title, so one
 * component serves four screens. The search word comes from the shared `groupsSearch` slice, waits
 * for the typing to pause, and then becomes a parameter of the fetch.
 */
import { useDataFetch } from '@/api';
import { useDebouncedValue } from '@/hooks';
import { __ } from '@/i18n';
import type { HeaderOptions } from '@/Interface/Header';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { TalkingState } from '@/Interface/States';
import { Navigate, type ScreenProps } from '@/navigation';

import { groupsSearch } from '../slices';
import { type GroupKind, groupKinds } from './data';
import { GroupPair, GroupPairPlaceholder, type GroupPairRow, toPairs } from './GroupPair';
import { GroupsSearchBar } from './GroupsSearchBar';
import { NoGroupFound } from './NoGroupFound';

/** All the person's groups of one kind. */
export function GroupListing({ route }: ScreenProps<GroupKind>) {
  const typed = groupsSearch.useSelector((search) => search.searchValue);
  // The fetch and the empty state both use this delayed value, so the word named as not found is
  // the one that was asked for.
  const searchValue = useDebouncedValue(typed, 300);
  const list = useDataFetch(groupKinds[route.name].listing, { searchValue });

  return (
    <MainViewStaticDataList
      list={list}
      data={toPairs(list.data)}
      ListHeaderComponent={<GroupsSearchBar />}
      ItemComponent={route.name === 'GroupsFavorites' ? FavoritePair : GroupPair}
      ItemPlaceholderComponent={GroupPairPlaceholder}
      emptyState={
        searchValue ? (
          <NoGroupFound
            searchValue={searchValue}
            onPressDiscover={() => Navigate.to('GroupsDiscover')}
          />
        ) : (
          // Its last group has just left it.
          <TalkingState title={__('groups.list.empty_state.title')}>
            {route.name === 'GroupsMember' && __('groups.list.empty_state.body')}
          </TalkingState>
        )
      }
      showsVerticalScrollIndicator={list.data.length > 0}
    />
  );
}

/**
 * Declared outside the component so that its identity stays the same; if it were made anew on each
 * render, React would remount the rows.
 */
const FavoritePair = (row: RowProps<GroupPairRow>) => <GroupPair {...row} showFavorite />;

GroupListing.navigationOptions = ({ route }: ScreenProps<GroupKind>): HeaderOptions => ({
  title: __(groupKinds[route.name].title),
  alwaysShowTitle: true,
});
