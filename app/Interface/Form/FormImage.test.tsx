/*
 * Presses the button of FormImage and checks what reaches onChange for four outcomes of the
 * picker. Picker and cropper are mocks, so each expected string tells which file was cut and at
 * what width.
 */
import { pass } from '@test/fakeServer';
import { fireEvent, render, screen } from '@test/render';

import { openImageCropPicker } from '@/Interface/Pickers/openImageCropPicker';
import { cropPicture } from '@/Interface/Pickers/pictureFiles';

import { FormImage } from './FormImage';

jest.mock('@/Interface/Pickers/openImageCropPicker', () => ({ openImageCropPicker: jest.fn() }));
// Only cropPicture is replaced; the other exports of the module stay real.
jest.mock('@/Interface/Pickers/pictureFiles', () => ({
  ...jest.requireActual<object>('@/Interface/Pickers/pictureFiles'),
  cropPicture: jest.fn(),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const cropRect = { x: 1, y: 2, width: 600, height: 300 };
const picked = { path: 'small', originalPath: 'photo', mime: '', width: 1, height: 1, cropRect };
/**
 * Twice 4096 by 2304, so fitting it into the limit of 4096 halves both sides.
 */
const vast = { ...picked, cropRect: { ...cropRect, width: 8192, height: 4608 } };

test.each([
  ['a frame is cut from the photo itself', () => Promise.resolve(picked), ['photo/600']],
  ['a vast frame is made smaller', () => Promise.resolve(vast), ['photo/4096']],
  ['a removal is null', () => Promise.resolve({ path: null }), [null]],
  ['a cancelled pick changes nothing', () => Promise.reject(new Error('Cancelled')), []],
])('%s', async (_, answer, reported) => {
  jest.mocked(openImageCropPicker).mockImplementation(answer);
  // Writes the requested width into the address, or the frame's own width when no size is given.
  jest.mocked(cropPicture).mockImplementation(async (uri, rect, { size = rect } = {}) => ({
    ...size,
    uri: `${uri}/${size.width}`,
  }));
  const onChange = jest.fn();
  render(
    <FormImage value={{ secure_url: 'https://pictures.example/a.jpg' }} onChange={onChange} />,
  );
  fireEvent.click(screen.getByText('Change photo'));
  await pass();
  // An empty list means that onChange was not called at all.
  expect(onChange.mock.calls.map(([path]) => path)).toEqual(reported);
});
