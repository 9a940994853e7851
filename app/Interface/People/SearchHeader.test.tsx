/*
 * Checks the search field's throttled reports and the counter's switch from digits to a dot. Time
 * is faked, so the waits are stepped through rather than sat out.
 */
import { pass } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@test/render';
import { createRef } from 'react';

import type { FormInputHandle } from '@/Interface/Form';

import { SearchHeader } from './SearchHeader';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('it reports the first and the last text of a burst, and a clearing from outside', async () => {
  const onSearch = jest.fn();
  const reports = () => onSearch.mock.calls.map(([text]) => text);
  const ref = createRef<FormInputHandle>();
  render(<SearchHeader ref={ref} value="x" onSearch={onSearch} />);
  await pass(1000);
  for (const value of ['a', 'an', 'ann']) {
    fireEvent.change(screen.getByRole('searchbox'), { target: { value } });
  }
  // The wait of 1000 ms outlasts the 600 ms window opened by "x", so "a" goes out at once. "an"
  // and "ann" fall inside the window of "a", and only the later one is reported when it ends.
  expect(reports()).toEqual(['x', 'a']);
  await pass(1300);
  act(() => ref.current?.clear());
  expect(reports()).toEqual(['x', 'a', 'ann', '']);
});

// From 100 on the badge holds a dot without text, while the label still tells the exact number.
test.each([
  [99, '99'],
  [100, ''],
])('it counts %i chosen people as %j', (length, text) => {
  const selected = Array.from({ length }, () => ({ custom: true }));
  render(<SearchHeader selected={selected} />);
  expect(screen.getByLabelText(`Selected people: ${length}`).textContent).toBe(text);
});
