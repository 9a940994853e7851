/*
 * Downloads a picture into the cache, hands it to the photo library and removes the cached copy,
 * whether that worked or not.
 */
import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';

import { ErrorAlert, openAppSettings } from '@/api';
import { NativeAlert } from '@/core/store';
import { __ } from '@/i18n';

/** Puts the whole picture, not its thumbnail, among the phone's photos. */
export async function savePicture(address: string) {
  // Asks for write access only; without it the person is led to the app's settings.
  const { granted } = await requestPermissionsAsync(true, []);
  if (!granted) return openAppSettings();
  const copy = new File(Paths.cache, address.split('/').at(-1) ?? 'picture.jpg');
  try {
    // A leftover of the same name would stand in the way of the download.
    if (copy.exists) copy.delete();
    await File.downloadFileAsync(address, copy);
    await Asset.create(copy.uri);
    NativeAlert.alert('', __('system.saved_to_camera_roll'));
  } catch (error) {
    ErrorAlert(error);
  } finally {
    if (copy.exists) copy.delete();
  }
}
