/*
 * Fades a full-screen cover in and out with the screenCover flag of the store. The flag says where
 * the cover is heading, isDrawn whether it is mounted; the second outlasts the first so that the
 * fade out can be seen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { useSelector } from '@/core/store';
import { useUpdateEffect } from '@/hooks';
import { ActivitySpinner } from '@/Interface/Loading';
import { createStyles, useStyles } from '@/Interface/Theme';

const DURATION = 320;

/** Hides a change of language, theme or place. It takes touches for exactly as long as it is up. */
export function ScreenCoverOverlay() {
  const isUp = useSelector((state) => state.screenCover);
  const styles = useStyles(themed);
  const [isDrawn, setIsDrawn] = useState(isUp);
  // Set while drawing, so the cover is mounted at once and not only after an effect.
  if (isUp && !isDrawn) setIsDrawn(true);

  // Starts at 1 if the cover is already up at mounting, which then shows it without a fade.
  const progress = useSharedValue(Number(isUp));
  useUpdateEffect(() => {
    progress.set(withTiming(Number(isUp), { duration: DURATION }));
    // Unmounts the cover once the fade out has ended. If it goes up again before that, the cleanup
    // stops the timer, which would otherwise remove it.
    const timer = setTimeout(setIsDrawn, DURATION, isUp);
    return () => clearTimeout(timer);
  }, [isUp]);

  // The layer is opaque at half way, and the spinner appears only after that: at 0.75 it has
  // opacity 0.5 and scale 0.95. On the way down the spinner goes first.
  const layer = useAnimatedStyle(() => ({ opacity: Math.min(1, progress.get() * 2) }));
  const spinner = useAnimatedStyle(() => {
    const shown = interpolate(progress.get(), [0, 0.5, 1], [0, 0, 1]);
    return { opacity: shown, transform: [{ scale: 0.9 + 0.1 * shown }] };
  });

  if (!isDrawn) return null;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.cover, !isUp && styles.leaving, layer]}>
      <Animated.View style={spinner}>
        <ActivitySpinner size="large" />
      </Animated.View>
    </Animated.View>
  );
}

const themed = createStyles(({ theme }) => ({
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.main.backgroundColor,
  },
  leaving: { pointerEvents: 'none' },
}));
