import { useImperativeHandle, useState } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useStableCallback } from '@/hooks';
import { useTheme } from '@/Interface/Theme';
import { FormItem, type FormItemProps } from './FormItem';
import { ClearButton, InputBox, inputHandle, useInput, type FormInputProps } from './inputKit';

export interface FormTextInputProps
  extends
    FormInputProps,
    Pick<FormItemProps, 'optional' | 'recommended' | 'disabled'>,
    Omit<TextInputProps, 'style' | 'onFocus' | 'onBlur' | 'multiline' | 'defaultValue'> {
  /** Not editable, but it keeps its background and can still be cleared. */
  forceDisabled?: boolean;
}

/** The text field. With `numberOfLines` above 1 it is a box of that many lines. */
export function FormTextInput(props: FormTextInputProps) {
  const {
    ref,
    label,
    required,
    optional,
    recommended,
    description,
    margin,
    error,
    alwaysShowError,
    size,
    simplified,
    disabled,
    forceDisabled,
    containerStyle,
    outlineStyle,
    inputComponentStyle,
    value,
    numberOfLines = 1,
    onChangeText,
    children,
    ...native
  } = props;
  const { disabledBackgroundColor } = useTheme().form.input;
  const locked = disabled || forceDisabled;
  const { input, inputProps, focused, font, lineHeight, notesId, shownError } = useInput({
    ...props,
    locked,
  });

  // Owners trim what they get. Were that written back, nobody could type "Anna Maria".
  const [typed, setTyped] = useState(value ?? '');
  const text = value === undefined || value.trim() === typed.trim() ? typed : value;

  const change = useStableCallback((next: string) => {
    setTyped(next);
    onChangeText?.(next);
  });
  const clear = () => {
    // Leaving the field commits a pending autocorrection, which must not outlive the clearing.
    input.current?.blur();
    setTimeout(() => change(''));
  };
  useImperativeHandle(ref, () => inputHandle(input, clear));

  const multiline = numberOfLines > 1;
  const counter = native.maxLength ? `${text.length}/${native.maxLength}` : '';

  return (
    <FormItem
      {...{ label, required, optional, recommended, margin, notesId }}
      error={shownError}
      description={[description, counter].filter(Boolean).join(' ')}
      disabled={locked}
    >
      <InputBox
        {...{ focused, error, outlineStyle }}
        strength={disabled || simplified ? 0 : 1}
        style={[disabled && { backgroundColor: disabledBackgroundColor }, containerStyle]}
      >
        <TextInput
          spellCheck={Platform.OS !== 'ios'}
          {...native}
          {...inputProps}
          ref={input}
          aria-label={native['aria-label'] ?? inputProps['aria-label'] ?? native.placeholder}
          tabIndex={locked ? -1 : undefined}
          readOnly={locked}
          multiline={multiline}
          value={text}
          onChangeText={change}
          style={[
            styles.field,
            font,
            multiline ? [styles.lines, { height: lineHeight * numberOfLines - 20 }] : styles.line,
            inputComponentStyle,
          ]}
        />
        {!!text && !disabled && (
          <ClearButton onPress={clear} style={multiline ? styles.clearCorner : styles.clear} />
        )}
      </InputBox>
      {children}
    </FormItem>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, minWidth: 0, paddingLeft: 16 },
  line: { minHeight: 52, paddingRight: 16 },
  // The clear button's corner is always kept free, so that the lines don't break anew under it.
  lines: { marginVertical: 10, paddingTop: 0, paddingRight: 44, textAlignVertical: 'top' },
  clear: { marginRight: 16 },
  clearCorner: { position: 'absolute', top: 12, right: 16 },
});
