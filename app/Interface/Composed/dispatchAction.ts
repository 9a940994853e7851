import { FullscreenModal, ModalPrompt } from '@/Interface/Overlays';
import { debounce } from '@/utils';
import { ActionDispatcher, type DispatchRequest } from './ActionDispatcher';
import type { ComposedProps } from './types';

export type ActionElement = DispatchRequest & Pick<ComposedProps, 'modal' | 'goToModal'>;

const DOUBLE_TAP = 600;

/** Opens an element's step, else runs its link, else opens its prompt. */
export function runElement({ modal, goToModal, ...request }: ActionElement) {
  const { screens, params, href } = request;
  if (screens && goToModal) FullscreenModal.show({ screens, initialRouteName: goToModal, params });
  else if (href) ActionDispatcher.dispatch(request);
  else if (modal && !params?.skipModal) ModalPrompt.show(modal);
}

/** The press handler of an element. Of a burst of presses only the first counts. */
export const dispatchAction = (element: ActionElement): (() => void) =>
  debounce(() => runElement(element), DOUBLE_TAP, { leading: true, trailing: false });
