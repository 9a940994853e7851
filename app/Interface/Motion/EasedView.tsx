import type { ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { transition } from './transition';

export interface EasedViewProps extends ViewProps {
  duration: number;
  delay?: number;
}

/** A view that eases between the opacities and transforms that its style gives it. */
export function EasedView({ duration, delay, style, ...props }: EasedViewProps) {
  return <Animated.View {...props} style={[transition(duration, delay), style]} />;
}
