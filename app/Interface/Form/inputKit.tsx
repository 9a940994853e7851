/*
 * Supplies the behaviour and the frame that typed form fields share, so that a field adds just its
 * own value handling. A field calls `useInput` with its props, spreads the returned `inputProps`
 * on its native input and passes `focused` on to `InputBox`, which swaps its shadow for an
 * outline. `inputHandle` turns the same input ref, plus a clear function of the field's own, into
 * what a screen may call. Focus is the one piece of state held here; text and errors belong to the
 * caller.
 */
import { useId, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  StyleSheet,
  type BlurEvent,
  type FocusEvent,
  type StyleProp,
  type TextInput,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { ShadowView, type ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { useTypography } from '@/Interface/Typography';
import type { FieldError, FormItemProps } from './FormItem';
import { FormItemInputOutline } from './FormItemInputOutline';

/** What a screen can do with a field that it holds a reference to. */
export interface FormInputHandle {
  focus(): void;
  blur(): void;
  clear(): void;
  isFocused(): boolean;
}

/** What the fields that are typed into have in common. */
export interface FormInputProps extends Pick<
  FormItemProps,
  'label' | 'required' | 'description' | 'margin' | 'error'
> {
  ref?: Ref<FormInputHandle>;
  /** Keeps the error text while the field has focus. */
  alwaysShowError?: boolean;
  size?: keyof typeof inputVariants;
  /** Without a shadow. */
  simplified?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  outlineStyle?: StyleProp<ViewStyle>;
  inputComponentStyle?: StyleProp<TextStyle>;
  /**
   * The event is optional because the phone field also calls this, without one, when its country
   * drawer opens.
   */
  onFocus?(event?: FocusEvent): void;
  onBlur?(event: BlurEvent): void;
  /** Drawn under the box, above the error. */
  children?: ReactNode;
}

/**
 * Maps a field's size to a typography variant. The phone field also uses it for its dial code,
 * which keeps that text the same size as the digits.
 */
export const inputVariants = { Default: 'Input', Large: 'InputLarge' } as const;

/** Focus, font and screen reader wiring of a field; spread `inputProps` on its `TextInput`. */
export function useInput({
  label,
  required,
  error,
  alwaysShowError,
  size = 'Default',
  onFocus,
  onBlur,
  locked,
}: FormInputProps & { locked?: boolean }) {
  const { name, form } = useTheme();
  const input = useRef<TextInput>(null);
  const notesId = useId();
  const [hasFocus, setHasFocus] = useState(false);
  // A locked field still tracks native focus but doesn't look focused, and its callbacks stay
  // silent. If it is unlocked while it has focus, it lights up without a new focus event.
  const focused = hasFocus && !locked;

  const text = useTypography({ variant: inputVariants[size], customColor: form.input.textColor });
  // A line height puts the text of a native field off centre.
  const { lineHeight = 0, ...font } = StyleSheet.flatten(text);

  // Spread these before a field's own props, so that the field can override them. A label that is
  // not a string gives no `aria-label`; the phone field then falls back to a name of its own.
  const inputProps = {
    'aria-label': typeof label === 'string' ? label : undefined,
    'aria-required': required,
    'aria-invalid': !!error,
    // Phones know no invalid fields.
    accessibilityHint: typeof error === 'string' ? error : undefined,
    'aria-describedby': notesId,
    allowFontScaling: false,
    underlineColorAndroid: 'transparent',
    placeholderTextColor: form.input.placeholderColor,
    keyboardAppearance: name === 'dark' ? 'dark' : 'light',
    onFocus(event: FocusEvent) {
      setHasFocus(true);
      if (!locked) onFocus?.(event);
    },
    onBlur(event: BlurEvent) {
      setHasFocus(false);
      if (!locked) onBlur?.(event);
    },
  } as const;

  // Only the text is held back during typing. Callers that give `InputBox` the raw `error` keep
  // the error outline meanwhile.
  const shownError = focused && !alwaysShowError ? '' : error;
  return { input, inputProps, focused, font, lineHeight, notesId, shownError };
}

/**
 * The ref is read at each call, not when the handle is made, so a handle built before mounting
 * works later. Without a mounted input, focus and blur do nothing and `isFocused` is false.
 * `clear` comes from the field because its text is a controlled value.
 */
export const inputHandle = (
  input: { current: TextInput | null },
  clear: () => void,
): FormInputHandle => ({
  focus: () => input.current?.focus(),
  blur: () => input.current?.blur(),
  isFocused: () => input.current?.isFocused() ?? false,
  clear,
});

interface InputBoxProps {
  focused: boolean;
  error?: FieldError;
  /** Its shadow at rest. */
  strength: ShadowStrength;
  style?: StyleProp<ViewStyle>;
  outlineStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function InputBox({
  focused,
  error,
  strength,
  style,
  outlineStyle,
  children,
}: InputBoxProps) {
  const { backgroundColor } = useTheme().form.input;
  // An error outranks focus: with both, the outline is visible in its error variant. Either one
  // drops the shadow to 0.
  const outlined = focused || !!error;
  return (
    <ShadowView strength={outlined ? 0 : strength} style={[styles.box, { backgroundColor }, style]}>
      {children}
      <FormItemInputOutline
        variant={error ? 'Error' : 'Focused'}
        visible={outlined}
        style={outlineStyle}
      />
    </ShadowView>
  );
}

/**
 * `style` is taken out of the props to be merged with the default; the rest is spread last and may
 * replace the label, scale or `hitSlop`. The latter adds 22 to the width and 30 to the height of
 * the touch area around an icon of 20.
 */
export function ClearButton({ style, ...props }: TouchablePushProps) {
  return (
    <TouchablePush
      aria-label={__('system.clear')}
      scale={0.9}
      hitSlop={{ top: 15, bottom: 15, left: 6, right: 16 }}
      style={[styles.clear, style]}
      {...props}
    >
      <Icons.DeleteFilled size={20} color="AlmostBlack" />
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', borderRadius: 12 },
  clear: { borderRadius: 10 },
});
