import { da } from './da';
import { de } from './de';
import { en } from './en';
import { nb } from './nb';
import { sv } from './sv';

export const availableLocales = ['en', 'nb', 'sv', 'da', 'de'] as const;
export const defaultLocale = 'en';

export type Language = (typeof availableLocales)[number];

/** The English table decides which keys there are. */
export type TextKey = keyof typeof en;

export type Table = Readonly<Record<string, string>>;

/** Imports run when they are first used, so a table costs nothing until its function is called. */
export const translations: Partial<Record<Language, () => Table>> = {
  en: () => en,
  sv: () => sv,
  de: () => de,
  da: () => da,
  nb: () => nb,
};
