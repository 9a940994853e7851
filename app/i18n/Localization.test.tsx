/*
 * Checks how the app picks and changes its language, with three tiny tables in place of the real
 * texts. The earlier tests share the imported `Localization`, set back to English before each one.
 * Those about the state at launch call `start`, which loads the modules afresh for a given device
 * locale and stored choice, then compare texts, calendar names and date library.
 */
import { act, render, screen } from '@testing-library/react';

import {
  __,
  __markup,
  compareNames,
  escapeMarkup,
  joinMarkup,
  Localization,
  markup,
  useLocale,
} from '.';

jest.mock('expo-localization', () => ({ getLocales: jest.fn(() => []) }));

jest.mock('./tables', () => ({
  ...jest.requireActual('./tables'),
  translations: {
    en: () => ({ 'system.save': 'Save', 'system.edit': 'Edit', 'system.by': 'by <b>{value}</b>' }),
    // An empty text counts as none, so `system.edit` is looked up in English instead.
    nb: () => ({ 'system.save': 'Lagre', 'system.edit': '' }),
    de: () => ({ 'system.save': 'Speichern' }),
  },
}));

beforeEach(() => Localization.setLocale('en'));

/** The engine as it is after a fresh start. */
function start(deviceLocale: string | undefined, stored?: string) {
  // The language is chosen while the module loads, so the device's locale and the stored choice
  // must be in place before it is required again. The mock and `AppDefaults` are fetched after the
  // reset, because the fresh module won't see earlier copies.
  jest.resetModules();
  jest
    .requireMock('expo-localization')
    .getLocales.mockReturnValue(deviceLocale ? [{ languageTag: deviceLocale }] : []);
  const { AppDefaults } =
    jest.requireActual<typeof import('@/core/base/AppDefaults')>('@/core/base/AppDefaults');
  AppDefaults.setDefaultLanguage(stored ?? '');
  return {
    ...jest.requireActual<typeof import('.')>('.'),
    dayjs: jest.requireActual<typeof import('dayjs')>('dayjs'),
  };
}

it('redraws what is keyed by the language', () => {
  const Label = () => <p>{__('system.save')}</p>;
  const Screen = () => <Label key={useLocale()} />;
  render(<Screen />);
  // The Norwegian table is at hand, so `setLocale` tells its subscribers before it returns, still
  // inside `act`. `void` drops the promise, which would make `act` asynchronous.
  act(() => void Localization.setLocale('nb'));
  expect(screen.queryByText('Lagre')).not.toBeNull();
});

it('sorts names by the alphabet of the app’s language', () => {
  const sorted = () => ['Ødegård', 'Zahl', 'Åse', 'Berg 10', 'Berg 9'].sort(compareNames);
  expect(sorted()).toEqual(['Åse', 'Berg 9', 'Berg 10', 'Ødegård', 'Zahl']);
  Localization.setLocale('nb');
  expect(sorted()).toEqual(['Berg 9', 'Berg 10', 'Zahl', 'Ødegård', 'Åse']);
});

it('falls back to English, then to the key', () => {
  Localization.setLocale('nb');
  expect(__('system.edit')).toBe('Edit');
  expect(__('system.save', { _locale: 'de-AT' })).toBe('Speichern');
  // The unclosed brace would be refused as a message, and `constructor` is a name that plain
  // objects inherit; neither may be taken for a text.
  for (const key of ['no.such {key', 'constructor', '']) {
    expect(Localization.getTranslation(key)).toBe(key);
    expect(Localization.keyExists(key)).toBe(false);
  }
  // @ts-expect-error a misspelt key doesn't compile
  __('system.saev');
});

it('lets no tag into a marked-up text by way of a name', () => {
  const name = `<a href="x">Tom's & Co</a>`;
  expect(__markup('system.by', { value: escapeMarkup(name) })).toBe(
    'by <b>&lt;a href=&quot;x&quot;&gt;Tom&#39;s &amp; Co&lt;/a&gt;</b>',
  );
  expect(joinMarkup([markup`<b>${escapeMarkup('A<B')}</b>`, markup`${0}`], ' & ')).toBe(
    '<b>A&lt;B</b> &amp; 0',
  );
  // @ts-expect-error a forgotten escape doesn't compile
  __markup('system.by', { value: name });
});

// French has calendar names but no texts. Chosen outright, it gives "Aujourd'hui" beside English
// texts; as the device's language alone, it gives English for both.
it.each([
  // device, stored choice, text, calendar, date library
  ['nb-NO', undefined, 'Lagre', 'I dag', 'nb'],
  ['no', undefined, 'Lagre', 'I dag', 'nb'],
  ['de-DE', 'DEFAULT', 'Speichern', 'Heute', 'de'],
  ['de-DE', 'NB', 'Lagre', 'I dag', 'nb'],
  ['fr-FR', 'DEFAULT', 'Save', 'Today', 'en'],
  ['de-DE', 'fr', 'Save', "Aujourd'hui", 'en'],
  ['de-DE', 'es', 'Save', 'Today', 'en'],
  [undefined, undefined, 'Save', 'Today', 'en'],
])('starts on a device in %s with the choice %s', (device, stored, text, today, dates) => {
  const { __, Localization, dayjs } = start(device, stored);
  expect([__('system.save'), Localization.calendarNames.today, dayjs.locale()]).toEqual([
    text,
    today,
    dates,
  ]);
});

it('speaks one language throughout until the texts of another can be had', async () => {
  const fetchSwedish = jest.fn().mockResolvedValue({ 'system.save': 'Spara' });
  fetchSwedish.mockRejectedValueOnce(new Error('Offline')).mockRejectedValueOnce(new Error());
  jest.doMock('./tables/others', () => {
    const { latePart } = jest.requireActual('@/core/base/latePart');
    return { others: {}, lateTables: { sv: latePart('Swedish', fetchSwedish) } };
  });
  const { __, Localization, dayjs } = start('de-DE', 'sv');
  // The factory outlives `resetModules`, so without this a later `start` would get these tables as
  // well.
  jest.dontMock('./tables/others');
  const spoken = () => [
    Localization.language,
    __('system.save'),
    Localization.calendarNames.today,
    dayjs.locale(),
  ];
  const english = ['en', 'Save', 'Today', 'en'];

  expect(spoken()).toEqual(english);
  await Localization.setLocale('sv');
  expect(spoken()).toEqual(english);
  // Starting from Norwegian, the next failure shows that the app keeps the language it has rather
  // than going back to English.
  await Localization.setLocale('nb');
  await Localization.setLocale('sv');
  expect(spoken()).toEqual(['nb', 'Lagre', 'I dag', 'nb']);
  await Localization.setLocale('sv');
  expect(spoken()).toEqual(['sv', 'Spara', 'I dag', 'sv']);
});

it.each([
  ['sv-SE', 'sv'],
  [undefined, ''],
])('knows the language of a device in %s', (device, language) => {
  expect(start(device, 'de').deviceLanguage).toBe(language);
});
