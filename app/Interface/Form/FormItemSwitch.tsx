/*
 * Draws a form row that is pressed as a whole and shows a yes-or-no state in a mark at its right.
 * The value comes from the owner and goes both to the mark and to the row's `aria-checked`. The
 * variant decides which mark is drawn and which role the row announces. No state is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { Checkbox, RadioButton, Switch } from '@/Interface/Controls';
import { FormItem, type FormItemProps } from './FormItem';
import {
  FormItemRow,
  frameOf,
  rowOf,
  RowPress,
  type FormItemRowProps,
  type RowFieldProps,
} from './FormItemRow';

/**
 * The variant type is taken from these keys, so a new key also needs its case in `Mark`. Both
 * radio variants share one role because they differ only in the indicator drawn.
 */
const roles = {
  Switch: 'switch',
  Checkbox: 'checkbox',
  Radio: 'radio',
  RadioCheck: 'radio',
} as const;

export type FormItemSwitchVariant = keyof typeof roles;

export interface FormItemSwitchProps
  extends
    RowFieldProps,
    Pick<FormItemProps, 'subLabel' | 'optional' | 'disabled'>,
    Pick<FormItemRowProps, 'verticalAlign'> {
  variant?: FormItemSwitchVariant;
  /**
   * Null and undefined count as off.
   */
  value?: boolean | null;
  /** Told of a press. The row shows `value`, and so changes only when its owner does. */
  onChange?: () => void;
}

/** A row that is switched on and off, or that is one of several choices. */
export function FormItemSwitch({
  variant = 'Switch',
  value,
  subLabel,
  optional,
  disabled,
  verticalAlign,
  onChange,
  children,
  ...props
}: FormItemSwitchProps) {
  // The whole row is the control; the mark only shows its state.
  const mark = (
    <View style={styles.untouchable}>
      <Mark aria-hidden variant={variant} value={!!value} disabled={disabled} />
    </View>
  );

  // `disabled` goes to the frame, the press and the mark, but not to FormItemRow: that would hide
  // its right component, and the state with it.
  return (
    <FormItem {...frameOf(props)} {...{ subLabel, optional, disabled }}>
      <RowPress
        role={roles[variant]}
        aria-checked={!!value}
        disabled={disabled}
        onPress={() => onChange?.()}
      >
        <FormItemRow
          {...rowOf(props)}
          error={props.error}
          verticalAlign={verticalAlign}
          rightComponent={mark}
        >
          {children}
        </FormItemRow>
      </RowPress>
    </FormItem>
  );
}

interface MarkProps {
  'aria-hidden': true;
  variant: FormItemSwitchVariant;
  value: boolean;
  disabled?: boolean;
}

function Mark({ variant, ...state }: MarkProps) {
  switch (variant) {
    case 'Radio':
      return <RadioButton {...state} variant="Grey" indicator="Dot" />;
    case 'RadioCheck':
      return <RadioButton {...state} variant="Grey" indicator="Checkmark" />;
    case 'Checkbox':
      return <Checkbox {...state} variant="Grey" />;
    case 'Switch':
      return <Switch {...state} onPress={undefined} />;
  }
}

/**
 * Touches on the mark fall through to the row's press instead of ending in the control.
 */
const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
