import { StyleSheet } from 'react-native';
import type { TouchablePushProps } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';

/** What the radio button and the checkbox have in common. */
export interface MarkProps extends Omit<TouchablePushProps, 'variant' | 'children'> {
  value?: boolean | null;
  /** "Grey" suits a white ground. */
  variant?: 'Default' | 'Grey';
}

export function useRingColor(variant: MarkProps['variant']) {
  const { borderColor, greyBorderColor } = useTheme().radioButton;
  return variant === 'Grey' ? greyBorderColor : borderColor;
}

export const markStyles = StyleSheet.create({
  box: { width: 24, height: 24 },
  ring: { position: 'absolute', inset: 0, borderWidth: 2 },
  fill: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
