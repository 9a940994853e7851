import { id } from '@/core/base/id';
import { screenClosed } from '@/core/base/screenClosed';

import { appStore } from './appStore';
import { useSelector } from './hooks';
import { showPlatformAlert } from './platformAlert';
import { type AlertButton, type AlertOptions, type AlertRecord, alerts } from './slices/popups';

type Input = NonNullable<AlertRecord['input']>;

function show(alert: Omit<AlertRecord, 'key'>) {
  const keyed = { ...alert, key: id() };
  if (!showPlatformAlert(keyed)) appStore.dispatch(alerts.actions.add(keyed));
}

/** Takes an alert out of the queue, and says whether it was still there. */
function close({ key }: AlertRecord) {
  const wasOpen = appStore.getState().alerts.some((alert) => alert.key === key);
  if (wasOpen) screenClosed.emit();
  appStore.dispatch(alerts.actions.remove(key));
  return wasOpen;
}

/** Every confirmation and text prompt: the platform's own if it has one, else drawn by the app. */
export const NativeAlert = {
  alert(title: string, message?: string, buttons: AlertButton[] = [], options?: AlertOptions) {
    show({ title, message, buttons: buttons.length ? buttons : [{ text: 'OK' }], ...options });
  },

  prompt(
    title: string,
    message: string | undefined,
    buttons: AlertButton[],
    type: Input['type'] = 'plain-text',
    defaultValue = '',
    keyboardType?: Input['keyboardType'],
    options?: AlertOptions,
  ) {
    show({ title, message, buttons, input: { type, defaultValue, keyboardType }, ...options });
  },
};

/** For the host that draws alerts: the one whose turn it is, and the two ways to end it. */
export const AlertQueue = {
  answer(alert: AlertRecord, button: AlertButton, text = '') {
    if (close(alert)) button.onPress?.(text);
  },
  dismiss(alert: AlertRecord) {
    if (alert.cancelable && close(alert)) alert.onDismiss?.();
  },
};

export const useAlertRecord = () => useSelector((state) => state.alerts[0]);
