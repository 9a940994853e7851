import { SaveFormat } from 'expo-image-manipulator';

/** The format in which an edited picture keeps its transparent parts, if its kind can have any. */
export async function pictureFormat(path: string) {
  return /\.(png|webp|gif)$/i.test(path) ? SaveFormat.PNG : SaveFormat.JPEG;
}
