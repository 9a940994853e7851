/*
 * Searches the nodes depth first for a `sheet` and turns its child elements into options, without
 * drawing anything. No tree, or no sheet in it, gives an empty list.
 */
import type { CompositionNode, ServerComposition } from '@protocol';
import type { CompositionElement } from '@/utils';

export interface SheetOption extends Record<string, unknown> {
  /**
   * The entry's text if that is its very first child. Attributes are laid over it, so one named
   * `label` wins.
   */
  label?: string;
  href?: string;
  mode?: string;
}

function findSheet(nodes: readonly CompositionNode[] = []): CompositionElement | undefined {
  for (const node of nodes) {
    if (node.type !== 'element') continue;
    const sheet = node.name === 'sheet' ? node : findSheet(node.elements);
    if (sheet) return sheet;
  }
  return undefined;
}

/** The entries of a tree's first menu. */
export function extractSheet(tree?: Partial<ServerComposition> | CompositionNode[] | null) {
  const entries = findSheet(Array.isArray(tree) ? tree : tree?.elements)?.elements ?? [];
  return entries
    .filter((entry) => entry.type === 'element')
    .map(({ attributes, elements: [first] = [] }): SheetOption => ({
      label: first?.type === 'text' ? first.text : undefined,
      ...attributes,
    }));
}
