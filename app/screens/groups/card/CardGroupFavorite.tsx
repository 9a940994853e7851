/*
 * Draws the round star that shows whether a group is a favourite and flips it on a press.
 * useGroupFavorite holds the state and does the saving, starting from enabled; onToggle hears of a
 * change only once the save has succeeded. What is left here is whether the star appears at all
 * and how it looks in each variant.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useFeatures } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';

import { useGroupFavorite } from './useGroupFavorite';

const variants = {
  List: { side: 28, star: 18, ground: 'Tertiary' },
  Details: { side: 32, star: 20, ground: 'Secondary' },
} as const;

interface CardGroupFavoriteProps {
  groupId: string;
  /** The group is a favourite. */
  enabled?: boolean;
  /** False shows the star in a list on favourites only. */
  visible?: boolean;
  variant?: keyof typeof variants;
  onToggle?: (isFavorite: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

const FADE = 160;

export function CardGroupFavorite({
  groupId,
  enabled = false,
  visible = true,
  variant = 'List',
  onToggle,
  style,
}: CardGroupFavoriteProps) {
  const { FAVORITE_GROUP } = useFeatures();
  const { isFavorite, toggle } = useGroupFavorite({ groupId, value: enabled, onSuccess: onToggle });
  // The hooks above must run on every render, so this return comes after them. With visible false
  // in a List, it is the enabled prop that keeps the star up, not isFavorite: a star just switched
  // off stays until the parent passes false.
  if (!FAVORITE_GROUP || !(visible || enabled || variant === 'Details')) return null;

  const { side, star, ground } = variants[variant];
  const isQuiet = variant === 'List' && !isFavorite;

  return (
    <TouchablePush
      role="checkbox"
      aria-checked={isFavorite}
      aria-label={__('groups.list.favorites')}
      variant={isFavorite ? 'WarningTint' : ground}
      scale={0.86}
      hitSlop={6}
      onPress={toggle}
      style={[styles.circle, { width: side, height: side }, isQuiet && styles.quiet, style]}
    >
      <Fade shown={!isFavorite} duration={FADE} style={styles.layer}>
        <Icons.Star size={star} color="AlmostBlack" />
      </Fade>
      <Fade shown={isFavorite} duration={FADE} style={styles.layer}>
        <Icons.StarFilled size={star} color="Warning" />
      </Fade>
    </TouchablePush>
  );
}

/**
 * Both stars are absolute, so they lie on one spot and cross-fade without moving. A radius of 16
 * is half of the Details side of 32 and more than half of the List side of 28, which makes both
 * round.
 */
const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  quiet: { opacity: 0.9 },
  layer: { position: 'absolute' },
});
