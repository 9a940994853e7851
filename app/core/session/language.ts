import { ErrorAlert, promiseOnline, serverClient } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import { VerboseLog } from '@/core/base/VerboseLog';
import { Localization } from '@/i18n';

/** Makes the app speak that language, on this device only. */
export function refreshLocale(locale: string) {
  AppDefaults.setDefaultLanguage(locale);
  Localization.setLocale(locale);
}

/** The person's own choice: it goes into their record and follows them to other devices. */
export function setLocale(locale: string) {
  return promiseOnline(async () => {
    refreshLocale(locale);
    try {
      return await serverClient.call('user.setLocale', locale);
    } catch (error) {
      VerboseLog.warn('API.account', 'Unable to store the language', error);
      ErrorAlert(error);
      throw error;
    }
  });
}
