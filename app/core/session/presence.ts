import { promiseOnline, serverClient } from '@/api';
import { throttle } from '@/utils';

import { warnOf } from './failures';

export const reportIdle = throttle(
  (online: boolean) => serverClient.call('user.updateIdle', { online }).catch(warnOf),
  500,
);

/** Tells the server whether the app is in front. Nobody needs the outcome, so it never rejects. */
export const idleStatus = (online = false) => promiseOnline(() => reportIdle(online)).catch(warnOf);
