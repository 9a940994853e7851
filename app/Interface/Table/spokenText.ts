import { Children, isValidElement, type ReactNode } from 'react';

const wordsOf = (node: ReactNode): string[] =>
  Children.toArray(node).flatMap((child) =>
    isValidElement<{ children?: ReactNode }>(child) ? wordsOf(child.props.children) : String(child),
  );

/** The words of a row's caption, as the name of the control beside it. */
export const spokenText = (caption: ReactNode) => wordsOf(caption).join(' ') || undefined;
