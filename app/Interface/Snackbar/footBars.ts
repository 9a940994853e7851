import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useId, useRef, useSyncExternalStore } from 'react';
import { useWindowDimensions, type LayoutChangeEvent, type View } from 'react-native';
import { createEmitter } from '@/core/base/createEmitter';
import { useSelector } from '@/core/store';
import { getFocusedRoutes, navigationRef } from '@/navigation';

interface FootBar {
  routeKey: string | undefined;
  height: number;
}

const bars = new Map<string, FootBar>();
const changed = createEmitter();

/** Gives what tells how high the foot of a screen or drawer is taken. */
function useFoot() {
  const id = useId();
  const routeKey = use(NavigationRouteContext)?.key;

  useEffect(
    () => () => {
      bars.delete(id);
      changed.emit();
    },
    [id],
  );

  return (height: number) => {
    bars.set(id, { routeKey, height });
    changed.emit();
  };
}

/**
 * For a bar that stays at the foot of its screen or drawer: snackbars stand above it. Gives the bar's
 * `onLayout`. `below` is the room between the bar and the edge.
 */
export function useFootBar(below = 0) {
  const take = useFoot();
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    take(layout.height && layout.height + below);
}

/** The same for the button that ends a form, wherever the form has it stand. Gives the button's `ref`. */
export function useFootButton(isShown = true) {
  const button = useRef<View>(null);
  const { height } = useWindowDimensions();
  const take = useEffectEvent(useFoot());
  const isNeeded = useSelector(({ snackbar }) => snackbar.length > 0) && isShown;

  useEffect(() => {
    if (isNeeded) button.current?.measureInWindow((_x, y) => take(Math.max(0, height - y)));
    else take(0);
  }, [isNeeded, height]);
  return button;
}

function subscribe(listener: () => void) {
  const stops = [changed.subscribe(listener), navigationRef.addListener('state', listener)];
  return () => stops.forEach((stop) => stop());
}

function heightInFront() {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const inFront = getFocusedRoutes(state).map(({ key }) => key);
  const heights = Array.from(bars.values(), ({ routeKey, height }) =>
    inFront.includes(routeKey) ? height : 0,
  );
  return Math.max(0, ...heights);
}

/** The height of what stands at the foot of the screen in front. */
export const useFootBarHeight = () => useSyncExternalStore(subscribe, heightInFront);
