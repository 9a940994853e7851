import type { ReactNode, RefObject } from 'react';
import { Pressable, StyleSheet, View, type TextInput, type TextInputProps } from 'react-native';
import { useDimensions } from '@/hooks';
import { BODY } from '@/Interface/Legacy';
import { useTheme } from '@/Interface/Theme';
import { accessibilityScale } from '@/utils';
import { spokenText } from '../spokenText';
import { TableItem, type TableItemProps } from '../TableItem';
import { asRowText, useTableColors } from '../TableItemText';

/** What the rows that are typed into have in common. */
export interface FieldRowProps extends TableItemProps {
  placeholder?: string;
  /** "action" invites to type, until the field has the focus. */
  placeholderType?: 'placeholder' | 'action';
  inputProps?: TextInputProps;
  large?: boolean;
  /** The field stands at the right of the caption instead of under it. */
  side?: boolean;
  /** Only the field, without a row around it: for the invitee cards. */
  memberItem?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
}

/** The look and the name of a row's field, with the caller's `inputProps` over them. */
export function useFieldLook(props: FieldRowProps, isFocused: boolean) {
  const { placeholder, placeholderType, large, side, memberItem, inputProps, children } = props;
  const colors = useTableColors();
  const isDark = useTheme().name === 'dark';
  const invites = placeholderType === 'action' && !isFocused;

  return {
    placeholder,
    'aria-label': spokenText(children) ?? placeholder,
    placeholderTextColor: invites ? colors.action : colors.placeholder,
    keyboardAppearance: isDark ? 'dark' : 'light',
    underlineColorAndroid: 'transparent',
    ...inputProps,
    allowFontScaling: false,
    style: [
      // A line height puts the text of a native field off centre.
      BODY({ size: large ? 'large' : 'regular', color: colors.primary, exclude: 'lineHeight' }),
      styles.field,
      { minHeight: accessibilityScale(memberItem ? 48 : 25) },
      side && styles.atRight,
      inputProps?.style,
    ],
  } satisfies TextInputProps;
}

interface FieldFrameProps extends FieldRowProps {
  inputRef: RefObject<TextInput | null>;
  field: ReactNode;
  supplement?: ReactNode;
}

/** The row around a field. Its children are the caption, and a tap on them focuses the field. */
export function FieldFrame({ inputRef, field, supplement, children, ...props }: FieldFrameProps) {
  const { width } = useDimensions();
  const line = <View style={[styles.line, props.side && { width: width / 2 - 1 }]}>{field}</View>;
  return (
    <TableItem size="large" pressStyle="press" input rightComponent={props.side && line} {...props}>
      {!!children && (
        <Pressable accessible={false} tabIndex={-1} onPress={() => inputRef.current?.focus()}>
          {asRowText(children)}
        </Pressable>
      )}
      {!props.side && line}
      {supplement}
    </TableItem>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, minWidth: 0, padding: 0 },
  atRight: { textAlign: 'right' },
  line: { flexDirection: 'row', alignItems: 'center' },
});
