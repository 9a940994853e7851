/*
 * Checks which controls a tip offers for its keys, and that collapsing and dismissing outlast the
 * single component. What is remembered lives in the app's store, which is reset before each test
 * so that no key leaks into the next.
 */
import { act, fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';
import { appStore } from '@/core/store';
import { TipBubble } from '.';

const stored = () => appStore.getState().assistants;
/**
 * Names each button by its label, or by its text if it has none.
 */
const buttons = () =>
  screen.queryAllByRole('button').map((one) => one.getAttribute('aria-label') ?? one.textContent);

beforeEach(() => resetStore());
afterEach(() => jest.useRealTimers());

// A header alone is no button; a collapseKey makes it one. With both keys the cross gives way to
// the button below the text.
test.each([
  [{}, []],
  [{ dismissKey: 'gone' }, ['Dismiss']],
  [{ collapseKey: 'folded' }, ['Tip']],
  [{ dismissKey: 'gone', collapseKey: 'folded' }, ['Tip', 'Ok, got it!']],
])('a tip with the keys %j offers %j', (keys, names) => {
  render(<TipBubble header="Tip" {...keys} />);
  expect(buttons()).toEqual(names);
});

test('tips with one key collapse together, and either opens both', () => {
  const tip = (header: string) => (
    <TipBubble header={header} collapseKey="folded">
      Body
    </TipBubble>
  );
  render(tip('One'));
  render(tip('Two'));

  // One click folds both tips, since they read the same key. Opening removes the key from the
  // store instead of setting it to false.
  fireEvent.click(screen.getByText('One'));
  expect([screen.queryAllByText('Body').length, stored()]).toEqual([0, { folded: true }]);
  fireEvent.click(screen.getByText('Two'));
  expect([screen.queryAllByText('Body').length, stored()]).toEqual([2, {}]);
});

test('a tip stays dismissed when its screen is left during the fade', () => {
  jest.useFakeTimers();
  const tip = <TipBubble dismissKey="gone">Body</TipBubble>;
  const { unmount } = render(tip);
  fireEvent.click(screen.getByLabelText('Dismiss'));
  // The tip is gone before the timers run on, so the dismissal must not depend on it still being
  // mounted.
  unmount();
  act(() => jest.advanceTimersByTime(150));

  render(tip);
  expect(screen.queryByText('Body')).toBeNull();
});
