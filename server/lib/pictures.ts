import { createHash } from 'node:crypto';
import type { UploadedImage } from '@protocol';
import type { Settings } from '../settings';
import { invalid } from './errors';

/** What every stored picture's address begins with; "vVERSION/tuvo/NAME.jpg" follows. */
const picturesAddress = ({ base, images }: Settings) =>
  `${base}/cloudinary/${images.cloud}/image/upload/`;

export const pictureAddress = (settings: Settings, version: number, name: string) =>
  `${picturesAddress(settings)}v${version}/tuvo/${name}.jpg`;

/** Other people's phones load what we store, so it must come from our own picture service. */
export function requireOwnPicture(settings: Settings, image: UploadedImage | null | undefined) {
  if (!image) return;
  const start = picturesAddress(settings);
  const isOwn =
    image.secure_url.startsWith(start) &&
    /^v\d+\/tuvo\/[A-Za-z0-9]+\.jpg$/.test(image.secure_url.slice(start.length));
  if (!isOwn) throw invalid('The picture is not one of ours');
}

/** `timestamp` is in whole seconds. */
export const uploadSignature = ({ images }: Settings, timestamp: number) =>
  createHash('sha1').update(`timestamp=${timestamp}${images.secret}`).digest('hex');
