/*
 * Draws the microphone icon of the recording tools, and the endless fade that makes its light
 * pulse. The fade runs on a shared value, so its frames pass React by.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { DebugIcons, IconCanvas, type IconProps, PathFill } from '@/Interface/Icons';

interface PulseProps {
  /** The two opacities that it swings between. */
  from: number;
  to: number;
  style?: ViewStyle;
  children: ReactNode;
}

export function Pulse({ from, to, style, children }: PulseProps) {
  const opacity = useSharedValue(from);
  useEffect(() => {
    // -1 repeats without end and true runs every second pass backwards: 0.8 to 0.2 in 950 ms, then
    // back in another 950.
    opacity.set(withRepeat(withTiming(to, { duration: 950 }), -1, true));
    // An endless animation has to be stopped by hand, on unmount or before a new target starts.
    return () => cancelAnimation(opacity);
  }, [opacity, to]);
  const pulsing = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[style, pulsing]}>{children}</Animated.View>;
}

/** Crossed out, or with a light that pulses inside it. */
export function Microphone({ isOn, ...props }: IconProps & { isOn: boolean }) {
  if (!isOn) return <DebugIcons.MicrophoneOff {...props} />;
  return (
    <View>
      <DebugIcons.Microphone {...props} />
      <Pulse from={0.8} to={0.2} style={styles.light}>
        <IconCanvas size={props.size}>
          <PathFill color="White" d="M10.5 5a1.5 1.5 0 0 1 3 0v5a1.5 1.5 0 0 1-3 0Z" />
        </IconCanvas>
      </Pulse>
    </View>
  );
}

/**
 * With no offsets the light lies on the icon's own corner, and the equal size makes the drawings
 * line up.
 */
const styles = StyleSheet.create({ light: { position: 'absolute' } });
