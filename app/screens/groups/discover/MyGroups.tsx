/*
 * Lists the person's own groups that match the search, laid out in pairs. The keyword comes from
 * useDiscovery together with the list of other groups, so both follow the same words. The others
 * are used only in the empty state, as a first pair with a way to the full list.
 */
import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { MainViewStaticDataList } from '@/Interface/MainView';

import { foundGroups } from '../lists/data';
import { GroupPair, GroupPairPlaceholder, toPairs } from '../lists/GroupPair';
import { GroupsSectionTitle } from '../lists/GroupsSectionTitle';
import { NoGroupFound } from '../lists/NoGroupFound';
import { groupsDiscover } from '../slices';
import { useDiscovery } from './useDiscovery';

/** The person's own groups. When none fits, it shows what there is elsewhere. */
export function MyGroups({ onDiscover }: { onDiscover: () => void }) {
  const { keyword, list: others } = useDiscovery();
  const list = useDataFetch(foundGroups, { searchValue: keyword });
  const { setDiscoverSearchGroupsValue } = groupsDiscover.useActions();
  // Undefined when there are no others, and the whole section with its title is then left out.
  const [firstOthers] = toPairs(others.data);

  // An empty list without a keyword shows only the others; with one, NoGroupFound comes first. Its
  // button clears the words and stays on this list, while onDiscover is what switches to the
  // other.
  return (
    <MainViewStaticDataList
      skipHeader
      list={list}
      data={toPairs(list.data)}
      ListHeaderComponent={<></>}
      ItemComponent={GroupPair}
      ItemPlaceholderComponent={GroupPairPlaceholder}
      emptyState={
        <>
          {!!keyword && (
            <NoGroupFound
              searchValue={keyword}
              onPressDiscover={() => setDiscoverSearchGroupsValue('')}
            />
          )}
          {firstOthers && (
            <>
              <GroupsSectionTitle
                icon="Tuvo"
                title={__('groups.general.discover_other')}
                showAll={onDiscover}
              />
              <GroupPair {...firstOthers} />
            </>
          )}
        </>
      }
      keyboardShouldPersistTaps="handled"
    />
  );
}
