import type { ReactNode } from 'react';
import type { FullscreenModalParams } from '@/Interface/Overlays';

/** The full-screen steps of a tree, by name. */
export type Steps = NonNullable<FullscreenModalParams['screens']>;

/** What the component of every element is given, beside the element's attributes. */
export interface ComposedProps {
  /** The tag. */
  _element?: string;
  children?: ReactNode;
  /** The link that it runs. */
  href?: string;
  /** The drawn content of the prompt that it opens. */
  modal?: ReactNode;
  /** The step that it opens. */
  goToModal?: string;
  /** Absent inside a step. */
  screens?: Steps;
}

/** Components by tag. Each declares the attributes that it reads. */
export type Renderers = Record<string, ((props: never) => ReactNode) | undefined>;
