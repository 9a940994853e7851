// What the bar and the menu share. The tools speak English in every language.
import { coreApiActions, logFailure } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import { serverConfig } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';
import { accountActions, restartApp } from '@/core/session';
import {
  type AlertButton,
  appStore,
  coreStateActions,
  NativeAlert,
  selectConnection,
} from '@/core/store';
import { HapticFeedback, sleep } from '@/utils';

import { countLogs } from './useDebugData';

/** Long enough to see the tools take the new server's colours. */
const RESTART_DELAY = 400;

/**
 * Shared by the alerts here and in the menu. It has no onPress, so choosing it just closes the
 * alert.
 */
export const CANCEL: AlertButton = { text: 'Cancel', style: 'cancel' };

export function confirm(title: string, message: string, text: string, onPress: () => unknown) {
  NativeAlert.alert(title, message, [CANCEL, { text, style: 'destructive', onPress }]);
}

export const setDebug = (isOn: boolean) => void appStore.dispatch(coreStateActions.setDebug(isOn));

/**
 * Catches its own failure, so callers may await it or drop it without handling a rejection.
 */
export const logOut = () =>
  accountActions.logout().catch((error) => logFailure('Debug', 'The logout failed', error));

export function toggleConnection() {
  HapticFeedback.selection();
  if (selectConnection(appStore.getState()).state) coreApiActions.disconnect();
  else coreApiActions.connect();
}

/**
 * Saves the server for the next start, then shows it in the running app, and restarts last.
 */
async function moveTo(serverKey: string) {
  AppDefaults.setDefaultRemote(serverKey);
  // The old server hears of the logout, or it would go on sending this device's notifications.
  const farewell = logOut();
  appStore.dispatch(coreStateActions.setServer(serverKey));
  // Waits for the slower of the two: a logout of 100 ms still leaves 400 ms to see the colours. A
  // failed logout has been caught by then, so the move goes on.
  await Promise.all([farewell, sleep(RESTART_DELAY)]);
  coreApiActions.disconnect();
  restartApp();
}

export function selectServer() {
  HapticFeedback.selection();
  // The label doubles as the key: 'Staging' is saved as 'STAGING', which is what lookOf compares.
  // Rewording a button therefore changes the server key.
  const choice = (text: string) => ({ text, onPress: () => void moveTo(text.toUpperCase()) });
  NativeAlert.alert(
    'Set server location',
    'Please choose wisely where your application will connect to.',
    [
      ...(serverConfig.production ? [] : [choice('Developer')]),
      choice('Staging'),
      { ...choice('Production'), style: 'destructive' },
      CANCEL,
    ],
  );
}

/**
 * Asks before restarting unless forced. The menu's row calls it without an argument, so there it
 * asks.
 */
export function refresh(force = false) {
  HapticFeedback.selection();
  if (force) return restartApp();
  const question = 'Are you really want to refresh application logic?';
  confirm('Refresh application logic', question, 'Refresh', restartApp);
}

export function exportLogs() {
  VerboseLog.exportLogs().catch((error) => {
    VerboseLog.error('Debug', 'Failed to export logs:', error);
    NativeAlert.alert('Export Failed', 'Failed to export verbose logs. Please try again.');
  });
}

/**
 * Runs after a recording has stopped, when the count is final for the question.
 */
function offerExport() {
  const count = countLogs();
  if (count === 0) {
    return NativeAlert.alert('No Logs Recorded', 'No logs were recorded during this session.', [
      { text: 'OK', style: 'cancel' },
    ]);
  }
  // Verb and noun change together: 'is 1 log', but 'are 3 logs'.
  const logs = count === 1 ? 'is 1 log' : `are ${count} logs`;
  NativeAlert.alert(
    'Export Verbose Logs',
    `There ${logs} available to export. Would you like to export them?`,
    [
      { text: 'No', style: 'cancel' },
      { text: 'Yes', style: 'destructive', onPress: exportLogs },
    ],
  );
}

/**
 * One press has three outcomes: stop and offer the export, ask before old logs are replaced, or
 * start at once when there are none.
 */
export function toggleVerboseRecording() {
  HapticFeedback.selection();
  if (VerboseLog.isRecording()) {
    VerboseLog.stopRecording();
    offerExport();
  } else if (countLogs() > 0) {
    const warning = 'Starting a new recording will delete the logs already captured. Continue?';
    confirm('Clear previous logs?', warning, 'Start fresh', VerboseLog.startRecording);
  } else {
    VerboseLog.startRecording();
  }
}
