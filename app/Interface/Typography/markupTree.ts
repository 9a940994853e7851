import type { HtmlElement, HtmlNode } from './html';

const BLOCK_TAG = /^(blockquote|div|h[1-6]|hr|li|ol|p|ul)$/;

export const isElement = (node: HtmlNode | undefined): node is HtmlElement =>
  typeof node === 'object';

/** Whether the node takes lines of its own. A link never does, so that it can be pressed. */
export function isBlock(node: HtmlNode): boolean {
  if (!isElement(node) || node.tag === 'a') return false;
  return BLOCK_TAG.test(node.tag) || node.children.some(isBlock);
}

/** Drops the white space around a paragraph, and a last line break, which starts no new line. */
function trim(nodes: HtmlNode[]): HtmlNode[] {
  const trimmed = nodes
    .map((node, index) => {
      if (isElement(node)) return node;
      const text = index === 0 ? node.trimStart() : node;
      return index === nodes.length - 1 ? text.trimEnd() : text;
    })
    .filter(Boolean);
  const last = trimmed.at(-1);
  return isElement(last) && last.tag === 'br' ? [...trimmed.slice(0, -1), '\u200b'] : trimmed;
}

/** The nodes as a column: each block on its own, and what runs between them as a paragraph. */
export function toColumn(nodes: HtmlNode[]): (HtmlElement | HtmlNode[])[] {
  const column: (HtmlElement | HtmlNode[])[] = [];
  for (const node of nodes) {
    const last = column.at(-1);
    if (isElement(node) && isBlock(node)) column.push(node);
    else if (Array.isArray(last)) last.push(node);
    else column.push([node]);
  }
  return column
    .map((piece) => (Array.isArray(piece) ? trim(piece) : piece))
    .filter((piece) => !Array.isArray(piece) || piece.length > 0);
}
