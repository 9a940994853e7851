import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { TouchablePushProps } from '@/Interface/Pressable';
import { FormItem } from './FormItem';
import { FormItemRow, frameOf, rowOf, RowPress, type RowFieldProps } from './FormItemRow';

export interface FormItemLinkProps extends RowFieldProps {
  /** An arrow unless given; null leaves it out. */
  rightComponent?: ReactNode;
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
  rightComponent = 'Arrow',
  disabled,
  error,
  onPress,
  children,
  ...props
}: FormItemLinkProps) {
  return (
    <RowPress onPress={onPress} disabled={disabled}>
      <FormItemRow {...rowOf(props)} {...{ rightComponent, disabled, error }}>
        {children}
      </FormItemRow>
    </RowPress>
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
  close: { paddingVertical: 6 },
  option: { minHeight: 52 },
});
