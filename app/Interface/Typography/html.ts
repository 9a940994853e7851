export interface HtmlElement {
  /** In lower case, as are the names of the attributes. */
  tag: string;
  attributes: Record<string, string | undefined>;
  children: HtmlNode[];
}

export type HtmlNode = HtmlElement | string;

const TAG =
  /<!--[\s\S]*?(?:-->|$)|<(\/?)([a-z][a-z\d]*)(?=[\s/>])((?:"[^"<]*"|'[^'<]*'|[^"'<>])*)>/gi;
const ATTRIBUTE = /([\w:-]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+)))?/g;
const ENTITY = /&(?:#(\d{1,7})|#x([\da-f]{1,6})|([a-z]+));/gi;

const EMPTY_TAGS = new Set(['br', 'hr', 'img', 'input', 'link', 'meta', 'wbr']);
const UNSHOWN_TAGS = new Set(['head', 'script', 'style', 'template', 'title']);
const ENDED_BY_THEIR_LIKE = new Set(['li', 'p']);

// Whoever draws the tree does so recursively, and its text may come from anybody.
const MAX_DEPTH = 32;

// prettier-ignore
const NAMED_CHARACTERS = new Map(Object.entries({
  amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: '\u00a0', shy: '\u00ad',
  ndash: '–', mdash: '—', hellip: '…', bull: '•', middot: '·', copy: '©', reg: '®', euro: '€',
  lsquo: '‘', rsquo: '’', ldquo: '“', rdquo: '”', laquo: '«', raquo: '»',
  aelig: 'æ', oslash: 'ø', aring: 'å', auml: 'ä', ouml: 'ö', uuml: 'ü', eacute: 'é', szlig: 'ß',
  AElig: 'Æ', Oslash: 'Ø', Aring: 'Å', Auml: 'Ä', Ouml: 'Ö', Uuml: 'Ü', Eacute: 'É',
}));

function decode(text: string) {
  return text.replace(ENTITY, (entity, decimal?: string, hex?: string, name?: string) => {
    if (name) return NAMED_CHARACTERS.get(name) ?? entity;
    const code = hex ? parseInt(hex, 16) : Number(decimal);
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : entity;
  });
}

function readAttributes(source: string) {
  return Object.fromEntries(
    Array.from(source.matchAll(ATTRIBUTE), ([, name = '', double, single, bare]) => [
      name.toLowerCase(),
      decode(double ?? single ?? bare ?? ''),
    ]),
  );
}

/**
 * Reads light HTML into a tree, as forgivingly as a browser: a "<" that starts no tag is text,
 * open tags end with the text, and stray end tags are dropped. White space stays as it is.
 */
export function parseHtml(source: string): HtmlNode[] {
  const root: HtmlElement = { tag: '', attributes: {}, children: [] };
  const open = [root];
  const current = () => open.at(-1) ?? root;

  function start(tag: string, rest: string) {
    if (ENDED_BY_THEIR_LIKE.has(tag) && current().tag === tag) open.pop();
    const element = { tag, attributes: readAttributes(rest), children: [] };
    if (!UNSHOWN_TAGS.has(tag)) current().children.push(element);
    const isEmpty = EMPTY_TAGS.has(tag) || /(^|[\s"'])\/$/.test(rest);
    if (!isEmpty && open.length <= MAX_DEPTH) open.push(element);
  }

  function end(tag: string) {
    const depth = open.map((element) => element.tag).lastIndexOf(tag);
    if (depth > 0) open.length = depth;
  }

  let read = 0;
  function textUpTo(index: number) {
    if (index > read) current().children.push(decode(source.slice(read, index)));
  }

  for (const match of source.matchAll(TAG)) {
    const [whole, closing, tag, rest = ''] = match;
    textUpTo(match.index);
    read = match.index + whole.length;
    if (tag) (closing ? end : start)(tag.toLowerCase(), rest);
  }
  textUpTo(source.length);
  return root.children;
}
