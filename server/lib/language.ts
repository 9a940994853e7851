import type { Locale } from '@protocol';
import { locales } from '@protocol/constants';

/** A text that the server writes, in every language: `text[readLocale(reader.locale)]`. */
export type Translated<Text = string> = Record<Locale, Text>;

/** One of our languages for whatever a device sends: "NB", "nn-NO", "fr", "". */
export function readLocale(code: string | null | undefined): Locale {
  const language = code?.toLowerCase().split(/[-_]/)[0];
  if (language === 'no' || language === 'nn') return 'nb';
  return locales.find((locale) => locale === language) ?? 'en';
}
