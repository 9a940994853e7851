/*
 * Tests the hooks for equality, earlier values, timing, ages and screen focus by drawing them
 * outside any screen. The fake clock starts at 0, so that expected times can be read as ms since
 * the first draw. wait() moves that clock inside act(), which lets React finish its updates before
 * the next check. drawScreen() replaces the navigator with a mocked useIsFocused.
 */
import { useIsFocused } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';

import { useEqualEffect } from './equality';
import { usePrevious, useStateWithCallback } from './lifecycle';
import { useBackToFocusEffect, useIsFocusedDelay } from './screen';
import { useAge } from './texts';
import { useDebouncedCallback, useThrottledEffect, useThrottledValue } from './timing';

jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn() }));

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const draw = <Props, Result>(hook: (props: Props) => Result, initialProps: Props) =>
  renderHook(hook, { initialProps });

/** Draws a hook in a screen whose focus the test moves. */
function drawScreen<Result>(hook: (dependency: number) => Result, focused: boolean) {
  jest.mocked(useIsFocused).mockReturnValue(focused);
  const screen = draw<number, Result>(hook, 0);
  // Changing the mock tells React nothing; the hook sees the new focus only through the redraw.
  function focus(isFocused: boolean, dependency = 0) {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    screen.rerender(dependency);
  }
  return { ...screen, focus };
}

test('an equal effect runs again only for other content', () => {
  const effect = jest.fn();
  // Every draw makes a new array and a new object, so a comparison by identity would run the
  // effect four times instead of twice.
  const { rerender } = draw((id) => useEqualEffect(() => void effect(id), [{ id }]), 1);
  [1, 2, 2].forEach((id) => rerender(id));
  expect(effect.mock.calls).toEqual([[1], [2]]);
});

test('the previous value is that of the previous draw', () => {
  const { result, rerender } = draw(usePrevious, 'a');
  expect(result.current).toBeUndefined();
  rerender('b');
  expect(result.current).toBe('a');
  rerender('b');
  expect(result.current).toBe('b');
});

test('the latest state callback runs, once the value has really changed', () => {
  const { result } = draw(useStateWithCallback<number>, 1);
  const [, set] = result.current;
  const [replaced, latest] = [jest.fn(), jest.fn()];
  // Setting 1 over 1 changes nothing, so its callback waits and is then replaced by the next.
  // set(2) brings none of its own and sets off the waiting one.
  act(() => set(1, replaced));
  act(() => set(1, latest));
  expect(latest).not.toHaveBeenCalled();
  act(() => set(2));
  expect([replaced.mock.calls, latest.mock.calls]).toEqual([[], [[]]]);
});

test('a debounced callback outlasts draws, sees the latest, and dies with its owner', () => {
  const seen: string[] = [];
  const { result, rerender, unmount } = draw(
    (text) => useDebouncedCallback(() => seen.push(text), 100, { trailing: true }),
    'old',
  );
  // Called under 'old' but due at 100, after the redraw, so it records 'new'. The second call is
  // still waiting at the unmount and is dropped.
  result.current();
  rerender('new');
  wait(100);
  result.current();
  unmount();
  wait(100);
  expect(seen).toEqual(['new']);
});

test('a throttled effect runs at the end of its window, and at once after a quiet one', () => {
  const runs: string[] = [];
  const { rerender } = draw(
    (value) => useThrottledEffect(() => runs.push(`${value} at ${Date.now()}`), 1000, [{ value }]),
    'a',
  );
  // The draws fall at 1100, 1300, 2500 and 4000. 'b' gives way to 'c' before the window from 1000
  // to 2000 ends, the equal 'c' at 2500 runs nothing, and 'd' comes after a quiet window and runs
  // at once.
  for (const [pause, value] of [
    [1100, 'b'],
    [200, 'c'],
    [1200, 'c'],
    [1500, 'd'],
  ] as const) {
    wait(pause);
    rerender(value);
  }
  wait(5000);
  expect(runs).toEqual(['a at 1000', 'c at 2000', 'd at 4000']);

  // The clock is set back by a day.
  jest.setSystemTime(-86_400_000);
  // The last run now lies a day ahead of the clock. The effect must still run within one window
  // and not wait for the clock to catch up.
  rerender('e');
  wait(1000);
  expect(runs).toHaveLength(4);
});

test('a throttled value follows at once after a quiet interval, else a whole one later', () => {
  const { result, rerender } = draw((value) => useThrottledValue(value), 'a');
  wait(600);
  rerender('b');
  expect(result.current).toBe('b');
  wait(100);
  // Drawn at 700, only 100 ms after 'b', so it waits 500 ms from its own draw and follows at 1200,
  // not at 1100.
  rerender('c');
  wait(499);
  expect(result.current).toBe('b');
  wait(1);
  expect(result.current).toBe('c');
});

test('an age grows with the minutes, and at once when the app comes back', () => {
  const { result } = draw(useAge, new Date());
  expect(result.current).toBe('just now');
  wait(60_001);
  expect(result.current).toBe('1 minute ago');
  // In the background no timer runs.
  jest.setSystemTime(48 * 60 * 60_000);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(result.current).toBe('2 days ago');
});

test.each([true, false])('only a return runs the focus effect (focused at first: %s)', (first) => {
  const cleanUp = jest.fn();
  const effect = jest.fn(() => cleanUp);
  const { focus } = drawScreen((dependency) => useBackToFocusEffect(effect, [dependency]), first);
  // Neither the first focus, whether it is there at once or comes later, nor a changed dependency
  // counts as a return. The clean-up waits until the focus is lost again.
  focus(true);
  focus(true, 1);
  expect(effect).not.toHaveBeenCalled();
  focus(false);
  focus(true);
  expect([effect.mock.calls.length, cleanUp.mock.calls.length]).toEqual([1, 0]);
  focus(false);
  expect(cleanUp).toHaveBeenCalledTimes(1);
});

test('the delayed focus outlasts a short absence', () => {
  const { result, focus } = drawScreen(() => useIsFocusedDelay(), true);
  focus(false);
  wait(400);
  // The return after 400 ms cancels the count, and the next absence gets its full 500 ms. Gaining
  // focus has no delay.
  focus(true);
  focus(false);
  wait(499);
  expect(result.current).toBe(true);
  wait(1);
  expect(result.current).toBe(false);
  focus(true);
  expect(result.current).toBe(true);
});
