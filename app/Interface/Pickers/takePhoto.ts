import {
  CameraType,
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
  UIImagePickerPresentationStyle,
} from 'expo-image-picker';
import { Platform } from 'react-native';

import { NativeAlert, Snackbar } from '@/core/store';
import { __ } from '@/i18n';
import { sleep } from '@/utils';

export type PhotoSource = 'camera' | 'library';

/** A phone opens no screen while one of the system's is still sliding away. */
const afterSystemScreen = (ms: number) => (Platform.OS === 'web' ? undefined : sleep(ms));

const facilities = (source: PhotoSource) =>
  source === 'camera'
    ? {
        check: getCameraPermissionsAsync,
        request: requestCameraPermissionsAsync,
        launch: launchCameraAsync,
        presentationStyle: UIImagePickerPresentationStyle.FORM_SHEET,
      }
    : {
        check: getMediaLibraryPermissionsAsync,
        request: requestMediaLibraryPermissionsAsync,
        launch: launchImageLibraryAsync,
        presentationStyle: UIImagePickerPresentationStyle.PAGE_SHEET,
      };

export type PhotoOptions = ImagePickerOptions & { useFrontCamera?: boolean };

/** One photo from the camera or the library. Nothing when the user leaves without one, or is told why. */
export async function takePhoto(
  source: PhotoSource,
  { useFrontCamera, ...options }: PhotoOptions = {},
) {
  const { check, request, launch, presentationStyle } = facilities(source);
  if (!(await check()).granted) {
    const { granted } = await request();
    // The system's library works without a permission, and so does whatever a browser opens.
    if (!granted && source === 'camera' && Platform.OS !== 'web') {
      NativeAlert.alert(
        __('settings.permissions.camera.title'),
        __('settings.permissions.camera.body'),
      );
      return undefined;
    }
    await afterSystemScreen(100);
  }
  const { assets } = await launch({
    mediaTypes: 'images',
    selectionLimit: 1,
    cameraType: useFrontCamera ? CameraType.front : CameraType.back,
    presentationStyle,
    ...options,
  });
  const photo = assets?.[0];
  if (!photo) return undefined;
  if (!photo.width || !photo.height) {
    // No picture, or of a kind that this device cannot read.
    Snackbar.add({ body: __('system.unable_to_upload_image'), variant: 'Error' });
    return undefined;
  }
  await afterSystemScreen(600);
  return photo;
}
