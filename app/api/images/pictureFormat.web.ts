import { SaveFormat } from 'expo-image-manipulator';

/** In a browser the address of a picked picture doesn't tell its kind. */
export async function pictureFormat(path: string) {
  const { type } = await (await fetch(path)).blob();
  return /^image\/(png|webp|gif)$/.test(type) ? SaveFormat.PNG : SaveFormat.JPEG;
}
