import { StyleSheet } from 'react-native';
import type { TouchablePushProps } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { withAlpha } from '@/utils';

/** What the radio button and the checkbox have in common. */
export interface MarkProps extends Omit<TouchablePushProps, 'variant' | 'children'> {
  value?: boolean | null;
  /** "Grey" suits a white ground. */
  variant?: 'Default' | 'Grey';
}

export function useRingColor(variant: MarkProps['variant']) {
  const { name, radioButton, typography } = useTheme();
  // The dark theme's own colours for them hardly differ from the ground.
  if (name === 'dark') return withAlpha(typography.SecondaryGrey, 0.6);
  return variant === 'Grey' ? radioButton.greyBorderColor : radioButton.borderColor;
}

export const markStyles = StyleSheet.create({
  box: { width: 24, height: 24 },
  ring: { position: 'absolute', inset: 0, borderWidth: 2 },
  fill: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
