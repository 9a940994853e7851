import type { MemberSort } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

/** What people may do with help requests. One choice can ask for both. */
export const permissionChoices = {
  CAN_REQUEST: ['CAN_REQUEST'],
  CAN_CONTRIBUTE: ['CAN_CONTRIBUTE'],
  BOTH: ['CAN_REQUEST', 'CAN_CONTRIBUTE'],
} as const;

export interface MembersFilter {
  sort: MemberSort;
  permissions: keyof typeof permissionChoices | null;
  units: string[];
}

export const usualFilter: MembersFilter = { sort: 'NAME_ASC', permissions: null, units: [] };

type Filters = Partial<Record<string, MembersFilter>>;
const initialState: Filters = {};

/** How the people of each group are sorted and filtered. It lasts for one visit. */
export const groupMembersFilter = createStateSlice({
  name: 'groupMembersFilter',
  personal: true,
  initialState,
  reducers: {
    setFilter: (
      filters,
      { payload }: PayloadAction<{ groupId: string; filter?: MembersFilter }>,
    ) => ({ ...filters, [payload.groupId]: payload.filter }),
  },
});

export const useMembersFilter = (groupId: string) =>
  groupMembersFilter.useSelector((filters) => filters[groupId] ?? usualFilter);
