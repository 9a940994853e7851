import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import type { UploadedImage } from '@protocol';
import { drawings } from '../demo/pictures/drawings';
import { originalFile } from '../outside/pictures/files';
import type { Settings } from '../settings';
import { invalid } from './errors';

/** What every stored picture's address begins with; "vVERSION/tuvo/NAME.jpg" follows. */
const picturesAddress = ({ base, images }: Settings) =>
  `${base}/cloudinary/${images.cloud}/image/upload/`;

export const pictureAddress = (settings: Settings, version: number, name: string) =>
  `${picturesAddress(settings)}v${version}/tuvo/${name}.jpg`;

const PNG = 0x89504e47;

/** Uploads are stored as one of two formats, and each tells its size near the beginning. */
function sizeInFile(file: Buffer) {
  if (file.readUInt32BE(0) === PNG) {
    return { width: file.readUInt32BE(16), height: file.readUInt32BE(20) };
  }
  // A JPEG is a row of parts, each with its length; the one that we look for is 0xC0 to 0xC2.
  let part = 2;
  while ((file[part + 1] ?? 0xc0) > 0xc2) part += 2 + file.readUInt16BE(part + 2);
  return { width: file.readUInt16BE(part + 7), height: file.readUInt16BE(part + 5) };
}

function sizeOf(settings: Settings, name: string) {
  const file = originalFile(settings, name);
  if (!existsSync(file)) return drawings.get(name);
  const content = readFileSync(file);
  // An empty file marks a picture that was removed.
  return content.length > 0 ? sizeInFile(content) : undefined;
}

/**
 * Other people's phones load what we store, so it must come from our own picture service. They also
 * keep as much room for it as its record says: the true size takes the place of the one given.
 */
export function requireOwnPicture(settings: Settings, image: UploadedImage | null | undefined) {
  if (!image) return;
  const start = picturesAddress(settings);
  const [, name] =
    (image.secure_url.startsWith(start) &&
      /^v\d+\/tuvo\/([A-Za-z0-9]+)\.jpg$/.exec(image.secure_url.slice(start.length))) ||
    [];
  const size = name && sizeOf(settings, name);
  if (!size) throw invalid('The picture is not one of ours');
  image.width = size.width;
  image.height = size.height;
}

/** `timestamp` is in whole seconds. */
export const uploadSignature = ({ images }: Settings, timestamp: number) =>
  createHash('sha1').update(`timestamp=${timestamp}${images.secret}`).digest('hex');
