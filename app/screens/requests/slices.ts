import type { RequestFilter, TipReceiver } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

export type RequestDisplayStyle = 'Default' | 'Compact';

/** How all lists of help requests draw their rows. */
export const requestDisplayStyle = createStateSlice({
  name: 'requestDisplayStyle',
  persisted: true,
  initialState: 'Default' as RequestDisplayStyle,
  reducers: { setStyle: (_, { payload }: PayloadAction<RequestDisplayStyle>) => payload },
});

export const DEFAULT_FILTER = 'all' as RequestFilter;

const initialFilters = {
  scheduledRequests: DEFAULT_FILTER,
  unscheduledRequests: DEFAULT_FILTER,
  yourRequests: DEFAULT_FILTER,
  yourAgreements: DEFAULT_FILTER,
};

/** A family of lists that are filtered together, whatever group they show. */
export type FilteredLists = keyof typeof initialFilters;

export const requestFilters = createStateSlice({
  name: 'requestFilters',
  personal: true,
  initialState: initialFilters,
  reducers: {
    setFilter(
      filters,
      { payload }: PayloadAction<{ lists: FilteredLists; filter: RequestFilter }>,
    ) {
      filters[payload.lists] = payload.filter;
    },
  },
});

/** The filter of a family of lists, and the way to change it. */
export function useRequestFilter(lists: FilteredLists) {
  const filter = requestFilters.useSelector((filters) => filters[lists]);
  const { setFilter } = requestFilters.useActions();
  return [filter, (next: RequestFilter) => void setFilter({ lists, filter: next })] as const;
}

/** Who is to hear of a request: in the order of choosing, until the next tip begins. */
export const requestSelectedMembers = createStateSlice({
  name: 'requestSelectedMembers',
  personal: true,
  initialState: [] as TipReceiver[],
  reducers: {
    clearMembers: () => [],
    toggleMember(members, { payload: member }: PayloadAction<TipReceiver>) {
      const others = members.filter(({ _id }) => _id !== member._id);
      return others.length < members.length ? others : [...members, member];
    },
  },
});
