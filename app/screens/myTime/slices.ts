import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

import type { PeriodKind } from './periods';

/** Whether hours are shown by week or by quarter. */
export const myTimeCalendarView = createStateSlice({
  name: 'myTimeCalendarView',
  persisted: true,
  initialState: 'Weekly' as PeriodKind,
  reducers: { setView: (_, { payload }: PayloadAction<PeriodKind>) => payload },
});

/** How many requests still wait for the person's hours. */
export const totalPendingDuration = createStateSlice({
  name: 'totalPendingDuration',
  personal: true,
  initialState: 0,
  reducers: { setTotalPendingDuration: (_, { payload }: PayloadAction<number>) => payload },
});
