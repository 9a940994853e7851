import type { CompositionNode } from '@protocol';

import { isRecord } from './records';

export type CompositionElement = Extract<CompositionNode, { type: 'element' }>;

/** The "data." attributes of an element under their own names: "data.groupId" as `groupId`. */
export function getDataProps(props: object): Record<string, unknown> {
  const data = Object.entries(props).filter(([name]) => name.includes('data.'));
  return Object.fromEntries(data.map(([name, value]) => [name.replace('data.', ''), value]));
}

const isFullModal = (node: CompositionNode): node is CompositionElement =>
  node?.type === 'element' && node.name === 'modal' && Boolean(node.attributes?.full);

let modalCount = 0;

/**
 * Names the full-screen modals of a tree (`modalName`) and points their holders at them
 * (`goToModal`). It works on a copy, since trees that come from the store are frozen.
 */
export function prepareModals<Tree>(tree: Tree) {
  const modals: CompositionElement[] = [];
  const screens: Record<string, CompositionElement> = {};

  function liftModalOf(holder: Partial<CompositionElement>) {
    const modal = Array.isArray(holder.elements) && holder.elements.find(isFullModal);
    if (!modal) return;
    const name = String(modal.attributes?.id || `Modal${++modalCount}`);
    modal.attributes = { ...modal.attributes, modalName: name };
    holder.attributes = { ...holder.attributes, goToModal: name };
    modals.push(modal);
    screens[name] = modal;
  }

  function walk(value: unknown) {
    if (isRecord(value)) liftModalOf(value);
    if (isRecord(value) || Array.isArray(value)) Object.values(value).forEach(walk);
  }

  const componentTree = deepCopy(tree);
  walk(componentTree);
  return { modals, screens, componentTree };
}

function deepCopy<T>(value: T): T;
function deepCopy(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(deepCopy);
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, deepCopy(field)]));
}

function holdsText(node: CompositionNode, text: string, levels: number): boolean {
  if (node.type === 'text') return node.text === text;
  return levels > 0 && (node.elements ?? []).some((child) => holdsText(child, text, levels - 1));
}

interface ActionCriteria {
  name?: string;
  icon?: string;
  type?: string;
  hrefPattern?: RegExp;
  /** Looked for among the element's children and grandchildren. */
  text?: string;
}

/** The elements of the list itself that meet all the given criteria. */
export function findActionElements(
  nodes: readonly CompositionNode[] | null | undefined,
  { name, icon, type, hrefPattern, text }: ActionCriteria = {},
): CompositionElement[] {
  return (nodes ?? []).filter(
    (node): node is CompositionElement =>
      node.type === 'element' &&
      (!name || node.name === name) &&
      (!icon || node.attributes?.icon === icon) &&
      (!type || node.attributes?.type === type) &&
      (!hrefPattern || String(node.attributes?.href ?? '').search(hrefPattern) >= 0) &&
      (!text || holdsText(node, text, 2)),
  );
}
