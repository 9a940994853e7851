/*
 * Draws a group as a pressable card with its cover, title, account, star and an optional count of
 * requests, and a placeholder in the same style. The card holds no state of its own: everything
 * comes in through the props, and the star's presses are left to `CardGroupFavorite`. Card and
 * placeholder share the styles in `themed`, so a change there reaches both.
 */
import type { GroupRow } from '@protocol';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Badge } from '@/Interface/Badge';
import { CardCover } from '@/Interface/Card';
import { Label } from '@/Interface/Label';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { CardGroupFavorite } from './CardGroupFavorite';

/**
 * Every field of the row except `_id` may be missing, so a card can be drawn from an incomplete
 * row.
 */
export interface CardGroupProps extends Partial<GroupRow> {
  _id: string;
  /**
   * 'Large' only makes the cover higher, 132 in place of 80.
   */
  variant?: 'Default' | 'Large';
  /** Counts the requests to join in the corner. */
  showBadge?: boolean;
  /** Offers the star also on a group that is no favourite yet. */
  showFavorite?: boolean;
  /**
   * Handed on to the star. A change that the server refuses is not reported.
   */
  onFavoriteToggle?: (isFavorite: boolean) => void;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Drawn last inside the pressable card, after the badge.
   */
  children?: ReactNode;
}

/** A group wherever groups are listed. It brings no margins: they stand alone or in pairs. */
export function CardGroup({
  _id,
  title,
  account,
  coverImage,
  likedByUser,
  hasRequestedToJoin,
  requestsToJoinCount: count = 0,
  variant,
  showBadge,
  showFavorite = false,
  onFavoriteToggle,
  onPress,
  style,
  children,
}: CardGroupProps) {
  const styles = useStyles(themed);
  const { badge } = useTheme();
  // False when nobody waits, which the filter of the spoken label then drops. A group 'Choir'
  // without account or requests is read as 'Choir' alone. The count is spoken even where
  // `showBadge` is off.
  const waiting = count > 0 && __('home.dashboard.membership_and_invitation.label', { count });

  return (
    <TouchablePush
      role="link"
      scale={0.98}
      aria-label={[title, account?.name, waiting].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.card, style]}
    >
      <CardCover
        image={coverImage}
        text={title}
        style={[styles.cover, variant === 'Large' && styles.largeCover]}
      >
        {hasRequestedToJoin && (
          <Label
            size="Small"
            variant="Success"
            style={showFavorite || likedByUser ? styles.besideStar : styles.pending}
          >
            {__('system.pending')}
          </Label>
        )}
        <CardGroupFavorite
          groupId={_id}
          enabled={likedByUser}
          visible={showFavorite}
          onToggle={onFavoriteToggle}
          style={styles.star}
        />
      </CardCover>
      <View style={styles.content}>
        <Typography variant="Description" weight="700" numberOfLines={4}>
          {title}
        </Typography>
        {account && (
          <View style={styles.account}>
            <Avatar account={account} size={16} />
            <Typography
              variant="SmallDescription"
              color="SecondaryGrey"
              numberOfLines={1}
              style={styles.accountName}
            >
              {account.name}
            </Typography>
          </View>
        )}
      </View>
      {showBadge && (
        <Badge value={count} borderColor={badge.Push.backgroundColor} style={styles.badge} />
      )}
      {children}
    </TouchablePush>
  );
}

/**
 * Takes the same `style` as the card, so a list can place both alike. A single bar stands in for
 * the title, and the account gets none.
 */
export function CardGroupPlaceholder({ style }: { style?: StyleProp<ViewStyle> }) {
  const styles = useStyles(themed);
  return (
    <View style={[styles.card, style]}>
      <PlaceholderContainer>
        <Placeholder style={styles.cover} />
        <View style={styles.content}>
          <Placeholder style={styles.line} />
        </View>
      </PlaceholderContainer>
    </View>
  );
}

/**
 * The card and the upper corners of its cover must use the same radius, or the cover would not
 * follow the card's outline.
 */
const RADIUS = 12;

/**
 * The positions in the corner depend on each other: the star sits 6 from the right, so a label
 * beside it moves from 12 to 40. The badge hangs 8 outside the card and takes no touches.
 * `flexGrow` lets the content fill a card that is stretched, for instance next to a taller one,
 * with the account pushed to the bottom.
 */
const themed = createStyles(({ theme }) => ({
  card: { borderRadius: RADIUS, backgroundColor: theme.card.backgroundColor, ...ShadowStrength[2] },
  cover: { height: 80, borderRadius: 0, borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  largeCover: { height: 132 },
  pending: { position: 'absolute', top: 12, right: 12 },
  besideStar: { position: 'absolute', top: 8, right: 40 },
  star: { position: 'absolute', top: 6, right: 6 },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 4, padding: 12 },
  account: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  accountName: { flexShrink: 1 },
  badge: { position: 'absolute', top: -8, right: -8, pointerEvents: 'none' },
  line: { width: '88%', height: 24 },
}));
