import {
  useNavigation,
  useRoute,
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import { Drawer } from '@/Interface/Overlays';
import { getDataProps } from '@/utils';
import { runElement } from './dispatchAction';
import type { ComposedProps } from './types';
import { useRunningAction } from './useRunningAction';

export interface ModalActionProps extends ComposedProps {
  /** Its name in `ModalPrompt.setProcessing`. */
  index?: number | string;
  skipModal?: boolean;
  /** Runs in place of the element's own action. */
  onPress?: () => void;
}

interface HostParams extends Record<string, unknown> {
  isFullscreenModal?: boolean;
  processing?: Record<string, boolean>;
}

/**
 * What a press on an element of a tree does; give it all of the element's properties.
 * `processingState` is true while the action runs, `processed` once it has been carried out.
 */
export function useModalAction(props: ModalActionProps) {
  const { index, href, modal, screens, goToModal, skipModal, onPress } = props;
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const route = useRoute<RouteProp<{ Host: HostParams | undefined }>>();
  const { isFullscreenModal, processing, ...routeParams } = route.params ?? {};
  const isMarked = index !== undefined && processing?.[index];

  return useRunningAction(({ onStart, onFinish }) => {
    if (isFullscreenModal && goToModal)
      return navigation.navigate(goToModal, { hasPrevious: true });
    if (typeof onPress === 'function') return onPress();

    Drawer.close(() =>
      runElement({
        href,
        modal,
        screens,
        goToModal,
        params: { ...getDataProps(props), ...(skipModal && { skipModal }) },
        routeParams,
        // A prompt has gone by now.
        close: () => isFullscreenModal && navigation.goBack(),
        onStart() {
          Drawer.lock();
          onStart();
        },
        onFinish(result, carriedOut) {
          Drawer.unlock();
          onFinish(result, carriedOut);
        },
      }),
    );
  }, isMarked);
}
