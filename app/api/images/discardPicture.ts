import { File } from 'expo-file-system';

/** Deletes the file that the app made of a picked picture. */
export function discardPicture(path: string) {
  const file = new File(path);
  if (file.exists) file.delete();
}
