/*
 * Draws one tab of a bar: an icon with an optional badge above a one-line label. `focused` comes
 * from the caller and is not kept here; it colours the label, sets the selected state and is
 * handed on to the icon. Two scales are nested: the one here follows the finger, while the one in
 * `TabBarItemIcon` runs when `focused` changes, so both can move at once.
 */
import type { ReactElement } from 'react';
import { Platform, Pressable, type PressableProps, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { Typography } from '@/Interface/Typography';

import { TabBarItemIcon } from './TabBarItemIcon';

/**
 * Other props are spread after the item's own, so an `onPressIn` or `onPressOut` given here
 * replaces the spring instead of adding to it.
 */
interface TabBarItemProps extends Omit<PressableProps, 'children' | 'style'> {
  focused: boolean;
  label: string;
  /** The size of the label, the same in all items of a bar. */
  labelSize?: number;
  /** One of the tab icons. */
  icon: ReactElement;
  badge?: ReactElement;
}

// iOS has no tab role: VoiceOver reads the buttons of a tab bar.
const role = Platform.OS === 'ios' ? 'button' : 'tab';

export function TabBarItem({
  focused,
  label,
  labelSize = 12,
  icon,
  badge,
  ...props
}: TabBarItemProps) {
  // 1 at rest and 0.92 while held. The handlers set it and the animated style reads it, so a press
  // needs no render.
  const scale = useSharedValue(1);
  const pressed = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <Pressable
      role={role}
      aria-label={label}
      aria-selected={focused}
      onPressIn={() => scale.set(withSpring(0.92, { damping: 15, stiffness: 400, mass: 1 }))}
      onPressOut={() => scale.set(withSpring(1, { damping: 12, stiffness: 300, mass: 1 }))}
      style={styles.button}
      {...props}
    >
      <Animated.View style={[styles.content, pressed]}>
        <TabBarItemIcon icon={icon} badge={badge} focused={focused} />
        <Typography
          variant="MiniSemibold"
          color={focused ? 'ActionBlue' : 'AlmostBlack'}
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.label, { fontSize: labelSize }]}
        >
          {label}
        </Typography>
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, borderRadius: 12 },
  content: { flex: 1, alignItems: 'center', paddingTop: 7 },
  label: { marginTop: 5, maxWidth: '100%', textAlign: 'center' },
});
