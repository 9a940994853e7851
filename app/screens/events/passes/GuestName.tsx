/*
 * Draws a numbered row with a text field for one guest's name, and the caller's controls at its
 * end. The text isn't kept here: it goes out through `onChangeText` and must come back as `value`,
 * or the field won't keep what is typed.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { __ } from '@/i18n';
import { InputBox, useInput } from '@/Interface/Form';

import { NumberedRow } from './NumberedRow';

interface GuestNameProps {
  value: string;
  /**
   * Also part of the field's label, so that a screen reader can tell several name fields apart.
   */
  order: number;
  /**
   * Changes the look of the tab only. The name can still be typed.
   */
  isTooMany?: boolean;
  /** For a row that the person has just asked for. */
  focusOnMount?: boolean;
  onChangeText: (name: string) => void;
  /** What can be done with the row. */
  children: ReactNode;
}

/** The name of somebody whom the person brings along. */
export function GuestName({
  value,
  order,
  isTooMany,
  focusOnMount,
  onChangeText,
  children,
}: GuestNameProps) {
  const { input, inputProps, focused, font } = useInput({});
  // Waits for the mount, since the ref is empty before it. Rows without `focusOnMount` leave the
  // focus where it is.
  useEffect(() => {
    if (focusOnMount) input.current?.focus();
  }, [focusOnMount, input]);

  return (
    <NumberedRow order={order} isTooMany={isTooMany}>
      <InputBox focused={focused} strength={1} style={styles.box}>
        <TextInput
          {...inputProps}
          ref={input}
          aria-label={`${__('system.name')} ${order}`}
          placeholder={__('system.attendee_name')}
          autoComplete="name"
          autoCorrect={false}
          spellCheck={false}
          value={value}
          onChangeText={onChangeText}
          style={[styles.field, font]}
        />
        <View style={styles.control}>{children}</View>
      </InputBox>
    </NumberedRow>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 48 },
  field: { flex: 1, minWidth: 0, minHeight: 48, paddingLeft: 16 },
  control: { marginHorizontal: 12 },
});
