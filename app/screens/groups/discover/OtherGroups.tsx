/*
 * Lists the groups to discover in pairs, as useDiscovery finds them for the current name and
 * place. The caller may put a header above the list; by default it is an empty element.
 */
import type { ReactElement } from 'react';

import { MainViewStaticDataList } from '@/Interface/MainView';

import { GroupPair, GroupPairPlaceholder, toPairs } from '../lists/GroupPair';
import { NoGroupFound } from '../lists/NoGroupFound';
import { groupsDiscover } from '../slices';
import { useDiscovery } from './useDiscovery';

/** The groups that the person could join, by name and place. */
export function OtherGroups({ header = <></> }: { header?: ReactElement }) {
  const { keyword, place, list } = useDiscovery();
  const { setDiscoverSearchGroupsValue } = groupsDiscover.useActions();

  // The empty state names the keyword, or the place when there is no keyword. Its button clears
  // the name only, and the place stays.
  return (
    <MainViewStaticDataList
      skipHeader
      list={list}
      data={toPairs(list.data)}
      ListHeaderComponent={header}
      ItemComponent={GroupPair}
      ItemPlaceholderComponent={GroupPairPlaceholder}
      emptyState={
        <NoGroupFound
          searchValue={keyword || place?.description}
          onPressDiscover={() => setDiscoverSearchGroupsValue('')}
        />
      }
      keyboardShouldPersistTaps="handled"
    />
  );
}
