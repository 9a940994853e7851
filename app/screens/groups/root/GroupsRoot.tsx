import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import type { NavigatorHeaderProps } from '@/Interface/Header';

import { groupsSearch } from '../slices';
import { FoundGroups } from './FoundGroups';
import { GroupSections } from './GroupSections';
import { RootHeader } from './RootHeader';

/** The person's groups, or those among them that a search in their lists has found. */
export function GroupsRoot() {
  useTrackingWhenFocused(Tracking.GroupsListingViewed);
  const isSearching = groupsSearch.useSelector(({ searchValue }) => searchValue !== '');
  return isSearching ? <FoundGroups /> : <GroupSections />;
}

GroupsRoot.navigationOptions = () => ({
  title: __('groups.general.your_groups'),
  header: (props: NavigatorHeaderProps) => <RootHeader {...props} />,
});
