/*
 * Reads the candidates for a group chat out of the tree of elements in a request's statusDetails.
 * The modal with the id 'RequestGroupChat' holds options elements, which become titled groups, and
 * the option elements in them become people, in the server's order.
 */
import type { RequestRecord } from '@protocol';

import { type Element, elementsIn } from '../elements';

export interface ChatCandidate {
  userId: string;
  name: string;
  avatar?: string;
  isInChat: boolean;
  /** "dialog", "agreed" or "other", and its words. */
  kind: string;
  status: string;
}

/**
 * Takes only the texts directly inside the element; words nested deeper are left out.
 */
const wordsIn = ({ elements = [] }: Element) =>
  elements.map((node) => (node.type === 'text' ? node.text : '')).join('');

/**
 * The presence of the disabled attribute, whatever its value, marks a person as already in the
 * chat. Missing attributes become empty strings, except for the avatar, which stays undefined.
 */
function candidateOf(option: Element): ChatCandidate {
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
}

/** Whom the server offers for the request's group chat, under a title each. */
export function chatCandidates({ statusDetails }: Pick<RequestRecord, 'statusDetails'>) {
  const modal = elementsIn(statusDetails.elements).find(
    ({ name, attributes }) => name === 'modal' && attributes?.id === 'RequestGroupChat',
  );
  return elementsIn(modal?.elements)
    .filter(({ name }) => name === 'options')
    .map(({ attributes, elements }) => ({
      title: String(attributes?.title ?? ''),
      people: elementsIn(elements)
        .filter(({ name }) => name === 'option')
        .map(candidateOf),
    }));
}
