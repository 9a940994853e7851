import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

import type { Invitee } from '../InviteFlow';

const nobody: { membersToInvite: Invitee[] } = { membersToInvite: [] };

/** What the Units area keeps over a restart: the members who are being asked to run a unit. */
export const units = createStateSlice({
  name: 'units',
  persisted: true,
  personal: true,
  initialState: nobody,
  reducers: {
    setUnitInviteMembers(state, { payload }: PayloadAction<Invitee[]>) {
      state.membersToInvite = payload;
    },
  },
});

/** Where choosing several people of a unit keeps them between its steps. */
export const chosenMembers = {
  listSelector: (root: object) => units.select(root).membersToInvite,
  listAction: units.actions.setUnitInviteMembers,
};
