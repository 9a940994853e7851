/*
 * A refresh button in the top right corner whose icon spins while isRefreshing is true. The effect
 * drives one shared value that counts whole turns, and the animated style converts it to degrees,
 * so the arrow moves without React rendering again.
 */
import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { darkroom } from '@/Interface/Pickers';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { clamp } from '@/utils';

interface RefreshPassesProps {
  isRefreshing: boolean;
  onPress: () => void;
}

const TURN = 1000;
const steadily = (duration: number) => ({ duration, easing: Easing.linear });

/** Its arrow turns until the answer is there, and then comes to rest upright. */
export function RefreshPasses({ isRefreshing, onPress }: RefreshPassesProps) {
  const styles = useStyles(themed);
  const turns = useSharedValue(0);
  useEffect(() => {
    if (isRefreshing) {
      turns.set(0);
      // Ten turns at one per second. If the answer takes longer than that, the arrow stands still
      // at 10 until it comes.
      turns.set(withTiming(10, steadily(10 * TURN)));
    } else {
      // After a quick answer it still reads 0 here, and has begun to turn all the same.
      const now = turns.get();
      // Rounding up ends on a whole turn, so the arrow is upright and doesn't run backwards. From
      // 2.4 it goes to 3 in 600 ms; from 2.9 the remaining 100 ms are raised to 300. On mount 0
      // goes to 0 and nothing moves.
      const rest = Math.ceil(now);
      turns.set(withTiming(rest, steadily(clamp((rest - now) * TURN, 300, TURN))));
    }
  }, [isRefreshing, turns]);
  const turning = useAnimatedStyle(() => ({
    transform: [{ rotate: `${turns.get() * 360}deg` }],
  }));

  return (
    <TouchablePush
      scale={1}
      hitSlop={10}
      aria-label={__('system.update')}
      processing={isRefreshing}
      onPress={onPress}
      style={styles.button}
    >
      <Animated.View style={turning}>
        <Icons.Refresh size={24} color={darkroom.ink} />
      </Animated.View>
    </TouchablePush>
  );
}

const themed = createStyles(({ insets }) => ({
  button: {
    position: 'absolute',
    top: Math.max(insets.top, 12) + 4,
    right: 16,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
