import { useIsDebug } from '@/core/store';

import { DebugBar } from './DebugBar';

/** The testers' strip under every screen, and its menu. Neither is loaded outside debug mode. */
export function Debug() {
  return useIsDebug() ? <DebugBar /> : null;
}
