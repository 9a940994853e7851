import { useEffect, useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus, BackHandler, Platform } from 'react-native';

import { stableAppStateChange } from '@/utils';

import { useStableCallback } from './lifecycle';

export function useAppState(): AppStateStatus {
  return useSyncExternalStore(stableAppStateChange, () => AppState.currentState);
}

/**
 * Hears Android's back button. The handler answers true when it has dealt with the press. Who came
 * last is asked first: whenever `rival` changes, the handler comes anew.
 */
export function useBackHandler(handler: () => boolean, rival?: string): void {
  const onPress = useStableCallback(handler);
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const listener = BackHandler.addEventListener('hardwareBackPress', onPress);
    return () => listener.remove();
  }, [onPress, rival]);
}
