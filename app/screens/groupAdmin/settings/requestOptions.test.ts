/*
 * Checks that toggling keeps repeating requests tied to a start date, and that the enabled options
 * read as one sentence in English and German.
 */
import type { RequestOptions } from '@protocol';

import { Localization } from '@/i18n';

import { describeOptions, toggleOption } from './requestOptions';

/**
 * The base of the cases, which spread it and name just what differs.
 */
const none: RequestOptions = {
  allowAgreementLimit: false,
  allowStartDate: false,
  allowPublishDate: false,
  allowRepeats: false,
  allowDirectAgreements: false,
};

// The tie works both ways: repeats bring the start date along, and losing the start date ends
// them. Ending the repeats leaves the start date on.
test('repeating requests need a start date', () => {
  const repeating = toggleOption(none, 'allowRepeats');
  expect(repeating).toEqual({ ...none, allowRepeats: true, allowStartDate: true });
  expect(toggleOption(repeating, 'allowStartDate')).toEqual(none);
  expect(toggleOption(repeating, 'allowRepeats')).toEqual({ ...none, allowStartDate: true });
  expect(toggleOption(repeating, 'allowPublishDate')).toEqual({
    ...repeating,
    allowPublishDate: true,
  });
});

// The last case sets repeats first, yet the start date is read first: the order comes from
// `optionTexts`.
test.each<[Partial<RequestOptions>, string | undefined]>([
  [{}, undefined],
  [{ allowStartDate: true }, 'Start date is enabled.'],
  [
    { allowRepeats: true, allowStartDate: true, allowDirectAgreements: true },
    'Start date, repeating requests and direct agreements are enabled.',
  ],
])('%j reads "%s"', (options, sentence) => {
  expect(describeOptions({ ...none, ...options })).toBe(sentence);
});

test('German keeps the capitals of its nouns alone', () => {
  Localization.setLocale('de');
  const options = { ...none, allowStartDate: true, allowRepeats: true, allowPublishDate: true };
  expect(describeOptions(options)?.replaceAll('\u00ad', '')).toBe(
    'Startdatum, Veröffentlichungsdatum und wiederkehrende Anfragen sind aktiviert.',
  );
  // The locale is shared, so later tests would otherwise read German.
  Localization.setLocale('en');
});
