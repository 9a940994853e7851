/*
 * Importing this module registers the three group slices with the store and, at each login, sets
 * the discovery place from the person's stored location.
 */
import { onLogin } from '@/core/session';
import { appStore, registerSlices } from '@/core/store';
import { convertLocation } from '@/utils';

import { groups, groupsDiscover, groupsSearch } from './slices';

registerSlices(groups, groupsDiscover, groupsSearch);

// Who looks for groups looks around their home first.
onLogin(({ userData }) => {
  const home = userData.location && convertLocation(userData.location);
  if (home) appStore.dispatch(groupsDiscover.actions.setDiscoverySearchLocationData(home));
});
