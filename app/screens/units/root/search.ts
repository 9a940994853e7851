import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

/** What the person looks for among their units. */
export const unitsSearch = createStateSlice({
  name: 'unitsSearch',
  persisted: true,
  personal: true,
  initialState: { searchValue: '' },
  reducers: {
    setSearchValue: (_, { payload: searchValue }: PayloadAction<string>) => ({ searchValue }),
  },
});
