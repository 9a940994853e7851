// What the menu's rows do.
import { setStringAsync } from 'expo-clipboard';
import { isValidElement } from 'react';

import { serverClient } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import { VerboseLog } from '@/core/base/VerboseLog';
import { purgeLocalCache, restartApp } from '@/core/session';
import { type AlertButton, appStore, coreStateActions, NativeAlert, persistor } from '@/core/store';
import { Navigate, navigationRef } from '@/navigation';
import { displayName, getNavigationState, HapticFeedback } from '@/utils';

import { CANCEL, confirm, logOut, setDebug } from '../actions';
import { countLogs } from '../useDebugData';

const TAG = 'DebugMenu';

/**
 * Keys are the button texts and values the codes to save. The buttons appear in the order written
 * here.
 */
const LANGUAGES = { Norwegian: 'NB', Swedish: 'SV', English: 'EN', German: 'DE', Danish: 'DA' };

/**
 * Null is a real choice here: it travels the same way as a code and clears the override.
 */
const COUNTRIES = {
  'Default (Reset)': null,
  Norway: 'no',
  Sweden: 'se',
  Denmark: 'dk',
  Germany: 'de',
  'United Kingdom': 'uk',
  Poland: 'pl',
};

/**
 * Turns a table into alert buttons, one for each entry: Norway: 'no' becomes a button 'Norway'
 * that calls choose('no').
 */
const choicesOf = <Value>(table: Record<string, Value>, choose: (value: Value) => unknown) =>
  Object.entries(table).map(([text, value]): AlertButton => ({
    text,
    onPress: () => choose(value),
  }));

/** Shows the text too, so that it can be read where the clipboard refuses it. */
function copy(text: string, title: string) {
  // The alert does not wait for the clipboard, and a refusal goes to the log instead of becoming
  // an unhandled rejection.
  setStringAsync(text).catch((error) => VerboseLog.warn(TAG, 'Unable to copy', error));
  NativeAlert.alert(title, text, undefined, { cancelable: true });
}

export const copyUserId = (id: string) => copy(id, 'User ID Copied to Clipboard');

export function overwriteLanguage() {
  HapticFeedback.selection();
  // Saves before restarting, because the next start is what picks the language up. 'DEFAULT' takes
  // the same path as a code.
  function choose(code: string) {
    AppDefaults.setDefaultLanguage(code);
    restartApp();
  }
  NativeAlert.alert('Set language', 'Please select your prefered language.', [
    { text: 'System default', style: 'destructive', onPress: () => choose('DEFAULT') },
    ...choicesOf(LANGUAGES, choose),
    CANCEL,
  ]);
}

export function changeCountry() {
  // Goes through the store, so unlike the language it needs no restart.
  const choose = (code: string | null) => appStore.dispatch(coreStateActions.setCountry(code));
  NativeAlert.alert(
    'Change location search country',
    'Please select what country you want to use in location search area.',
    [...choicesOf(COUNTRIES, choose), CANCEL],
  );
}

export function purgeCache() {
  HapticFeedback.selection();
  confirm(
    'Purge cache',
    'Are you sure you want to clear the application cache? This removes the temporary data held in the state store.',
    'Purge',
    purgeLocalCache,
  );
}

function purgePersistor() {
  VerboseLog.info(TAG, 'Purging persistor');
  try {
    persistor.purge();
    NativeAlert.alert('All cleared', 'Persistor cleared!', [{ text: 'Ok', style: 'cancel' }]);
    VerboseLog.info(TAG, 'Persistor purge complete');
  } catch (error) {
    VerboseLog.error(TAG, 'Failed to clear persistor:', error);
    NativeAlert.alert('Error', 'Failed to clear persistor. See logs for details.');
  }
}

export function clearPersistor() {
  confirm(
    'Clear All Stored Data?',
    'This will clear all persisted data including settings and cached state. App will revert to initial state.',
    'Clear',
    purgePersistor,
  );
}

/**
 * The dialog's state lives in the menu, so the menu passes in what should happen after the choice.
 * Cancel leaves onChosen uncalled.
 */
export function chooseTimestamp(onChosen: () => void) {
  HapticFeedback.selection();
  NativeAlert.alert('Set timestamp', 'Please choose the action to clear last check timestamp.', [
    { text: 'Choose avatar action', onPress: onChosen },
    CANCEL,
  ]);
}

export function clearAssistant() {
  // Read once, as the alert opens: the buttons and 'All keys' work from this same list.
  const keys = Object.keys(appStore.getState().assistants);
  // Takes a list so that one key and all of them share a path. With no keys stored, 'All keys'
  // loops over nothing and still turns debug mode off.
  function clear(cleared: string[]) {
    for (const key of cleared) appStore.dispatch(coreStateActions.setAssistant(key, false));
    setDebug(false);
  }
  NativeAlert.alert(
    'Clear assistant data',
    'Choose assistant key, after clearing assistant app will disable debug bar.',
    [
      ...keys.map((key) => ({ text: key, onPress: () => clear([key]) })),
      { text: 'All keys', onPress: () => clear(keys) },
      CANCEL,
    ],
  );
}

export function clearLogs() {
  // Counted when the question is put. Logs recorded while it is open are not in the number.
  const question = `Delete all ${countLogs()} recorded logs? This action cannot be undone.`;
  confirm('Clear Verbose Logs', question, 'Clear', () => {
    VerboseLog.clearLogs();
    NativeAlert.alert('Logs Cleared', 'All verbose logs have been deleted.');
  });
}

/** Those for the next event that the tester goes to. */
export function showPasses() {
  // Asks for a single event and unpacks the first item; an empty list gives undefined and leads to
  // the 'No passes' alert. The failure handler is the second argument of then, so it answers for
  // the call and not for an error in the first handler.
  serverClient.call('v2:events.listYours', { pageSize: 1 }).then(
    ({ items: [event] }) =>
      event
        ? void Navigate.immediate('EventTickets', { _id: event._id })
        : NativeAlert.alert('No passes', 'Join an event first.'),
    () => NativeAlert.alert('Something goes wrong', 'Unable to look for your events.'),
  );
}

/**
 * Shared by both ways of picking a user. Either outcome ends in an alert, so callers have nothing
 * to wait for or catch.
 */
function recalculateFor(userId: string) {
  serverClient.call('admin.users.updateStats', userId).then(
    () => NativeAlert.alert('Stats recalculated!'),
    () => NativeAlert.alert('Something goes wrong', 'Unable to recalculate user stats.'),
  );
}

function askWhoseStats() {
  // The prompt passes the typed text to the button's handler, which is how recalculateFor gets its
  // id.
  NativeAlert.prompt('Recalculate stats', 'Please enter proper user ID', [
    CANCEL,
    { text: 'Recalculate', onPress: recalculateFor },
  ]);
}

export function recalculateStats() {
  const { user } = appStore.getState();
  // Logged out there is no user to offer, so it goes straight to asking for an id.
  if (!user) return askWhoseStats();
  NativeAlert.alert('Update user stats', 'Recalculate backend stats for user.', [
    { text: `For ${displayName(user)}`, onPress: () => recalculateFor(user._id) },
    { text: 'For different user', onPress: askWhoseStats },
    CANCEL,
  ]);
}

export function showNavigationState() {
  // Overlays carry their content as a parameter, and an element leads round in circles.
  const printable = (_key: string, value: unknown) => (isValidElement(value) ? '[element]' : value);
  // JSON.stringify gives undefined for undefined, but the text 'null' for null, and copy needs a
  // string.
  const state = getNavigationState(navigationRef) ?? null;
  // eslint-disable-next-line no-console -- for a developer to unfold
  console.info(state);
  copy(JSON.stringify(state, printable), 'Navigation State');
}

export function confirmLogout(closeMenu: () => void) {
  HapticFeedback.notificationWarning();
  // The menu closes before the logout starts, and not at all on Cancel. logOut handles its own
  // failure, so its promise can be dropped.
  function onPress() {
    closeMenu();
    void logOut();
  }
  NativeAlert.alert('Logout user', 'Are you really want to logout user?', [
    { text: 'Logout user', style: 'destructive', onPress },
    CANCEL,
  ]);
}
