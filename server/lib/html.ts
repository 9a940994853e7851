/** Markup that is safe as it is; only `html` makes it. */
export class Html {
  constructor(readonly text: string) {}
}

type Part = Html | string | number | false | null | undefined | readonly Part[];

function textOf(part: Part): string {
  if (part instanceof Html) return part.text;
  if (part === false || part == null) return '';
  if (typeof part === 'object') return part.map(textOf).join('');
  return String(part).replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}

/** A template in which every value is escaped, so that a name never becomes a link or a picture. */
export const html = (pieces: TemplateStringsArray, ...parts: Part[]) =>
  new Html(pieces.map((piece, index) => piece + textOf(parts[index])).join(''));
