/*
 * Draws a coloured border over a field to show focus or an error. It stays mounted and changes
 * only opacity and colour, which lets both fade over 150 milliseconds.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTheme } from '@/Interface/Theme';

interface FormItemInputOutlineProps {
  variant?: 'Focused' | 'Error';
  visible?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Lies over its parent, so that a field keeps its size when the outline comes and goes. */
export function FormItemInputOutline({
  variant = 'Focused',
  visible,
  style,
}: FormItemInputOutlineProps) {
  const { outline } = useTheme().form;
  return (
    <Animated.View
      style={[
        styles.outline,
        style,
        {
          opacity: visible ? 1 : 0,
          borderColor: outline[variant],
          transitionProperty: ['opacity', 'borderColor'],
          transitionDuration: 150,
        },
      ]}
    />
  );
}

/**
 * Covers the whole parent, so pointerEvents must be none for touches to reach the field beneath.
 */
const styles = StyleSheet.create({
  outline: {
    position: 'absolute',
    inset: 0,
    borderRadius: 12,
    borderWidth: 1.5,
    pointerEvents: 'none',
  },
});
