import { CountriesList, type Country } from '@/Interface/Countries';
import { isValidPhoneNumber } from '@/utils';

export { international } from '@/utils';

/** Digits only, both: the dial code and the rest. */
export interface PhoneNumberValue {
  prefix: string;
  number: string;
}

export const noPhoneNumber: PhoneNumberValue = { prefix: '', number: '' };

/** The number in its international form, and whether it can be somebody's. */
export function processPhoneNumber(value?: Partial<PhoneNumberValue> | null) {
  const { prefix = '', number = '' } = value ?? {};
  const phoneNumber = `+${prefix}${number}`.replaceAll(' ', '');
  const isValid = !!prefix && phoneNumber.length > 5 && isValidPhoneNumber(phoneNumber);
  return { phoneNumber, isValid };
}

export const useFormPhoneNumberInputProcess = processPhoneNumber;

/** Whether a number in its international form can be somebody's. */
export const isPhoneNumber = (number: string) => isValidPhoneNumber(number);

/** The country of a value. Where countries share a dial code, `preferred` wins, then the area. */
export function countryOf({ prefix, number }: PhoneNumberValue, preferred: string) {
  if (!prefix) return CountriesList.get(preferred);
  const candidates = CountriesList.getArray().filter(({ dialCode }) => dialCode === prefix);
  const coversArea = ({ areaCodes }: Country) => areaCodes?.includes(number.slice(0, 3)) ?? true;
  return candidates.find(({ iso2 }) => iso2 === preferred) ?? candidates.find(coversArea);
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Lays digits into a mask, as far as they reach. Digits that it has no room for are not hidden. */
export function applyMask(digits: string, mask = '') {
  let text = '';
  let used = 0;
  for (const place of mask) {
    if (used === digits.length) break;
    text += place === '9' ? digits[used++] : place;
  }
  return text + digits.slice(used);
}

/** The value that an edit of the field's text stands for. */
export function readTyped(text: string, before: PhoneNumberValue, mask?: string): PhoneNumberValue {
  const digits = digitsOf(text);

  // A pasted or autofilled number brings its own dial code.
  if (text.trimStart().startsWith('+')) {
    const country = CountriesList.getArray().find(({ dialCode }) => digits.startsWith(dialCode));
    if (country) return { prefix: country.dialCode, number: digits.slice(country.dialCode.length) };
  }

  // At home people write a zero before their number; it must not cost them the last digit.
  const room = mask ? digitsOf(mask).length : Infinity;
  const number = digits.length > room ? digits.replace(/^0/, '') : digits;
  if (number.length <= Math.max(room, before.number.length)) return { ...before, number };
  return before.number.length >= room ? before : { ...before, number: number.slice(0, room) };
}

/** Where the caret belongs in the masked text: behind as many digits as it was in the typed one. */
export function caretAfterMask(typed: string, caret: number, masked: string) {
  const digits = digitsOf(typed.slice(0, caret)).length;
  return masked.match(new RegExp(`^(\\D*\\d){0,${digits}}`))?.[0].length ?? 0;
}
