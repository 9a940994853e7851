import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { View, type TextInput, type ViewProps } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useThrottle } from '@/hooks';
import { InputSearch } from '@/Interface/Controls';
import type { FormInputHandle } from '@/Interface/Form';
import { STACK_HEADER_SCROLL_DISTANCE, useScrollFade, type ScrollValue } from '@/Interface/Header';
import { layoutStyles } from '@/Interface/Legacy';
import { createStyles, useStyles } from '@/Interface/Theme';
import { SelectionCounter, type SelectedItem } from './SelectionCounter';

export interface SearchHeaderProps extends Pick<ViewProps, 'style'> {
  ref?: Ref<FormInputHandle>;
  /** What is picked, in the order of picking. */
  selected?: readonly SelectedItem[];
  /** The text to start with. */
  value?: string;
  /** Gets the first text too, and then at most one in 600 ms: callers need no wait of their own. */
  onSearch?: (text: string) => void;
  /** The counter was pressed. */
  onPress?: () => void;
  placeholder?: string;
  /** Brings the shadow in as the screen scrolls. */
  animatedValue?: ScrollValue;
  /** Takes the whole header away as the list scrolls. */
  scrollAnimatedValue?: ScrollValue;
}

const COUNTER_ROOM = 45;

/** The search field of a screen where several are picked, with a counter of them at its left. */
export function SearchHeader({
  ref,
  selected = [],
  value = '',
  onSearch,
  onPress,
  placeholder,
  animatedValue,
  scrollAnimatedValue,
  style,
}: SearchHeaderProps) {
  const styles = useStyles(themed);
  const input = useRef<TextInput>(null);
  const [text, setText] = useState(value);

  const report = useThrottle((latest: string) => onSearch?.(latest), 600);
  useEffect(() => void report(text), [report, text]);

  const clear = () => setText('');
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    isFocused: () => input.current?.isFocused() ?? false,
    clear,
  }));

  const shadow = useScrollFade(animatedValue, 0, STACK_HEADER_SCROLL_DISTANCE);
  const leaving = useAnimatedStyle(() => {
    const offset = scrollAnimatedValue?.get() ?? 0;
    return {
      opacity: interpolate(offset, [12, 18], [1, 0], 'clamp'),
      transform: [{ translateY: interpolate(offset, [0, 24], [0, -28], 'clamp') }],
      pointerEvents: offset < 18 ? 'auto' : 'none',
    };
  });

  return (
    <Animated.View style={[styles.header, style, leaving]}>
      <Animated.View style={[styles.shadow, shadow]} />
      {selected.length > 0 && (
        <View style={styles.counter}>
          <SelectionCounter {...{ selected, onPress }} />
        </View>
      )}
      <Animated.View
        style={{
          marginLeft: selected.length > 0 ? COUNTER_ROOM : 0,
          transitionProperty: 'marginLeft',
          transitionDuration: 200,
        }}
      >
        <InputSearch
          ref={input}
          placeholder={placeholder}
          value={text}
          onChangeText={setText}
          showClear={!!text}
          onClear={clear}
        />
      </Animated.View>
    </Animated.View>
  );
}

const themed = createStyles(({ theme }) => ({
  header: {
    zIndex: 1,
    paddingVertical: 4,
    paddingHorizontal: 15,
    backgroundColor: theme.main.backgroundColor,
  },
  shadow: { position: 'absolute', inset: 0, pointerEvents: 'none', ...layoutStyles.elevatedHeader },
  counter: { position: 'absolute', top: 6, left: 15, zIndex: 1 },
}));
