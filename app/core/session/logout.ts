import { Platform } from 'react-native';

import { DataFetch, NotificationService, serverClient, Tracking } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import {
  appBadgeActions,
  appStore,
  coreStateActions,
  persistor,
  settingsStateActions,
  userActions,
} from '@/core/store';
import { deviceLanguage } from '@/i18n';
import { Navigate } from '@/navigation';
import { sleep } from '@/utils';

import { warnOf } from './failures';
import { refreshLocale } from './language';

const SERVER_WAIT = 3000;

let underWay: Promise<void> | undefined;

/** Ends the session. It is gone from the device at once, whatever the server does. */
export function logout() {
  underWay ??= endSession().finally(() => (underWay = undefined));
  return underWay;
}

/** A login must wait for this, or the tail of the logout would end the new session. */
export const logoutFinished = async () => underWay?.catch(() => undefined);

async function endSession() {
  serverClient.forgetLogin();
  appStore.dispatch(coreStateActions.appRehydrated(false));
  Navigate.popToTop();
  await sleep(0);

  AppDefaults.clearPersonal();
  appStore.dispatch(userActions.clearUser());
  DataFetch.resetAll();
  appStore.dispatch(settingsStateActions.setSettings('darkMode', false));
  appStore.dispatch(appBadgeActions.resetAppBadge());
  NotificationService.refreshIcon();
  serverClient.purge();
  persistor.flush();

  try {
    await tellServer();
  } finally {
    Tracking.Logout();
    NotificationService.abandonPermissions();
    AppDefaults.clearPushToken();
    appStore.dispatch(coreStateActions.appRehydrated('NOT_LOGGED'));
    refreshLocale(deviceLanguage);
  }
}

async function tellServer() {
  // The next connection will not be this person's, so there is nobody to wait for.
  if (!serverClient.isConnected()) return;

  const patience = sleep(SERVER_WAIT);
  const pushToken = AppDefaults.getPushToken();
  if (pushToken) {
    const answer = serverClient.call('notifications.unregister.push', pushToken, Platform.OS);
    await Promise.race([answer.catch(warnOf), patience]);
  }
  await Promise.race([serverClient.logout(), patience]);
}
