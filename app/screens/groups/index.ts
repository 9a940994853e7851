import { onLogin } from '@/core/session';
import { appStore, registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';
import { convertLocation } from '@/utils';

import { GroupsDiscover } from './discover/GroupsDiscover';
import { GroupsSearch } from './discover/GroupsSearch';
import { GroupsSearchLocation } from './discover/GroupsSearchLocation';
import { GroupListing } from './lists/GroupListing';
import { GroupsMembershipRequests } from './lists/MembershipRequests';
import { GroupsRoot } from './root/GroupsRoot';
import { groups, groupsDiscover, groupsSearch } from './slices';

registerSlices(groups, groupsDiscover, groupsSearch);

registerScreens({
  GroupsRoot: () => GroupsRoot,
  GroupsFavorites: () => GroupListing,
  GroupsAdmin: () => GroupListing,
  GroupsMember: () => GroupListing,
  GroupsPending: () => GroupListing,
  GroupsMembershipRequests: () => GroupsMembershipRequests,
  GroupsSearch: () => GroupsSearch,
  GroupsDiscover: () => GroupsDiscover,
  GroupsSearchLocation: () => GroupsSearchLocation,
});

// Who looks for groups looks around their home first.
onLogin(({ userData }) => {
  const home = userData.location && convertLocation(userData.location);
  if (home) appStore.dispatch(groupsDiscover.actions.setDiscoverySearchLocationData(home));
});

export { groupServerActions } from './actions';
export { letsAdminIn } from './actions/joining';
export { CardGroup, CardGroupPlaceholder, type CardGroupProps } from './card/CardGroup';
export { CardGroupFavorite } from './card/CardGroupFavorite';
export { ActionWidget } from './create/ActionWidget';
export { FeedListFooter, type FeedStats } from './feed/FeedListFooter';
export { FeedShortcuts } from './feed/FeedShortcuts';
export { GroupsSearchTrigger } from './GroupsSearchTrigger';
export { GroupFrame, type GroupHeading } from './GroupFrame';
export { GroupSubtitle } from './GroupSubtitle';
export { inviteToGroup } from './inviteToGroup';
export {
  GroupPair,
  GroupPairPlaceholder,
  type GroupPairRow,
  type PairRow,
  toPairs,
} from './lists/GroupPair';
export { type Permission, PermissionRows, Permissions, permissionsOf } from './Permissions';
export { invitedToGroup } from './slices';
export { useGroup, useGroupUnit } from './useGroup';
export { useGroupBadge } from './useGroupBadge';
