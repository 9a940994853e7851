import type { CompositionNode, RequestRecord } from '@protocol';

export type Element = Extract<CompositionNode, { type: 'element' }>;

/** All elements of a tree, each before its children. */
export const elementsIn = (nodes: readonly CompositionNode[] = []): Element[] =>
  nodes.flatMap((node) => (node.type === 'element' ? [node, ...elementsIn(node.elements)] : []));

/** Whether the server lets the viewer change the request: its menu offers it then. */
export const canEdit = ({ statusDetails }: Pick<RequestRecord, 'statusDetails'>) =>
  elementsIn(statusDetails.elements).some(({ attributes }) => attributes?.icon === 'edit');
