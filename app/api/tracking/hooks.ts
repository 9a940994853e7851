import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { useUserId } from '@/core/store';
import { useEqualEffect } from '@/hooks';

import { track } from './trackItem';

/** Sends an event when the screen shows, and again when one of the values changes. */
export function useTracking(send: () => void, values: unknown[] = []) {
  useEqualEffect(() => void send(), values);
}

/** Sends an event each time the screen comes to the front, and when a value changes there. */
export function useTrackingWhenFocused(send: () => void, values: unknown[] = []) {
  const isFocused = useIsFocused();
  useTracking(() => isFocused && send(), [isFocused, ...values]);
}

/** Reports the view of an item, and again when it becomes known who the viewer is. */
export function useInternalTracking(itemType: string, itemId: string | undefined, event?: string) {
  const userId = useUserId();
  useEffect(() => {
    if (itemId) void track(itemType, itemId, event, userId);
  }, [itemType, itemId, event, userId]);
}
