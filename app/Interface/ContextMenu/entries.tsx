import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { getDisplayName, injectProps } from '@/utils';

/** What the menu reads of each of its entries, and hands to it. */
export interface ContextMenuEntryProps {
  onPress?: () => void;
  /** False keeps the menu open after a press. */
  autoclose?: boolean;
  onClose?: () => void;
  isFirst?: boolean;
  isLast?: boolean;
}

const COLORS = {
  Default: 'AlmostBlack',
  Action: 'ActionBlue',
  Success: 'Success',
  Error: 'Error',
} as const;

export interface ContextMenuItemProps extends ContextMenuEntryProps {
  children?: ReactNode;
  variant?: keyof typeof COLORS;
  disabled?: boolean;
  /** A spinner at the right end; the entry can still be pressed. */
  processing?: boolean;
  /** At the right end, in place of `rightComponent`. */
  icon?: ReactNode;
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  /** For one choice of several: tells a screen reader whether it is the chosen one. */
  'aria-current'?: boolean;
}

export function ContextMenuItem({
  children,
  variant = 'Default',
  disabled,
  processing,
  icon,
  leftComponent,
  rightComponent,
  onPress,
  isLast,
  'aria-current': isCurrent,
}: ContextMenuItemProps) {
  const { contextMenu, typography } = useTheme();
  const color = disabled ? 'SecondaryGrey' : COLORS[variant];
  const rule = !isLast && { borderBottomWidth: 1, borderColor: contextMenu.borderColor };
  const dressed = (element: ReactNode) =>
    getDisplayName(element).includes('Icon') ? injectProps(element, { color, size: 20 }) : element;

  return (
    <TouchablePush
      role="menuitem"
      aria-current={isCurrent}
      aria-busy={processing}
      scale={1}
      customActiveColor={contextMenu.borderColor}
      disabled={disabled}
      onPress={onPress}
      style={[styles.item, rule]}
    >
      {dressed(leftComponent)}
      <View style={styles.middle}>
        <Typography variant="Labels" color={color} style={styles.label}>
          {children}
        </Typography>
      </View>
      {processing ? (
        <ActivitySpinner aria-hidden size="tiny" color={typography[color]} />
      ) : (
        dressed(icon || rightComponent)
      )}
    </TouchablePush>
  );
}

/** A small heading among the entries. */
export function ContextMenuSection({ style, children, ...props }: ViewProps) {
  return (
    <View {...props} style={[styles.section, style]}>
      <Typography variant="SmallDescriptionBold" color="SecondaryGrey">
        {children}
      </Typography>
    </View>
  );
}

export function ContextMenuSeparator({ style, ...props }: ViewProps) {
  const backgroundColor = useTheme().contextMenu.borderColor;
  return <View role="separator" {...props} style={[{ height: 4, backgroundColor }, style]} />;
}

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 10,
    paddingHorizontal: 16,
    outlineOffset: -2,
  },
  middle: { flexGrow: 1, flexShrink: 1 },
  label: { minWidth: 72, maxWidth: 192 },
  section: { paddingVertical: 4, paddingHorizontal: 16 },
});
