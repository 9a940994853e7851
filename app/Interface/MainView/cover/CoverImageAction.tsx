/*
 * Draws a small button in the bottom right corner of a cover, or nothing when the cover is not
 * editable. Whether a photo exists decides both its icon and its label.
 */
import { StyleSheet, type ViewProps } from 'react-native';
import Animated, { type AnimatedProps } from 'react-native-reanimated';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';

import type { CoverSource } from './CoverPicture';

/** "PLACEHOLDER" asks for the room of a cover without a photo. */
export type CoverValue = CoverSource['coverImage'] | 'PLACEHOLDER';

/**
 * Animated view props go to the outer view, so a caller can fade or move the button. Its style
 * comes after the corner's and can override the 12 point offsets.
 */
export interface CoverImageActionProps extends AnimatedProps<ViewProps> {
  coverImage?: CoverValue;
  editable?: boolean;
  onPress?: () => void;
  processing?: boolean;
  addLabel?: string;
  editLabel?: string;
}

/** The button at the foot of a cover that adds or changes its photo. */
export function CoverImageAction({
  coverImage,
  editable,
  onPress,
  processing,
  addLabel = __('system.add_cover_photo'),
  editLabel = __('system.edit_cover_photo'),
  style,
  ...props
}: CoverImageActionProps) {
  const { typographyDeprecated } = useTheme();
  if (!editable) return null;

  // An image object without a secure_url counts as no photo, just as null and "PLACEHOLDER" do, so
  // the button then offers to add one.
  const hasPhoto = coverImage !== 'PLACEHOLDER' && !!coverImage?.secure_url;
  return (
    <Animated.View {...props} style={[styles.corner, style]}>
      <Button
        size="Small"
        variant="Tertiary"
        color={typographyDeprecated.title}
        leftComponent={hasPhoto ? <Icons.Edit /> : <Icons.Camera />}
        {...{ processing, onPress }}
        style={ShadowStrength[2]}
      >
        {hasPhoto ? editLabel : addLabel}
      </Button>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 12, bottom: 12, zIndex: 1 },
});
