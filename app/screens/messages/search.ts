import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

/** What narrows the lists of the Messages tab: a search among all conversations, or the filter. */
export const threadsSearch = createStateSlice({
  name: 'threadsSearch',
  personal: true,
  initialState: { searchValue: '', unread: false, isSearching: false },
  reducers: {
    setSearchValue(state, { payload }: PayloadAction<string>) {
      state.searchValue = payload;
      if (payload) state.unread = false;
    },
    setUnread(state, { payload }: PayloadAction<boolean>) {
      state.unread = payload;
      if (payload) state.searchValue = '';
    },
    setIsSearching(state, { payload }: PayloadAction<boolean>) {
      state.isSearching = payload;
    },
  },
});
