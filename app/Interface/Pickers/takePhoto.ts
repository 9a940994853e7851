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

/** One photo from the camera or the library; nothing when the user leaves without one. */
export async function takePhoto(
  source: PhotoSource,
  { useFrontCamera, ...options }: PhotoOptions = {},
) {
  const { check, request, launch, presentationStyle } = facilities(source);
  if (!(await check()).granted) {
    // Whatever the answer: the system's library picker works without the permission.
    await request();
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
  await afterSystemScreen(600);
  return photo;
}
