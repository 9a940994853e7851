import type { MatchedContact } from '@protocol';
import { fold } from '@protocol/search';

export interface SearchableContact extends MatchedContact {
  /** The contact's picture, where avatars look for one. */
  avatar: { secure_url: string } | null;
  _searchText: string;
  _searchPhoneDigits: string[];
}

export const digitsOf = (text: string) => text.replace(/\D/g, '');

export function toSearchable(contact: MatchedContact): SearchableContact {
  const { firstname, middlename, lastname, company, tuvoUserId, secure_url } = contact;
  // Searching for the app's name lists those who use it.
  const words = [firstname, middlename, lastname, company, tuvoUserId && 'tuvo'];
  return {
    ...contact,
    avatar: secure_url ? { secure_url } : null,
    _searchText: fold(words.filter(Boolean).join(' ')),
    _searchPhoneDigits: contact.phoneNumbers.map(digitsOf),
  };
}

/** The contacts that match any word, by name or by number. */
export function searchContacts(contacts: SearchableContact[], search: string) {
  const words = fold(search).split(/\s+/).filter(Boolean);
  if (words.length === 0) return contacts;

  const numbers = words.map(digitsOf).filter(Boolean);
  return contacts.filter(
    ({ _searchText, _searchPhoneDigits }) =>
      words.some((word) => _searchText.includes(word)) ||
      numbers.some((digits) => _searchPhoneDigits.some((number) => number.includes(digits))),
  );
}
