import type { SearchableContact } from '@/api';
import type { ChosenContact } from '@/Interface/Pickers';
import { toggleRecord } from '@/utils';

/** A contact as a choice keeps it: with the one number that was picked. */
export function withNumber(
  { phoneNumbers: _, _searchText, _searchPhoneDigits, ...person }: SearchableContact,
  phoneNumber?: string,
): ChosenContact {
  return { ...person, phoneNumber };
}

/** The choice after a tap: the contact alone, or one more, or one less. */
export function choose(chosen: ChosenContact[], picked: ChosenContact, isSingle: boolean) {
  return isSingle ? [picked] : toggleRecord(chosen, picked);
}
