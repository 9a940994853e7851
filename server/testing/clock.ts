import type { Clock } from '../lib/clock';

/** Stands still until a test moves it. */
export function createTestClock(now = Date.now()) {
  const timers = new Set<{ due: number; work(): void }>();
  const clock: Clock = {
    now: () => now,
    after(ms, work) {
      const timer = { due: now + ms, work };
      timers.add(timer);
      return () => timers.delete(timer);
    },
  };
  return {
    ...clock,
    /** Jumps ahead and runs, once each, the timers that fell due on the way. */
    advance(ms: number) {
      now += ms;
      for (const timer of [...timers].sort((a, b) => a.due - b.due)) {
        if (timer.due <= now && timers.delete(timer)) timer.work();
      }
    },
  };
}
