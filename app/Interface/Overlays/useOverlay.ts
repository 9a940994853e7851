import { StackActions, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';
import { useBackQuestion, type ScreenProps } from '@/navigation';
import type { ClosingParams, DrawerParams } from './params';

/** Lets the screen beneath come back to life before the callback opens something over it. */
const CALLBACK_DELAY = 100;

/** The parameters of the overlay that the caller is drawn in, and the way to close it. */
export function useOverlay() {
  const navigation = useNavigation<ScreenProps<'Drawer'>['navigation']>();
  const { key, params } = useRoute<RouteProp<{ Overlay: DrawerParams }>>();

  return {
    params,
    close(change?: Pick<ClosingParams, 'callback'>) {
      if (!params.close) navigation.setParams({ close: true, ...change });
    },
    /** Takes out this very route, even where another has been opened over it. */
    leave() {
      navigation.dispatch({
        ...StackActions.pop(),
        source: key,
        target: navigation.getState().key,
      });
    },
  };
}

const stay = () => undefined;

/** Once `isClosing` is set: waits for the overlay to animate out, leaves, and runs the callback. */
export function useOverlayExit(isClosing: boolean, duration: number) {
  const { params, leave } = useOverlay();

  const exit = useEffectEvent(() => {
    // `onPress={Drawer.close}` hands on the press event.
    const callback = typeof params.callback === 'function' ? params.callback : undefined;
    let hasLeft = false;
    const timer = setTimeout(() => {
      hasLeft = true;
      leave();
      if (callback) setTimeout(callback, CALLBACK_DELAY);
    }, duration);

    return () => {
      clearTimeout(timer);
      // Something else took the route away meanwhile, but the person has chosen.
      if (!hasLeft && callback) setTimeout(callback, CALLBACK_DELAY);
    };
  });

  useEffect(() => {
    if (!isClosing) return;
    Keyboard.dismiss();
    return exit();
  }, [isClosing]);

  useBackQuestion(!!params.lock, stay);

  // The system's Back takes the route away without any closing. That is a dismissal too.
  const navigation = useNavigation();
  const { callback } = params;
  useEffect(() => {
    if (isClosing || !callback) return;
    return navigation.addListener('beforeRemove', (event) => {
      setTimeout(() => event.defaultPrevented || callback(), CALLBACK_DELAY);
    });
  }, [navigation, isClosing, callback]);
}
