import { useEffect } from 'react';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { useTheme } from '@/Interface/Theme';
import { BUTTON_SIZE } from './measures';

const AnimatedPath = Animated.createAnimatedComponent(Path);

const STROKE = 4;
const CENTRE = BUTTON_SIZE / 2;
const RADIUS = CENTRE - STROKE / 2;
const LENGTH = 2 * Math.PI * RADIUS;

const halfTurn = (down: number) => `a${RADIUS} ${RADIUS} 0 0 1 0 ${down}`;
const FROM_THE_TOP = `M${CENTRE} ${STROKE / 2}${halfTurn(2 * RADIUS)}${halfTurn(-2 * RADIUS)}`;

/** Fills clockwise to `progress` percent. */
export function ProgressRing({ progress }: { progress: number }) {
  const { main, typography } = useTheme();
  const percent = useSharedValue(0);
  useEffect(() => percent.set(withTiming(progress, { duration: 300 })), [percent, progress]);
  const filled = useAnimatedProps(() => ({ strokeDashoffset: LENGTH * (1 - percent.get() / 100) }));

  const line = { fill: 'none', strokeWidth: STROKE };
  return (
    <Svg width={BUTTON_SIZE} height={BUTTON_SIZE}>
      <Circle cx={CENTRE} cy={CENTRE} r={RADIUS} stroke={main.darkBorderColor} {...line} />
      <AnimatedPath
        d={FROM_THE_TOP}
        stroke={typography.FreshMint}
        strokeDasharray={LENGTH}
        animatedProps={filled}
        {...line}
      />
    </Svg>
  );
}
