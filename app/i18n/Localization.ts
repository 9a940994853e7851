import dayjs from 'dayjs';
import 'dayjs/locale/da';
import 'dayjs/locale/de';
import 'dayjs/locale/nb';
import 'dayjs/locale/sv';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { getLocales } from 'expo-localization';
import { useSyncExternalStore } from 'react';

import { AppDefaults } from '@/core/base/AppDefaults';
import { createEmitter } from '@/core/base/createEmitter';

import { calendarNamesFor } from './calendarNames';
import type { TextParams } from './message';
import { defaultLocale, type Language, type TextKey } from './tables';
import { lateTables } from './tables/others';
import { baseLanguage, findText, tableLanguage, tableOf, translate } from './translate';

// Patterns such as "ll" and "LT" follow the language.
dayjs.extend(localizedFormat);
// Knows "Do", the ordinal day.
dayjs.extend(advancedFormat);

/** The choice that means "whatever the device speaks". */
const FOLLOW_DEVICE = 'DEFAULT';

const getLocale = (): string => getLocales()[0]?.languageTag ?? '';

/** The device's language at start, such as "nb" or "fr"; empty when it reports none. */
export const deviceLanguage = baseLanguage(getLocale());

const changed = createEmitter();

const choiceIn = (locale: string) => (locale && locale !== FOLLOW_DEVICE ? locale : undefined);

const languageOf = (locale: string) => tableLanguage(choiceIn(locale) ?? getLocale());

function adopt(locale: string) {
  const chosen = choiceIn(locale);
  const language = languageOf(locale);
  dayjs.locale(language);
  return {
    language,
    calendarNames: calendarNamesFor(chosen ? baseLanguage(chosen) : language),
  };
}

/** The choice as it was stored or set: "nb", but also "NB", "fr" or "DEFAULT". */
let wanted = AppDefaults.getDefaultLanguage() ?? FOLLOW_DEVICE;
let hasTexts = !!tableOf(languageOf(wanted));
// English stands in, throughout, for a language whose texts are not there.
let current = adopt(hasTexts ? wanted : defaultLocale);

function goOn(spoken = current) {
  current = spoken;
  hasTexts = true;
  changed.emit();
}

export const Localization = {
  /** The language that the app speaks now. This is the code to hand to other services. */
  get language(): Language {
    return current.language;
  },

  get calendarNames() {
    return current.calendarNames;
  },

  /** The device's locale, such as "nb-NO", whatever language was chosen. */
  getLocale,

  /**
   * Switches texts, dates and calendar names together, once the texts are there. If they can't be had,
   * the app goes on as it speaks. Storing the choice is up to the caller.
   */
  async setLocale(locale: string) {
    wanted = locale;
    const language = languageOf(locale);
    if (tableOf(language)) return goOn(adopt(locale));
    await lateTables[language]?.fetch().catch(() => {});
    if (wanted === locale) goOn(tableOf(language) && adopt(locale));
  },

  /** Switches to a choice whose texts have come since. What is open is drawn anew. */
  catchUp() {
    const language = languageOf(wanted);
    if (language !== current.language && tableOf(language)) goOn(adopt(wanted));
  },

  subscribe: changed.subscribe,

  keyExists: (key: string): key is TextKey => findText(defaultLocale, key) !== undefined,

  /** `__` for a key that only turns up at run time; an unknown one comes back as it is. */
  getTranslation(key: string, params?: TextParams): string {
    const forced = params?._locale;
    return translate(forced ? tableLanguage(String(forced)) : current.language, key, params);
  },
};

if (!hasTexts) void Localization.setLocale(wanted);

/** The text of a key in the current language. */
export const __: (key: TextKey, params?: TextParams) => string = Localization.getTranslation;

/** Whether the texts are there that the app starts with. */
export const useTexts = () => useSyncExternalStore(Localization.subscribe, () => hasTexts);

/**
 * The current language. The React Compiler keeps the result of `__('key')` for as long as a
 * component lives, so drawing again is not enough: use this as the `key` of what shows texts.
 */
export function useLocale(): Language {
  return useSyncExternalStore(Localization.subscribe, () => current.language);
}
