/*
 * Makes the server calls around creating and proving an account: phone numbers and their codes,
 * the answers of the registration steps, an email check, an outside identity, and leaving. The
 * phone steps pass `promiseOnlinePurge`, which waits for a running logout and purges the client
 * before the call; most others need just a connection. Failures are logged by the shared handlers,
 * which then reject, except when leaving.
 */
import type { TempUserFields } from '@protocol';

import { Cloudinary, type PickedImage, promiseOnline, serverClient } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import { serverConfig } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, userActions } from '@/core/store';
import { deviceLanguage as locale } from '@/i18n';
import { sleep } from '@/utils';

import { failAsIs, failWithText, warnOf } from './failures';
import { promiseOnlinePurge } from './login';
import { connectToServer } from './servers';

/** Whoever logs in with this number is taken to the test server. */
export const TEST_NUMBER = '+4790817263';

/**
 * The gate around the caller waited for the former connection, not for the one opened here. The
 * pause gives the new socket a second to come up before the code is requested through it.
 */
async function switchToTestServer() {
  const { key } = serverConfig.defaultHosts.test;
  VerboseLog.info('API.account', 'Reconnecting to alpha...');
  AppDefaults.setDefaultRemote(key);
  connectToServer(key);
  await sleep(1000);
}

// The four steps with a phone number and its code reject with a text for the person.

export const requestPhoneVerification = (phone: string) =>
  promiseOnlinePurge(async () => {
    if (phone === TEST_NUMBER) await switchToTestServer();
    return serverClient.call('requestPhoneVerification', phone, locale).catch(failWithText);
  });

export const verifyPhoneNewUser = (phone: string, code: string) =>
  promiseOnlinePurge(() =>
    serverClient.call('verifyPhoneNewUser', phone, code).catch(failWithText),
  );

export const verifyPhoneAlternativeLogin = (phone: string) =>
  promiseOnlinePurge(() =>
    serverClient.call('verifyPhoneNumber', { phone, locale }).catch(failWithText),
  );

export const verifyPhoneCodeAlternativeLogin = (phone: string, code: string) =>
  promiseOnlinePurge(() =>
    serverClient.call('verifyPhoneCode', { phone, code, locale }).catch(failWithText),
  );

/** A number that another account holds fails with 409 and `NumberTakenDetails`. */
export const updatePhone = (phone: string) =>
  promiseOnlinePurge(async () => {
    const result = await serverClient.call('v2:users.updatePhone', { phone }).catch(failAsIs);
    // Reached only on success, since `failAsIs` throws; after a refusal `requireNewPhone` stays as
    // it was.
    appStore.dispatch(userActions.updateUser({ requireNewPhone: false }));
    return result;
  });

export const verifyViaIDPorten = (token: string, groupIds: string[]) =>
  promiseOnline(() =>
    serverClient
      .call('v2:users.verify', { service: 'ID_PORTEN_NO', token, groupIds })
      .catch(failAsIs),
  );

type RegistrationFields = Omit<TempUserFields, 'avatar'> & { avatar?: PickedImage };

/** Saves the answers of one registration step. */
export const tempUserUpdate = (userId: string, token: string, fields: RegistrationFields) =>
  promiseOnline(async () => {
    // The picture goes up first, because the call sends the result of the upload in place of the
    // local image. If the upload fails, nothing of this step is saved.
    const avatar =
      fields.avatar &&
      (await Cloudinary.upload(fields.avatar, { registration: { userId, token } }));
    return serverClient
      .call('tempUser.update', userId, token, { ...fields, avatar })
      .catch(failAsIs);
  });

/** Says nothing of a failure: that stands beside the field. */
export const validateEmail = (address: string) =>
  promiseOnline(() => serverClient.call('validateEmail', address).catch(failAsIs), true);

/**
 * Resolves even when the call fails, because `warnOf` only logs; the end of this promise doesn't
 * prove that the account is gone.
 */
export const deleteAccount = () => serverClient.call('v2:users.leave').catch(warnOf);
