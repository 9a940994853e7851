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
  children?: ReactNode;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

const easeScale = {
  transform: [{ scale: 1 }],
  transitionProperty: 'transform',
  transitionDuration: 120,
  transitionTimingFunction: 'ease-out',
} as const;

/** The platform's pressable, easing between the scales that its style gives it. */
export function PushArea({ style, ...props }: PushAreaProps) {
  return <AnimatedPressable {...props} style={[easeScale, style]} />;
}
