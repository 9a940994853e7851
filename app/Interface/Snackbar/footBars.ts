import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useId, useSyncExternalStore } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { createEmitter } from '@/core/base/createEmitter';
import { getFocusedRoutes, navigationRef } from '@/navigation';

interface FootBar {
  routeKey: string | undefined;
  height: number;
}

const bars = new Map<string, FootBar>();
const changed = createEmitter();

/**
 * For a bar that stays at the foot of its screen or drawer: snackbars stand above it. Gives the bar's
 * `onLayout`. `below` is the room between the bar and the edge.
 */
export function useFootBar(below = 0) {
  const id = useId();
  const routeKey = use(NavigationRouteContext)?.key;

  useEffect(
    () => () => {
      bars.delete(id);
      changed.emit();
    },
    [id],
  );

  return ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    bars.set(id, { routeKey, height: layout.height && layout.height + below });
    changed.emit();
  };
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
