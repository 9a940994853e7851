/*
 * Draws one comment: avatar and bubble side by side, the picture below them, and a last line with
 * the age and, where allowed, an edit button. The bubble, the picture and the edit button all lead
 * to the same `CommentActionDrawer`, which does the work and calls `onRemoved`. No state is kept
 * here: the row's own data decides which parts appear and whether the comment slides in.
 */
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { useAge } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { ImageWithPreloader } from '@/Interface/Image';
import { Drawer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { accessibilityScale, aspectRatioOf, displayName } from '@/utils';

import type { CommentRow, CommentsVariant } from '../data';
import { sourceOf } from '../pictures';
import { useGround } from '../useGround';
import { CommentActionDrawer } from './CommentActionDrawer';
import { CommentBubble } from './CommentBubble';
import { AVATAR_SIZE, INDENT, layout } from './layout';

export interface CommentProps {
  comment: CommentRow;
  variant?: CommentsVariant;
  /** The comment that a link asked for. */
  highlighted?: boolean;
  /** Called after the person has removed it. */
  onRemoved?: () => void;
}

export function Comment({ comment, variant = 'Default', highlighted, onRemoved }: CommentProps) {
  // `justAdded` has two effects: the arriving motion here and the fresh colour in the bubble,
  // where it outranks `highlighted`.
  const { author, message, image, createdAt, canEdit, justAdded } = comment;
  const ground = useGround(variant);
  const time = useAge(createdAt, { short: true, simple: true });

  // The element is built at the press, so the drawer works on the comment as it stood at that
  // moment.
  const openMenu = () => Drawer.open(<CommentActionDrawer {...{ comment, onRemoved }} />);
  // Shared by the bubble and the picture. A plain tap does nothing, because a touch event has no
  // `key`; only a press from a keyboard passes the check and opens the menu.
  const holdForMenu = {
    scale: 0.98,
    hitSlop: 7.5,
    onLongPress: openMenu,
    // A key cannot be pressed long.
    onPress: (event: GestureResponderEvent) => void ('key' in event && openMenu()),
  };

  // The age ends in a dot only when the edit button follows it. The false that `justAdded` may
  // leave in the style is skipped by React Native, so other comments stand still.
  return (
    <View role="article" aria-label={displayName(author)} style={[layout.row, ground]}>
      <Animated.View style={justAdded && motion.arriving}>
        <View style={layout.content}>
          <Avatar
            user={author}
            size={AVATAR_SIZE}
            onPress={() => void Navigate.to('Member', { _id: author._id })}
          />
          <TouchablePush {...holdForMenu} style={layout.bubble}>
            <CommentBubble {...{ author, variant, highlighted, justAdded }}>
              {message}
            </CommentBubble>
          </TouchablePush>
        </View>
        {image && (
          <TouchablePush {...holdForMenu} aria-label={__('system.photo')} style={styles.picture}>
            <ImageWithPreloader
              source={sourceOf(image)}
              style={[layout.shape, { aspectRatio: aspectRatioOf(image) }]}
            />
          </TouchablePush>
        )}
        <View style={[layout.meta, { marginLeft: accessibilityScale(INDENT) }]}>
          <Typography variant="Small" color="SecondaryGrey">
            {canEdit ? `${time} · ` : time}
          </Typography>
          {canEdit && (
            <TouchablePush hitSlop={8} onPress={openMenu}>
              <Typography variant="Small">{__('system.edit')}</Typography>
            </TouchablePush>
          )}
        </View>
      </Animated.View>
    </View>
  );
}

/**
 * INDENT is 30 + 8 = 38, the avatar and the gap after it, which puts the picture under the left
 * edge of the bubble. The last line scales the same indent with the text size, overriding the
 * margin from `layout.meta`.
 */
const styles = StyleSheet.create({
  picture: { marginLeft: INDENT, marginTop: 4, borderRadius: 20 },
});

/**
 * 'backwards' applies the first frame, invisible and 14 points lower, during the delay too.
 * Without it the comment would show at once, vanish after 400 ms and only then fade in. The whole
 * takes 800 ms.
 */
const motion = css.create({
  // It waits until the list has scrolled to it.
  arriving: {
    animationName: css.keyframes({
      from: { opacity: 0, transform: [{ translateY: 14 }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    }),
    animationDelay: 400,
    animationDuration: 400,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'backwards',
  },
});
