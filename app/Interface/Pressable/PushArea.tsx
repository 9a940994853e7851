import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';

export interface PushAreaProps extends Omit<PressableProps, 'style' | 'children'> {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  'aria-pressed'?: boolean;
  'aria-current'?: boolean | 'date';
  children?: ReactNode;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

const easeScale = {
  transform: [{ scale: 1 }],
  transitionProperty: 'transform',
  transitionDuration: 120,
  transitionTimingFunction: 'ease-out',
} as const;

/**
 * The platform's pressable, easing between the scales that its style gives it. Of "pressed",
 * "current" and "selected" phones can only say the last.
 */
export function PushArea({
  style,
  'aria-pressed': isPressed,
  'aria-current': isCurrent,
  'aria-selected': isSelected = isPressed ?? (isCurrent === true || undefined),
  ...props
}: PushAreaProps) {
  return <AnimatedPressable {...props} aria-selected={isSelected} style={[easeScale, style]} />;
}
