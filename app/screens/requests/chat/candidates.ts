import type { CompositionNode, RequestRecord } from '@protocol';

export interface ChatCandidate {
  userId: string;
  name: string;
  avatar?: string;
  isInChat: boolean;
  /** "dialog", "agreed" or "other", and its words. */
  kind: string;
  status: string;
}

type Element = Extract<CompositionNode, { type: 'element' }>;

const elementsIn = (nodes: readonly CompositionNode[] = []): Element[] =>
  nodes.flatMap((node) => (node.type === 'element' ? [node, ...elementsIn(node.elements)] : []));

const wordsIn = ({ elements = [] }: Element) =>
  elements.map((node) => (node.type === 'text' ? node.text : '')).join('');

/** Whom the server offers for the request's group chat. */
export function chatCandidates({ statusDetails }: Pick<RequestRecord, 'statusDetails'>) {
  const elements = elementsIn(statusDetails.elements);
  const modal = elements.find(
    ({ name, attributes }) => name === 'modal' && attributes?.id === 'RequestGroupChat',
  );
  return elementsIn(modal?.elements)
    .filter(({ name }) => name === 'option')
    .map((option): ChatCandidate => {
      const inside = elementsIn(option.elements);
      const user = inside.find(({ name }) => name === 'user')?.attributes;
      const heading = inside.find(({ name }) => name === 'heading');
      return {
        userId: String(option.attributes?.value ?? ''),
        name: String(user?.name ?? ''),
        avatar: user?.avatar ? String(user.avatar) : undefined,
        isInChat: option.attributes?.disabled !== undefined,
        kind: String(heading?.attributes?.class ?? ''),
        status: heading ? wordsIn(heading) : '',
      };
    });
}
