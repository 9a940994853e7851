import type { MatchedContact } from '@protocol';

import { Navigate } from '@/navigation';

/** A contact of the device, with the one of its numbers that was chosen. */
export interface ChosenContact extends Omit<MatchedContact, 'phoneNumbers'> {
  avatar?: { secure_url: string } | null;
  phoneNumber?: string;
}

export interface ContactsSelectParams {
  /** Gets the whole choice after every pick. */
  onChange?: (contacts: ChosenContact[]) => void;
  selectedContacts?: ChosenContact[];
  /** -1 for no limit. With 1, the picker closes after a pick. */
  max?: number;
}

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    ContactsSelect: ContactsSelectParams;
  }
}

export const ContactsSelect = {
  show(params: ContactsSelectParams = {}) {
    void Navigate.immediate('ContactsSelect', { selectedContacts: [], ...params });
  },
};
