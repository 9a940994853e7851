import { findScreen, type ScreenName } from './registry';
import type { StateRecord } from './state';

/**
 * Whether only the first screen of each tab or flow is open, where nobody has begun anything. A screen
 * that a browser has not fetched yet holds nothing either.
 */
export const isAtRest = (state: StateRecord | undefined): boolean =>
  !!state?.routes.every(
    ({ name, state: inner }, index) =>
      (index === 0 || !findScreen(name as ScreenName)) && (!inner || isAtRest(inner)),
  );
