import type { MethodArgs, UserRecord } from '@protocol';
import dayjs from 'dayjs';

import {
  DataFetch,
  type LoginMethod,
  NotificationService,
  promiseOnline,
  serverClient,
  Tracking,
} from '@/api';
import { createEmitter } from '@/core/base/createEmitter';
import { appStore, badgesActions, coreStateActions, Snackbar, userActions } from '@/core/store';
import { __, deviceLanguage } from '@/i18n';
import { debounce } from '@/utils';

import { failAsIs, failWithText, warnOf } from './failures';
import { refreshLocale } from './language';
import { logoutFinished } from './logout';
import { reportIdle } from './presence';
import { storeUser } from './userRecord';

const loggedIn = createEmitter<[user: UserRecord]>();

/** For features that prepare something when a person logs in. Not told of a resumed login. */
export const onLogin = loggedIn.subscribe;

/** The gate of all steps towards a login. */
export function promiseOnlinePurge<Result>(action: () => Promise<Result>) {
  return promiseOnline(async () => {
    await logoutFinished();
    serverClient.purge();
    return action();
  });
}

function installUser(given: UserRecord) {
  if (!serverClient.hasToken()) return;
  // The server may have changed the record since the login was answered.
  const latest = serverClient.user();
  const user = latest?._id === given._id ? latest : given;

  if (user.locale) refreshLocale(user.locale);
  else serverClient.call('user.setLocale', deviceLanguage).catch(warnOf);

  Tracking.Login(user);
  storeUser(user);
  appStore.dispatch(badgesActions.resetBadges());
  appStore.dispatch(coreStateActions.clearSeenItems());
  DataFetch.resetAll();
  NotificationService.configure();
  reportIdle(true);
  loggedIn.emit(user);
}

/** Where every login ends. A turn without a user in between takes the last one's screens down. */
export const loginUser = debounce(
  (user: UserRecord) => {
    appStore.dispatch(userActions.clearUser());
    serverClient.purge();
    setTimeout(installUser, 0, user);
  },
  400,
  { leading: true },
);

function logInWith<Name extends LoginMethod>(
  fail: (error: unknown) => never,
  method: Name,
  ...args: MethodArgs<Name>
) {
  return promiseOnlinePurge(async () => {
    await serverClient.login(method, ...args).catch(fail);
    const user = serverClient.user() ?? fail(new Error('The login brought no user'));
    loginUser(user);
    return user;
  });
}

/** Rejects with a text for the person. */
export async function verifyPhoneCode(phone: string, code: string) {
  const user = await logInWith(failWithText, 'verifyPhone', phone, code);
  Tracking.OnboardingViewed({ step: 'LoginSuccess' });
  return user;
}

/** Ends a registration. Rejects with a text for the person. */
export async function loginNewUserWithToken(userId: string, token: string) {
  const user = await logInWith(failWithText, 'loginNewUserWithToken', userId, token);
  // The weekly request for a picture comes after two days for a newcomer.
  appStore.dispatch(coreStateActions.setAvatarCheck(dayjs().subtract(5, 'day').toDate()));
  Tracking.OnboardingViewed({ step: 'NewUserSuccess' });
  return user;
}

export const loginViaAdzure = (token: string) => logInWith(failAsIs, 'loginViaAzure', { token });

export const loginViaIDPorten = (token: string) =>
  logInWith(failAsIs, 'loginViaIDPorten', { token });

export const autoLoginTestUser = (userId: string) =>
  logInWith(failAsIs, 'autoLoginTestUser', { userId });

/** Moves the outside identity of this fresh account to an existing one, and logs in as that. */
export async function mergeExternalWith(targetUserId: string, token: string) {
  const user = await logInWith(failAsIs, 'v2:users.mergeExternalWith', { targetUserId, token });
  Snackbar.add({ body: __('account.server_actions.merge_external_with.success') });
  return user;
}
