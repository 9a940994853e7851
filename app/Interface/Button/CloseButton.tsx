/*
 * Draws a round close button whose defaults a caller can override, since the props are spread
 * after them, while a given style is laid over the circle. The slop of 6 on each side widens the
 * 32 circle's touch area to 44.
 */
import { StyleSheet } from 'react-native';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';

export function CloseButton({ style, ...props }: Omit<TouchablePushProps, 'children'>) {
  return (
    <TouchablePush
      variant="Secondary"
      scale={0.9}
      hitSlop={6}
      aria-label={__('system.close')}
      {...props}
      style={[styles.circle, style]}
    >
      <Icons.Close size={18} />
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
