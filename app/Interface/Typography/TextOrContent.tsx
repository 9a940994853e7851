import { Children } from 'react';
import { Typography, type TypographyProps } from './Typography';

/** For a slot that takes either: a text is set in the given look, anything else drawn as it is. */
export function TextOrContent({ children, ...look }: TypographyProps) {
  const parts = Children.toArray(children).filter((part) => part !== '');
  if (parts.length === 0) return null;
  const isText = parts.every((part) => typeof part === 'string' || typeof part === 'number');
  return isText ? <Typography {...look}>{children}</Typography> : children;
}
