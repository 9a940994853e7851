/*
 * Draws the one bubble that marks the selection by moving along the track. A new index starts two
 * springs, one for the place and one for the stretch, and the animated style turns both into
 * width, offset and scale.
 */
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useUpdateEffect } from '@/hooks';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';

/**
 * With this mass and stiffness, a damping of 12 is just enough to settle from rest without
 * overshooting; `STRETCH` is a little looser and swings about 1% past its end.
 */
const SLIDE = { damping: 12, stiffness: 120, mass: 0.3 };
const STRETCH = { damping: 14, stiffness: 120, mass: 0.6 };

interface Props {
  selectedIndex: number;
  /** Each segment's part of the track. */
  shares: readonly number[];
  /** Of the track. */
  width: number;
}

/** Slides to the selected segment, stretching on its way. */
export function SegmentedControlBubble({ selectedIndex, shares, width }: Props) {
  const backgroundColor = useTheme().segmented.bubbleBackgroundColor;
  // Counted in segments, so that it keeps its place when the track changes its width.
  const place = useSharedValue(selectedIndex);
  // Both ends, 0 and 1, mean the natural shape; at 0.3 the bubble is 1.4 times as wide and 0.825
  // times as high.
  const stretch = useSharedValue(0);

  useUpdateEffect(() => {
    place.set(withSpring(selectedIndex, SLIDE));
    // The last slide left this at 1, where a spring to 1 would not move, so it drops to 0 first.
    stretch.set(withSequence(withTiming(0, { duration: 0 }), withSpring(1, STRETCH)));
  }, [selectedIndex]);

  // One index more than there are segments, as interpolation needs two points even for a single
  // segment. Shares of 0.25, 0.5 and 0.25 on a width of 200 give starts of 0, 50, 150 and 200 and
  // widths of 50, 100, 50 and 50; halfway from the first to the second, the bubble starts at 25
  // and is 75 wide.
  const indexes = [...shares.keys(), shares.length];
  const starts = indexes.map((index) =>
    shares.slice(0, index).reduce((sum, share) => sum + share * width, 0),
  );
  const widths = [...shares, shares.at(-1) ?? 1].map((share) => share * width);

  const moving = useAnimatedStyle(() => ({
    width: interpolate(place.get(), indexes, widths),
    transform: [
      { translateX: interpolate(place.get(), indexes, starts) },
      { scaleX: interpolate(stretch.get(), [0, 0.3, 1], [1, 1.4, 1]) },
      { scaleY: interpolate(stretch.get(), [0, 0.3, 1], [1, 0.825, 1]) },
    ],
  }));

  return (
    <Animated.View
      testID="segment-bubble"
      style={[styles.bubble, ShadowStrength[1], { backgroundColor }, moving]}
    />
  );
}

const styles = StyleSheet.create({
  bubble: { position: 'absolute', top: 0, bottom: 0, borderRadius: 24, pointerEvents: 'none' },
});
