/*
 * Draws text fields as table rows, with an optional counter, several lines and a check for email
 * addresses. TableTextInputItem holds the typed text itself, reports each change and takes over a
 * new value from the caller; it puts the field in a FieldFrame, or in a compact line for a
 * memberItem. TableEmailInputItem wraps it, judging the text as it is typed and passing the error
 * down as the supplement.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { __ } from '@/i18n';
import { accessibilityScale, validateEmail } from '@/utils';
import { TableItemText } from '../TableItemText';
import { FieldFrame, useFieldLook, type FieldRowProps } from './fieldParts';

export interface TableTextInputItemProps extends FieldRowProps {
  /** The text to start with. When it changes, it replaces what is typed. */
  value?: string;
  onChange?: (text: string) => void;
  /**
   * Above 1 the field becomes a box; the number sets its least height, not a limit on the lines.
   */
  numberOfLines?: number;
  /** Adds a counter. */
  maxLength?: number;
  /** Stands before the field of a `memberItem`. */
  label?: string;
  /** Drawn under the field. */
  supplement?: ReactNode;
}

export function TableTextInputItem(props: TableTextInputItemProps) {
  // The default of -1 stands for no limit, so a maxLength of 0 still counts as one and shows the
  // counter.
  const { value = '', numberOfLines = 1, maxLength = -1, label, large, rounded } = props;
  const input = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const look = useFieldLook(props, isFocused);

  // Keeps the text together with the value it came from. After typing "Anna" over a given "Ann",
  // the text stays while the caller still passes "Ann"; if the caller then passes "", the field is
  // cleared.
  const [{ text, given }, setHeld] = useState({ text: value, given: value });
  // Setting state during render is fine here only because given is updated too, which makes the
  // condition false on the next pass. Without that it would loop.
  if (given !== value) setHeld({ text: value, given: value });

  const isCounted = maxLength >= 0;
  const isBox = numberOfLines > 1;
  const field = (
    <>
      <TextInput
        {...look}
        {...(!!label && { 'aria-label': label })}
        {...(isBox && { multiline: true, scrollEnabled: false })}
        {...(isCounted && { maxLength })}
        ref={input}
        value={text}
        onChangeText={(typed) => {
          // given stays as it was: it records the caller's last value, not the typed text.
          setHeld({ text: typed, given });
          props.onChange?.(typed);
        }}
        onFocus={() => {
          setIsFocused(true);
          props.onFocus?.();
        }}
        onBlur={() => {
          setIsFocused(false);
          props.onBlur?.();
        }}
        style={[
          look.style,
          isBox && [styles.box, { minHeight: accessibilityScale(23 * numberOfLines) }],
        ]}
      />
      {isCounted && (
        <TableItemText size="small" color="supplementary" style={styles.counter}>
          {`${text.length}/${maxLength}`}
        </TableItemText>
      )}
    </>
  );

  if (props.memberItem) {
    return (
      <View style={[styles.compact, props.style]}>
        {!!label && <TableItemText type="primary">{label}</TableItemText>}
        {field}
      </View>
    );
  }
  // The size comes before the spread, so a caller's own size wins.
  return (
    <FieldFrame
      size={large && rounded ? 'medium' : 'large'}
      {...props}
      inputRef={input}
      field={field}
    />
  );
}
TableTextInputItem.displayName = 'TableItem.TableTextInputItem';

/** Says that an address is wrong once the field is left. */
export function TableEmailInputItem({
  onChange,
  onFocus,
  onBlur,
  ...props
}: TableTextInputItemProps) {
  const [isFocused, setIsFocused] = useState(false);
  // Starts as true and is changed only by typing, so a starting address is not marked wrong before
  // it is edited.
  const [isValid, setIsValid] = useState(true);
  return (
    <TableTextInputItem
      {...props}
      inputProps={{ inputMode: 'email', autoCapitalize: 'none', ...props.inputProps }}
      onChange={(text) => {
        setIsValid(validateEmail(text));
        onChange?.(text);
      }}
      onFocus={() => {
        setIsFocused(true);
        onFocus?.();
      }}
      onBlur={() => {
        setIsFocused(false);
        onBlur?.();
      }}
      supplement={!isFocused && !isValid && <FieldError>{__('system.email_not_valid')}</FieldError>}
    />
  );
}
TableEmailInputItem.displayName = 'TableItem.TableEmailInputItem';

export function FieldError({ children }: { children: string }) {
  return (
    <TableItemText role="alert" size="small" color="negative">
      {children}
    </TableItemText>
  );
}

const styles = StyleSheet.create({
  box: { textAlignVertical: 'top' },
  counter: { alignSelf: 'flex-end', marginLeft: 8 },
  compact: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
});
