import { getCalendars } from 'expo-localization';
import { AppState, type AppStateStatus, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** A browser takes the Android value, as it does throughout the app. */
export function platform<Ios, Android>(ios: Ios, android: Android): Ios | Android {
  return Platform.OS === 'ios' ? ios : android;
}

export function getBottomSpace(): number {
  return initialWindowMetrics?.insets.bottom ?? 0;
}

export function getStatusBarHeight(): number {
  return initialWindowMetrics?.insets.top ?? StatusBar.currentHeight ?? 0;
}

/** An iPhone with a notch and a home indicator. */
export function isIphoneX(): boolean {
  return Platform.OS === 'ios' && !Platform.isPad && getBottomSpace() > 0;
}

/** Tells `listener` the app's state now and at every change, until the result is called. */
export function stableAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  listener(AppState.currentState);
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** The zone of the device's clocks, as in "Europe/Oslo"; "" when it does not say. */
export const timeZone = () => getCalendars()[0]?.timeZone ?? '';
