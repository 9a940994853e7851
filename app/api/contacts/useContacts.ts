/*
 * Feeds a component with the permission, the contacts and a loading flag, for as long as it is
 * mounted. `followContacts` does the asynchronous work and reports partial changes, which the hook
 * merges into its state. The search is applied while rendering, so typing filters the loaded
 * contacts without reading the address book again.
 */
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, type ContactsPermission, coreStateActions } from '@/core/store';

import { acceptsDisclosure } from '../device/disclosure';
import { addressBook } from './addressBook';
import { loadContacts } from './loadContacts';
import { type SearchableContact, searchContacts } from './searchContacts';

const ASK_AGAIN_DELAY = 1000;

interface ContactsState {
  permission: ContactsPermission;
  loading: boolean;
  contacts: SearchableContact[];
}

/** Gets the permission, then the contacts, and looks again after a visit to the settings. */
function followContacts(update: (change: Partial<ContactsState>) => void) {
  let isStopped = false;
  let isBusy = false;
  let askTimer: ReturnType<typeof setTimeout> | undefined;

  async function take(permission: ContactsPermission) {
    // The component may have gone while the permission was awaited; then neither the store nor the
    // screen is touched.
    if (isStopped) return;
    appStore.dispatch(coreStateActions.setContactsSelectPermission(permission));
    update({ permission });
    if (permission === 'authorized') {
      // `loadContacts` may call back twice. The first call already ends the loading state, and the
      // second replaces the contacts in place.
      await loadContacts((contacts) => update({ contacts, loading: false }));
    }
  }

  async function ask() {
    if (!isStopped && (await acceptsDisclosure('contacts'))) {
      await take(await addressBook.requestPermission());
    }
  }

  async function open() {
    const permission = await addressBook.checkPermission();
    await take(permission);
    if (permission === 'undefined') await ask();
    // `permission` is still the value from before any question, so a refusal given just now in
    // `ask` does not bring a second question. An earlier refusal does, after one second; 'blocked'
    // and 'restricted' lead to none.
    if (permission === 'denied') askTimer = setTimeout(run, ASK_AGAIN_DELAY, ask);
  }

  async function run(step: () => Promise<void>) {
    // While this is set, a return to the foreground starts no second run beside the current one.
    isBusy = true;
    await step().catch((error) => VerboseLog.error('Contacts', 'Error getting contacts', error));
    isBusy = false;
    update({ loading: false });
  }

  void run(open);
  // The system's own question also takes the app out of the foreground and back.
  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'active' && !isBusy) void run(() => addressBook.checkPermission().then(take));
  });

  return () => {
    isStopped = true;
    clearTimeout(askTimer);
    appState.remove();
  };
}

/** The people of the address book who match the search; those who use the app are marked. */
export function useContacts(search = '') {
  const [{ permission, loading, contacts }, setState] = useState<ContactsState>({
    permission: 'undefined',
    loading: true,
    contacts: [],
  });
  // The empty list starts one follower per mount, and its returned function stops it. Merging into
  // the previous state keeps, for example, the permission when only contacts arrive.
  useEffect(() => followContacts((change) => setState((state) => ({ ...state, ...change }))), []);

  return { data: searchContacts(contacts, search), loading, permission };
}
