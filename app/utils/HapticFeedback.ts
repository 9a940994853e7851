/*
 * Plays short haptic signals: vibration patterns on Android, system taps on iOS and nothing
 * elsewhere. Each signal pairs both forms and goes through one shared debounce, so signals of
 * different kinds in quick succession also displace each other.
 */
import {
  impactAsync,
  ImpactFeedbackStyle as Impact,
  notificationAsync,
  NotificationFeedbackType as Notification,
  selectionAsync,
} from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

import { debounce } from './timing';

// iOS ignores durations and buzzes for 400 ms each time, so it gets the system's own taps.
const trigger = debounce(
  (pattern: number | number[], tap: () => Promise<void>) => {
    if (Platform.OS === 'android') Vibration.vibrate(pattern);
    // Nobody waits for the tap, so its failure is swallowed here rather than left as an unhandled
    // rejection.
    if (Platform.OS === 'ios') tap().catch(() => {});
  },
  50,
  { leading: true },
);

const notify = (type: Notification, pattern: number[]) =>
  trigger(pattern, () => notificationAsync(type));
const impact = (style: Impact, duration: number) => trigger(duration, () => impactAsync(style));

export const HapticFeedback = {
  notification: () => HapticFeedback.notificationSuccess(),
  // Patterns alternate pause and buzz in milliseconds: this one starts at once and buzzes twice
  // for 50, with 50 between.
  notificationSuccess: (): void => notify(Notification.Success, [0, 50, 50, 50]),
  notificationWarning: () => notify(Notification.Warning, [0, 70, 70, 70]),
  notificationError: () => notify(Notification.Error, [0, 100, 50, 100, 50, 100]),
  impact: () => HapticFeedback.impactHeavy(),
  impactLight: () => impact(Impact.Light, 20),
  impactMedium: () => impact(Impact.Medium, 40),
  impactHeavy: (): void => impact(Impact.Heavy, 60),
  selection: () => trigger(1, selectionAsync),
};
