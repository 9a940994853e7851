import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TouchablePushProps } from '@/Interface/Pressable';
import { FormItem } from './FormItem';
import { FormItemRow, frameOf, rowOf, RowPress, type RowFieldProps } from './FormItemRow';

export interface FormItemLinkProps extends RowFieldProps {
  /** An arrow unless given; null leaves it out. */
  rightComponent?: ReactNode;
  /** A small button of its own, in place of `rightComponent`. */
  control?: ReactNode;
  disabled?: boolean;
  onPress?: TouchablePushProps['onPress'];
}

/** A row that leads somewhere. */
export function FormItemLink(props: FormItemLinkProps) {
  return (
    <FormItem {...frameOf(props)}>
      <LinkRow {...props} error={false} />
    </FormItem>
  );
}

/** A row whose value is chosen elsewhere. Unlike a link, it wears its error. */
export function FormItemSelect(props: FormItemLinkProps & { optional?: boolean }) {
  return (
    <FormItem {...frameOf(props)} optional={props.optional}>
      <LinkRow {...props} />
    </FormItem>
  );
}

function LinkRow({
  control,
  rightComponent = control ? <View style={styles.room} /> : 'Arrow',
  disabled,
  error,
  onPress,
  children,
  ...props
}: FormItemLinkProps) {
  return (
    <View>
      <RowPress onPress={onPress} disabled={disabled}>
        <FormItemRow {...rowOf(props)} {...{ rightComponent, disabled, error }}>
          {children}
        </FormItemRow>
      </RowPress>
      {/* Beside what is pressed, since a button may hold no other. */}
      {!!control && <View style={styles.control}>{control}</View>}
    </View>
  );
}

/** One card for several `FormItemOptionsItem`s. */
export function FormItemOptions(props: Omit<RowFieldProps, 'presentation' | 'leftComponent'>) {
  return (
    <FormItem {...frameOf(props)}>
      <FormItemRow simplified={props.simplified} childrenContainerStyle={styles.close}>
        {props.children}
      </FormItemRow>
    </FormItem>
  );
}

export function FormItemOptionsItem({
  rightComponent = 'Arrow',
  onPress,
  ...props
}: Pick<FormItemLinkProps, 'leftComponent' | 'rightComponent' | 'onPress' | 'children'>) {
  return (
    <RowPress onPress={onPress}>
      <FormItemRow
        {...props}
        simplified
        rightComponent={rightComponent}
        style={styles.option}
        childrenContainerStyle={styles.close}
      />
    </RowPress>
  );
}

const styles = StyleSheet.create({
  room: { width: 20 },
  control: {
    position: 'absolute',
    top: 0,
    right: 16,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  close: { paddingVertical: 6 },
  option: { minHeight: 52 },
});
