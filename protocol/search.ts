// How words are looked for, on the server and on the device.

/** Letters whose stroke or ligature is no accent to Unicode. */
const plainLetters: Record<string, string> = { ø: 'o', æ: 'ae', ł: 'l', đ: 'd', ß: 'ss' };

/** A text without case and accents, for searching. */
export const fold = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/\p{M}|[øæłđß]/gu, (letter) => plainLetters[letter] ?? '');

/** A filter: the keyword is part of one of the row's texts. A blank keyword lets all rows pass. */
export function matching<Row>(keyword: string | null | undefined, textsOf: (row: Row) => string[]) {
  const wanted = fold(keyword?.trim() ?? '');
  return (row: Row) => !wanted || textsOf(row).some((text) => fold(text).includes(wanted));
}
