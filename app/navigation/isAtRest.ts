import type { StateRecord } from './state';

/** Whether only the first screen of each tab or flow is open, where nobody has begun anything. */
export const isAtRest = (state: StateRecord | undefined): boolean =>
  !!state?.routes.every(({ state: inner }, index) => index === 0 && (!inner || isAtRest(inner)));
