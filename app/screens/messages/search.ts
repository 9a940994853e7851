import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

/** What narrows the lists of the Messages tab. */
export const threadsSearch = createStateSlice({
  name: 'threadsSearch',
  personal: true,
  initialState: { searchValue: '', unread: false, isSearching: false },
  reducers: {
    setSearchValue(state, { payload }: PayloadAction<string>) {
      state.searchValue = payload;
    },
    setUnread(state, { payload }: PayloadAction<boolean>) {
      state.unread = payload;
    },
    setIsSearching(state, { payload }: PayloadAction<boolean>) {
      state.isSearching = payload;
    },
  },
});
