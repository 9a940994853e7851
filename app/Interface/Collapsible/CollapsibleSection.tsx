/*
 * Shows a block under a pressable title that folds it away and brings it back. The component owns
 * the folded state, and both the header and the content are drawn from it. While folded, a count
 * above 0 takes the place of the chevron.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { useLayoutAnimation, useThrottle } from '@/hooks';
import { Badge, type BadgeProps } from '@/Interface/Badge';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

interface CollapsibleSectionProps extends ViewProps {
  title: string;
  /**
   * Shown while folded, where it may wrap; the open title is cut to one line.
   */
  collapsedTitle?: string;
  /** Counts what is folded away. */
  badge?: number;
  badgeVariant?: BadgeProps['variant'];
  badgeSize?: BadgeProps['size'];
  /**
   * Read at the first drawing only; changing it later neither folds nor unfolds the block.
   */
  initialCollapsed?: boolean;
}

/**
 * In milliseconds, the time in which further presses are ignored.
 */
const DOUBLE_TAP = 300;

/** A titled block that folds away under its title. */
export function CollapsibleSection({
  title,
  collapsedTitle = title,
  badge = 0,
  badgeVariant = 'Informative',
  badgeSize,
  initialCollapsed = false,
  children,
  ...props
}: CollapsibleSectionProps) {
  const { pressable } = useTheme();
  const [isCollapsed, setIsCollapsed] = useState(initialCollapsed);
  const animateNextLayout = useLayoutAnimation();

  // The first press acts at once and a second within the time is dropped, so a double tap doesn't
  // fold and unfold. Without `trailing: false` the second would be made up for when the time is
  // over.
  const toggle = useThrottle(
    () => {
      // Comes before the state change, because it prepares the layout which that change brings
      // about.
      animateNextLayout();
      setIsCollapsed(!isCollapsed);
    },
    DOUBLE_TAP,
    { trailing: false },
  );

  // Folded children are unmounted, not hidden, so state they keep themselves is lost and starts
  // anew on unfolding.
  return (
    <View {...props}>
      <TouchablePush
        scale={0.99}
        aria-expanded={!isCollapsed}
        onPress={() => toggle()}
        style={styles.header}
      >
        <Typography
          variant="Labels"
          numberOfLines={isCollapsed ? undefined : 1}
          style={styles.title}
        >
          {isCollapsed ? collapsedTitle : title}
        </Typography>
        {isCollapsed && badge > 0 ? (
          <Badge value={badge} maxValue={20000} variant={badgeVariant} size={badgeSize} />
        ) : (
          <View style={[styles.circle, { backgroundColor: pressable.Secondary.normal }]}>
            <Icons.Chevron direction={isCollapsed ? 'Down' : 'Up'} size={18} color="AlmostBlack" />
          </View>
        )}
      </TouchablePush>
      {!isCollapsed && <View style={styles.content}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 32,
    marginHorizontal: 16,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  title: { flex: 1 },
  circle: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: { marginTop: 4 },
});
