export {
  actionElement,
  childrenOfType,
  childrenWith,
  elementsOf,
  type ComposedElement,
} from './children';
export { dispatchAction, type ActionElement } from './dispatchAction';
export { extractSheet, type SheetOption } from './extractSheet';
export { DefaultRenderer, InfoBox, NullRenderer } from './plainElements';
export { ModalPromptComponents } from './promptElements';
export { renderComposition, renderServerComposition, useServerComposition } from './render';
export { useStep } from './steps/useStep';
export type { ComposedProps, Renderers, Steps } from './types';
export { useModalAction, type ModalActionProps } from './useModalAction';
