/*
 * Plays a warning haptic and then shows a native alert, with each action turned into a button
 * styled by its variant. An action without a label gets a translated "cancel" or "confirm" text,
 * depending on that variant.
 */
import { NativeAlert } from '@/core/store';
import { __ } from '@/i18n';
import { HapticFeedback } from '@/utils';

const BUTTON_STYLES = { Action: 'default', Destructive: 'destructive', Cancel: 'cancel' } as const;

export interface ConfirmPromptAction {
  variant?: keyof typeof BUTTON_STYLES;
  label?: string;
  onPress?: () => unknown;
}

interface Question {
  title: string;
  body?: string;
  actions?: ConfirmPromptAction[];
}

/** Asks a question that only one of its buttons answers: a tap beside it does nothing. */
export function ConfirmPrompt({ title, body, actions = [] }: Question) {
  HapticFeedback.notificationWarning();
  NativeAlert.alert(
    title,
    body,
    actions.map(({ variant = 'Action', label, onPress }) => ({
      style: BUTTON_STYLES[variant],
      text: label ?? __(variant === 'Cancel' ? 'system.cancel' : 'system.confirm'),
      // The wrapper keeps the alert's own argument away from the handler, and an action without
      // `onPress` still gets a button that can be pressed.
      onPress: () => onPress?.(),
    })),
  );
}
