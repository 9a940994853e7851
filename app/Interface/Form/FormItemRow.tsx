import { Children, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icons } from '@/Interface/Icons';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { ShadowView } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { extractType, injectProps } from '@/utils';
import type { FieldError, FormItemProps } from './FormItem';
import { FormItemInputOutline } from './FormItemInputOutline';

export interface FormItemRowProps {
  leftComponent?: ReactNode;
  /** The text "Arrow" stands for the usual arrow. */
  rightComponent?: ReactNode;
  presentation?: 'Default' | 'Dark' | 'Active';
  verticalAlign?: keyof typeof alignments;
  /** Flat: no card around the content. */
  simplified?: boolean;
  focused?: boolean;
  error?: FieldError;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  childrenContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What all fields that are a row in a frame take. */
export type RowFieldProps = Pick<FormItemProps, 'label' | 'required' | 'description' | 'margin'> &
  Pick<FormItemRowProps, 'error' | 'presentation' | 'simplified' | 'leftComponent' | 'children'>;

/** The share of a row field's properties that goes to its frame ... */
export const frameOf = ({ label, required, error, description, margin }: RowFieldProps) => ({
  label,
  required,
  error,
  description,
  margin,
});

/** ... and the share that goes to its row. */
export const rowOf = ({ presentation, simplified, leftComponent }: RowFieldProps) => ({
  presentation,
  simplified,
  leftComponent,
});

/** The card in which most fields show their content. */
export function FormItemRow({
  leftComponent,
  rightComponent,
  presentation = 'Default',
  verticalAlign = 'Middle',
  simplified,
  focused,
  error,
  disabled,
  style,
  childrenContainerStyle,
  children,
}: FormItemRowProps) {
  const { form } = useTheme();
  const flat = focused || error || simplified || presentation !== 'Default';
  const { alignItems, ...sideMargin } = alignments[verticalAlign];
  const card = !simplified && [styles.card, form[presentation]];

  const content = Children.toArray(children).map((child, index) =>
    error && index === 0 && extractType(child) === Typography
      ? injectProps(child, { color: 'Error' })
      : child,
  );

  return (
    <ShadowView strength={flat ? 0 : 1} style={[styles.row, { alignItems }, card, style]}>
      {!!leftComponent && <View style={sideMargin}>{leftComponent}</View>}
      <View style={[styles.content, simplified && styles.tight, childrenContainerStyle]}>
        {content}
      </View>
      {!!rightComponent && !disabled && (
        <View style={sideMargin}>
          {rightComponent === 'Arrow' ? (
            <Icons.Arrow direction="Right" color="ActionBlue" size={20} />
          ) : (
            rightComponent
          )}
        </View>
      )}
      <FormItemInputOutline variant="Error" visible={!!error} />
    </ShadowView>
  );
}

/** Makes a row pressable. Being wide, it shrinks less than a button. */
export function RowPress(props: TouchablePushProps) {
  return <TouchablePush scale={0.98} style={styles.rounded} {...props} />;
}

/** The grey line under a row's title that tells its value. */
export function RowValue({ children }: { children: string }) {
  return (
    <Typography variant="Description" color="SecondaryGrey">
      {children}
    </Typography>
  );
}

const alignments = {
  Top: { alignItems: 'flex-start', marginTop: 16 },
  Middle: { alignItems: 'center' },
  Bottom: { alignItems: 'flex-end', marginBottom: 16 },
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  card: { minHeight: 52, paddingHorizontal: 16, borderRadius: 12 },
  rounded: { borderRadius: 12 },
  content: { flex: 1, paddingVertical: 12 },
  tight: { paddingVertical: 8 },
});
