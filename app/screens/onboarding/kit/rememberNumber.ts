import { AppDefaults } from '@/core/base/AppDefaults';
import { CountriesList } from '@/Interface/Countries';

/** Stores the number that a code went to, and gives what the code screen must know of it. */
export function rememberNumber(dialCode: string, phoneNumber: string) {
  const country = CountriesList.getIso2ByDialCode(dialCode);
  if (country) AppDefaults.setDefaultPhoneLoginCountry(country);
  AppDefaults.setDefaultPhoneLoginNumber(phoneNumber);
  return { country, phoneNumber };
}
