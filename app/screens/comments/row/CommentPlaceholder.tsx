/*
 * Draws blank shapes where a comment will stand: avatar, bubble and the line with its age. Row,
 * gaps and corners come from the layout that the real comment uses, so a change there moves both.
 */
import { StyleSheet, View } from 'react-native';

import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';

import type { CommentsVariant } from '../data';
import { AVATAR_SIZE, layout } from './layout';

export function CommentPlaceholder({ variant = 'Default' }: { variant?: CommentsVariant }) {
  return (
    <PlaceholderContainer grey={variant === 'White'} dark={variant !== 'White'} style={layout.row}>
      <View style={layout.content}>
        <Placeholder style={styles.avatar} />
        <Placeholder style={[layout.bubble, layout.shape, styles.bubble]} />
      </View>
      <Placeholder style={[layout.meta, styles.time]} />
    </PlaceholderContainer>
  );
}

/**
 * Fixes the sizes that a real comment gets from its content. The avatar is 30 wide with a radius
 * of 15, which makes it a circle.
 */
const styles = StyleSheet.create({
  avatar: { width: AVATAR_SIZE, height: AVATAR_SIZE, borderRadius: AVATAR_SIZE / 2 },
  bubble: { height: 68 },
  time: { width: 90, height: 16 },
});
