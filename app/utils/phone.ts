import {
  type CountryCode,
  findPhoneNumbersInText,
  parsePhoneNumberFromString,
} from './phoneLibrary';

/** A number as typed, in its stored form: a plus sign, the dial code and the digits. */
export function normalizePhone(dialCode: string | number | undefined, number: string): string {
  const national = number.replace(/^[ 0]+/, '');
  const needsCode = Number(dialCode) > 0 && national !== '' && !national.startsWith('+');
  return needsCode ? `+${dialCode}${national}`.replaceAll(' ', '') : number;
}

/** A stored number as people write it; as it is when it cannot be read. */
export const international = (number: string) =>
  parsePhoneNumberFromString(number)?.formatInternational() ?? number;

/** The country of a user's phone number, or of the first number in a text. */
export function getNumberIso(
  source: string | { phone?: { number?: string | null } | null } | null | undefined,
): CountryCode | undefined {
  const text = typeof source === 'string' ? source : source?.phone?.number;
  return text ? findPhoneNumbersInText(text)[0]?.number.country : undefined;
}
