import { Directory, File, Paths } from 'expo-file-system';

const AVATAR = /^[\da-f]{8}\.png$/;

/** Writes PNG data, given as base64, to a new file. One that was never uploaded makes way for it. */
export function keepPicture(data: string) {
  for (const entry of new Directory(Paths.document).list()) {
    if (AVATAR.test(entry.name)) entry.delete();
  }
  const name = Math.floor(Math.random() * 2 ** 32).toString(16);
  const file = new File(Paths.document, `${name.padStart(8, '0')}.png`);
  file.write(data, { encoding: 'base64' });
  return file.uri;
}
