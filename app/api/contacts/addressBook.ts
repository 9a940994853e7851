/*
 * Reads the device's contacts through `expo-contacts` and translates its answers into the app's
 * own shapes. Checking and requesting the permission both end in `toPermission`, so callers handle
 * the same four values after either. `read` does not look at the permission itself;
 * `followContacts` calls for it only after a grant.
 */
import {
  Contact,
  ContactField,
  type ContactsPermissionResponse,
  getPermissionsAsync,
  requestPermissionsAsync,
} from 'expo-contacts';

import type { ContactsPermission } from '@/core/store';

import type { ContactSource } from './ContactSource';

const FIELDS = [
  ContactField.GIVEN_NAME,
  ContactField.MIDDLE_NAME,
  ContactField.FAMILY_NAME,
  ContactField.COMPANY,
  ContactField.PHONES,
  ContactField.THUMBNAIL,
] as const;

/** A grant for some contacts only counts as a grant: those are then the address book. */
function toPermission({
  granted,
  status,
  canAskAgain,
}: ContactsPermissionResponse): ContactsPermission {
  if (granted) return 'authorized';
  // Must come before the next line: somebody who was never asked can still be asked, and would
  // otherwise count as having refused.
  if (status === 'undetermined') return 'undefined';
  return canAskAgain ? 'denied' : 'blocked';
}

export const addressBook: ContactSource = {
  checkPermission: () => getPermissionsAsync().then(toPermission),
  requestPermission: () => requestPermissionsAsync().then(toPermission),

  async read() {
    const contacts = await Contact.getAllDetails(FIELDS);
    // Missing names become empty strings because `loadContacts` joins them into a sort key, where
    // a null would turn into the text "null".
    return contacts.map((contact) => ({
      _id: contact.id,
      company: contact.company ?? '',
      firstname: contact.givenName ?? '',
      middlename: contact.middleName ?? '',
      lastname: contact.familyName ?? '',
      phoneNumbers: contact.phones.flatMap(({ number }) => number ?? []),
      ...(contact.thumbnail && { secure_url: contact.thumbnail }),
    }));
  },
};
