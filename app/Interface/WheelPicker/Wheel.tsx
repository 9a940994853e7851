import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  clamp,
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/hooks';
import { Typography, useFit } from '@/Interface/Typography';
import { HapticFeedback } from '@/utils';

export const ROW_HEIGHT = 34;
const VISIBLE_ROWS = 5;
const HEIGHT = ROW_HEIGHT * VISIBLE_ROWS;
/** Only rows this near the centre are drawn, so a wheel of a thousand costs no more than one of forty. */
const REACH = 20;
/** A flick carries the wheel as far as it would get in this many seconds. */
const MOMENTUM = 0.2;

const easing = Easing.bezier(0.35, 1, 0.35, 1);
const SETTLE = { duration: 1000, easing };
const STEP = { duration: 300, easing };

interface WheelProps {
  labels: readonly string[];
  index: number;
  /** Told as soon as it is known where the wheel will stop. */
  onSelect: (index: number) => void;
  'aria-label'?: string;
  rowStyle?: StyleProp<ViewStyle>;
}

/** One column, turned by dragging, a tap on a row, arrow keys or a mouse wheel. */
export function Wheel({ labels, index, onSelect, rowStyle, 'aria-label': label }: WheelProps) {
  const last = labels.length - 1;
  /** The row on the centre line, with fractions while it turns. */
  const position = useSharedValue(index);
  const target = useSharedValue(index);
  const grabbedAt = useSharedValue(0);

  const select = useStableCallback((row: number) => {
    HapticFeedback.selection();
    onSelect(clamp(row, 0, last));
  });

  useEffect(() => {
    if (target.get() === index) return;
    target.set(index);
    position.set(withTiming(index, STEP));
  }, [index, position, target]);

  const [middle, setMiddle] = useState(index);
  useAnimatedReaction(
    () => Math.round(position.get() / (REACH / 2)) * (REACH / 2),
    (near, before) => {
      if (near !== before) scheduleOnRN(setMiddle, near);
    },
  );

  const drag = Gesture.Pan()
    // Sooner than the sheet around the wheel, which would otherwise follow the finger.
    .activeOffsetY([-3, 3])
    .onStart(() => {
      cancelAnimation(position);
      grabbedAt.set(position.get());
    })
    .onUpdate(({ translationY }) => position.set(grabbedAt.get() - translationY / ROW_HEIGHT))
    .onEnd(({ velocityY }) => {
      const row = clamp(Math.round(position.get() - (velocityY * MOMENTUM) / ROW_HEIGHT), 0, last);
      target.set(row);
      position.set(withTiming(row, SETTLE));
      scheduleOnRN(select, row);
    });
  const tap = Gesture.Tap().onEnd(({ y }) =>
    scheduleOnRN(select, Math.round(position.get() + (y - HEIGHT / 2) / ROW_HEIGHT)),
  );

  const browserInput = useBrowserInput((rows) => select(index + rows));
  const first = Math.max(0, middle - REACH);

  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)}>
      <View
        accessible
        role="slider"
        tabIndex={0}
        aria-label={label}
        aria-orientation="vertical"
        aria-valuemin={0}
        aria-valuemax={last}
        aria-valuenow={index}
        aria-valuetext={labels[index]}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          select(index + (nativeEvent.actionName === 'increment' ? 1 : -1))
        }
        {...browserInput}
        style={styles.wheel}
      >
        {labels.slice(first, middle + REACH).map((text, at) => (
          <Row key={first + at} row={first + at} {...{ text, position }} style={rowStyle} />
        ))}
      </View>
    </GestureDetector>
  );
}

const KEY_STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -10,
  PageDown: 10,
  Home: -Infinity,
  End: Infinity,
};

function useBrowserInput(turn: (rows: number) => void): object {
  const scrolled = useRef(0);
  if (Platform.OS !== 'web') return {};
  return {
    onKeyDown(event: KeyboardEvent) {
      const rows = KEY_STEPS[event.key];
      if (!rows) return;
      event.preventDefault();
      turn(rows);
    },
    // A mouse's notch and a row's height on a trackpad are one step each.
    onWheel({ deltaY }: WheelEvent) {
      scrolled.current += deltaY;
      if (Math.abs(scrolled.current) < ROW_HEIGHT) return;
      turn(Math.sign(scrolled.current));
      scrolled.current = 0;
    },
  };
}

interface RowProps {
  row: number;
  text: string;
  position: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
}

function Row({ row, text, position, style }: RowProps) {
  const fit = useFit();
  const onDrum = useAnimatedStyle(() => {
    // Rows out of sight rest just outside it, and so need no update at each frame.
    const distance = clamp(row - position.get(), -VISIBLE_ROWS / 2 - 1, VISIBLE_ROWS / 2 + 1);
    const tilt = clamp(distance / 2.5, -1, 1);
    return {
      opacity: 1 / (1 + 2 * Math.abs(tilt)),
      transform: [
        { translateY: distance * ROW_HEIGHT },
        { scale: 1 - 0.1 * Math.abs(tilt) },
        { perspective: 600 },
        { rotateX: `${-50 * tilt}deg` },
      ],
    };
  });

  return (
    <Animated.View aria-hidden style={[styles.row, style, onDrum]}>
      <Typography {...fit} variant="HeaderLUltraLight" allowFontScaling={false} numberOfLines={1}>
        {text}
      </Typography>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: HEIGHT, overflow: 'hidden', cursor: 'pointer', borderRadius: 12 },
  row: {
    position: 'absolute',
    top: (HEIGHT - ROW_HEIGHT) / 2,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
