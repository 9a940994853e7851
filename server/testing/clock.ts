import type { Clock } from '../lib/clock';

/** Stands still until a test moves it. */
export function createTestClock(now = Date.now()) {
  let elapsed = 0;
  const timers = new Set<{ left(): number; work(): void }>();

  function plan(left: () => number, work: () => void) {
    const timer = { left, work };
    timers.add(timer);
    return () => timers.delete(timer);
  }

  const clock: Clock = {
    now: () => now,
    elapsed: () => elapsed,
    after(ms, work) {
      const due = elapsed + ms;
      return plan(() => due - elapsed, work);
    },
    at: (moment, work) => plan(() => moment - now, work),
  };

  return {
    ...clock,
    /** Jumps ahead and runs, once each, the timers that fell due on the way. */
    advance(ms: number) {
      now += ms;
      elapsed += ms;
      for (const timer of [...timers].sort((a, b) => a.left() - b.left())) {
        if (timer.left() <= 0 && timers.delete(timer)) timer.work();
      }
    },
    /** Somebody sets the machine's clock. */
    set: (moment: number) => void (now = moment),
  };
}
