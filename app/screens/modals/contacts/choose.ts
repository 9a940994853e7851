import type { SearchableContact } from '@/api';
import type { ChosenContact } from '@/Interface/Pickers';

/** The choice after a tap: the contact alone, or one more, or one less. */
export function choose(
  chosen: ChosenContact[],
  contact: SearchableContact,
  phoneNumber: string | undefined,
  isSingle: boolean,
): ChosenContact[] {
  const { phoneNumbers: _, _searchText, _searchPhoneDigits, ...person } = contact;
  const added = { ...person, phoneNumber };
  if (isSingle) return [added];
  const others = chosen.filter(({ _id }) => _id !== contact._id);
  return others.length < chosen.length ? others : [...chosen, added];
}
