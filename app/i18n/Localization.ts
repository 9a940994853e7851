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
import { VerboseLog } from '@/core/base/VerboseLog';

import { calendarNamesFor } from './calendarNames';
import type { TextParams } from './message';
import { defaultLocale, type Language, type TextKey, translations } from './tables';
import { fetchers } from './tables/others';
import { baseLanguage, findText, tableLanguage, translate } from './translate';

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

/** Goes on once the texts of a language are there. If they can't be had, English stands in. */
function withTexts(language: Language, goOn: () => void) {
  const fetchTable = fetchers[language];
  if (translations[language] || !fetchTable) return goOn();
  fetchTable()
    .then((table) => {
      translations[language] = () => table;
    })
    .catch((error) => VerboseLog.warn('Localization', `No texts in ${language}`, error))
    .then(goOn);
}

const choiceIn = (locale: string) => (locale && locale !== FOLLOW_DEVICE ? locale : undefined);

const languageOf = (locale: string) => tableLanguage(choiceIn(locale) ?? getLocale());

function adopt(locale: string) {
  const chosen = choiceIn(locale);
  const language = languageOf(locale);
  dayjs.locale(language);
  return {
    locale,
    language,
    calendarNames: calendarNamesFor(chosen ? baseLanguage(chosen) : language),
  };
}

let current = adopt(AppDefaults.getDefaultLanguage() ?? FOLLOW_DEVICE);
let wanted = current.locale;
let hasTexts = false;
withTexts(current.language, () => {
  hasTexts = true;
  changed.emit();
});

export const Localization = {
  /** The choice as it was stored or set: "nb", but also "NB", "fr" or "DEFAULT". */
  get locale() {
    return current.locale;
  },

  /** The language that the app speaks now. This is the code to hand to other services. */
  get language(): Language {
    return current.language;
  },

  get calendarNames() {
    return current.calendarNames;
  },

  /** The device's locale, such as "nb-NO", whatever language was chosen. */
  getLocale,

  /** Switches texts, dates and calendar names. Storing the choice is up to the caller. */
  setLocale(locale: string) {
    wanted = locale;
    withTexts(languageOf(locale), () => {
      if (wanted !== locale) return;
      current = adopt(locale);
      changed.emit();
    });
  },

  subscribe: changed.subscribe,

  keyExists: (key: string): key is TextKey => findText(defaultLocale, key) !== undefined,

  /** `__` for a key that only turns up at run time; an unknown one comes back as it is. */
  getTranslation(key: string, params?: TextParams): string {
    const forced = params?._locale;
    return translate(forced ? tableLanguage(String(forced)) : current.language, key, params);
  },
};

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
