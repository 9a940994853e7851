import { ErrorAlert, promiseOnline, serverClient } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import { VerboseLog } from '@/core/base/VerboseLog';
import { Localization } from '@/i18n';
import { sleep } from '@/utils';

/** A browser may have to fetch the texts. */
const TEXTS_WAIT = 10_000;

/** Makes the app speak that language, on this device only. */
export function refreshLocale(locale: string) {
  AppDefaults.setDefaultLanguage(locale);
  return Localization.setLocale(locale);
}

/** The person's own choice: it goes into their record and follows them to other devices. */
export function setLocale(locale: string) {
  return promiseOnline(async () => {
    const switched = refreshLocale(locale);
    try {
      await serverClient.call('user.setLocale', locale);
      await Promise.race([switched, sleep(TEXTS_WAIT)]);
    } catch (error) {
      VerboseLog.warn('API.account', 'Unable to store the language', error);
      ErrorAlert(error);
      throw error;
    }
  });
}
