/*
 * Checks the sizes, addresses and frame offsets that prepareFraming gives for local photos and for
 * an uploaded one. The picture functions are mocked: resizing echoes the size it was asked for,
 * and cropping writes the part's x into the address, so the results show what was requested.
 */
import { cropPicture, measurePicture, resizePicture } from '@/Interface/Pickers';

import { prepareFraming } from './prepareFraming';

jest.mock('@/Interface/Pickers', () => ({
  cropPicture: jest.fn(),
  measurePicture: jest.fn(),
  resizePicture: jest.fn(),
}));

const frame = { width: 1840, height: 760 };
const lowerRight = { x: 0.5, y: 0.75, width: 0.5, height: 0.25 };
const photo = { uri: 'file:///photo', width: 4000, height: 3000 };

beforeEach(() => {
  // The reset also clears recorded calls, which the last test needs to claim that nothing was
  // resized.
  jest
    .mocked(resizePicture)
    .mockReset()
    .mockImplementation(async (_, size) => ({ ...size, uri: 'scaled' }));
  jest
    .mocked(cropPicture)
    .mockImplementation(async (uri, rect) => ({ ...rect, uri: `${uri} at ${rect.x}` }));
});

// The shorter side decides: 3000 by 4000 gets the frame's width of 1840, and 4000 * 1840 / 3000 =
// 2453.3 is rounded up to 2454.
test.each([
  [3000, 4000, 1840, 2454],
  [4000, 3000, 1014, 760],
  [1000, 1000, 760, 760],
  [6000, 1500, 3040, 760],
])(
  '%i by %i is scaled to %i by %i, and the frame told in those pixels',
  async (w, h, width, height) => {
    expect(await prepareFraming({ ...photo, width: w, height: h }, frame)(lowerRight)).toEqual({
      uri: 'scaled',
      width,
      height,
      previewUri: `scaled at ${width / 2}`,
      meta: { x: -width / 2, y: -height * 0.75, ...frame },
    });
  },
);

test('a long narrow picture is not enlarged', async () => {
  // Filling the frame's width would make this 1840 by 36800, past the limit of 8192, so it keeps
  // its own size and the frame becomes the part itself, 150 by 1500.
  const ribbon = { ...photo, width: 300, height: 6000 };
  expect(await prepareFraming(ribbon, frame)(lowerRight)).toMatchObject({
    uri: 'scaled',
    width: 300,
    height: 6000,
    meta: { x: -150, y: -4500, width: 150, height: 1500 },
  });
});

test('after a failed resize the frame is told in the pixels of the file itself', async () => {
  jest.mocked(resizePicture).mockRejectedValue(new Error('No memory'));
  jest.mocked(measurePicture).mockResolvedValue({ width: 2000, height: 1500 });
  expect(await prepareFraming(photo, frame)(lowerRight)).toMatchObject({
    uri: photo.uri,
    width: 2000,
    meta: { x: -1000, y: -1125, width: 1000, height: 375 },
  });
});

test('an uploaded picture is only given a frame', async () => {
  const secure_url = 'https://pictures.example/a.jpg';
  expect(await prepareFraming({ ...photo, secure_url }, frame)(lowerRight)).toEqual({
    secure_url,
    width: 1014,
    height: 760,
    meta: { x: -507, y: -570, ...frame },
  });
  expect(resizePicture).not.toHaveBeenCalled();
});
