// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- the one place that uses it
import { Alert, Platform } from 'react-native';

import { screenClosed } from '@/core/base/screenClosed';

import type { AlertRecord } from './slices/popups';

const ANDROID_MAX_BUTTONS = 3;

/** Shows the platform's own alert, and says whether it has one that fits. */
export function showPlatformAlert(alert: AlertRecord): boolean {
  const { title, message, input, cancelable } = alert;
  const fitsAndroid = !input && alert.buttons.length <= ANDROID_MAX_BUTTONS;
  if (!(Platform.OS === 'ios' || (Platform.OS === 'android' && fitsAndroid))) return false;

  const buttons = alert.buttons.map(({ onPress, ...button }) => ({
    ...button,
    onPress(text: unknown) {
      screenClosed.emit();
      onPress?.(typeof text === 'string' ? text : '');
    },
  }));
  function onDismiss() {
    screenClosed.emit();
    alert.onDismiss?.();
  }
  if (input) {
    Alert.prompt(title, message, buttons, input.type, input.defaultValue, input.keyboardType);
  } else {
    Alert.alert(title, message, buttons, { cancelable, onDismiss });
  }
  return true;
}
