import { View } from 'react-native';
import type { EasedViewProps } from './EasedView';

/** The browser eases a plain view, which costs the rows of a list less than an animated one. */
export function EasedView({ duration, delay = 0, style, ...props }: EasedViewProps) {
  const easing: object = {
    transitionProperty: 'opacity, transform',
    transitionDuration: `${duration}ms`,
    transitionDelay: `${delay}ms`,
    transitionTimingFunction: 'ease-in-out',
  };
  return <View {...props} style={[easing, style]} />;
}
