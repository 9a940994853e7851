import { act, fireEvent, render, screen } from '@test/render';
import { appSettings } from '@/core/base/config';
import { ImageWithPreloader, type ImageWithPreloaderProps } from '.';

const upload = `http://${appSettings.images.domain}/image/upload`;

function show(props: ImageWithPreloaderProps) {
  const view = render(
    <ImageWithPreloader source={{ uri: `${upload}/a.png` }} preloader {...props} />,
  );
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
  act(() => jest.advanceTimersByTime(299));
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(onImageLoad).not.toHaveBeenCalled();

  if (fate === 'goes away') unmount();
  act(() => jest.advanceTimersByTime(1));
  expect(onImageLoad).toHaveBeenCalledTimes(reports);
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
