/*
 * Shows the store's queue of snackbars in a layer over the screen. `SnackbarOverlay` works out the
 * room to leave at the bottom and draws one snackbar for each key. `TimedSnackbar` then takes it
 * through entrance, stay and exit, and removes the key from the store only after the exit. A tap
 * starts that same exit early.
 */
import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Snackbar, useSelector, type SnackbarRecord } from '@/core/store';
import { KeyboardStickyView } from '@/Interface/Keyboard';
import { DEFAULT_TABBAR_HEIGHT, useDebugBarHeight } from '@/navigation';
import { useFootBarHeight } from './footBars';
import { SnackbarItem } from './SnackbarItem';

const IN_DURATION = 300;
/**
 * Also the wait before the store drops the key, so the fade can finish.
 */
const OUT_DURATION = 200;
const MARGIN = 8;

/** Draws the queue of snackbars, oldest on top, clear of the tab bar, a footer and the keyboard. */
export function SnackbarOverlay() {
  // It may hold several records with one key: the Map below keeps the place of the first and the
  // content of the last.
  const queue = useSelector((state) => state.snackbar);
  const hasTabBar = useSelector(
    ({ user, navigationStatus }) =>
      !!user && navigationStatus.tabVisibility && !navigationStatus.isModal,
  );
  const debugBar = useDebugBarHeight();
  const edge = Math.max(useSafeAreaInsets().bottom, debugBar);
  const below = edge + (hasTabBar ? DEFAULT_TABBAR_HEIGHT : 0);
  // The larger of the two counts, not their sum. With an edge of 34, no tab bar, no debug bar and
  // a footer of 90, this is 90 + 8 = 98.
  const bottom = Math.max(below, useFootBarHeight() + debugBar) + MARGIN;
  // Requests with one key are one snackbar, and leave together.
  const shown = new Map(queue.map((record) => [record.key, record]));

  return (
    <KeyboardStickyView offset={{ opened: below }} style={[styles.layer, { bottom }]}>
      <View aria-live="polite" style={styles.column}>
        {Array.from(shown.values(), (record) => (
          <TimedSnackbar key={record.key} record={record} />
        ))}
      </View>
    </KeyboardStickyView>
  );
}

function TimedSnackbar({ record: { key, body, variant, duration } }: { record: SnackbarRecord }) {
  const [isLeaving, setIsLeaving] = useState(false);
  const opacity = useSharedValue(0);
  const scale = useSharedValue(1.2);
  const look = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }],
  }));

  // Runs once for the entrance and again for the exit. The stay counts from the start of the
  // entrance, so a `duration` of 3000 leaves the store after about 3200 ms. A new record with the
  // same key and duration doesn't start the time again.
  useEffect(() => {
    const timing = { duration: isLeaving ? OUT_DURATION : IN_DURATION };
    opacity.set(withTiming(isLeaving ? 0 : 1, timing));
    scale.set(withTiming(isLeaving ? 0.9 : 1, timing));
    const timer = isLeaving
      ? setTimeout(() => Snackbar.dismiss(key), OUT_DURATION)
      : setTimeout(() => setIsLeaving(true), duration);
    // Unmounting stops the timer too, so it can't dismiss a later snackbar with the same key.
    return () => clearTimeout(timer);
  }, [isLeaving, key, duration, opacity, scale]);

  // iOS has no live regions.
  useEffect(() => {
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(body);
  }, [body]);

  return (
    <Animated.View style={look}>
      <SnackbarItem variant={variant} onDismiss={() => setIsLeaving(true)}>
        {body}
      </SnackbarItem>
    </Animated.View>
  );
}

/**
 * Touches beside the snackbars pass through to the screen.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: MARGIN,
    right: MARGIN,
    zIndex: 100,
    pointerEvents: 'box-none',
  },
  column: { gap: MARGIN, pointerEvents: 'box-none' },
});
