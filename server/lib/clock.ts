export interface Clock {
  now(): number;
  /** Milliseconds since some moment. Unlike `now` it is never set, so waits are measured by it. */
  elapsed(): number;
  /** Runs `work` after `ms`; the answer cancels it. */
  after(ms: number, work: () => void): () => void;
  /** Runs `work` at that moment, weeks ahead too; the answer cancels it. */
  at(moment: number, work: () => void): () => void;
}

/** This machine's clock, or one that is so many milliseconds ahead of it. */
export function systemClock(ahead = 0): Clock {
  const now = () => Date.now() + ahead;

  function after(ms: number, work: () => void) {
    const timer = setTimeout(work, ms);
    return () => clearTimeout(timer);
  }

  return {
    now,
    elapsed: () => performance.now(),
    after,
    at(moment, work) {
      let cancel = () => {};
      // In short steps: meanwhile the clock may be set, or the machine sleep.
      function wait() {
        const left = moment - now();
        cancel = left > MINUTE ? after(MINUTE, wait) : after(left, work);
      }
      wait();
      return () => cancel();
    },
  };
}

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

export const later = (date: Date, ms: number) => new Date(date.getTime() + ms);

/** Whether `date` was less than `ms` ago. One far ahead was noted while the clock was wrong. */
export const isRecent = (date: Date, now: Date, ms: number) =>
  Math.abs(now.getTime() - date.getTime()) < ms;
