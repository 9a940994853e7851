/*
 * Shows at most one small mark on a request, and nothing unless the feature behind the mark is on.
 */
import { StyleSheet } from 'react-native';

import { useFeatures } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';

import type { CardRequestFields } from './useCardRequest';

/** Marks a request that repeats, or that waits to be published. */
export function RequestLabel({ isRepeating, isQueued }: CardRequestFields) {
  const { REQUEST_REPEAT, REQUEST_PUBLISH_DATE } = useFeatures();
  // Repeating comes first: a queued request that also repeats gets the repeat mark, or the clock
  // if REQUEST_REPEAT is off.
  const isRecurring = REQUEST_REPEAT && isRepeating;
  if (!isRecurring && !(REQUEST_PUBLISH_DATE && isQueued)) return null;

  return (
    <Label
      size="Small"
      variant="BlueTint"
      leftComponent={isRecurring ? <Icons.Repeat /> : <Icons.Clock />}
      style={styles.label}
    >
      {__(isRecurring ? 'events.details.recurring' : 'system.status_pending')}
    </Label>
  );
}

/**
 * Keeps the label whole beside a long title or group name.
 */
const styles = StyleSheet.create({ label: { flexShrink: 0 } });
