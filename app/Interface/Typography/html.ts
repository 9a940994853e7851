import { HTML_TAG } from '@protocol/markup';

import { decodeEntities } from './decodeEntities';

export interface HtmlElement {
  /** In lower case, as are the names of the attributes. */
  tag: string;
  attributes: Record<string, string | undefined>;
  children: HtmlNode[];
}

export type HtmlNode = HtmlElement | string;

const TAG_OR_COMMENT = new RegExp(`<!--[\\s\\S]*?(?:-->|$)|${HTML_TAG.source}`, 'gi');
const ATTRIBUTE = /([\w:-]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+)))?/g;

const EMPTY_TAGS = new Set(['br', 'hr', 'img', 'input', 'link', 'meta', 'wbr']);
const UNSHOWN_TAGS = new Set(['head', 'script', 'style', 'template', 'title']);
const ENDED_BY_THEIR_LIKE = new Set(['li', 'p']);

// Whoever draws the tree does so recursively, and its text may come from anybody.
const MAX_DEPTH = 32;

function readAttributes(source: string) {
  return Object.fromEntries(
    Array.from(source.matchAll(ATTRIBUTE), ([, name = '', double, single, bare]) => [
      name.toLowerCase(),
      decodeEntities(double ?? single ?? bare ?? ''),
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
    if (index > read) current().children.push(decodeEntities(source.slice(read, index)));
  }

  for (const match of source.matchAll(TAG_OR_COMMENT)) {
    const [whole, closing, tag, rest = ''] = match;
    textUpTo(match.index);
    read = match.index + whole.length;
    if (tag) (closing ? end : start)(tag.toLowerCase(), rest);
  }
  textUpTo(source.length);
  return root.children;
}
