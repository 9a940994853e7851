import { Directory, Paths } from 'expo-file-system';

/** Deletes the full-size copies left by earlier picks. What was cut from them lies elsewhere. */
export function discardPhotos() {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (folder.exists) folder.list().forEach((entry) => entry.delete());
}
