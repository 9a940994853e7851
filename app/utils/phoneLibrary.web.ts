import type * as Library from 'libphonenumber-js';

export type { CountryCode } from 'libphonenumber-js';

let library: typeof Library | undefined;

export async function fetchPhoneLibrary() {
  library = await import('libphonenumber-js');
}

// Until it is there, a number shows as it is stored, and only the server refuses a wrong one.

export const parsePhoneNumberFromString = (text: string) =>
  library?.parsePhoneNumberFromString(text);

export const findPhoneNumbersInText = (text: string, country?: Library.CountryCode) =>
  library?.findPhoneNumbersInText(text, country) ?? [];

export const isValidPhoneNumber = (number: string) => library?.isValidPhoneNumber(number) ?? true;
