/*
 * Shows a round or square picture with a link text below, all of it one pressable area. A press
 * opens the crop picker, and the path it resolves to goes to onChange, with a removal reported as
 * undefined. The component stores nothing, so the new picture appears once the caller passes it
 * back as value.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { openImageCropPicker } from '@/Interface/Pickers';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowView } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

interface FormItemAvatarProps {
  /** The picture's address. */
  value?: string | null;
  /** Gets nothing when the picture was removed. */
  onChange?: (address?: string) => void;
  shape?: 'Circle' | 'Square';
  addLabel?: string;
  editLabel?: string;
  /**
   * Replaces the camera tile while there is no picture. Null counts as not given, so the tile is
   * shown then.
   */
  emptyStateComponent?: ReactNode;
  skipClean?: boolean;
}

/** The picture of a unit or a person, with a link to add or change it. */
export function FormItemAvatar({
  value,
  onChange,
  shape = 'Circle',
  addLabel = __('system.add_avatar'),
  editLabel = __('system.edit_avatar'),
  emptyStateComponent,
  skipClean = false,
}: FormItemAvatarProps) {
  const { backgroundColor } = useTheme().form.Default;
  const isRound = shape === 'Circle';
  // Half of the 80 point side makes a full circle; the square only gets rounded corners. The same
  // frame serves the picture and the camera tile, so the field keeps its size when one replaces
  // the other.
  const frame = [styles.picture, { backgroundColor, borderRadius: isRound ? 40 : 14 }];

  const report = useStableCallback((address?: string) => onChange?.(address));
  // The picker offers removal only when there is a picture, and its round overlay matches the
  // shape shown here. A null path becomes undefined because onChange takes an optional text, not
  // null.
  const choose = () =>
    openImageCropPicker({
      width: 800,
      height: 800,
      useFrontCamera: true,
      cropperCircleOverlay: isRound,
      remove: !!value,
      skipClean,
    }).then(
      ({ path }) => report(path ?? undefined),
      // Cancelled, or failed and logged by the picker: the field stays as it is.
      () => {},
    );

  // An empty address counts as no picture, so both the tile and the label for adding are shown.
  return (
    <TouchablePush onPress={() => void choose()} style={styles.field}>
      {value ? (
        <Image source={{ uri: value }} accessibilityLabel="" style={frame} />
      ) : (
        (emptyStateComponent ?? (
          <ShadowView style={frame}>
            <Icons.CameraAdd size={32} color="ActionBlue" />
          </ShadowView>
        ))
      )}
      <Typography variant="Labels" color="ActionBlue" style={styles.link}>
        {value ? editLabel : addLabel}
      </Typography>
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'center', alignItems: 'center', marginVertical: 8, borderRadius: 12 },
  picture: { width: 80, height: 80, margin: 4, alignItems: 'center', justifyContent: 'center' },
  link: { marginTop: 2, textAlign: 'center' },
});
