/*
 * Draws the table rows in which a user adds, changes or removes a picture: an avatar, a boxed
 * thumbnail, a wide banner and a text field with a picture. The rows keep no picture of their own:
 * a press opens a picker, the result goes to the caller's onChange, and the row changes only when
 * the caller passes the new value back. The banner uses ImagePicker and reports a whole framed
 * image, while the others share usePicturePicker and work with a path. Thumbnail and banner are
 * both drawn by PictureBox.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { ImageWithPreloader } from '@/Interface/Image';
import { CircleIcon } from '@/Interface/Legacy';
import { CoverImageAction } from '@/Interface/MainView';
import {
  ImagePicker,
  openImageCropPicker,
  type FramedImage,
  type ImageCropPickerOptions,
} from '@/Interface/Pickers';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { prepareCloudinaryURI } from '@/utils';
import { TableItem } from '../TableItem';
import { TableItemText } from '../TableItemText';
import { useFieldLook, type FieldRowProps } from './fieldParts';

interface PictureProps {
  /** An address or a local path. */
  value?: string | null;
  /** Gets the new picture's path; null when it is removed. */
  onChange?: (path: string | null) => void;
  addLabel?: string;
  editLabel?: string;
}

/** Gives the function that asks for a picture. A cancelled or failed pick reports nothing. */
function usePicturePicker(options: ImageCropPickerOptions, onChange: PictureProps['onChange']) {
  // The pick settles some time after the press, so its result goes through a stable callback
  // instead of the onChange that the pressed render happened to hold.
  const report = useStableCallback(({ path }: { path: string | null }) => onChange?.(path));
  // The empty second handler takes only a rejected pick; an error thrown by onChange itself is not
  // caught here.
  return () => void openImageCropPicker(options).then(report, () => {});
}

/**
 * Returns a fragment, so the picture and the label become direct children of the caller's
 * pressable and take their spacing from its style.
 */
function Invitation({ label, children }: { label: string; children: ReactNode }) {
  return (
    <>
      {children}
      <TableItemText type="action" weight="bold" textAlign="center">
        {label}
      </TableItemText>
    </>
  );
}

/**
 * Made once for the module, as it depends on no props.
 */
const camera = <CircleIcon source="cameraAdd36" size="xlarge" />;

interface TableAvatarItemProps extends PictureProps {
  emptyStateComponent?: ReactNode;
  skipClean?: boolean;
}

export function TableAvatarItem({
  value,
  onChange,
  addLabel = __('system.add_avatar'),
  editLabel = __('system.edit_avatar'),
  emptyStateComponent = <CircleIcon source="cameraAdd36" size="xxlarge" type="uiwhite" />,
  skipClean,
}: TableAvatarItemProps) {
  const styles = useStyles(themed);
  // The remove option is true only when there is a picture to take away; an empty string counts as
  // none, as it does for the label and the image below.
  const pick = usePicturePicker(
    { useFrontCamera: true, cropperCircleOverlay: true, remove: !!value, skipClean },
    onChange,
  );
  return (
    <TouchablePush onPress={pick} style={styles.centred}>
      <Invitation label={value ? editLabel : addLabel}>
        {value ? (
          <ImageWithPreloader source={{ uri: value }} style={styles.avatar} />
        ) : (
          emptyStateComponent
        )}
      </Invitation>
    </TouchablePush>
  );
}

interface PictureBoxProps {
  uri?: string | null;
  addLabel: string;
  editLabel: string;
  onPress: () => void;
  /**
   * Also the key of the style that sizes the box, so a new shape needs an entry of the same name
   * in the styles at the end.
   */
  shape: 'banner' | 'thumbnail';
}

function PictureBox({ uri, addLabel, editLabel, onPress, shape }: PictureBoxProps) {
  const styles = useStyles(themed);
  const box = [styles.box, styles[shape]];
  // Null, undefined and an empty string all count as no picture, and then the whole box is one
  // button.
  if (!uri) {
    return (
      <TouchablePush scale={0.98} onPress={onPress} style={box}>
        <Invitation label={addLabel}>{camera}</Invitation>
      </TouchablePush>
    );
  }
  // With a picture the box is a plain View, because two pressables share it. Its rounded corners
  // and hidden overflow clip the picture, which fills it.
  return (
    <View style={box}>
      {/* For fingers only: the button in its corner does the same. */}
      <TouchablePush aria-hidden tabIndex={-1} scale={1} onPress={onPress} style={styles.filling}>
        <ImageWithPreloader source={{ uri }} style={StyleSheet.absoluteFill} />
      </TouchablePush>
      <CoverImageAction editable coverImage={{ secure_url: uri }} {...{ editLabel, onPress }} />
    </View>
  );
}

export function TableThumbnailItem({
  value,
  onChange,
  addLabel = __('system.add_image'),
  editLabel = __('system.edit_image'),
}: PictureProps) {
  // The crop has the proportions of the thumbnail box: 1200 by 675 and 256 by 144 are both 16:9.
  // Change them together, or the picture will no longer fit its box exactly.
  const pick = usePicturePicker(
    { useFrontCamera: true, width: 1200, height: 675, remove: !!value },
    onChange,
  );
  return <PictureBox shape="thumbnail" uri={value} {...{ addLabel, editLabel }} onPress={pick} />;
}

interface TableImageItemProps {
  /** An uploaded picture, or one that was just framed. */
  value?: Partial<FramedImage> | null;
  onChange?: (image: FramedImage | null) => void;
  label?: string;
}

export function TableImageItem({
  value,
  onChange,
  label = __('system.add_image'),
}: TableImageItemProps) {
  // Both results of the picker end here: a framed image from onUpdate and null from onRemove.
  const report = useStableCallback((image: FramedImage | null) => onChange?.(image));
  // The preview wins; only without one is an uploaded picture's address prepared. With neither,
  // uri is falsy and PictureBox shows its invitation.
  const uri = value?.previewUri || (value?.secure_url && prepareCloudinaryURI(value));
  // Left undefined without a picture, so the picker gets no removal callback when there is nothing
  // to remove.
  const onRemove = uri ? () => report(null) : undefined;
  return (
    <PictureBox
      shape="banner"
      uri={uri}
      addLabel={label}
      editLabel={__('system.edit')}
      onPress={() =>
        ImagePicker.show({ maxWidth: 920, maxHeight: 380, onUpdate: report, onRemove })
      }
    />
  );
}
TableImageItem.displayName = 'TableItem.TableImageItem';

interface TextWithImage {
  text?: string;
  image?: string | null;
}

interface TableTextInputImageItemProps extends Omit<FieldRowProps, 'side' | 'memberItem'> {
  /** Its text is only the one to start with. */
  value?: TextWithImage;
  /**
   * Gets the whole pair, with the changed half merged into the current value. The caller must pass
   * each reported value back, or a picture picked after typing would be reported with the old
   * text.
   */
  onChange?: (value: TextWithImage) => void;
  /** The picture is framed, small and round. */
  avatar?: boolean;
  useFrontCamera?: boolean;
}

export function TableTextInputImageItem({
  value = {},
  onChange,
  avatar = false,
  useFrontCamera = false,
  ...props
}: TableTextInputImageItemProps) {
  const styles = useStyles(themed);
  // Focus is passed as a constant false, so the look of this field does not follow it.
  const look = useFieldLook({ ...props, large: true }, false);
  // One limit for both width and height: 800 for an avatar, 1200 for any other picture.
  const side = avatar ? 800 : 1200;
  const pick = usePicturePicker(
    {
      useFrontCamera,
      compressImageMaxWidth: side,
      compressImageMaxHeight: side,
      cropping: avatar,
      cropperCircleOverlay: avatar,
      remove: value.image,
    },
    (image) => onChange?.({ ...value, image }),
  );
  // The uri may be empty here, but both places that use it check value.image first.
  const source = { uri: value.image };

  return (
    <>
      {!!value.image && avatar && (
        <TouchablePush onPress={pick} style={[styles.centred, styles.aboveRow]}>
          <Invitation label={__('system.change_avatar')}>
            <ImageWithPreloader source={source} style={styles.avatar} />
          </Invitation>
        </TouchablePush>
      )}
      {!!value.image && !avatar && (
        <TouchablePush aria-label={__('system.edit_image')} scale={1} onPress={pick}>
          <ImageWithPreloader source={source} style={styles.wide} />
        </TouchablePush>
      )}
      <TableItem
        size={60}
        input
        {...props}
        rightComponent={
          <CircleIcon source="camera" aria-label={__('system.add_image')} onPress={pick} />
        }
      >
        {props.children}
        <View style={styles.line}>
          <TextInput
            {...look}
            multiline
            textAlignVertical="top"
            defaultValue={value.text}
            onChangeText={(text) => onChange?.({ ...value, text })}
          />
        </View>
      </TableItem>
    </>
  );
}
TableTextInputImageItem.displayName = 'TableItem.TableTextInputImageItem';

/**
 * Used by components above it, which works because they read it only when they render, after the
 * module has loaded. The avatar is a circle because its radius of 40 is half its side of 80.
 */
const themed = createStyles(({ theme }) => ({
  centred: { alignSelf: 'center', alignItems: 'center', gap: 2 },
  avatar: { width: 80, height: 80, margin: 4, borderRadius: 40, overflow: 'hidden' },
  aboveRow: { marginBottom: 24 },
  wide: { width: '100%', aspectRatio: 4 / 3 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    overflow: 'hidden',
    borderRadius: 16,
    backgroundColor: theme.tableView.tableItemRounded.background,
  },
  banner: { height: 210, marginHorizontal: 16 },
  thumbnail: { width: 256, height: 144, alignSelf: 'center' },
  filling: { position: 'absolute', inset: 0 },
  line: { flexDirection: 'row' },
}));
