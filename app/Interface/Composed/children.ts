import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';
import type { ComposedProps } from './types';

type Properties = ComposedProps & Record<string, unknown>;

/** A drawn element of a tree; its attributes can be read from its properties. */
export type ComposedElement = ReactElement<Properties>;

type Test = (props: Properties) => unknown;
type Tag = string | ((tag: string | undefined) => boolean);

/** The drawn children whose properties pass the test; with `keepOthers`, the texts too. */
export function childrenWith(children: ReactNode, test: Test): ComposedElement[];
export function childrenWith(children: ReactNode, test: Test, keepOthers: boolean): ReactNode[];
export function childrenWith(children: ReactNode, test: Test, keepOthers = false) {
  return Children.toArray(children).filter((child) =>
    isValidElement<Properties>(child) ? test(child.props) : keepOthers,
  );
}

/** The drawn children with that tag; with `keepOthers`, the texts too. */
export function elementsOf(children: ReactNode, tag: Tag): ComposedElement[];
export function elementsOf(children: ReactNode, tag: Tag, keepOthers: boolean): ReactNode[];
export function elementsOf(children: ReactNode, tag: Tag, keepOthers = false) {
  const test: Test = ({ _element }) => (typeof tag === 'string' ? _element === tag : tag(_element));
  return childrenWith(children, test, keepOthers);
}

export const childrenOfType = ({ children }: ComposedProps, type: unknown) =>
  childrenWith(children, () => true).filter((child) => child.type === type);

/** The element, if one of its children of that type does something when pressed. */
export function actionElement<Element extends ReactElement<ComposedProps>>(
  element: Element,
  type: unknown,
) {
  const acts = childrenOfType(element.props, type).some(({ props }) => props.modal || props.href);
  return acts ? element : undefined;
}
