/*
 * Draws a list row in two layers. The outer frame carries the side padding, the bottom rule and
 * the background, while the pressable inside it lines up the left component, the children and the
 * right component. The caller's `style` comes last on the frame, so it overrides the rule and the
 * variant.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';

/**
 * An undefined `rightComponent` still gets the arrow, since defaults fill in for undefined; only
 * null or another falsy value clears it.
 */
interface MainViewListItemProps {
  /**
   * `Dark` fills the row with the rule's own colour, so the rule no longer stands out.
   */
  variant?: 'Default' | 'Dark';
  leftComponent?: ReactNode;
  /** An arrow by default; null for nothing. */
  rightComponent?: ReactNode;
  borderBottom?: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The standard row of a screen's list. */
export function MainViewListItem({
  variant = 'Default',
  leftComponent,
  rightComponent = 'Arrow',
  borderBottom = true,
  onPress,
  accessibilityLabel,
  style,
  children,
}: MainViewListItemProps) {
  const styles = useStyles(themed);
  return (
    <View
      style={[styles.frame, borderBottom && styles.ruled, variant === 'Dark' && styles.dark, style]}
    >
      <TouchablePush
        scale={0.98}
        aria-label={accessibilityLabel}
        onPress={onPress}
        style={styles.row}
      >
        {leftComponent}
        <View style={styles.content}>{children}</View>
        {rightComponent === 'Arrow' ? (
          <Icons.Arrow direction="Right" color="ActionBlue" size={20} />
        ) : (
          rightComponent || null
        )}
      </TouchablePush>
    </View>
  );
}

/**
 * The minimum height of 52 includes the row's padding: content 20 high needs 20 + 24 + 16 = 60, so
 * the minimum matters only for content under 12.
 */
const themed = createStyles(({ theme }) => ({
  frame: { paddingHorizontal: 16 },
  ruled: { borderBottomWidth: 1, borderColor: theme.main.borderColor },
  dark: { backgroundColor: theme.main.borderColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 52, padding: 8 },
  content: { flex: 1, paddingVertical: 12 },
}));
