import type { ReactNode } from 'react';
import { StyleSheet, View, type TextProps, type TextStyle } from 'react-native';
import { __ } from '@/i18n';
import { Body } from '@/Interface/Legacy';
import { useTheme } from '@/Interface/Theme';

export type TableTextType =
  'primary' | 'regular' | 'secondary' | 'action' | 'placeholder' | 'destructive';

export interface TableItemTextProps extends TextProps, Pick<TextStyle, 'textAlign'> {
  /** Chooses the colour; "primary" is bold as well. */
  type?: TableTextType;
  /** One of the older colour names or a colour value, in place of the type's. */
  color?: string;
  size?: 'large' | 'regular' | 'small' | 'tiny';
  weight?: 'regular' | 'bold';
  optional?: boolean;
  bullet?: boolean;
}

export function useTableColors() {
  const { tableView, typographyDeprecated } = useTheme();
  const { foreground } = tableView.tableItem;
  const { secondary, destructive } = typographyDeprecated;
  return { ...foreground, regular: foreground.primary, secondary, destructive };
}

/** A line of text in a row. */
export function TableItemText({
  type = 'regular',
  weight = type === 'primary' ? 'bold' : 'regular',
  color,
  size,
  optional,
  bullet,
  style,
  children,
  ...props
}: TableItemTextProps) {
  const colors = useTableColors();
  const look = { weight, size, color: color ?? colors[type] };
  const text = (
    <Body {...look} {...props} style={[bullet && styles.beside, style]}>
      {children}
      {optional && <Body {...look} color="supplementary">{` (${__('system.optional')})`}</Body>}
    </Body>
  );
  if (!bullet) return text;

  return (
    <View style={styles.bulleted}>
      <Body {...look} aria-hidden>
        •
      </Body>
      {text}
    </View>
  );
}
TableItemText.displayName = 'TableItemText';

/** Lets a row take either a text or elements. */
export const asRowText = (node: ReactNode, props?: TableItemTextProps) =>
  typeof node === 'string' ? <TableItemText {...props}>{node}</TableItemText> : node;

/** A row's second line: its value, else its placeholder, else nothing. */
export function valueLine(value?: string, placeholder?: string) {
  if (value) return <TableItemText type="secondary">{value}</TableItemText>;
  return placeholder ? <TableItemText type="placeholder">{placeholder}</TableItemText> : null;
}

const styles = StyleSheet.create({
  bulleted: { flexDirection: 'row', gap: 8, marginLeft: -12 },
  beside: { flexShrink: 1 },
});
