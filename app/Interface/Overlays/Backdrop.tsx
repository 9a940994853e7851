import { StyleSheet } from 'react-native';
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
    // Not a pressable, which would take the keyboard's focus in a browser.
    <Animated.View
      testID="Backdrop"
      aria-hidden
      onStartShouldSetResponder={() => true}
      onResponderRelease={(event) => {
        // Else a browser sends a click after the touch, to whatever lies here by then.
        event.preventDefault();
        onPress?.();
      }}
      style={[StyleSheet.absoluteFill, { backgroundColor: color }, fade]}
    />
  );
}
