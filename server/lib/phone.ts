import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';
import { invalid } from './errors';

/** "+" and digits, or null for what is no phone number. Without "+" it is read as of `country`. */
export function readPhone(text: string, country?: CountryCode) {
  const number = parsePhoneNumberFromString(text, country);
  return number?.isValid() ? String(number.number) : null;
}

/** Reads a number that a caller typed; their own one tells the country where the "+" is missing. */
export function requirePhone(text: string, ownPhone?: string | null) {
  const phone = readPhone(text, parsePhoneNumberFromString(ownPhone ?? '')?.country);
  if (!phone) throw invalid('The phone number is not valid');
  return phone;
}
