import jsQR from 'jsqr';
import sharp from 'sharp';

/** What a scanner reads in a picture of a QR code, given as data or as a file. */
export async function scan(picture: Buffer | string) {
  const { data, info } = await sharp(picture)
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  return jsQR(new Uint8ClampedArray(data), info.width, info.height)?.data;
}
