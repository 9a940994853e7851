import { createHash } from 'node:crypto';
import type { UploadedImage } from '@protocol';
import type { Context } from '../context';
import type { Settings } from '../settings';
import { invalid } from './errors';

export const pictureAddress = ({ base, images }: Settings, version: number, name: string) =>
  `${base}/cloudinary/${images.cloud}/image/upload/v${version}/tuvo/${name}.jpg`;

export function partsOfAddress(address: string) {
  const [, version, name = ''] = /\/v(\d+)\/tuvo\/(\w+)\.jpg$/.exec(address) ?? [];
  return { version: Number(version), name };
}

/**
 * The picture as it is stored. Other people's phones load it, so it must come from our own picture
 * service. They also keep as much room for it as its record says: that is its true size, whatever was
 * given.
 */
export function ownPicture<Given extends UploadedImage | null | undefined>(
  { db, settings }: Context,
  image: Given,
): Given {
  if (!image) return image;
  const { version, name } = partsOfAddress(image.secure_url);
  const size = db.pictures.get(name);
  if (!size || image.secure_url !== pictureAddress(settings, version, name)) {
    throw invalid('The picture is not one of ours');
  }
  return { ...image, width: size.width, height: size.height };
}

/** `timestamp` is in whole seconds. */
export const uploadSignature = ({ images }: Settings, timestamp: number) =>
  createHash('sha1').update(`timestamp=${timestamp}${images.secret}`).digest('hex');
