import { formatMessage, type TextParams } from './message';
import { withSoftHyphens } from './softHyphens';
import { availableLocales, defaultLocale, translations, type Language, type Table } from './tables';
import { lateTables } from './tables/others';

/** "nb-NO" and "NB" give "nb". So do "no" and "nn", which some browsers and phones report. */
export function baseLanguage(locale: string): string {
  const code = locale.toLowerCase().replace(/[-_].*/, '');
  return code === 'no' || code === 'nn' ? 'nb' : code;
}

/** The language whose table serves a locale: English where we have no other. */
export function tableLanguage(locale: string): Language {
  const code = baseLanguage(locale);
  return availableLocales.find((language) => language === code) ?? defaultLocale;
}

/** Nothing while a browser has not fetched it. */
export const tableOf = (language: Language): Table | undefined =>
  translations[language]?.() ?? lateTables[language]?.getState().part;

export function findText(language: Language, key: string): string | undefined {
  const text = tableOf(language)?.[key];
  if (typeof text === 'string' && text) return text;
  return language === defaultLocale ? undefined : findText(defaultLocale, key);
}

/** A key that no table holds comes back as it is. */
export function translate(language: Language, key: string, params?: TextParams): string {
  const text = findText(language, key);
  if (!text) return key;
  // English has hardly a word that needs them.
  return formatMessage(text, params, language === defaultLocale ? undefined : withSoftHyphens);
}
