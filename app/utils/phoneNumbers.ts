// All that the app takes of the library. It knows the numbers of every country, and weighs as much.
// eslint-disable-next-line @typescript-eslint/no-restricted-imports
export {
  type CountryCode,
  findPhoneNumbersInText,
  isValidPhoneNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js';
