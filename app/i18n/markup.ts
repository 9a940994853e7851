import { __ } from './Localization';
import type { TextKey } from './tables';

declare const safe: unique symbol;

/** A text whose tags are all meant as tags. Only the functions of this file make one. */
export type Markup = string & { readonly [safe]: true };

type MarkupValue = Markup | number;

const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Makes any text, such as a name, safe to stand in a marked-up one, attributes included. */
export function escapeMarkup(text: string | null | undefined): Markup {
  return (text ?? '').replace(/[&<>"']/g, (character) => entities[character] ?? '') as Markup;
}

/** `__` for a text that is shown as markup: a parameter that was not escaped doesn't compile. */
export function __markup(key: TextKey, params?: Readonly<Record<string, MarkupValue>>): Markup {
  return __(key, params) as Markup;
}

/** Markup written in code: markup`<a href="#author">${escapeMarkup(name)}</a>` */
export function markup(literals: TemplateStringsArray, ...values: MarkupValue[]): Markup {
  return literals.map((literal, index) => literal + (values[index] ?? '')).join('') as Markup;
}

export function joinMarkup(parts: readonly Markup[], separator: string): Markup {
  return parts.join(escapeMarkup(separator)) as Markup;
}

/** For a whole text that the server keeps formatted, such as a post or terms. Never for a name. */
export function serverMarkup(formatted: string | null | undefined): Markup {
  return (formatted ?? '') as Markup;
}
