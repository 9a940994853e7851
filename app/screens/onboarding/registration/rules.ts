import { ErrorCode } from '@protocol/constants';

import { errorCode, isConnectionError } from '@/api';
import { __ } from '@/i18n';
import { CountriesList, DEFAULT_ISO } from '@/Interface/Countries';

const NAME =
  /^[\da-zA-Z ,.'\-àáâäãåąčćęèéêëėįìíîïłńòóôöõøùúûüųūÿýżźñçšžÀÁÂÄÃÅĄĆČĖĘÈÉÊËÌÍÎÏĮŁŃÒÓÔÖÕØÙÚÛÜŲŪŸÝŻŹÑßÇŒÆŠŽ∂ðæ]+$/;

/** What is wrong with a name, if anything. */
export function nameError(name: string) {
  if (!name) return __('form.validation.required');
  return NAME.test(name) ? undefined : __('system.special_characters_not_allowed');
}

/** Why an address that looks right could not be saved. */
export function emailError(failure: unknown) {
  if (isConnectionError(failure)) return __('errors.offline_request_body');
  const isTaken = errorCode(failure) === ErrorCode.INVALID;
  return __(`onboarding.register.email.${isTaken ? 'email_error_exists' : 'email_error'}`);
}

/** A dial code does not tell Canada from the United States, so places are looked for in both. */
export function countriesToSearch(country = DEFAULT_ISO) {
  const { dialCode } = CountriesList.get(country) ?? {};
  return CountriesList.getKeys().filter((iso2) => CountriesList.get(iso2)?.dialCode === dialCode);
}
