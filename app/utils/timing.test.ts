/*
 * Runs the limiters and the interaction queue on a fake clock that starts at 0, so each expected
 * time can be read straight from the calls.
 */
import { beginInteraction, runAfterInteractions } from './interactions';
import { debounce, throttle } from './timing';

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

// In the throttle row, 40 replaces 10 while both wait and runs at 50. That run starts a new wait,
// so 60 is held until 100. For "first press", each call restarts the wait, which ends at 130 and
// makes 140 a first call again.
test.each([
  ['debounce', debounce, {}, [0, 30, 60], ['60 at 110']],
  ['leading debounce', debounce, { leading: true }, [0], ['0 at 0']],
  ['leading debounce', debounce, { leading: true }, [0, 10, 40], ['0 at 0', '40 at 90']],
  [
    'first press',
    debounce,
    { leading: true, trailing: false },
    [0, 40, 80, 140],
    ['0 at 0', '140 at 140'],
  ],
  ['throttle', throttle, {}, [0, 10, 40, 60], ['0 at 0', '40 at 50', '60 at 100']],
  ['leading throttle', throttle, { trailing: false }, [0, 40, 60], ['0 at 0', '60 at 60']],
])('%s, case %#', (_, limit, edges, calls, expected) => {
  const runs: string[] = [];
  const limited = limit((call: number) => runs.push(`${call} at ${Date.now()}`), 50, edges);
  // The number serves twice, as the delay and as the argument.
  for (const call of calls) setTimeout(limited, call, call);
  jest.runAllTimers();
  expect(runs).toEqual(expected);
});

test('a held call can be dropped or made at once', () => {
  const action = jest.fn();
  const debounced = debounce(action, 50);
  debounced('dropped');
  debounced.cancel();
  debounced.flush();
  debounced('made');
  debounced.flush();
  expect(action.mock.calls).toEqual([['made']]);
  // A flushed debounce also clears its timer, so the call cannot run a second time.
  expect(jest.getTimerCount()).toBe(0);
});

// The chain lasts until 1000, yet the work must run at 500.
test.each([
  ['none', [], 0],
  [
    'two that overlap',
    [
      [0, 200],
      [100, 300],
    ],
    300,
  ],
  [
    'an unbroken chain',
    [
      [0, 400],
      [300, 700],
      [600, 1000],
    ],
    500,
  ],
])('work waits for interactions: %s', (_, interactions, expected) => {
  for (const [start = 0, end = 0] of interactions) {
    // beginInteraction is called when the outer timer fires; what it returns ends the interaction.
    setTimeout(() => setTimeout(beginInteraction(), end - start), start);
  }
  const ranAt: number[] = [];
  runAfterInteractions(() => ranAt.push(Date.now()));
  const cancel = runAfterInteractions(() => ranAt.push(-1));
  cancel();
  jest.runAllTimers();
  expect(ranAt).toEqual([expected]);
});

test('an interaction that never ends does not delay later work', () => {
  // The function that would end it is dropped.
  beginInteraction();
  jest.advanceTimersByTime(500);
  const task = jest.fn();
  runAfterInteractions(task);
  jest.advanceTimersByTime(0);
  expect(task).toHaveBeenCalled();
});
