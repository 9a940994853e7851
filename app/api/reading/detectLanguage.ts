import { francAll } from 'franc';

/** The detector's codes and the translation service's. Fewer candidates make fewer mistakes. */
const LANGUAGES: Record<string, string> = {
  nob: 'no',
  nno: 'no',
  swe: 'sv',
  dan: 'da',
  deu: 'de',
  eng: 'en',
  fin: 'fi',
  fra: 'fr',
  spa: 'es',
  ita: 'it',
  nld: 'nl',
  pol: 'pl',
  por: 'pt',
  ron: 'ro',
  lit: 'lt',
  tur: 'tr',
  som: 'so',
  ukr: 'uk',
  rus: 'ru',
  arb: 'ar',
  pes: 'fa',
  urd: 'ur',
  tir: 'ti',
  vie: 'vi',
  tha: 'th',
  cmn: 'zh',
};

const MIN_LENGTH = 40;
const MIN_LEAD = 0.07;

/** In writing they are always a close call, which matters to their own readers only. */
const isTwin = (language?: string) => language === 'no' || language === 'da';

/** The two-letter code of a text's language; nothing for a short text or a close call. */
export function detectLanguage(text: string, readerLanguage?: string): string | undefined {
  const guesses = francAll(text, { only: Object.keys(LANGUAGES), minLength: MIN_LENGTH }).map(
    ([code, score]) => ({ language: LANGUAGES[code], score }),
  );
  const [best] = guesses;
  const twinsAreOne = isTwin(best?.language) && !isTwin(readerLanguage);
  const rival = guesses.find(({ language }) =>
    twinsAreOne ? !isTwin(language) : language !== best?.language,
  );
  return best && best.score - (rival?.score ?? 0) >= MIN_LEAD ? best.language : undefined;
}
