/*
 * Puts a padded bar at the top of a list, either around the caller's own controls or around a
 * search field, and fades it out as the list scrolls. Both forms draw through one bar that reads
 * the shared scroll value. The search field keeps its own copy of the text, reports each edit to
 * the caller and takes over the caller's value when that changes.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { useThrottle } from '@/hooks';
import { __ } from '@/i18n';
import { InputSearch } from '@/Interface/Controls';
import type { ScrollValue } from '@/Interface/Header';
import { ActivitySpinner } from '@/Interface/Loading';
import { platform } from '@/utils';

interface BarProps {
  /** The bar recedes as the list scrolls. */
  animatedValue?: ScrollValue;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

function RecedingBar({ animatedValue, style, children }: BarProps) {
  // Without a scroll value the offset is 0 and the bar stays as it is. At 16 the opacity is 0.8,
  // the shift -4 and the scale 0.9875; from 32 on the bar is fully transparent. Clamping holds the
  // resting look when an overscroll makes the offset negative.
  const receding = useAnimatedStyle(() => {
    const offset = animatedValue?.get() ?? 0;
    return {
      opacity: interpolate(offset, [12, 32], [1, 0], 'clamp'),
      transform: [
        { translateY: interpolate(offset, [0, 32], [0, -8], 'clamp') },
        { scale: interpolate(offset, [0, 32], [1, 0.975], 'clamp') },
      ],
    };
  });
  // `receding` stands last, so a caller's `style` can't replace its opacity or transform.
  return <Animated.View style={[styles.bar, style, receding]}>{children}</Animated.View>;
}

/** The padded row for a search field or filters at the top of a list. */
export function MainViewListSearchContainer({
  animatedValue,
  compact,
  style,
  children,
}: BarProps & { compact?: boolean }) {
  // Where `platform` yields undefined, the bar neither fades nor moves.
  return (
    <RecedingBar
      animatedValue={platform(animatedValue, undefined)}
      style={[compact && styles.compact, style]}
    >
      {children}
    </RecedingBar>
  );
}

interface MainViewListSearchProps extends BarProps {
  autoFocus?: boolean;
  placeholder?: string;
  value?: string;
  onChange?: (text: string) => void;
  isLoading?: boolean;
}

const SPINNER_LAG = 300;

/** A search field for the top of a list. Its children stand beside it. */
export function MainViewListSearch({
  autoFocus,
  placeholder,
  value,
  onChange,
  isLoading = false,
  children,
  ...bar
}: MainViewListSearchProps) {
  const [isSpinning, setIsSpinning] = useState(false);
  const follow = useThrottle(setIsSpinning, SPINNER_LAG, { leading: false });
  // `void` drops the call's result, which React would otherwise take for the effect's cleanup.
  useEffect(() => void follow(isLoading), [follow, isLoading]);

  // The field answers each key at once, even when the caller's value follows after a wait.
  const [text, setText] = useState(value ?? '');
  // The last `value` seen. Comparing against it during render lets a changed `value` replace the
  // text before the field is drawn, while an unchanged one leaves typing alone: with `value` still
  // "a", a typed "ab" stays.
  const [taken, setTaken] = useState(value);
  if (value !== taken) {
    setTaken(value);
    setText(value ?? '');
  }
  // Clearing goes through here too, so the caller hears of it as an empty string.
  function change(next: string) {
    setText(next);
    onChange?.(next);
  }

  return (
    <RecedingBar {...bar}>
      <InputSearch
        autoFocus={autoFocus}
        placeholder={placeholder ?? __('form.placeholder.write_here')}
        value={text}
        onChangeText={change}
        showClear={text.length > 0}
        onClear={() => change('')}
        icon={isSpinning ? <Spinner /> : undefined}
        style={styles.field}
      />
      {!!children && <View style={styles.beside}>{children}</View>}
    </RecedingBar>
  );
}

/** As wide as the magnifier that it stands in for. */
const Spinner = () => <ActivitySpinner style={styles.spinner} />;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexShrink: 1,
    paddingHorizontal: 16,
    paddingTop: 8,
    paddingBottom: 16,
  },
  compact: { paddingBottom: 8 },
  field: { flex: 1 },
  beside: { flexDirection: 'row', alignItems: 'center', marginLeft: 12 },
  spinner: { marginRight: 4 },
});
