import { useRef, useState } from 'react';
import type { TouchablePushProps } from '@/Interface/Pressable';

interface Colors {
  background: string;
  foreground: string;
  outline?: string;
}

export type ColorScheme = Record<'default' | 'active' | 'disabled', Colors>;

export interface SchemeProps extends Omit<TouchablePushProps, 'variant' | 'scale'> {
  /** The name of one of the theme's schemes, such as "primary-inv". */
  type?: string;
  customColorScheme?: ColorScheme;
}

/** The scheme that a type such as "primary-inv" names. */
export const findScheme = (
  schemes: Record<string, ColorScheme>,
  type = '',
): ColorScheme | undefined =>
  schemes[type.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase())];

/** The colours of an older control in its present state, and the properties that track it. */
export function useSchemePress(
  scheme: ColorScheme,
  { disabled, processing, onPressIn, onPressOut }: SchemeProps,
) {
  const [isHeld, setIsHeld] = useState(false);
  // A quick tap ends before it is drawn.
  const hasBegun = useRef(false);
  const pressProps: TouchablePushProps = {
    hitSlop: 7.5,
    onPressIn(event) {
      hasBegun.current = true;
      setIsHeld(true);
      onPressIn?.(event);
    },
    onPressOut(event) {
      setIsHeld(false);
      if (hasBegun.current) onPressOut?.(event);
      hasBegun.current = false;
    },
  };
  const isPressed = isHeld && !processing;
  return {
    colors: scheme[disabled ? 'disabled' : isPressed ? 'active' : 'default'],
    isPressed,
    pressProps,
  };
}
