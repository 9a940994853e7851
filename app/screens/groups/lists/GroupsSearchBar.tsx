import { __ } from '@/i18n';
import { MainViewListSearch } from '@/Interface/MainView';

import { groupsSearch } from '../slices';

/** Narrows the person's own groups. All their lists share what is typed here. */
export function GroupsSearchBar() {
  const value = groupsSearch.useSelector(({ searchValue }) => searchValue);
  const { setSearchValue } = groupsSearch.useActions();
  return (
    <MainViewListSearch placeholder={__('system.search')} value={value} onChange={setSearchValue} />
  );
}
