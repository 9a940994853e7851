/*
 * Lets the user search the country list and pick one, which is reported by its `iso2` code before
 * the drawer closes. The drawer holds just the search text; the choice belongs to whoever opened
 * it.
 */
import { matching } from '@protocol/search';
import { useState } from 'react';
import { __ } from '@/i18n';
import { RadioButton } from '@/Interface/Controls';
import { CountriesList, CountryFlag } from '@/Interface/Countries';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';

interface PrefixDrawerProps {
  /**
   * Without it no option is checked.
   */
  iso2?: string;
  onChange: (iso2: string) => void;
}

export function FormPhoneNumberInputPrefixDrawer({ iso2: chosen, onChange }: PrefixDrawerProps) {
  const [search, setSearch] = useState('');
  // The search is given the label alone, so a dial code is not among the searched texts.
  const matches = CountriesList.getArray().filter(matching(search, ({ label }) => [label]));

  function pick(iso2: string) {
    onChange(iso2);
    Drawer.close();
  }

  return (
    <ActionDrawer
      title={__('system.select_user')}
      onSearch={setSearch}
      keyboardBehavior="fillParent"
    >
      {matches.map(({ iso2, label }) => (
        <ActionDrawerOption
          key={iso2}
          role="radio"
          aria-checked={iso2 === chosen}
          border={{ bottom: true }}
          leftComponent={<CountryFlag iso2={iso2} />}
          rightComponent={<RadioButton aria-hidden variant="Grey" value={iso2 === chosen} />}
          onPress={() => pick(iso2)}
        >
          {label}
        </ActionDrawerOption>
      ))}
    </ActionDrawer>
  );
}
