// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- the one place that uses it
import { Alert, Platform } from 'react-native';

import type { AlertRequest } from './slices/requests';

const ANDROID_MAX_BUTTONS = 3;

/** Shows the platform's own alert, and says whether it has one that fits. */
export function showPlatformAlert(request: AlertRequest): boolean {
  const { title, message, input, cancelable, onDismiss } = request;
  const fitsAndroid = !input && request.buttons.length <= ANDROID_MAX_BUTTONS;
  if (!(Platform.OS === 'ios' || (Platform.OS === 'android' && fitsAndroid))) return false;

  const buttons = request.buttons.map(({ onPress, ...button }) => ({
    ...button,
    onPress: (text: unknown) => onPress?.(typeof text === 'string' ? text : ''),
  }));
  if (input) {
    Alert.prompt(title, message, buttons, input.type, input.defaultValue, input.keyboardType);
  } else {
    Alert.alert(title, message, buttons, { cancelable, onDismiss });
  }
  return true;
}
