/*
 * Checks how the state components follow loading, failure and time. Fake timers drive each test,
 * so delays pass at once and durations come out exact. Components are rendered, moved on by
 * rerendering with other props or by `wait`, and judged by the text or roles they leave on the
 * screen.
 */
import { Platform, Text } from 'react-native';
import { act, fireEvent, render, screen } from '@test/render';
import { CallError, coreApiActions } from '@/api';
import { Navigate, navigationRef } from '@/navigation';
import { beginInteraction } from '@/utils';
import { CrossFade, ErrorCard, LiveRecord, NotFound } from '.';

/**
 * Runs inside act, so state set by a timer is rendered before the next expectation.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());
// Restoring also puts Platform.OS back, which would otherwise stay replaced for the tests that
// follow.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['android', '[content][skeleton]'],
  ['web', '[content]'],
] as const)(
  '%s: the skeleton covers transition and loading, and the time is reported once',
  (os, arriving) => {
    jest.replaceProperty(Platform, 'OS', os);
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'home', name: 'Gallery' });
    const report = jest.spyOn(coreApiActions, 'measureRenderTime').mockImplementation(() => {});
    const Skeleton = () => <Text>[skeleton]</Text>;
    const page = (isLoading: boolean) => (
      <CrossFade Placeholder={Skeleton} isLoading={isLoading}>
        <Text>[content]</Text>
      </CrossFade>
    );

    // Begun before the render, so the callback that CrossFade hands to runAfterInteractions has to
    // wait for it.
    const endTransition = beginInteraction();
    const { container, rerender } = render(page(false));
    wait(300);
    // Android has its content mounted under the skeleton already; the web counts as arrived from
    // its first render.
    expect(container.textContent).toBe(arriving);
    act(endTransition);
    // Runs what is due now without moving the clock, so the measured time stays 300.
    wait(0);
    expect(container.textContent).toBe('[content]');

    rerender(page(true));
    expect(container.textContent).toBe('[skeleton]');
    rerender(page(false));
    wait(1000);
    expect(container.textContent).toBe('[content]');
    // The second loading adds no report, because the effect depends only on the start time kept
    // from the first render.
    expect(report.mock.calls).toEqual([['Gallery', 300]]);
  },
);

test('the button of a missing item leads home', () => {
  const openUrl = jest.spyOn(Navigate, 'openUrl').mockImplementation(jest.fn());
  render(<NotFound />);
  fireEvent.click(screen.getByRole('button'));
  expect(openUrl).toHaveBeenCalledWith('/home');
});

test('an error shows after a moment, and without a button if told so', () => {
  render(<ErrorCard title="No access" action={null} />);
  // One millisecond short of the 250 that ErrorCard waits; the next one completes them.
  wait(249);
  expect(screen.queryByRole('alert')).toBeNull();
  wait(1);
  expect(screen.getByRole('alert').textContent).toContain('No access');
  expect(screen.queryByRole('button')).toBeNull();
});

test('a live document stays while it loads again, and its end is told', () => {
  const restart = jest.fn();
  const show = (document?: string, loading = false, error?: CallError) => (
    <LiveRecord
      record={[document, loading, error, restart]}
      refusal="[closed]"
      Placeholder={() => <Text>[skeleton]</Text>}
    >
      {(title) => <Text>{title}</Text>}
    </LiveRecord>
  );
  const { container, rerender } = render(show(undefined, true));
  const text = () => container.textContent;
  expect(text()).toBe('[skeleton]');
  // Long enough for the wait to count as stalled, which swaps the skeleton for the retry button.
  // Pressing it starts the wait afresh, so the skeleton returns.
  wait(10_000);
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(restart).toHaveBeenCalledTimes(1);
  expect(text()).toBe('[skeleton]');

  // With a document at hand, loading is not awaited, so even 11 seconds bring neither skeleton nor
  // stalled state.
  for (const loading of [false, true]) {
    rerender(show('Choir', loading));
    wait(11_000);
    expect(text()).toBe('Choir');
  }
  for (const [code, title] of [
    [404, 'Oops, not found'],
    ['not-allowed', '[closed]'],
  ] as const) {
    // The wait outlasts the delay of ErrorCard, which draws the refusal; NotFound would show
    // without it.
    rerender(show(undefined, false, new CallError({ error: code, reason: '' })));
    wait(300);
    expect(text()).toContain(title);
  }
});
