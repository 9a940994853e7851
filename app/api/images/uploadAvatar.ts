/*
 * Asks where the picture should come from, then takes it through one path for camera and library
 * alike: pick, crop to a square, upload. `uploadAvatar` returns as soon as the question is on the
 * screen, so everything later reaches the caller through the callbacks.
 */
import type { UploadedImage } from '@protocol';
import { ImageManipulator } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

import { NativeAlert } from '@/core/store';
import { __ } from '@/i18n';

import { Cloudinary, type PickedImage } from './Cloudinary';
import { pictureFormat } from './pictureFormat';

const SIDE = 1024;

interface Callbacks {
  onChoose?: (image: PickedImage) => void;
  onUpload?: (image: UploadedImage) => void;
  onError?: (error: unknown) => void;
}

/**
 * Without permission it explains why and gives undefined, which `uploadFrom` treats like a
 * cancelled pick.
 */
async function takePhoto() {
  if ((await ImagePicker.requestCameraPermissionsAsync()).granted) {
    return ImagePicker.launchCameraAsync({ cameraType: ImagePicker.CameraType.front });
  }
  NativeAlert.alert(
    __('settings.permissions.camera.title'),
    __('settings.permissions.camera.body'),
  );
  return undefined;
}

async function squared({ uri, width, height }: ImagePicker.ImagePickerAsset) {
  // A picture of 3000 by 2000 gives a side of 2000 and starts at x 500, y 0; the square is then
  // scaled to 1024, which enlarges smaller ones.
  const side = Math.min(width, height);
  const middle = {
    originX: Math.floor((width - side) / 2),
    originY: Math.floor((height - side) / 2),
  };
  const image = await ImageManipulator.manipulate(uri)
    .crop({ ...middle, width: side, height: side })
    .resize({ width: SIDE, height: SIDE })
    .renderAsync();
  return (await image.saveAsync({ format: await pictureFormat(uri) })).uri;
}

/** Lets the person take or choose a picture, and uploads its middle square. */
export function uploadAvatar({ onChoose, onUpload, onError }: Callbacks) {
  async function uploadFrom(pick: () => Promise<ImagePicker.ImagePickerResult | undefined>) {
    // A picker that fails ends in this alert and doesn't reach `onError`.
    const picked = await pick().catch(() => NativeAlert.alert(__('settings.permissions.error')));
    const asset = picked?.assets?.[0];
    if (!asset) return;

    // Comes before the crop, with the uncropped picture, so the caller has something to show
    // during the upload.
    onChoose?.({ path: asset.uri, mime: asset.mimeType, width: asset.width, height: asset.height });
    // `onError` hears of a failed crop as well as a failed upload, but not of an error thrown by
    // `onUpload`.
    await squared(asset)
      .then(Cloudinary.upload)
      .then(onUpload, (error) => onError?.(error));
  }

  NativeAlert.alert(__('system.select_avatar'), undefined, [
    { text: __('system.cancel'), style: 'cancel' },
    { text: __('system.take_photo'), onPress: () => uploadFrom(takePhoto) },
    {
      text: __('system.choose_from_library'),
      // The system's picker needs no permission.
      onPress: () => uploadFrom(() => ImagePicker.launchImageLibraryAsync()),
    },
  ]);
}
