import { useSyncExternalStore } from 'react';

import { createEmitter } from '@/core/base/createEmitter';

const switched = createEmitter<[enabled: boolean]>();
let isEnabled = true;

export const getTransitionsEnabled = () => isEnabled;
export const subscribeTransitions = switched.subscribe;

/** Switched off around a navigation step that should be instant. */
export function setTransitionsEnabled(enabled: boolean) {
  isEnabled = enabled;
  switched.emit(enabled);
}

/** Whether screen transitions animate. */
export const useTransition = () =>
  useSyncExternalStore(subscribeTransitions, getTransitionsEnabled);
