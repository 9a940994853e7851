/*
 * Throws 64 bits of paper across the box it is laid over, then renders nothing. The layer has to
 * be measured first, because each bit's path is worked out from the box's width and height; only
 * then does Burst mount, scatter the bits and take a progress value from useRun. The bits share
 * that one value, and each turns it into its own place, spin and fade inside an animated style. A
 * timer as long as the run, started at the first measurement, takes the whole tree away.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  type SharedValue,
} from 'react-native-reanimated';
import { ink } from './kit/colors';
import { useRun } from './useRun';

const DURATION = 3000;
const COUNT = 64;
const COLORS = [ink.blue, ink.mint, ink.yellow, ink.coral, ink.sky, ink.orange];
const SHAPES = [
  { width: 8, height: 13, borderRadius: 1.5 },
  { width: 9, height: 9, borderRadius: 4.5 },
  { width: 5, height: 18, borderRadius: 2.5 },
  { width: 10, height: 10, borderRadius: 2 },
  { width: 7, height: 12, borderRadius: 1.5 },
];

const between = (from: number, to: number) => from + Math.random() * (to - from);

/** Two poppers, one at each side. Places are shares of the box, times are shares of the run. */
const scatter = () =>
  Array.from({ length: COUNT }, (_, index) => {
    const fromLeft = index < COUNT / 2;
    // Six colours and five shapes have no common factor, so 30 bits pass before the same pair
    // comes back.
    return {
      look: { backgroundColor: COLORS[index % COLORS.length], ...SHAPES[index % SHAPES.length] },
      delay: between(0, 0.12),
      startX: fromLeft ? -0.05 : 1.05,
      reach: between(0.1, 0.95) * (fromLeft ? 1 : -1),
      rise: between(0.2, 0.72),
      fall: between(0.5, 0.85),
      spin: between(-700, 700),
      flutter: between(12, 24),
    };
  });

type Size = { width: number; height: number };
type BitProps = Size & { bit: ReturnType<typeof scatter>[number]; progress: SharedValue<number> };

function Bit({ bit, progress, width, height }: BitProps) {
  const { look, delay, startX, reach, rise, fall, spin, flutter } = bit;
  const flight = useAnimatedStyle(() => {
    // A bit waits out its delay, then the rest of the run is stretched to 0..1, so late starters
    // still end with the others. With a delay of 0.12, progress 0.56 gives 0.44 / 0.88 = 0.5.
    const time = Math.max(progress.get() - delay, 0) / (1 - delay);
    // The air soon takes the speed of the shot; from then on the paper sinks and sways.
    const shot = 1 - Math.exp(-9 * time);
    // Hidden until its delay is over. The fade starts at time 0.8, where (1 - 0.8) * 5 = 1, and
    // reaches 0 at time 1.
    return {
      opacity: time > 0 ? Math.min((1 - time) * 5, 1) : 0,
      transform: [
        { translateX: (startX + reach * shot) * width + Math.sin(time * flutter * 0.6) * 12 },
        { translateY: (0.65 - rise * shot + fall * time ** 1.7) * height },
        { rotate: `${spin * time}deg` },
        { scaleY: 0.6 + 0.4 * Math.cos(time * flutter * 1.5) },
      ],
    };
  });
  return <Animated.View style={[styles.bit, look, flight]} />;
}

function Burst(size: Size) {
  // The function is passed, not called: React runs it for the first render alone, so a new size
  // does not reshuffle bits in flight.
  const [bits] = useState(scatter);
  const progress = useRun(DURATION);
  return bits.map((bit, index) => <Bit key={index} bit={bit} progress={progress} {...size} />);
}

/** Plays once over the box it is put in, takes no touches, and leaves nothing behind. */
export function Confetti() {
  // useState reads its argument at the first render only. With reduced motion it starts as true,
  // and no layer is ever mounted.
  const [finished, setFinished] = useState(useReducedMotion());
  const [size, setSize] = useState<Size>();
  const started = size !== undefined;

  // Hangs on whether a size exists, not on the size itself, so a later layout change does not
  // start the timer again.
  useEffect(() => {
    if (!started) return;
    const timer = setTimeout(() => setFinished(true), DURATION);
    return () => clearTimeout(timer);
  }, [started]);

  if (finished) return null;
  return (
    <View aria-hidden style={styles.layer} onLayout={(event) => setSize(event.nativeEvent.layout)}>
      {size && <Burst width={size.width} height={size.height} />}
    </View>
  );
}

Confetti.displayName = 'Illustration.Confetti';

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  bit: { position: 'absolute', top: 0, left: 0 },
});
