import {
  cropPicture,
  type FramedImage,
  type FramingSource,
  measurePicture,
  type Rect,
  resizePicture,
  type Size,
} from '@/Interface/Pickers';

/** A part of a picture, given in fractions of its sides, in the picture's pixels. */
export function inPixels(part: Rect, { width, height }: Size): Rect {
  return {
    x: part.x * width,
    y: part.y * height,
    width: part.width * width,
    height: part.height * height,
  };
}

export const addressOf = (image: FramingSource) => image.secure_url || image.url || image.uri || '';

/** A photo's short side goes to the frame's matching side. */
function scaledSize({ width, height }: Size, frame: Size): Size {
  return width < height
    ? { width: frame.width, height: Math.ceil((height * frame.width) / width) }
    : { width: Math.ceil((width * frame.height) / height), height: frame.height };
}

/** A long narrow picture that was enlarged beyond this would fill a phone's memory. */
const LONGEST_SIDE = 8192;

const offsetOf = ({ x, y }: Rect) => ({ x: 0 - x, y: 0 - y });

/** Starts scaling a photo down, and gives the function that makes the result for a part of it. */
export function prepareFraming(image: FramingSource, frame: Size) {
  const address = addressOf(image);
  const size = scaledSize(image, frame);

  if (/^https?:/.test(address)) {
    return async (part: Rect): Promise<FramedImage> => ({
      ...(image.secure_url ? { secure_url: image.secure_url } : image),
      ...size,
      meta: { ...offsetOf(inPixels(part, size)), ...frame },
    });
  }

  const isRibbon = size.width > image.width && Math.max(size.width, size.height) > LONGEST_SIDE;
  const scaling = resizePicture(address, isRibbon ? image : size).catch(() => undefined);
  return async (part: Rect): Promise<FramedImage> => {
    const scaled = await scaling;
    // Without a scaled copy the file itself is uploaded.
    const file = scaled ?? {
      uri: address,
      ...(await measurePicture(address).catch(() => undefined)),
    };
    const { secure_url, ...picture } = { ...image, ...file };
    const rect = inPixels(part, picture);
    const preview = await cropPicture(file.uri, rect).catch(() => undefined);
    const shown = scaled && !isRibbon ? frame : rect;
    return {
      ...picture,
      previewUri: preview?.uri,
      meta: { ...offsetOf(rect), width: shown.width, height: shown.height },
    };
  };
}
