/*
 * Draws a small upward arrow in a circle that fades in, nods once and fades out again by
 * keyframes. The animation starts when the component mounts, so its parent plays it again by
 * mounting it anew.
 */
import { StyleSheet } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { Icons } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';

const at = (opacity: number, translateY: number) => ({ opacity, transform: [{ translateY }] });

const nodding = css.keyframes({
  '0%': at(0, 0),
  '15%': at(1, -2),
  '33%': at(1, 2),
  '45%': at(1, 0),
  '89%': at(1, 0),
  '100%': at(0, 0),
});

/** Shows for a moment which way brings the folded header back. */
export function FoldHint() {
  const { main } = useTheme();
  // `forwards` keeps the last frame, where the opacity is 0; without it the circle would reappear
  // after 1.8 seconds.
  const hint = {
    backgroundColor: main.borderColor,
    animationName: nodding,
    animationDuration: 1800,
    animationFillMode: 'forwards',
  } as const;
  return (
    <Animated.View aria-hidden style={[styles.circle, hint]}>
      <Icons.Arrow direction="Up" size={12} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
