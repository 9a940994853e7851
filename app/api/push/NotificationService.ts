import { Platform } from 'react-native';

import { AppDefaults } from '@/core/base/AppDefaults';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, type RootState, watchStore } from '@/core/store';
import { debounce } from '@/utils';

import { logFailure } from '../failures';
import { serverClient } from '../serverClient';
import { platformPush } from './platformPush';
import { NO_PERMISSIONS, type PushNotification } from './PushFacility';

const TAG = 'NotificationService';

let isListening = false;
let handler: ((notification: PushNotification) => void) | undefined;

const warn = (message: string) => (error: unknown) => VerboseLog.warn(TAG, message, error);

function withoutPermissions(error: unknown) {
  VerboseLog.warn(TAG, 'The permission to notify is not available', error);
  return NO_PERMISSIONS;
}

const registerAction = debounce(async (token: string) => {
  const stored = AppDefaults.getPushToken();
  if (stored && stored !== token) VerboseLog.info(TAG, 'The push token has changed');
  // Stored first: a logout during the call must find the token in order to take it back.
  AppDefaults.setPushToken(token);

  try {
    const device = await platformPush.describeDevice();
    await serverClient.call('notifications.register.push', token, Platform.OS, device);
  } catch (error) {
    logFailure(TAG, 'Error in notifications.register.push', error);
  }
}, 1000);

const iconCount = ({ appBadge }: RootState) => Math.max(appBadge.notifications, appBadge.threads);

const showIconCount = (count = iconCount(appStore.getState())) =>
  void platformPush.setIconBadge(count).catch(warn('Unable to set the icon badge'));

function listen() {
  isListening = true;
  platformPush
    .listen({ onToken: registerAction, onNotification: (received) => handler?.(received) })
    .catch(warn('Unable to listen for notifications'));
  watchStore(iconCount, (count) => showIconCount(count));
}

/** Registers the device for push, passes notifications on, and keeps the icon's number true. */
export const NotificationService = {
  /** At the start and after each login, since a logout gives the token up. */
  configure() {
    if (!isListening) listen();
    platformPush
      .requestToken()
      .then((token) => token && registerAction(token), warn('The device got no push token'));
  },

  /** The icon keeps its number while the app is closed, so it may differ from an unchanged count. */
  refreshIcon: () => showIconCount(),

  /** Sends the token to the server; calls within a second collapse into the last. */
  registerAction: (token: string) => registerAction(token),

  /** There is one receiver of notifications, the last that was set. */
  onHandleNotification(receiver: typeof handler) {
    handler = receiver;
  },

  /** The notification that opened the app, once. */
  popInitialNotification: () => platformPush.popInitialNotification(),

  checkPermission: () => platformPush.checkPermissions().catch(withoutPermissions),
  requestPermissions: () => platformPush.requestPermissions().catch(withoutPermissions),

  cancelAll: () => platformPush.cancelAll().catch(warn('Unable to cancel notifications')),

  abandonPermissions() {
    registerAction.cancel();
    platformPush.abandonToken().catch(warn('Unable to give up the push token'));
  },
};
