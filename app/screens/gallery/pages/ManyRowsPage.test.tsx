/*
 * Checks that pressing one row among many redraws only that row, by recording the calls to the row
 * component.
 */
import { fireEvent, render, screen } from '@test/render';
import type * as Rows from '@/Interface/ListItem';
import { ListUserItem } from '@/Interface/ListItem';
import { ManyRowsPage } from './ManyRowsPage';

// Wraps the real ListUserItem in a spy, so rows still render while their props are recorded.
jest.mock('@/Interface/ListItem', () => {
  const rows = jest.requireActual<typeof Rows>('@/Interface/ListItem');
  return { ...rows, ListUserItem: jest.fn(rows.ListUserItem) };
});

test('a change to one row of a long list redraws that row alone', () => {
  const draw = jest.mocked(ListUserItem);
  render(<ManyRowsPage />);
  expect(draw.mock.calls.length).toBeGreaterThan(5);
  expect(draw.mock.calls.length).toBeLessThan(100);

  // Drops the calls of the first render, so that a single call, for member 3, is all that may
  // remain.
  draw.mockClear();
  fireEvent.click(screen.getByText('Member 3'));
  expect(draw.mock.calls.map(([{ user }]) => user?._id)).toEqual(['3']);
  expect(screen.getByRole('checkbox', { checked: true }).textContent).toContain('Member 3');
});
