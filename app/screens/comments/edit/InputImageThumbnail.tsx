/*
 * Shows a comment's picture in its own proportions with a close button over the top right corner.
 * It holds no state: the caller owns the picture, and has to drop it in `onRemove` for the
 * thumbnail to go.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { __ } from '@/i18n';
import { CloseButton } from '@/Interface/Button';
import { ImageWithPreloader } from '@/Interface/Image';
import { createStyles, useStyles } from '@/Interface/Theme';
import { aspectRatioOf } from '@/utils';

import type { CommentPicture } from '../data';
import { sourceOf } from '../pictures';

interface InputImageThumbnailProps {
  image?: CommentPicture | null;
  onRemove: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An editor's picture at full width, with the button that takes it away. */
export function InputImageThumbnail({ image, onRemove, style }: InputImageThumbnailProps) {
  const styles = useStyles(themed);
  // The hook above has to stay before this return: React needs the same hooks on each render, with
  // a picture or without.
  if (!image) return null;
  return (
    <View style={style}>
      <ImageWithPreloader
        source={sourceOf(image)}
        style={[styles.frame, { aspectRatio: aspectRatioOf(image) }]}
      />
      <CloseButton
        aria-label={__('system.remove_photo')}
        onPress={onRemove}
        style={styles.remove}
      />
    </View>
  );
}

/**
 * The button reaches 12 points beyond the container at the top and the right, so a parent that
 * clips its content would cut it off.
 */
const themed = createStyles(({ theme }) => ({
  frame: { borderRadius: 16, backgroundColor: theme.main.lightBorderColor },
  remove: { position: 'absolute', top: -12, right: -12 },
}));
