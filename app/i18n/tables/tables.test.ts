/*
 * Checks the text tables of each language that has a folder here, first by themselves and then
 * against English. Messages are parsed into their slots, so that translations are compared by
 * parameters, plural cases and tags instead of by words. Differences that are meant stand in the
 * exceptions file of the language, and that list must match what is found exactly.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { availableLocales, translations, type Table } from '.';
import { formatMessage, parseMessage, type MessagePart } from '../message';
import { translatedPermissions } from '../permissionTexts';
import { en } from './en';

/** What a language does its own way, kept in exceptions/<language>.json. */
interface Exceptions {
  /** Texts that read the same as in English, such as "OK". */
  sameAsEnglish: string[];
  /** Texts that leave out a parameter, or have other plural cases, tags or links. */
  ownShape: string[];
}

function readExceptions(language: string): Exceptions {
  const file = join(__dirname, 'exceptions', `${language}.json`);
  return existsSync(file)
    ? JSON.parse(readFileSync(file, 'utf8'))
    : { sameAsEnglish: [], ownShape: [] };
}

/** Every parameter, and every plural case as "count one". */
function slots(parts: MessagePart[]): string[] {
  // `#` was parsed as a placeholder for the counted parameter. So "{n, plural, one {# day} other
  // {# days}}" gives "n", "n one", "n", "n other", "n".
  return parts.flatMap((part) => {
    if (typeof part === 'string') return [];
    const cases = [...(part.cases ?? [])];
    return [
      part.name,
      ...cases.flatMap(([label, inner]) => [`${part.name} ${label}`, ...slots(inner)]),
    ];
  });
}

/**
 * Names hold no spaces, so dropping the slots with a space leaves the parameters.
 */
const parameters = (text: string) => slots(parseMessage(text)).filter((slot) => !/ /.test(slot));

/** What a translation must keep, whatever its word order. */
function shape(text: string) {
  // Quotes and spaces are dropped, so that only the tag and its link count.
  const tags = (text.match(/<[^>]*>/g) ?? []).map((tag) => tag.replace(/["'\s]/g, ''));
  // Repeated slots count once, but repeated tags count each time: a lost second `<b>` shows as a
  // difference.
  return [...new Set(slots(parseMessage(text))), ...tags].sort().join(', ');
}

const english: Table = en;
const folders = availableLocales.filter((language) => existsSync(join(__dirname, language)));

describe.each(folders)('table %s', (language) => {
  const table = translations[language]?.() ?? {};
  const keysWhere = (holds: (text: string, englishText: string) => boolean) =>
    Object.entries(table)
      .filter(([key, text]) => holds(text, english[key] ?? ''))
      .map(([key]) => key);

  /** Both ways, so that an exception which is no longer needed has to go. */
  function expectExactly(found: string[], listed: string[]) {
    // Comparing two lists makes a failure print the keys concerned.
    expect({
      notListed: found.filter((key) => !listed.includes(key)),
      listedInVain: listed.filter((key) => !found.includes(key)),
    }).toEqual({ notListed: [], listedInVain: [] });
  }

  it('is made of all its files, each holding its own namespace', () => {
    const files = readdirSync(join(__dirname, language)).filter((file) => file.endsWith('.json'));
    // "home.json" becomes the prefix "home.", dot included. A key outside its file's namespace is
    // left out here and so turns up as not listed.
    const keys = files.flatMap((file) =>
      Object.keys(JSON.parse(readFileSync(join(__dirname, language, file), 'utf8'))).filter((key) =>
        key.startsWith(file.replace(/json$/, '')),
      ),
    );
    expectExactly(Object.keys(table), keys);
  });

  // Gives every parameter the same number, which also picks the plural cases.
  const filled = (text: string, value: number) =>
    formatMessage(text, Object.fromEntries(parameters(text).map((name) => [name, value]))).trim();

  it('has only texts that format and say something', () => {
    // 0 and 1 reach the special cases, while 2 and 21 fall to `other` unless a text names them. A
    // message that can't be parsed throws and fails the test too.
    expect(keysWhere((text) => [0, 1, 2, 21].some((value) => !filled(text, value)))).toEqual([]);
  });

  it('has words for none where it would speak of "all 0"', () => {
    // A text that starts this way needs a case `=0` with its own wording.
    expect(keysWhere((text) => /^all[ea]? <b>0/i.test(filled(text, 0)))).toEqual([]);
  });

  // The tests below compare with English, which would only be compared with itself.
  if (language === 'en') return;
  const exceptions = readExceptions(language);

  it('has the keys of the English table', () => {
    // Keys missing from the translation show as not listed, surplus ones as listed in vain.
    expectExactly(Object.keys(english), Object.keys(table));
  });

  it('asks for no parameter that callers do not pass', () => {
    // Looks one way only: leaving a parameter out is a matter for `ownShape`.
    const asksForMore = (text: string, englishText: string) =>
      parameters(text).some((name) => !parameters(englishText).includes(name));
    expect(keysWhere(asksForMore)).toEqual([]);
  });

  it('keeps the parameters, plural cases, tags and links of the English texts', () => {
    const differing = keysWhere((text, englishText) => shape(text) !== shape(englishText));
    expectExactly(differing, exceptions.ownShape);
  });

  it('leaves nothing in English', () => {
    const copies = keysWhere((text, englishText) => text === englishText);
    expectExactly(copies, exceptions.sameAsEnglish);
  });
});

it('says "Sie" in German, also where iOS asks for a permission', () => {
  const texts = Object.entries({ ...translations.de?.(), ...translatedPermissions.de });
  // Whole words in either case, and "dein" with any ending.
  const informal = texts.filter(([, text]) => /\b(du|dich|dir|dein\w*)\b/i.test(text));
  // One friend to another.
  expect(informal.map(([key]) => key)).toEqual(['onboarding.chat.text2.line2']);
});
