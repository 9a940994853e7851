/*
 * Holds the list of languages on offer and a drawer to pick one from. The settings page uses the
 * same list to show the current language, so an entry added here turns up in both places.
 */
import { __, type Language } from '@/i18n';
import { RadioButton } from '@/Interface/Controls';
import { CountryFlag } from '@/Interface/Countries';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';

/** Each language under its own name. The first is the default. */
export const Languages = [
  { key: 'en', label: 'English', flag: 'gb' },
  { key: 'nb', label: 'Norsk (Bokmål)', flag: 'no' },
  { key: 'sv', label: 'Svenska', flag: 'se' },
  { key: 'da', label: 'Dansk', flag: 'dk' },
  { key: 'de', label: 'Deutsch', flag: 'de' },
] as const;

interface Props {
  value: Language;
  onChange: (language: Language) => void;
}

/**
 * The choice is passed on through Drawer.close, not straight from the press. Picking the current
 * language reports it as well. The radio button is hidden from screen readers because the option
 * already carries the role and the checked state.
 */
export function SettingsLanguageDrawer({ value, onChange }: Props) {
  return (
    <ActionDrawer title={__('settings.language.subtitle')} titleVariant="Small">
      {Languages.map(({ key, label, flag }) => (
        <ActionDrawerOption
          key={key}
          role="radio"
          aria-checked={key === value}
          leftComponent={<CountryFlag iso2={flag} />}
          rightComponent={<RadioButton aria-hidden variant="Grey" value={key === value} />}
          onPress={() => Drawer.close(() => onChange(key))}
        >
          {label}
        </ActionDrawerOption>
      ))}
    </ActionDrawer>
  );
}
