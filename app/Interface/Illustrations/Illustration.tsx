/*
 * Gathers the illustrations into one object, to be picked by name. Each drawing is wrapped once,
 * when the module loads, in a component that hands it to Picture; the components with state or
 * motion of their own are added as they are.
 */
import type { ComponentType } from 'react';
import { Cat } from './Cat';
import { Chat } from './Chat';
import { Confetti } from './Confetti';
import * as drawings from './drawings';
import type { Drawing } from './kit/shapes';
import { Picture } from './Picture';
import { RequestsSplit } from './RequestsSplit';
import type { IllustrationProps } from './SvgWrap';

export type IllustrationComponent = ComponentType<IllustrationProps>;

function still(name: string, drawing: Drawing) {
  const Still = (props: IllustrationProps) => <Picture drawing={drawing} {...props} />;
  // Table rows tell illustrations from other children by this name, also in a minified build.
  Still.displayName = `Illustration.${name}`;
  return Still;
}

const stills = Object.fromEntries(
  Object.entries(drawings).map(([name, drawing]) => [name, still(name, drawing)]),
) as Record<keyof typeof drawings, ReturnType<typeof still>>;

/**
 * The drawings are spread first, so a component listed after them wins if a drawing has the same
 * name.
 */
export const Illustration = { ...stills, Cat, Chat, Confetti, RequestsSplit };
