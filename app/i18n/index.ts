export { compareNames } from './alphabet';
export type { CalendarNames } from './calendarNames';
export { __, deviceLanguage, Localization, useLocale, useTexts } from './Localization';
export { __markup, escapeMarkup, joinMarkup, markup, serverMarkup, type Markup } from './markup';
export type { TextParams } from './message';
export { availableLocales, defaultLocale, type Language, type TextKey } from './tables';
