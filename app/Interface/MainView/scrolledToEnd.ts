import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

import { createEmitter } from '@/core/base/createEmitter';

// Screens, by their `navigation`. Not a route parameter: setting one redraws every navigator, and
// a paged list comes to its end again and again.
const screensAtEnd = new WeakSet<object>();
const changed = createEmitter();

export function setScrolledToEnd(screen: object, isAtEnd: boolean) {
  if (isAtEnd === screensAtEnd.has(screen)) return;
  if (isAtEnd) screensAtEnd.add(screen);
  else screensAtEnd.delete(screen);
  changed.emit();
}

/** Whether the content of the screen's scrolling container fits, or the end of it is in sight. */
export function useScrolledToEnd() {
  const screen = use(NavigationContext);
  return useSyncExternalStore(changed.subscribe, () => !!screen && screensAtEnd.has(screen));
}
