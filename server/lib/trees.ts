import type { CompositionNode, Locale, ServerComposition } from '@protocol';
import type { StoredUser } from '../store';
import type { Translated } from './language';
import { nameIn } from './people';

/** A text stands for itself, a list for its entries, and `condition && node` may leave one out. */
export type Child = CompositionNode | string | false | null | undefined | readonly Child[];

/** The app writes these itself. */
type Reserved = 'key' | 'children' | 'screens' | 'modal' | '_element' | 'modalName' | 'goToModal';

export type Attributes = Record<string, unknown> & Partial<Record<Reserved, never>>;

function nodesOf(child: Child): CompositionNode[] {
  if (!child) return [];
  if (typeof child === 'string') return [{ type: 'text', text: child }];
  return 'type' in child ? [child] : child.flatMap(nodesOf);
}

/** An element of a composed tree. What is false or unknown is left out: presence alone counts. */
export function el(
  name: string,
  attributes: Attributes = {},
  ...children: Child[]
): CompositionNode {
  const given = Object.entries(attributes).filter(
    ([, value]) => value !== undefined && value !== false,
  );
  return {
    type: 'element',
    name,
    attributes: Object.fromEntries(given),
    elements: nodesOf(children),
  };
}

export const tree = (root: CompositionNode): ServerComposition => ({ elements: [root] });

const cancelText: Translated = {
  en: 'Cancel',
  nb: 'Avbryt',
  sv: 'Avbryt',
  da: 'Annuller',
  de: 'Abbrechen',
};

/** The button that only closes a prompt or a step. */
export const cancel = (locale: Locale) =>
  el('action', { action: 'cancel', href: '#close' }, cancelText[locale]);

/** A person, whose page a press opens. */
export const person = (locale: Locale, user: StoredUser, ...children: Child[]) =>
  el(
    'user',
    { userId: user._id, name: nameIn(locale, user), avatar: user.avatar?.secure_url },
    children,
  );
