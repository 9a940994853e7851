import type { PersonByPhone } from '@protocol';

/** Somebody whom the person has typed in or picked from the address book. */
export interface PhoneInvitee {
  phoneNumber?: string;
  firstname?: string | null;
  lastname?: string | null;
  /** Stands in for a missing first name. */
  name?: string | null;
}

/** The form in which the server takes people who are invited by their number. */
export const toPersonByPhone = ({
  phoneNumber,
  firstname,
  lastname,
  name,
}: PhoneInvitee): PersonByPhone => ({
  selectedValue: phoneNumber,
  firstname: firstname || name,
  lastname,
});
