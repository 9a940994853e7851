import { type ReactElement, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useTheme } from '@/Interface/Theme';
import { injectProps } from '@/utils';

interface TabBarItemIconProps {
  icon: ReactElement;
  badge?: ReactElement;
  focused: boolean;
}

const easeTo = (scale: number, duration: number) =>
  withTiming(scale, { duration, easing: Easing.out(Easing.cubic) });

/** Pops when its tab comes to the front. */
export function TabBarItemIcon({ icon, badge, focused }: TabBarItemIconProps) {
  const { backgroundColor } = useTheme().tabBar;
  const scale = useSharedValue(focused ? 1.1 : 1);
  const popped = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  useEffect(() => {
    scale.set(
      focused ? withDelay(100, withSequence(easeTo(1.125, 200), easeTo(1, 400))) : easeTo(1, 200),
    );
    return () => cancelAnimation(scale);
  }, [focused, scale]);

  return (
    <Animated.View style={[styles.box, popped]}>
      {injectProps(icon, { active: focused })}
      {badge && (
        <View style={styles.badge}>{injectProps(badge, { borderColor: backgroundColor })}</View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  // Held by its left edge, so that a long number grows away from the icon instead of over it.
  // No wider than two digits need: on the last tab it would stick out of a narrow screen.
  badge: {
    position: 'absolute',
    top: -6,
    left: 17,
    width: 38,
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
  },
});
