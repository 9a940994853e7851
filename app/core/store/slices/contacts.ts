import type { MatchedContact } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '../createStateSlice';

export type ContactsPermission = 'authorized' | 'denied' | 'blocked' | 'restricted' | 'undefined';

export interface Contact extends MatchedContact {
  /** The number that was chosen, of a contact who has several. */
  selectedValue?: string;
}

interface ContactsSelectState {
  permission: ContactsPermission | null;
  list: Contact[];
}

const initialState: ContactsSelectState = { permission: null, list: [] };

/** What is chosen in the contacts picker. */
export const contactsSelect = createStateSlice({
  name: 'contactsSelect',
  personal: true,
  initialState,
  reducers: {
    setContactsSelectPermission(state, { payload }: PayloadAction<ContactsPermission>) {
      state.permission = payload;
    },
    setContactsSelectList(state, { payload }: PayloadAction<Contact[]>) {
      state.list = payload;
    },
  },
});
