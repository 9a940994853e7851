import { en } from './en';
import { others } from './others';

export const availableLocales = ['en', 'nb', 'sv', 'da', 'de'] as const;
export const defaultLocale = 'en';

export type Language = (typeof availableLocales)[number];

/** The English table decides which keys there are. */
export type TextKey = keyof typeof en;

export type Table = Readonly<Record<string, string>>;

/** Imports run when they are first used, so a table costs nothing until its function is called. */
export const translations: Partial<Record<Language, () => Table>> = { en: () => en, ...others };
