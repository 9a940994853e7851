import { isFormatted } from '@protocol/markup';
import { findLinks, parseHtml, type HtmlNode } from '@/Interface/Typography';
import { External } from '@/navigation';

const isBlank = (node: HtmlNode): boolean =>
  typeof node === 'string' ? !node.trim() : node.children.every(isBlank);

/** Whether a formatted text shows anything. */
export const hasWords = (html: string) => !parseHtml(html).every(isBlank);

/** A line break at the end of a list item would leave an empty line. */
function withoutLastBreak(nodes: HtmlNode[]) {
  const last = nodes.findLastIndex((node) => typeof node !== 'string' || node.trim());
  const node = nodes[last];
  return typeof node === 'object' && node.tag === 'br' ? nodes.slice(0, last) : nodes;
}

/** Makes links of the addresses and phone numbers that stand outside tags and links. */
export function linkAndTidy(nodes: HtmlNode[]): HtmlNode[] {
  return nodes.flatMap<HtmlNode>((node) => {
    if (typeof node === 'string') {
      return findLinks(node.replace(/\u00a0/g, ' ')).map(({ text, link }) =>
        link && link.kind !== 'email'
          ? { tag: 'a', attributes: { href: link.address }, children: [text] }
          : text,
      );
    }
    if (node.tag === 'a') return node;
    const children = node.tag === 'li' ? withoutLastBreak(node.children) : node.children;
    return { ...node, children: linkAndTidy(children) };
  });
}

export function handleLinkPress(address: string) {
  if (/^(https?:|tel:|tuvo:|www\.)/i.test(address)) External.url(address);
}

const ENDS_A_LINE = /^(br|p|div|li|h\d|blockquote)$/;

function wordsOf(node: HtmlNode): string {
  if (typeof node === 'string') return node;
  return node.children.map(wordsOf).join('') + (ENDS_A_LINE.test(node.tag) ? '\n' : '');
}

/** A text without its formatting, for a preview. */
export const plainText = (text: string) =>
  isFormatted(text) ? parseHtml(text).map(wordsOf).join('') : text;

/** The same on one line. */
export const textPreview = (text: string) => plainText(text).replace(/\s+/g, ' ').trim();
