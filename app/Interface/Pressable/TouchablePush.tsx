import { useState, type ReactNode, type Ref } from 'react';
import { View, type PressableProps, type ViewProps } from 'react-native';
import { useTheme, type Theme } from '@/Interface/Theme';
import { PushArea } from './PushArea';
import { useStrayTaps } from './useStrayTaps';

export type PressableVariant = keyof Theme['pressable'] | 'Transparent';

type Handlers = 'onPress' | 'onLongPress' | 'onPressIn' | 'onPressOut' | 'delayLongPress';

export interface TouchablePushProps
  extends Omit<ViewProps, 'accessibilityRole'>, Pick<PressableProps, Handlers> {
  ref?: Ref<View>;
  children?: ReactNode;
  /** The background at rest, while pressed and when disabled. */
  variant?: PressableVariant;
  /** The background while pressed, in place of the variant's. */
  customActiveColor?: string;
  /** What it shrinks to while pressed; 1 keeps its size. */
  scale?: number;
  disabled?: boolean;
  /** Busy: it keeps its look and the keyboard's focus, but takes no press. */
  processing?: boolean;
}

/** What every control is pressed through. Without a handler it is only a coloured box. */
export function TouchablePush({
  variant = 'Transparent',
  customActiveColor,
  scale = 0.96,
  disabled = false,
  processing = false,
  onPress,
  onLongPress,
  onPressIn,
  onPressOut,
  delayLongPress,
  style,
  ...props
}: TouchablePushProps) {
  const { pressable } = useTheme();
  const [held, setHeld] = useState(false);
  const isStray = useStrayTaps(props['aria-label']);

  const colors = variant === 'Transparent' ? undefined : pressable[variant];
  const surface = colors && { backgroundColor: disabled ? colors.disabled : colors.normal };
  if (!onPress && !onLongPress && !disabled && !processing) {
    // A browser lets the keyboard into whatever has a control's role.
    const role = props['aria-hidden'] ? undefined : props.role;
    return <View {...props} role={role} style={[surface, style]} />;
  }

  const takesPresses = !disabled && !processing;
  const pressed = held && takesPresses;
  const activeColor = customActiveColor ?? colors?.active;

  return (
    <PushArea
      role="button"
      aria-busy={processing || undefined}
      {...props}
      disabled={disabled || undefined}
      delayLongPress={delayLongPress}
      onPress={
        takesPresses && onPress ? (event) => void (isStray(event) || onPress(event)) : undefined
      }
      onLongPress={takesPresses ? onLongPress : undefined}
      onPressIn={(event) => {
        setHeld(true);
        if (takesPresses) onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setHeld(false);
        onPressOut?.(event);
      }}
      style={[
        surface,
        style,
        pressed && { transform: [{ scale }] },
        pressed && !!activeColor && { backgroundColor: activeColor },
      ]}
    />
  );
}
