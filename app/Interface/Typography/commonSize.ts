/** The width of a bold letter, as a share of its size. */
const LETTER = 0.57;

/** How many letters a label shows: its soft hyphens seldom do. */
export const countLetters = (label: string) => label.replaceAll('\u00AD', '').length;

/** One size for labels that stand side by side: that at which the longest fits into its room. */
export function commonSize(labels: readonly string[], room: number, size: number) {
  const longest = Math.max(...labels.map(countLetters));
  return Math.min(size, room / LETTER / longest);
}
