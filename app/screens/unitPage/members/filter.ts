import type { MemberSort } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

export interface MembersFilter {
  sort: MemberSort;
  /** Only people in one of these groups; none mean everybody. */
  groups: string[];
}

export const usualFilter: MembersFilter = { sort: 'NAME_ASC', groups: [] };

type Filters = Partial<Record<string, MembersFilter>>;
const initialState: Filters = {};

/** How the people of each unit are sorted and filtered, until the app is started again. */
export const unitMembersFilter = createStateSlice({
  name: 'unitMembersFilter',
  personal: true,
  initialState,
  reducers: {
    setFilter: (
      filters,
      { payload }: PayloadAction<{ unitId: string; filter: MembersFilter }>,
    ) => ({ ...filters, [payload.unitId]: payload.filter }),
  },
});

export const useMembersFilter = (unitId: string) =>
  unitMembersFilter.useSelector((filters) => filters[unitId] ?? usualFilter);
