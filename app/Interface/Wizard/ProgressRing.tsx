/*
 * Draws a percentage as two half-width windows, each clipping an arc that turns behind it. One
 * shared angle drives both: the right window fills over the first 180 degrees, the left one over
 * the rest.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  clamp,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '@/Interface/Theme';
import { BUTTON_SIZE } from './measures';

const STROKE = 4;
const HALF = BUTTON_SIZE / 2;
/**
 * A stroke lies half on each side of its path, so the path stays 2 inside the edge: 32 - 2 = 30.
 */
const RADIUS = HALF - STROKE / 2;
/**
 * Runs from the top through the left side to the bottom; the sweep flag of 0 makes it
 * counterclockwise.
 */
const LEFT_ARC = `M${HALF} ${STROKE / 2}a${RADIUS} ${RADIUS} 0 0 0 0 ${2 * RADIUS}`;

/** Fills clockwise from the top to `progress` percent. */
export function ProgressRing({ progress }: { progress: number }) {
  const borderColor = useTheme().main.darkBorderColor;
  const angle = useSharedValue(0);
  // One percent is 3.6 degrees, so 25 turns to 90.
  useEffect(() => angle.set(withTiming(progress * 3.6, { duration: 300 })), [angle, progress]);

  return (
    <View style={styles.ring}>
      <View style={[styles.track, { borderColor }]} />
      <HalfRing angle={angle} from={180} />
      <HalfRing angle={angle} from={0} />
    </View>
  );
}

/** A window on one half of the ring, into which an arc turns: nothing is redrawn on the way. */
function HalfRing({ angle, from }: { angle: SharedValue<number>; from: 0 | 180 }) {
  const color = useTheme().typography.FreshMint;
  // At 270 degrees the right arc is held at 180, filling its window, while the left one stands
  // halfway, at 270.
  const turning = useAnimatedStyle(() => ({
    opacity: angle.get() > from ? 1 : 0,
    transform: [{ rotate: `${clamp(angle.get(), from, from + 180)}deg` }],
  }));

  return (
    <View style={styles.window}>
      <Animated.View style={[styles.ring, from === 0 && styles.right, turning]}>
        <Svg width={BUTTON_SIZE} height={BUTTON_SIZE}>
          <Path d={LEFT_ARC} fill="none" stroke={color} strokeWidth={STROKE} />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { flexDirection: 'row', width: BUTTON_SIZE, height: BUTTON_SIZE },
  track: { position: 'absolute', inset: 0, borderRadius: HALF, borderWidth: STROKE },
  window: { width: HALF, overflow: 'hidden' },
  right: { marginLeft: -HALF },
});
