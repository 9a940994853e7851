/*
 * Writes a duration in words for the offer rows and their total.
 */
import { __ } from '@/i18n';

import { convertSecondsToHoursAndMinutes } from '../../when';

/** "1 hour, 30 minutes"; empty below a minute. */
export function formatDuration(seconds: number) {
  const { hours, minutes } = convertSecondsToHoursAndMinutes(seconds);
  const parts = [
    hours > 0 && __('system.hour', { value: hours }),
    minutes > 0 && __('system.minute', { value: minutes }),
  ];
  // A part that is zero is dropped before joining, so a full hour leaves no stray comma.
  return parts.filter(Boolean).join(', ');
}
