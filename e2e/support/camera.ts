import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import sharp from 'sharp';

import { launchOptions } from '../../scripts/lib/chromium';

const WIDTH = 640;
const HEIGHT = 480;
const HEADER = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\nFRAME\n`;

/** A film of one frame, which the browser reads again and again. */
const film = path.join(tmpdir(), `tuvo-camera-${process.pid}.y4m`);
process.on('exit', () => fs.rmSync(film, { force: true }));
const GREY = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);

function show(brightness: Buffer) {
  if (!fs.existsSync(film)) fs.writeFileSync(film, '');
  // Written over in place: the browser keeps the file open.
  const file = fs.openSync(film, 'r+');
  fs.writeSync(file, Buffer.concat([Buffer.from(HEADER), brightness, GREY]), null, null, 0);
  fs.closeSync(file);
}

/** For `test.use`: a browser with a camera that sees nothing yet, and may be used. */
export function withCamera() {
  show(Buffer.alloc(WIDTH * HEIGHT, 128));
  const { args, ...options } = launchOptions();
  const flags = [
    '--use-fake-device-for-media-stream',
    '--use-fake-ui-for-media-stream',
    `--use-file-for-fake-video-capture=${film}`,
  ];
  return { ...options, args: [...args, ...flags] };
}

/** Puts a picture before the camera, in place of the last one. */
export async function holdBeforeCamera(picture: Buffer) {
  show(
    await sharp(picture)
      .resize(WIDTH, HEIGHT, { fit: 'contain', background: 'white' })
      .toColourspace('b-w')
      .removeAlpha()
      .raw()
      .toBuffer(),
  );
}
