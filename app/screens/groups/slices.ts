import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';
import type { SelectedPerson } from '@/Interface/ListItem';
import type { SearchPosition } from '@/utils';

/** What the person looks for among their own groups. */
export const groupsSearch = createStateSlice({
  name: 'groupsSearch',
  personal: true,
  initialState: { searchValue: '' },
  reducers: {
    setSearchValue: (_, { payload: searchValue }: PayloadAction<string>) => ({ searchValue }),
    clearSearchValue: () => ({ searchValue: '' }),
  },
});

interface Discovery {
  activeTab: 'Groups' | 'Locations';
  searchGroupsValue: string;
  searchLocationsValue: string;
  /** None means everywhere. */
  locationData: SearchPosition | null;
}

const everywhere: Discovery = {
  activeTab: 'Locations',
  searchGroupsValue: '',
  searchLocationsValue: '',
  locationData: null,
};

/** How the person looks for groups that they are not in. */
export const groupsDiscover = createStateSlice({
  name: 'groupsDiscover',
  personal: true,
  initialState: everywhere,
  reducers: {
    setDiscoveryActiveTab(state, { payload }: PayloadAction<Discovery['activeTab']>) {
      state.activeTab = payload;
    },
    setDiscoverSearchGroupsValue(state, { payload }: PayloadAction<string>) {
      state.searchGroupsValue = payload;
    },
    setDiscoverSearchLocationsValue(state, { payload }: PayloadAction<string>) {
      state.searchLocationsValue = payload;
    },
    /** The place also names itself in the field. */
    setDiscoverySearchLocationData(state, { payload }: PayloadAction<SearchPosition | null>) {
      state.locationData = payload;
      state.searchLocationsValue = payload?.description ?? '';
    },
  },
});

interface RecentPlace {
  type: string;
  description: string;
}

const MOST_RECENT = 8;

const noGroups = {
  membersToInvite: [] as SelectedPerson[],
  // Older stored fields, which no screen reads any more.
  locationData: null as RecentPlace | null,
  locationRecent: [] as RecentPlace[],
  groupsRecent: [] as string[],
};

/** What the Groups area keeps over a restart: above all, whom the person has picked to invite. */
export const groups = createStateSlice({
  name: 'groups',
  persisted: true,
  personal: true,
  initialState: noGroups,
  reducers: {
    setGroupInviteMembers(state, { payload }: PayloadAction<SelectedPerson[]>) {
      state.membersToInvite = payload;
    },
    setLocationData(state, { payload }: PayloadAction<RecentPlace | null>) {
      state.locationData = payload;
    },
    setGroupLocationRecent(state, { payload: place }: PayloadAction<RecentPlace>) {
      if (place.type === 'nearby') return;
      const others = state.locationRecent.filter(
        ({ description }) => description !== place.description,
      );
      state.locationRecent = [place, ...others].slice(0, MOST_RECENT);
    },
    setGroupRecent(state, { payload: group }: PayloadAction<string>) {
      state.groupsRecent = [...new Set([group, ...state.groupsRecent])].slice(0, MOST_RECENT);
    },
  },
});

/** Where a flow that invites to a group keeps whom the person has chosen. */
export const invitedToGroup = {
  listSelector: (root: object) => groups.select(root).membersToInvite,
  listAction: groups.actions.setGroupInviteMembers,
};
