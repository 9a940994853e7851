import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, Pressable, StyleSheet, TextInput, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { __ } from '@/i18n';
import { FormItemInputOutline } from '@/Interface/Form';
import { ActivitySpinner } from '@/Interface/Loading';
import { ShadowView } from '@/Interface/Surface';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { HapticFeedback } from '@/utils';

/** Lets the screen or the drawer finish its move before the keyboard starts its own. */
export const FOCUS_DELAY = 600;

export interface InputSegmentedHandle {
  focus(): void;
}

interface InputSegmentedProps {
  ref?: Ref<InputSegmentedHandle>;
  length: number;
  onEnterAll: (code: string) => void;
  /** The person turns to the field, or starts anew after an error: the place to clear that. */
  onFocus?: () => void;
  autoFocus?: boolean;
  /** Only whether there is one counts. */
  error?: unknown;
  processing?: boolean;
  testID?: string;
}

/** A short code, one cell a digit. One unseen field lies beneath, so paste and autofill work. */
export function InputSegmented({
  ref,
  length,
  onEnterAll,
  onFocus,
  autoFocus,
  error,
  processing,
  testID,
}: InputSegmentedProps) {
  const styles = useStyles(themed);
  const isDark = useTheme().name === 'dark';
  const input = useRef<TextInput>(null);
  const [code, setCode] = useState('');
  const [hasFocus, setHasFocus] = useState(false);
  const failed = Boolean(error);
  const shake = useShakeOn(failed);

  const focus = () => input.current?.focus();
  useImperativeHandle(ref, () => ({ focus }));
  useEffect(() => {
    if (!autoFocus) return;
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [autoFocus]);

  // A wrong code stays in sight until the next key.
  useEffect(() => {
    if (failed && !processing) input.current?.focus();
  }, [failed, processing]);

  function change(text: string) {
    if (failed) onFocus?.();
    const digits = text.replace(/\D/g, '');
    // A whole code that is pasted behind typed digits replaces them, as any digit does a wrong one.
    const added = digits.length - code.length;
    const isPasted = added >= (failed ? 1 : length);
    const next = (isPasted ? digits.slice(code.length) : digits).slice(0, length);
    setCode(next);
    if (next.length < length || (next === code && !isPasted)) return;
    input.current?.blur();
    onEnterAll(next);
  }

  function cutBack(index: number) {
    if (failed) onFocus?.();
    setCode(code.slice(0, index));
    focus();
  }

  return (
    <View style={styles.block}>
      <Animated.View style={[shake, processing && styles.hidden]}>
        <TextInput
          ref={input}
          testID={testID}
          aria-label={__('onboarding.write_code')}
          aria-invalid={failed}
          accessibilityHint={failed ? __('login.login_failed') : undefined}
          value={code}
          readOnly={processing}
          onChangeText={change}
          onFocus={() => {
            setHasFocus(true);
            if (!failed) onFocus?.();
          }}
          onBlur={() => setHasFocus(false)}
          inputMode="numeric"
          autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
          keyboardAppearance={isDark ? 'dark' : 'light'}
          caretHidden
          style={styles.input}
        />
        <View aria-hidden style={styles.row}>
          {Array.from({ length }, (_, index) => (
            <Cell
              key={index}
              digit={code[index]}
              focused={hasFocus && index === Math.min(code.length, length - 1)}
              failed={failed}
              onPress={() => !processing && cutBack(index)}
            />
          ))}
        </View>
      </Animated.View>
      {processing && (
        <View style={[StyleSheet.absoluteFill, styles.centre]}>
          <ActivitySpinner size="large" />
        </View>
      )}
    </View>
  );
}

function useShakeOn(failed: boolean) {
  const offset = useSharedValue(0);
  useEffect(() => {
    if (!failed) return;
    HapticFeedback.notificationWarning();
    offset.set(withSequence(...[12, -12, 12, 0].map((to) => withTiming(to, { duration: 125 }))));
  }, [failed, offset]);
  return useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
}

interface CellProps {
  digit?: string;
  focused: boolean;
  failed: boolean;
  onPress: () => void;
}

const blinking = {
  animationName: { '0%': { opacity: 1 }, '50%': { opacity: 0 }, '100%': { opacity: 1 } },
  animationDuration: 1000,
  animationIterationCount: 'infinite',
} as const;

/** An empty cell lets touches through to the field, whose own menu offers "Paste". */
function Cell({ digit, focused, failed, onPress }: CellProps) {
  const styles = useStyles(themed);
  return (
    <Pressable tabIndex={-1} onPress={onPress} style={!digit && styles.untouchable}>
      <ShadowView strength={focused || failed ? 0 : 1} style={[styles.cell, styles.centre]}>
        {!!digit && <Typography variant="HeaderL">{digit}</Typography>}
        {!digit && focused && <Animated.View style={[styles.cursor, blinking]} />}
        <FormItemInputOutline variant={failed ? 'Error' : 'Focused'} visible={focused || failed} />
      </ShadowView>
    </Pressable>
  );
}

const themed = createStyles(({ theme }) => ({
  block: { alignItems: 'center', marginHorizontal: 16, marginBottom: 16 },
  // Above the field, also where a browser lifts the one that has the focus.
  row: { zIndex: 1, flexDirection: 'row', gap: 8, pointerEvents: 'box-none' },
  // iOS gives no touches to what is wholly transparent.
  input: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    opacity: 0.02,
    color: 'transparent',
    fontSize: 16,
  },
  cell: {
    width: 54,
    height: 64,
    borderRadius: 12,
    backgroundColor: theme.form.input.backgroundColor,
  },
  cursor: { width: 2, height: 28, borderRadius: 1, backgroundColor: theme.form.outline.Focused },
  centre: { alignItems: 'center', justifyContent: 'center' },
  hidden: { opacity: 0 },
  untouchable: { pointerEvents: 'none' },
}));
