/*
 * Lets the user choose, replace or remove the cover picture of a form. The hook holds the logic
 * and the component draws it: a press opens the picker, the chosen frame is cut from the original
 * photo, and the resulting local path goes to onChange. Removing, by the button here or in the
 * picker, reports null through the same callback. The component keeps no state of its own, so the
 * picture shown changes only when the caller passes a new value.
 */
import { View } from 'react-native';
import { VerboseLog } from '@/core/base/VerboseLog';
import { useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { CoverImage } from '@/Interface/Illustrations';
import { ImageWithPreloader } from '@/Interface/Image';
import { cropPicture, openImageCropPicker, shrinkToFit } from '@/Interface/Pickers';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';

import { FormItem, type FormItemProps } from './FormItem';

/** The camera's largest photos are more than the image service takes. */
const LONGEST_SIDE = 4096;

interface FormImageOptions {
  /** An uploaded picture, or an address or local path. */
  value?: { secure_url?: string } | string | null;
  /** Gets the local path of the new picture, which the caller uploads; null when it is removed. */
  onChange?: (path: string | null) => void;
  /** The frame may have any shape. */
  freeStyle?: boolean;
  enableAvatar?: boolean;
}

export interface FormImageProps extends FormImageOptions, FormItemProps {
  uploadLabel?: string;
  changeLabel?: string;
}

export function useFormImage({ value, onChange, freeStyle, enableAvatar }: FormImageOptions) {
  // Picking and removing both report through this callback; without an onChange nothing happens.
  const report = useStableCallback((path: string | null) => onChange?.(path));

  // Resolves to a local path, or to null for a removal, and rejects when the picker or the
  // cropping fails. The caller of this function has to handle the rejection.
  async function pick() {
    const picked = await openImageCropPicker({
      width: 1200,
      height: 675,
      freeStyleCropEnabled: !!freeStyle,
      useFrontCamera: false,
      enableAvatar,
      remove: !!value,
    });
    // Null means that the picture was removed. Without a frame there is nothing to cut by, so the
    // file made by the picker is used as it is.
    if (picked.path === null || !picked.cropRect) return picked.path;
    // Cut from the photo itself, in its full resolution as far as that can be uploaded.
    const size = shrinkToFit(picked.cropRect, LONGEST_SIDE, LONGEST_SIDE);
    // A frame of 8192 by 4608 is written as 4096 by 2304, while one of 600 by 300 keeps its size.
    // The rectangle is in pixels of the original, so it must go with originalPath and not with the
    // smaller path.
    return (await cropPicture(picked.originalPath, picked.cropRect, { size })).uri;
  }

  return {
    // A cancelled pick also rejects. It is logged and onChange is not called, so the form keeps
    // its present picture.
    onImagePicker: () =>
      pick().then(report, (error) => VerboseLog.debug('FormImage', 'No picture', { error })),
    onRemoveImage: () => report(null),
  };
}

/** The cover photo of a form. */
export function FormImage({
  value,
  onChange,
  freeStyle,
  enableAvatar,
  uploadLabel = __('system.upload_photo'),
  changeLabel = __('system.change_photo'),
  children,
  ...props
}: FormImageProps) {
  const styles = useStyles(themed);
  const { palette } = useTheme();
  const field = useFormImage({ value, onChange, freeStyle, enableAvatar });
  // Stays empty for null, for an empty text and for an object without secure_url; the illustration
  // and the upload label are shown then, and the remove button is left out.
  const uri = typeof value === 'string' ? value : value?.secure_url;

  return (
    <FormItem {...props}>
      <View style={styles.box}>
        <View style={styles.picture}>
          {uri ? (
            <ImageWithPreloader source={{ uri }} style={styles.picture} />
          ) : (
            <CoverImage
              mode="wide"
              pattern={5}
              width="100%"
              height="100%"
              preserveAspectRatio="xMidYMid slice"
            />
          )}
        </View>
        <Button
          variant={uri ? 'Tertiary' : 'Secondary'}
          leftComponent={<Icons.Picture variant={uri ? 'Add' : 'Upload'} />}
          onPress={() => void field.onImagePicker()}
        >
          {uri ? changeLabel : uploadLabel}
        </Button>
      </View>
      {!!uri && (
        <Button
          variant="Transparent"
          color={palette.Error}
          leftComponent={<Icons.Trash />}
          onPress={field.onRemoveImage}
          style={styles.remove}
        >
          {__('system.remove_photo')}
        </Button>
      )}
      {children}
    </FormItem>
  );
}

/**
 * The picture is laid absolutely over the box, so the button is the only child in the flow and
 * stands in the centre. The ratio sets the height: a box 343 wide is 175 high.
 */
const themed = createStyles(({ theme }) => ({
  box: {
    aspectRatio: 49 / 25,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 8,
    overflow: 'hidden',
    borderRadius: 16,
    backgroundColor: theme.surface.Default.backgroundColor,
  },
  picture: { position: 'absolute', inset: 0 },
  remove: { alignSelf: 'flex-start', paddingLeft: 0 },
}));
