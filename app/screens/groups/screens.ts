/*
 * Registers the components of the groups screens under their route names when the module is
 * loaded.
 */
import { registerScreens } from '@/navigation';

import { GroupsDiscover } from './discover/GroupsDiscover';
import { GroupsSearch } from './discover/GroupsSearch';
import { GroupsSearchLocation } from './discover/GroupsSearchLocation';
import { GroupListing } from './lists/GroupListing';
import { GroupsMembershipRequests } from './lists/MembershipRequests';
import { GroupsRoot } from './root/GroupsRoot';

registerScreens({
  // Four names share `GroupListing`, which looks up its kind by `route.name`; each of them must
  // therefore be a key of `groupKinds`.
  GroupsAdmin: () => GroupListing,
  GroupsDiscover: () => GroupsDiscover,
  GroupsFavorites: () => GroupListing,
  GroupsMember: () => GroupListing,
  GroupsMembershipRequests: () => GroupsMembershipRequests,
  GroupsPending: () => GroupListing,
  GroupsRoot: () => GroupsRoot,
  GroupsSearch: () => GroupsSearch,
  GroupsSearchLocation: () => GroupsSearchLocation,
});
