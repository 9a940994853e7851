import { clamp } from '@/utils';

import type { Size } from './pictureFiles';

export interface Point {
  x: number;
  y: number;
}

/** A picture's size when all of it shows in the box. */
export function contain(picture: Size, box: Size): Size {
  const factor = Math.min(box.width / picture.width, box.height / picture.height);
  return { width: picture.width * factor, height: picture.height * factor };
}

/** Holds a centred picture's offset back, so that none of its edges comes inside the box. */
export function keepEdgesOut(offset: Point, picture: Size, scale: number, box: Size): Point {
  'worklet';
  const roomX = Math.max(0, (picture.width * scale - box.width) / 2);
  const roomY = Math.max(0, (picture.height * scale - box.height) / 2);
  return { x: clamp(offset.x, -roomX, roomX), y: clamp(offset.y, -roomY, roomY) };
}
