import { AppDefaults } from '@/core/base/AppDefaults';
import { VerboseLog } from '@/core/base/VerboseLog';

import { makeTrackingRequest } from '../rest';

const TAG = 'InternalTracking';

/** Tells the app's own server that an item was viewed or a step was taken. Never rejects. */
export async function track(itemType: string, itemId: string, event?: string, userId?: string) {
  const sessionId = AppDefaults.getSession();
  if (!sessionId) return VerboseLog.warn(TAG, 'Tracking skipped - no session ID available');

  try {
    await makeTrackingRequest('track', { itemType, itemId, sessionId, userId, event });
    VerboseLog.info(TAG, `Tracked: ${itemType}/${itemId}${event ? ` (${event})` : ''}`);
  } catch (error) {
    VerboseLog.warn(TAG, 'Tracking event failed:', error);
  }
}
