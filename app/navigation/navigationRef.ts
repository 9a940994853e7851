import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

import { VerboseLog } from '@/core/base/VerboseLog';

import './allowLiveParams';

const RETRY_DELAY = 100;
const MAX_RETRIES = 50;

/** Made once: it outlives the containers, which are replaced at each login and logout. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Runs the work as soon as a container is ready, and gives up after five seconds. */
export function navigationQueue(work: () => void, attempt = 0) {
  if (navigationRef.isReady()) work();
  else if (attempt < MAX_RETRIES) setTimeout(() => navigationQueue(work, attempt + 1), RETRY_DELAY);
  else VerboseLog.warn('Navigation', 'Navigation queue max retries reached');
}
