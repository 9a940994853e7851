/*
 * Unwraps the data of a notification and acts on a tap: it drops repeats, waits for the login
 * state, marks the message read and opens its address. The set of handled keys lives as long as
 * one handler, so callers have to keep that handler.
 */
import { notificationServerActions } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore } from '@/core/store';
import { handleTuvoUrl } from '@/navigation';
import { isRecord, sleep } from '@/utils';

const TAG = 'Notification';
const LOGIN_STATE_POLL = 500;

type Payload = Record<string, unknown>;

export function payloadOf(data: unknown): Payload | undefined {
  if (!isRecord(data)) return undefined;
  return isRecord(data.payload) ? data.payload : data;
}

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** Opens what a tapped notification points to. One tap can be reported twice, and acts once. */
export function createTapHandler() {
  const handled = new Set<string>();

  return async function handleTap(payload: Payload) {
    const [msgId, href] = [textOf(payload.msgId), textOf(payload.href)];
    const key = msgId ?? (href ? `href:${href}` : JSON.stringify(payload));
    if (handled.has(key))
      return VerboseLog.info(TAG, 'Skipping duplicate notification action:', key);
    // Noted before the wait below, so a second report that arrives during the polling is dropped
    // too.
    handled.add(key);
    if (!href) return;

    while (!appStore.getState().rehydrated) await sleep(LOGIN_STATE_POLL);
    if (msgId) {
      notificationServerActions
        .read(msgId)
        .catch((error) => VerboseLog.warn(TAG, 'Failed to mark notification as read:', error));
    }
    handleTuvoUrl(href);
  };
}
