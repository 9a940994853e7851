import type { ReactNode } from 'react';
import { View } from 'react-native';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { getDisplayName, injectProps } from '@/utils';

/** "Table" rows fill the width of their section; the others keep a margin. */
export type ListItemVariant = 'Default' | 'Table';

export interface ListItemProps extends Omit<TouchablePushProps, 'variant'> {
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  /** A button of its own at the end. It stands beside what is pressed, since a button may hold no other. */
  control?: ReactNode;
  /** Neighbouring rows share a line: that of the top lies on the row above. */
  border?: { top?: boolean; bottom?: boolean };
  variant?: ListItemVariant;
}

/** The standard row. A row that is a choice takes `role` and `aria-checked`. */
export function ListItem({
  leftComponent,
  rightComponent,
  control,
  border,
  variant = 'Default',
  accessibilityLabel,
  style,
  children,
  ...props
}: ListItemProps) {
  const styles = useStyles(themed, { isTable: variant === 'Table' });
  const isIcon = getDisplayName(leftComponent).includes('Icon');

  return (
    <View style={[styles.outer, !!control && styles.shared, style]}>
      <TouchablePush
        scale={0.98}
        aria-label={props.onPress ? accessibilityLabel : undefined}
        {...props}
        style={[styles.row, !!control && styles.share]}
      >
        {!!leftComponent && (
          <View>
            {isIcon ? injectProps(leftComponent, { color: 'ActionBlue', size: 24 }) : leftComponent}
          </View>
        )}
        <View style={styles.content}>{children}</View>
        {!!rightComponent && <View>{rightComponent}</View>}
      </TouchablePush>
      {!!control && <View style={styles.control}>{control}</View>}
      {border?.top && <View style={[styles.line, styles.top]} />}
      {border?.bottom && <View style={[styles.line, styles.bottom]} />}
    </View>
  );
}

const themed = createStyles(({ theme }, { isTable }: { isTable: boolean }) => {
  const margin = isTable ? 0 : 16;
  return {
    outer: { width: '100%', paddingHorizontal: margin },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      minHeight: 54,
      paddingHorizontal: isTable ? 20 : 16,
      paddingVertical: isTable ? 12 : 8,
      backgroundColor: theme.main.backgroundColor,
      // The next row would cover a focus ring drawn outside.
      outlineOffset: -2,
    },
    content: { flex: 1 },
    shared: { flexDirection: 'row', alignItems: 'center' },
    share: { flex: 1 },
    control: { marginRight: isTable ? 20 : 16 },
    line: {
      position: 'absolute',
      left: margin,
      right: margin,
      height: 1,
      backgroundColor: theme.main.borderColor,
    },
    top: { top: -1 },
    bottom: { bottom: 0 },
  };
});
