// It knows the numbers of every country, and weighs as much.
// eslint-disable-next-line @typescript-eslint/no-restricted-imports
export {
  type CountryCode,
  findPhoneNumbersInText,
  isValidPhoneNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js';

/** A phone has it at hand; a browser fetches it before the screens that follow its first. */
export const fetchPhoneLibrary = async () => {};
