import { type ReactNode, useSyncExternalStore } from 'react';

import { createEmitter } from '@/core/base/createEmitter';
import { useSelector } from '@/core/store';

const changed = createEmitter();
let surveys: ReactNode = null;

/** The analytics service draws its own surveys, once it has started. */
export function setSurveys(drawn: ReactNode) {
  surveys = drawn;
  changed.emit();
}

/** Asks only those who let the app follow how they use it. */
export function Surveys() {
  const drawn = useSyncExternalStore(changed.subscribe, () => surveys);
  const hasConsent = useSelector(({ user }) => !!user?.enableTracking);
  return hasConsent ? drawn : null;
}
