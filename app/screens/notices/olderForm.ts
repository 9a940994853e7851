/*
 * Holds a draft post as a persisted, personal slice of the app store. All members and selected
 * teams exclude each other: choosing all members empties the teams, and toggling a team clears
 * allMembers.
 */
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';
import { toggleItem } from '@/utils';

interface OlderForm {
  allMembers: boolean;
  selectedTeams: string[];
  description: string;
  image: string | null;
}

const initialState: OlderForm = {
  allMembers: true,
  selectedTeams: [],
  description: '',
  image: null,
};

/** The state of the post form before the wizard. Only the gallery still shows it. */
export const olderForm = createStateSlice({
  name: 'notices',
  initialState,
  persisted: true,
  personal: true,
  reducers: {
    // Starts from the initial values each time, so a payload with only a description gives that
    // text, all members, no teams and no image.
    RESET_NOTICE: (_, { payload }: PayloadAction<Partial<OlderForm> | undefined>) => ({
      ...initialState,
      ...payload,
    }),
    SET_NOTICE_ALL_MEMBERS: (form) => ({ ...form, allMembers: true, selectedTeams: [] }),
    SET_NOTICE_TEAMS(form, { payload: team }: PayloadAction<string>) {
      form.selectedTeams = toggleItem(form.selectedTeams, team);
      form.allMembers = false;
    },
    SET_NOTICE_DESCRIPTION(form, { payload }: PayloadAction<string>) {
      form.description = payload;
    },
    SET_NOTICE_IMAGE(form, { payload }: PayloadAction<string | null | undefined>) {
      // An empty string is stored as null too.
      form.image = payload || null;
    },
  },
});
