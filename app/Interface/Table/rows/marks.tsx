/*
 * Rows that carry a mark for a state: a checkbox or radio, a switch, and a short list of radio
 * choices. The checkbox and the radio choices draw what the caller's `value` says and report
 * presses, so they change when a new value comes in. The switch row has two forms, depending on
 * whether the switch or the whole row is the control.
 */
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Switch } from '@/Interface/Controls';
import { Checkmark } from '@/Interface/Lists';
import { spokenText } from '../spokenText';
import { TableItem, type RowPlace, type TableItemProps } from '../TableItem';
import { TableItemText } from '../TableItemText';

interface TableCheckboxItemProps extends TableItemProps {
  value?: boolean;
  /** Told of every press; the caller flips its value. */
  onChange?: () => void;
  /** False for one choice of several. */
  multiple?: boolean;
  gray?: boolean;
}

/**
 * `multiple` changes the role, the press effect and the shape of the mark together, so that a
 * choice among several looks and is announced as a radio.
 */
export function TableCheckboxItem({
  value = false,
  onChange,
  multiple = true,
  gray,
  ...props
}: TableCheckboxItemProps) {
  // The mark comes after the spread, so a caller's `rightComponent` cannot replace it. The role
  // and the press handler come before it and can be replaced.
  return (
    <TableItem
      role={multiple ? 'checkbox' : 'radio'}
      aria-checked={value}
      size="large"
      pressStyle={multiple ? 'none' : 'push'}
      onPress={props.disabled ? undefined : onChange}
      {...props}
      rightComponent={<Checkmark empty={!value} circle={multiple} gray={gray} />}
    />
  );
}
TableCheckboxItem.displayName = 'TableItem.TableCheckboxItem';

interface TableSwitchItemProps extends TableItemProps {
  value?: boolean;
  /** If it returns a promise that rejects, the switch goes back to `value`. */
  onChange?: (value: boolean) => unknown;
}

/** The switch toggles by itself. Given an `onPress`, the whole row is one control instead. */
export function TableSwitchItem({ value, onChange, onPress, ...props }: TableSwitchItemProps) {
  const { disabled } = props;
  // The switch has no text of its own, so it takes its name from the row's label or else from the
  // caption.
  const toggle = (
    <Switch
      {...{ value, disabled }}
      aria-label={props['aria-label'] ?? spokenText(props.children)}
      onValueChange={onChange}
    />
  );
  // Here the switch is the control and already carries the name, so the row's own label is taken
  // away.
  if (!onPress) {
    return <TableItem size="large" {...props} aria-label={undefined} rightComponent={toggle} />;
  }

  // The row is the control and the switch a mere picture of its state. It takes no touches, is
  // hidden from screen readers, and on the web `inert` also keeps the keyboard focus out. Presses
  // therefore go to `onPress`, not `onChange`. `!!value` reports a missing value as off.
  return (
    <TableItem
      role="switch"
      aria-checked={!!value}
      size="large"
      {...props}
      onPress={disabled ? undefined : onPress}
      rightComponent={
        <View aria-hidden {...(Platform.OS === 'web' && { inert: true })} style={styles.picture}>
          {toggle}
        </View>
      }
    />
  );
}
TableSwitchItem.displayName = 'TableItem.TableSwitchItem';

interface TableInlineSelectItemProps<Key> extends Pick<RowPlace, 'rounded'> {
  values?: readonly { key: Key; label: string; leftComponent?: ReactNode }[];
  value?: Key | null;
  onChange?: (key: Key) => void;
}

/** A short list of choices as a section of its own. */
export function TableInlineSelectItem<Key>({
  values = [],
  value,
  onChange,
  rounded,
}: TableInlineSelectItemProps<Key>) {
  // Gives an array of rows without a wrapper. The ends of the list get `first` and `last`, and a
  // lone choice gets both. The index serves as React key because a choice's key may be of any
  // type. With a null `value` no row is marked unless a choice has null as its key.
  return values.map(({ key, label, leftComponent }, index) => (
    <TableItem
      key={index}
      role="radio"
      aria-checked={key === value}
      size="medium"
      first={index === 0}
      last={index === values.length - 1}
      {...{ rounded, leftComponent }}
      rightComponent={<Checkmark empty={key !== value} />}
      onPress={() => onChange?.(key)}
    >
      <TableItemText type={key === value ? 'primary' : 'secondary'}>{label}</TableItemText>
    </TableItem>
  ));
}
TableInlineSelectItem.displayName = 'TableItem.TableInlineSelectItem';

const styles = StyleSheet.create({ picture: { pointerEvents: 'none' } });
