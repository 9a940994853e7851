import type { EventFilter, EventRecord } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

export type EventsDisplayStyle = 'Default' | 'Compact';

/** How all lists of events draw their rows. */
export const eventsDisplayStyle = createStateSlice({
  name: 'eventsDisplayStyle',
  persisted: true,
  initialState: 'Default' as EventsDisplayStyle,
  reducers: { setStyle: (_, { payload }: PayloadAction<EventsDisplayStyle>) => payload },
});

/** What was on a screen last. Its passes begin with it, and may have to do so without a connection. */
export const shownEvent = createStateSlice({
  name: 'shownEvent',
  personal: true,
  initialState: null as EventRecord | null,
  reducers: { setEvent: (_, { payload }: PayloadAction<EventRecord>) => payload },
});

export interface EventChoices {
  seats: NonNullable<EventFilter['seats']>;
  groupIds: string[];
  unitIds: string[];
}

export const noChoices: EventChoices = { seats: -1, groupIds: [], unitIds: [] };

/** What all lists of events are narrowed to. Every start of the app begins unfiltered. */
export const eventsFilter = createStateSlice({
  name: 'eventsFilter',
  personal: true,
  initialState: { keyword: '', ...noChoices },
  reducers: {
    setKeyword(filter, { payload }: PayloadAction<string>) {
      filter.keyword = payload;
    },
    setChoices: (filter, { payload }: PayloadAction<Partial<EventChoices>>) => ({
      ...filter,
      ...payload,
    }),
  },
});
