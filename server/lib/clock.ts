export interface Clock {
  now(): number;
  /** Runs `work` after `ms`; the answer cancels it. */
  after(ms: number, work: () => void): () => void;
}

/** This machine's clock, or one that is so many milliseconds ahead of it. */
export const systemClock = (ahead = 0): Clock => ({
  now: () => Date.now() + ahead,
  after(ms, work) {
    const timer = setTimeout(work, ms);
    return () => clearTimeout(timer);
  },
});

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

export const later = (date: Date, ms: number) => new Date(date.getTime() + ms);
