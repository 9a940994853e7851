/*
 * Draws an on/off switch that answers a press before its owner does. `useToggle` holds what is
 * shown apart from the `value` passed in, and brings the two together when `value` changes or the
 * change is rejected. What is shown drives a single spring, from which the track's fade and the
 * thumb's travel and squash are all derived.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { useUpdateEffect } from '@/hooks';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { accessibilityScale, HapticFeedback } from '@/utils';

export interface SwitchProps extends Omit<TouchablePushProps, 'variant' | 'children'> {
  /**
   * Left out, it counts as off.
   */
  value?: boolean;
  /** If it returns a promise that rejects, the switch goes back to `value`. */
  onValueChange?: (value: boolean) => unknown;
  /** The track's colour while off. */
  backgroundColor?: string;
}

/**
 * Loose enough to swing about 7% past the end before it settles.
 */
const SPRING = { damping: 10.25, mass: 0.45, stiffness: 140 };

/** Shows a press at once, and until `value` changes or the change turns out to have failed. */
function useToggle(value: boolean, onValueChange: SwitchProps['onValueChange']) {
  // `value` is the last one received, `shown` what the user sees; after a press they differ until
  // the owner follows.
  const [state, setState] = useState({ value, shown: value });
  // Setting state while rendering makes React render again at once, before the old position is
  // shown. The condition stops the loop, as the next pass finds the two equal.
  if (state.value !== value) setState({ value, shown: value });

  function toggle() {
    const shown = !state.shown;
    setState({ value, shown });
    // Wrapping the result lets a handler return a plain value, which simply never rejects. The
    // rollback reads the latest state: if `value` has become true in the meantime, a late failure
    // leaves the switch on.
    Promise.resolve(onValueChange?.(shown)).catch(() =>
      setState((latest) => ({ ...latest, shown: latest.value })),
    );
  }
  return [state.shown, toggle] as const;
}

/** Toggles by itself. Given an `onPress`, it only reports the press and follows `value`. */
export function Switch({
  value = false,
  onValueChange,
  backgroundColor,
  style,
  ...props
}: SwitchProps) {
  // Each measure is multiplied by this, so the switch grows in proportion.
  const unit = accessibilityScale(1);
  const styles = useStyles(themed, { unit, disabled: !!props.disabled });
  const [isOn, toggle] = useToggle(value, onValueChange);

  const progress = useSharedValue(Number(isOn));
  // Runs on what is shown, not on `value`: an owner that confirms a press causes no second tick,
  // while a rollback does move the thumb and tick again.
  useUpdateEffect(() => {
    progress.set(withSpring(Number(isOn), SPRING));
    HapticFeedback.selection();
  }, [isOn]);

  const fading = useAnimatedStyle(() => ({ opacity: progress.get() }));
  // Halfway, the thumb is 1.525 times as wide and 0.6575 times as high. Its travel of 22 is the
  // track's 50 less a padding of 2 on both sides and its own 24.
  const stretching = useAnimatedStyle(() => {
    const at = progress.get();
    return {
      borderRadius: interpolate(at, [0, 0.45, 0.55, 1], [12, 8.5, 8.5, 12]) * unit,
      transform: [
        { translateX: at * 22 * unit },
        { scaleX: interpolate(at, [0, 0.35, 0.65, 1], [1, 1.525, 1.525, 1]) },
        { scaleY: interpolate(at, [0, 0.45, 0.55, 1], [1, 0.6575, 0.6575, 1]) },
      ],
    };
  });

  // `props` must follow `onPress={toggle}`: that is how an owner's `onPress` takes the place of
  // the toggling, and with it of `onValueChange`.
  return (
    <TouchablePush
      role="switch"
      aria-checked={isOn}
      scale={1}
      hitSlop={8}
      onPress={toggle}
      {...props}
      style={[styles.area, style]}
    >
      <View style={[styles.track, !!backgroundColor && { backgroundColor }]}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.active, fading]} />
        <Animated.View style={[styles.thumb, stretching]} />
      </View>
    </TouchablePush>
  );
}

const themed = createStyles(
  ({ theme }, { unit, disabled }: { unit: number; disabled: boolean }) => {
    const color = disabled ? 'disabledBackgroundColor' : 'backgroundColor';
    // Shared by the press area and the track, so they coincide; the height of 28 holds the thumb's
    // 24 and the padding.
    const pill = { width: 50 * unit, height: 28 * unit, borderRadius: 14 * unit };
    return {
      area: pill,
      track: {
        ...pill,
        padding: 2 * unit,
        backgroundColor: theme.switch.inactive[color],
        opacity: disabled ? 0.5 : 1,
      },
      active: { borderRadius: pill.borderRadius, backgroundColor: theme.switch.active[color] },
      thumb: { width: 24 * unit, height: 24 * unit, backgroundColor: theme.switch.thumbColor },
    };
  },
);
