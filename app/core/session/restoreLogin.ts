import { DataFetch, serverClient } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, coreStateActions, persistor, userActions } from '@/core/store';
import { deviceLanguage } from '@/i18n';

import { refreshLocale } from './language';
import { storeUser } from './userRecord';

const TAG = 'AppConfig';
/** Lets a new login finish its own completion first. */
const SETTLE_TIME = 100;

const { appRehydrated } = coreStateActions;

function confirmLogin() {
  if (!serverClient.hasToken()) return;
  const user = serverClient.user();
  if (user) {
    VerboseLog.debug(TAG, `User logged in: ${user._id}`);
    const { user: known } = appStore.getState();
    if (user.locale && user.locale !== known?.locale) refreshLocale(user.locale);
    storeUser(user);
  }
  appStore.dispatch(appRehydrated('VERIFIED'));
}

/** The debug menu stores its choice in capitals. It holds until somebody logs in. */
const isLanguageOverwritten = () => /^[A-Z]+$/.test(AppDefaults.getDefaultLanguage() ?? '');

function becomeVisitor() {
  appStore.dispatch(userActions.clearUser());
  DataFetch.resetAll();
  appStore.dispatch(appRehydrated('LOGGED_OUT'));
  if (!isLanguageOverwritten()) refreshLocale(deviceLanguage);
  persistor.flush();
}

/** Follows the stored login from the start until the server accepts or refuses it, and ever after. */
export function restoreLogin() {
  // Before the first frame, so that the app does not start in one language and go on in another.
  const locale = appStore.getState().user?.locale;
  if (locale) refreshLocale(locale);

  void serverClient.token().then((token) => {
    if (token) appStore.dispatch(appRehydrated('NOT_VERIFIED'));
    else becomeVisitor();
  });

  const stops = [
    serverClient.on('login', () => setTimeout(confirmLogin, SETTLE_TIME)),
    serverClient.on('loginFailed', (error) => {
      VerboseLog.warn(TAG, 'Login failure:', error);
      becomeVisitor();
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
