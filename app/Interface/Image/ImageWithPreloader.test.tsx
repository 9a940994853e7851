/*
 * Checks how a remote picture loads, fails and comes back, by firing load and error events by hand
 * at the drawn `img` elements. The component remembers arrived addresses in a set that outlives a
 * single test, so the helper gives its default source a new number on each call. Timers are faked
 * because the report of a load waits for the fade.
 */
import { act, fireEvent, render, screen } from '@test/render';
import { appSettings } from '@/core/base/config';
import { ImageWithPreloader, type ImageWithPreloaderProps } from '.';

const upload = `http://${appSettings.images.domain}/image/upload`;

let shown = 0;

/**
 * `props` is spread after `source`, so a test that brings its own source replaces the numbered
 * one. `picture` is the first `img` in the container, which is the preview when one is drawn.
 */
function show(props: ImageWithPreloaderProps) {
  const source = { uri: `${upload}/${++shown}.png` };
  const view = render(<ImageWithPreloader source={source} preloader {...props} />);
  const picture = view.container.querySelector('img');
  if (!picture) throw new Error('No picture is drawn');
  return { ...view, picture };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['stays', 1],
  ['goes away', 0],
])('a picture that %s during its fade reports its load %i times', (fate, reports) => {
  const onImageLoad = jest.fn();
  const { picture, unmount } = show({ onImageLoad });
  expect(screen.getByRole('progressbar')).toBeTruthy();

  fireEvent.load(picture);
  // The fade lasts 300 ms. At 299 the spinner has gone but the report is still due; unmounting now
  // clears its timer, so the last millisecond brings 0 reports instead of 1.
  act(() => jest.advanceTimersByTime(299));
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(onImageLoad).not.toHaveBeenCalled();

  if (fate === 'goes away') unmount();
  act(() => jest.advanceTimersByTime(1));
  expect(onImageLoad).toHaveBeenCalledTimes(reports);
});

test('a picture that has come before is there at once, without its preview', () => {
  const face = {
    source: { uri: `${upload}/face.jpg` },
    preloadSource: { uri: `${upload}/tiny.jpg` },
  };
  const drawn = () => [...document.images].map(({ src }) => src);

  const first = show(face);
  expect(drawn()).toEqual([face.preloadSource.uri, face.source.uri]);
  // The second image is the picture itself. Its load notes the address, which the next mount looks
  // up.
  fireEvent.load(document.images[1]!);
  first.unmount();

  const { picture } = show(face);
  expect(drawn()).toEqual([face.source.uri]);
  expect(getComputedStyle(picture.parentElement!).opacity).not.toBe('0');
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('a failure ends the spinner and is reported', () => {
  const onImageError = jest.fn();
  fireEvent.error(show({ onImageError }).picture);
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(onImageError).toHaveBeenCalledTimes(1);
});

test('a sized picture is asked for in its size', () => {
  const { picture } = show({
    sized: true,
    source: { uri: `${upload}/a.png`, width: 200, height: 100 },
  });
  expect(picture.src).toBe(`${upload}/w_200,h_100,c_fill/a.jpg`);
});
