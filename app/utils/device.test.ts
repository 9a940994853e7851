/*
 * Checks the helpers whose results depend on the device: font scaling, app width, haptics and
 * picture addresses. The tests set the platform, font scale or pixel ratio by replacing parts of
 * React Native. After each test these are put back and the remembered font scale is dropped, so
 * that no test depends on the one before.
 */
import { selectionAsync } from 'expo-haptics';
import { PixelRatio, Platform, Vibration } from 'react-native';

import { appSettings } from '@/core/base/config';

import { appDimensions } from './dimensions';
import { accessibilityScale, fontSize, resetFontScaleCache } from './fontScale';
import { HapticFeedback } from './HapticFeedback';
import { aspectRatioOf, prepareCloudinaryURI, scaleCloudinaryURI } from './images';

// Only selectionAsync is replaced; the enums that HapticFeedback reads while loading stay real.
jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  selectionAsync: jest.fn(async () => {}),
}));

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  resetFontScaleCache();
});

const setFontScale = (scale: number) =>
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(scale);

// The two helpers limit the scale differently: at 2, accessibilityScale turns 10 into 16 but
// fontSize into 12. A given maximum caps both.
test.each([
  [2, undefined, 16, 12],
  [0.8, undefined, 9, 8],
  [2, 11, 11, 11],
])('at font scale %d with the maximum %s, 10 becomes %d', (scale, max, size, olderSize) => {
  setFontScale(scale);
  expect([accessibilityScale(10, max), fontSize(10, max)]).toEqual([size, olderSize]);
});

test('only the sizes of a style grow, by the factor first read', () => {
  setFontScale(1.5);
  const style = { fontSize: 10, paddingTop: 4, width: '50%', flex: 1 };
  expect(accessibilityScale(style)).toEqual({ ...style, fontSize: 15, paddingTop: 6 });
  expect(fontSize(style)).toEqual({ ...style, fontSize: 12 });
  setFontScale(1);
  // accessibilityScale still uses the 1.5 it read first, while fontSize reads the scale anew and
  // returns 10.
  expect([accessibilityScale(10), fontSize(10)]).toEqual([15, 10]);
});

// On the web a window wider than 560 gets a column of 480; the iOS row keeps its full 1024.
test.each([
  ['web', 560, 560],
  ['web', 561, 480],
  ['ios', 1024, 1024],
] as const)('on %s a window of %d points gives the app %d', (os, width, appWidth) => {
  jest.replaceProperty(Platform, 'OS', os);
  expect(appDimensions({ width, height: 800, scale: 1, fontScale: 1 }).width).toBe(appWidth);
});

test.each([
  ['android', 2, 0],
  ['ios', 0, 2],
  ['web', 0, 0],
] as const)('a burst of haptics on %s is %d vibrations and %d taps', (os, vibrations, taps) => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', os);
  // The rows share this mock, so earlier calls are cleared before counting. It must return a
  // promise, because HapticFeedback calls catch on the result.
  jest.mocked(selectionAsync).mockClear().mockResolvedValue();
  const vibrate = jest.spyOn(Vibration, 'vibrate').mockImplementation();
  // All three calls fall within the 50 ms of the debounce: the first plays at once, and the other
  // two together give one more.
  for (const delay of [0, 10, 20]) setTimeout(HapticFeedback.selection, delay);
  jest.runAllTimers();
  expect(vibrate).toHaveBeenCalledTimes(vibrations);
  expect(selectionAsync).toHaveBeenCalledTimes(taps);
});

// Extreme shapes are held between 0.4 and 5, and a picture without sizes counts as 4 to 3.
test.each([
  [{ width: 1200, height: 800 }, 1.5],
  [{ width: 1, height: 100_000 }, 0.4],
  [{ width: 100_000, height: 1 }, 5],
  [{}, 4 / 3],
])('a picture that says %j is shown %d times as wide as high', (picture, ratio) =>
  expect(aspectRatioOf(picture)).toBe(ratio),
);

describe('picture addresses', () => {
  const service = `http://${appSettings.images.domain}/tuvo/image/upload`;
  const uri = `${service}/v1/a.tiff`;
  const meta = { x: -12.7, y: -30.2, width: 920.5, height: 500.9 };

  // Offsets lose their sign and fraction, so -12.7 becomes 12. In the second row the crop is wider
  // than the picture and shrinks to its 1014, with the height in proportion: 760 * 1014 / 1840 =
  // 418.8, cut to 418.
  test.each([
    [{ secure_url: uri, meta }, `${service}/c_crop,g_north_west,x_12,y_30,h_500,w_920/v1/a.jpg`],
    [
      { secure_url: uri, width: 1014, meta: { x: 0, y: -170.6, width: 1840, height: 760 } },
      `${service}/c_crop,g_north_west,x_0,y_170,h_418,w_1014/v1/a.jpg`,
    ],
    [{ url: uri }, uri],
    [{ uri: 'https://other.example/upload/a.png', meta }, 'https://other.example/upload/a.png'],
    [undefined, ''],
  ])('frames %j', (image, address) => expect(prepareCloudinaryURI(image)).toBe(address));

  // Without a width in its meta a picture gets a plain thumbnail. Offsets are rounded up here, so
  // -12.7 becomes 13.
  test.each([
    [undefined, 'c_thumb,h_150,w_300'],
    [{ width: 2000, meta: { x: 0 } }, 'c_thumb,h_150,w_300'],
    [
      { width: 2000, meta: { ...meta, width: 920 } },
      'c_crop,h_380,w_920,x_13,y_31/c_fill,h_150,w_300',
    ],
    [
      { width: 460, meta: { ...meta, x: 0, y: 0 } },
      'c_crop,h_190,w_460,x_0,y_0/c_fill,h_150,w_300',
    ],
  ])('scales %j by %s', (image, steps) => {
    // With three pixels to a point, 100 by 50 points ask for 300 by 150 pixels.
    jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
    expect(scaleCloudinaryURI({ uri, width: 100, height: 50, meta: image })).toBe(
      `${service}/${steps}/v1/a.jpg`,
    );
  });

  // Local addresses come back unchanged, even one with "/upload/" in its path.
  test.each(['file:///cache/upload/a.png', 'blob:http://localhost/1', ''])(
    'keeps "%s"',
    (local) => {
      expect(scaleCloudinaryURI({ uri: local, width: 1, height: 1 })).toBe(local);
    },
  );
});
