import { PixelRatio } from 'react-native';

import { appSettings } from '@/core/base/config';

import { clamp } from './records';

/** Where a picture was framed, in its own pixels. The offsets are zero or negative. */
interface Frame {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
}

interface Picture {
  secure_url?: string | null;
  url?: string | null;
  uri?: string | null;
  width?: number;
  height?: number;
  meta?: Frame | null;
}

const COVER_RATIO = 19 / 46;
const ENDINGS = ['.tiff', '.tif', '.jpg', '.png', '.webp', '.bmp', '.gif', '.avif'];

/** From a tall screenshot to a panorama; a picture beyond that is cut. */
const PROPORTIONS = [0.4, 5] as const;

/**
 * Width by height of the box that a picture is shown in; 4 by 3 when it does not say. What it says may
 * be anything, and must not push away what stands below.
 */
export const aspectRatioOf = ({ width, height }: Picture) =>
  width && height ? clamp(width / height, ...PROPORTIONS) : 4 / 3;

/** The image service delivers whatever format the address ends in. */
const asJpeg = (address: string) =>
  `${ENDINGS.reduce((rest, ending) => rest.replace(ending, ''), address)}.jpg`;

/** The address of an uploaded picture, cut to its frame. */
export function prepareCloudinaryURI(image: Picture | null | undefined): string {
  const address = image?.secure_url || image?.url || image?.uri || '';
  const { x = 0, y = 0, width, height } = image?.meta ?? {};
  if (!width || !height || !address.includes(appSettings.images.domain)) return address;

  // A landscape photo is stored narrower than its frame, which then spans its whole width.
  const cutWidth = Math.min(width, image?.width || width);
  const cutHeight = height * (cutWidth / width);
  const { floor } = Math;
  const crop = `c_crop,g_north_west,x_${floor(-x)},y_${floor(-y)},h_${floor(cutHeight)},w_${floor(cutWidth)}`;
  return asJpeg(address.replace('upload/', `upload/${crop}/`));
}

function coverCrop(image: Picture | null | undefined) {
  const { x, y, width: frameWidth } = image?.meta ?? {};
  const width = Math.min(image?.width || Infinity, frameWidth || Infinity);
  if (typeof x !== 'number' || typeof y !== 'number' || width === Infinity) return undefined;

  const { abs, ceil } = Math;
  return `c_crop,h_${ceil(width * COVER_RATIO)},w_${ceil(width)},x_${ceil(abs(x))},y_${ceil(abs(y))}`;
}

interface Scaling {
  uri?: string | null;
  /** The size at which the picture is drawn, in points. */
  width: number;
  height: number;
  /** The uploaded picture, when its frame is to be shown as a cover. */
  meta?: Picture | null;
}

/** The address of a picture in just the device pixels that are drawn. */
export function scaleCloudinaryURI({ uri, width, height, meta }: Scaling): string {
  // A picture that is still on the device exists under one name only.
  if (!uri || !/^https?:/i.test(uri)) return uri ?? '';

  const pixels = (points: number) => Math.ceil(points * PixelRatio.get());
  const size = `h_${pixels(height)},w_${pixels(width)}`;
  const crop = coverCrop(meta);
  const steps = crop ? `${crop}/c_fill,${size}` : `c_thumb,${size}`;
  return asJpeg(uri).replace('/upload', `/upload/${steps}`);
}

export const isCloudinaryUrl = (address: string) => address.includes(appSettings.images.domain);

/** A picture of the image service as a JPEG, filling `size` (in points) if one is given. */
export function jpegCloudinaryURI(address: string, size?: { width: number; height: number }) {
  if (!isCloudinaryUrl(address)) return address;
  if (!size) return asJpeg(address);
  const pixels = (points: number) => Math.ceil(points * PixelRatio.get());
  const fill = `w_${pixels(size.width)},h_${pixels(size.height)},c_fill`;
  return asJpeg(address).replace('upload/', `upload/${fill}/`);
}
