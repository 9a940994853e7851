export interface Deferred<Args extends unknown[]> {
  (...args: Args): void;
  /** Drops the call that is held back and ends the wait. */
  cancel(): void;
  /** Makes the call that is held back now. */
  flush(): void;
}

export interface Edges {
  /** The first call of a burst runs at once. */
  leading?: boolean;
  /** The last call that was held back runs when the wait ends. */
  trailing?: boolean;
}

function defer<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  wait: number,
  { leading, trailing }: Required<Edges>,
  mode: 'debounce' | 'throttle',
): Deferred<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let held: Args | undefined;

  function cancel() {
    clearTimeout(timer);
    timer = held = undefined;
  }

  function startWait() {
    clearTimeout(timer);
    timer = setTimeout(flush, wait);
  }

  function flush() {
    const args = held;
    cancel();
    if (!args) return;
    if (mode === 'throttle') startWait();
    action(...args);
  }

  function call(...args: Args) {
    const first = timer === undefined;
    if (first || mode === 'debounce') startWait();
    if (first && leading) action(...args);
    else if (trailing) held = args;
  }

  return Object.assign(call, { cancel, flush });
}

/** Waits until the calls have paused for `wait` ms, then makes the last one. */
export function debounce<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  wait: number,
  { leading = false, trailing = true }: Edges = {},
): Deferred<Args> {
  return defer(action, wait, { leading, trailing }, 'debounce');
}

/** Makes at most one call in `interval` ms: the first at once, the last at the interval's end. */
export function throttle<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  interval: number,
  { leading = true, trailing = true }: Edges = {},
): Deferred<Args> {
  return defer(action, interval, { leading, trailing }, 'throttle');
}

export function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}
