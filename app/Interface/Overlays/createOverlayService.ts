import { CommonActions, StackActions } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import {
  isClosing,
  navigationRef,
  type NavigationHandle,
  type RouteName,
  type RouteParams,
} from '@/navigation';

interface Options {
  /** For how many ms after an opening another is taken for a double tap, and dropped. */
  guard?: number;
  /** Routes that this service steers besides its own. */
  alsoSteers?: RouteName[];
}

const rootRoutes = () => (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
const frontRoute = () => rootRoutes().at(-1);

/** Opens an overlay as a route of the root stack, and steers it through that route's parameters. */
export function createOverlayService<Name extends RouteName>(
  name: Name,
  { guard = 200, alsoSteers = [] }: Options = {},
) {
  type Params = RouteParams<Name>;
  const names: string[] = [name, ...alsoSteers];
  let isGuarded = false;

  /** The topmost overlay of this kind, whatever may lie over it. */
  const shown = () => rootRoutes().findLast((route) => names.includes(route.name));

  function update(params: object) {
    const route = shown();
    if (route) navigationRef.dispatch({ ...CommonActions.setParams(params), source: route.key });
    return !!route;
  }

  return {
    open(params: Params & object, navigation?: NavigationHandle) {
      if (isGuarded || !(navigation || navigationRef.isReady())) return;
      Keyboard.dismiss();
      // An overlay in front takes the new content, unless it is already on its way out.
      const front = frontRoute();
      const go = front && isClosing(front) ? StackActions.push : CommonActions.navigate;
      (navigation ?? navigationRef).dispatch(go(name, params));
      isGuarded = true;
      setTimeout(() => (isGuarded = false), guard);
    },

    isInFront: () => names.includes(frontRoute()?.name ?? ''),

    /** Of several requests the first holds, so that a double tap acts once. */
    close(callback?: () => void) {
      const route = shown();
      if (route && !isClosing(route)) update({ close: true, callback });
    },

    setParams(params: Partial<Params>, after?: () => void) {
      if (update(params)) after?.();
    },

    getParam: <Key extends keyof Params>(key: Key) =>
      (shown()?.params as Params | undefined)?.[key],
  };
}
