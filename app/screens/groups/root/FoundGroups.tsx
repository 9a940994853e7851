/*
 * Searches all the person's groups by the shared search word and shows the hits in pairs.
 * `GroupsRoot` renders it while that word is not empty; clearing the bar here empties the slice
 * and brings the sections back.
 */
import { useDataFetch } from '@/api';
import { useDebouncedValue } from '@/hooks';
import { MainViewStaticDataList } from '@/Interface/MainView';
import { Navigate } from '@/navigation';

import { foundGroups } from '../lists/data';
import { GroupPair, GroupPairPlaceholder, toPairs } from '../lists/GroupPair';
import { GroupsSearchBar } from '../lists/GroupsSearchBar';
import { NoGroupFound } from '../lists/NoGroupFound';
import { groupsSearch } from '../slices';

/** What the person typed in one of their lists still holds here, and can be taken back here. */
export function FoundGroups() {
  const typed = groupsSearch.useSelector((search) => search.searchValue);
  // Keys less than 700 ms apart lead to one new value: typing `c`, `ch`, `cho` quickly asks only
  // for `cho`.
  const searchValue = useDebouncedValue(typed, 700);
  const list = useDataFetch(foundGroups, { searchValue });

  return (
    <MainViewStaticDataList
      list={list}
      data={toPairs(list.data)}
      ListHeaderComponent={<GroupsSearchBar />}
      ItemComponent={GroupPair}
      ItemPlaceholderComponent={GroupPairPlaceholder}
      emptyState={
        <NoGroupFound
          searchValue={searchValue}
          onPressDiscover={() => Navigate.to('GroupsDiscover')}
        />
      }
    />
  );
}
