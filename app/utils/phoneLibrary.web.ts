import type * as PhoneNumbers from './phoneNumbers';

export type { CountryCode } from './phoneNumbers';

let library: typeof PhoneNumbers | undefined;

export async function fetchPhoneLibrary() {
  library = await import('./phoneNumbers');
}

// Until it is there, a number shows as it is stored, and only the server refuses a wrong one.

export const parsePhoneNumberFromString = (text: string) =>
  library?.parsePhoneNumberFromString(text);

export const findPhoneNumbersInText = (text: string, country?: PhoneNumbers.CountryCode) =>
  library?.findPhoneNumbersInText(text, country) ?? [];

export const isValidPhoneNumber = (number: string) => library?.isValidPhoneNumber(number) ?? true;
