import { Pressable, StyleSheet } from 'react-native';
import Animated, { clamp, useAnimatedStyle, type DerivedValue } from 'react-native-reanimated';

interface BackdropProps {
  /** From 0, gone, to 1, shown. */
  progress: DerivedValue<number>;
  color?: string;
  onPress?: () => void;
}

/** The dimmed area. It is for fingers only: others leave by Escape or a button. */
export function Backdrop({ progress, color = 'rgba(0,0,0,0.4)', onPress }: BackdropProps) {
  const fade = useAnimatedStyle(() => ({ opacity: clamp(progress.get(), 0, 1) }));
  return (
    <Pressable
      testID="Backdrop"
      aria-hidden
      tabIndex={-1}
      onPress={onPress}
      style={[StyleSheet.absoluteFill, styles.plain]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: color }, fade]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ plain: { cursor: 'auto' } });
