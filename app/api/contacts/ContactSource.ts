/*
 * Sets out how contacts are reached, so that callers work alike on a device and in a browser.
 */
import type { DeviceContact } from '@protocol';

import type { ContactsPermission } from '@/core/store';

/** The platform's address book. */
export interface ContactSource {
  checkPermission(): Promise<ContactsPermission>;
  requestPermission(): Promise<ContactsPermission>;
  read(): Promise<DeviceContact[]>;
}
