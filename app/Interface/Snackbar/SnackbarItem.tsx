/*
 * Draws one snackbar, with its message cut at five lines and a close button, in the theme's
 * colours for the variant. It keeps no state and no timer: a tap on the row or on the button calls
 * `onDismiss`, and the owner decides what follows.
 */
import { StyleSheet } from 'react-native';
import type { SnackbarVariant } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

interface SnackbarItemProps {
  variant?: SnackbarVariant;
  /**
   * Repeated taps call it again, so it has to bear more than one call.
   */
  onDismiss: () => void;
  children: string;
}

export function SnackbarItem({ variant = 'Success', onDismiss, children }: SnackbarItemProps) {
  // The theme needs an entry for each variant, since taking colours from a missing one throws.
  const { backgroundColor, textColor } = useTheme().snackbar[variant];
  return (
    // The whole row takes a tap; the keyboard and screen readers get the message and one button.
    <TouchablePush
      testID={`Snackbar-${variant}`}
      role={variant === 'Error' ? 'alert' : 'none'}
      accessible={false}
      tabIndex={-1}
      scale={0.98}
      onPress={onDismiss}
      style={[styles.row, { backgroundColor }]}
    >
      <Typography
        testID={`Snackbar-${variant}-Body`}
        variant="DescriptionBold"
        customColor={textColor}
        numberOfLines={5}
        style={styles.body}
      >
        {children}
      </Typography>
      <TouchablePush scale={0.9} hitSlop={8} aria-label={__('system.close')} onPress={onDismiss}>
        <Icons.Close size={24} color={textColor} />
      </TouchablePush>
    </TouchablePush>
  );
}

/**
 * `body` takes the room the button leaves, and the row grows past its least height with the lines.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 40,
    paddingVertical: 10,
    paddingLeft: 16,
    paddingRight: 12,
    borderRadius: 8,
  },
  body: { flex: 1 },
});
