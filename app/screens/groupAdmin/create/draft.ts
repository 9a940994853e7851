import type { GroupFeature, GroupVisibility, Organisation } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';
import { toggleItem } from '@/utils';

interface GroupDraft {
  organization?: Organisation;
  /** Those that the organisation offers, and the person has switched on. */
  features: GroupFeature[];
  name: string;
  visibility: GroupVisibility;
}

const initialState: GroupDraft = { features: [], name: '', visibility: 'PRIVATE' };

/** The group that is being founded. It lives as long as the wizard is open. */
export const groupCreate = createStateSlice({
  name: 'groupCreate',
  initialState,
  reducers: {
    clearValues: () => initialState,
    /** Another organisation may offer other features. */
    setOrganization: (draft, { payload: organization }: PayloadAction<Organisation>) =>
      organization._id === draft.organization?._id
        ? draft
        : { ...draft, organization, features: [] },
    toggleFeature: (draft, { payload }: PayloadAction<GroupFeature>) => ({
      ...draft,
      features: toggleItem(draft.features, payload),
    }),
    setName: (draft, { payload: name }: PayloadAction<string>) => ({ ...draft, name }),
    setVisibility: (draft, { payload: visibility }: PayloadAction<GroupVisibility>) => ({
      ...draft,
      visibility,
    }),
  },
});

/** Whether leaving would lose something that the person has entered. */
export const hasEntries = ({ features, name, visibility }: GroupDraft) =>
  features.length > 0 || !!name || visibility !== 'PRIVATE';
