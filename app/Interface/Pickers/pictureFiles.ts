import { ImageManipulator } from 'expo-image-manipulator';

import { pictureFormat } from '@/api';

export interface Size {
  width: number;
  height: number;
}

export interface Rect extends Size {
  x: number;
  y: number;
}

export interface PictureFile extends Size {
  uri: string;
  mime?: string;
}

interface Edit {
  crop?: Rect;
  size?: Size;
  quality?: number;
}

async function edit(uri: string, { crop, size, quality = 0.9 }: Edit): Promise<PictureFile> {
  const context = ImageManipulator.manipulate(uri);
  if (crop) {
    // Rounding both down keeps the cut inside the picture, which the phones insist on.
    context.crop({
      originX: Math.floor(crop.x),
      originY: Math.floor(crop.y),
      width: Math.max(1, Math.floor(crop.width)),
      height: Math.max(1, Math.floor(crop.height)),
    });
  }
  if (size) context.resize({ width: size.width, height: size.height });
  try {
    const image = await context.renderAsync();
    const format = await pictureFormat(uri);
    const saved = await image.saveAsync({ format, compress: quality });
    image.release();
    const { width, height } = saved;
    return { uri: saved.uri, width, height, mime: `image/${format}` };
  } finally {
    context.release();
  }
}

/** A new file of a part of a picture, in the part's own pixels unless a size is given. */
export const cropPicture = (uri: string, crop: Rect, output: Omit<Edit, 'crop'> = {}) =>
  edit(uri, { ...output, crop });

export const resizePicture = (uri: string, size: Size, quality?: number) =>
  edit(uri, { size, quality });

/** The size of a picture as the file has it. */
export async function measurePicture(uri: string): Promise<Size> {
  const context = ImageManipulator.manipulate(uri);
  try {
    const image = await context.renderAsync();
    const { width, height } = image;
    image.release();
    return { width, height };
  } finally {
    context.release();
  }
}

/** Shrinks a size into the limits, keeping its shape. Nothing is enlarged. */
export function shrinkToFit({ width, height }: Size, maxWidth = Infinity, maxHeight = Infinity) {
  const factor = Math.min(1, maxWidth / width, maxHeight / height);
  const scaled = (side: number) => Math.max(1, Math.round(side * factor));
  return { width: scaled(width), height: scaled(height) };
}
