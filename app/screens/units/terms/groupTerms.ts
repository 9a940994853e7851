import type { UnitWithNewTerms } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

type Terms = Pick<UnitWithNewTerms, '_id' | 'customAgreementVersion'>;

const initialState: { processed: Terms[] } = { processed: [] };

/** The versions of units' terms that the person has accepted, or has left the unit over. */
export const groupTerms = createStateSlice({
  name: 'groupTerms',
  persisted: true,
  personal: true,
  initialState,
  reducers: {
    addProcessedGroupTerms(state, { payload }: PayloadAction<Terms>) {
      state.processed.push(payload);
    },
  },
});

export const isSameVersion = (one: Terms, other: Terms) =>
  one._id === other._id && one.customAgreementVersion === other.customAgreementVersion;
