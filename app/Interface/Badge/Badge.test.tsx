/*
 * Checks the badge's text and estimated width for its sizes and modes, then the timing of a
 * changing count. The timing test uses fake timers, which are put back after each test.
 */
import { act, render, screen } from '@test/render';

import { Badge, type BadgeProps } from '.';

afterEach(() => jest.useRealTimers());

// At size L the shape is 20 high and the font 13. "12" is estimated at (0.5 + 0.625) × 13 =
// 14.625, and 20 + 14.625 − 5 gives 29.625. With 150 the default limit of 100 is passed, so a dot
// replaces the text.
test.each<[BadgeProps, string, string]>([
  [{ value: 5 }, '5', '20px'],
  [{ value: 12 }, '12', '29.625px'],
  [{ value: 1500, maxValue: 10000 }, '1.5K', '42.625px'],
  [{ value: 150 }, '', '20px'],
  [{ value: 12, dot: true }, '', '20px'],
  [{ value: 1, empty: true, size: 'M' }, '', '12px'],
  [{ value: 12, size: 'S' }, '', '4px'],
])('%j shows "%s", %s wide', (props, text, width) => {
  const { container } = render(<Badge {...props} />);
  expect(container.textContent).toBe(text);
  expect(container.querySelector<HTMLElement>('[style*="width"]')?.style.width).toBe(width);
});

test('a first count shows at once; later ones wait for the fade and end on the latest', () => {
  jest.useFakeTimers();
  const { container, rerender } = render(<Badge value={0} />);
  rerender(<Badge value={3} />);
  expect(container.textContent).toBe('3');

  // The 9 arrives 150 ms into the wait for 7 and starts the 200 ms anew, so 3 still stands after
  // 300 ms and 7 never shows.
  rerender(<Badge value={7} />);
  act(() => jest.advanceTimersByTime(150));
  rerender(<Badge value={9} />);
  act(() => jest.advanceTimersByTime(150));
  expect(container.textContent).toBe('3');
  act(() => jest.advanceTimersByTime(50));
  expect(container.textContent).toBe('9');

  rerender(<Badge value={0} />);
  expect(screen.getByText('9').closest('[aria-hidden="true"]')).not.toBeNull();
});
