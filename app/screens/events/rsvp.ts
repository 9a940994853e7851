import type { EventRecord } from '@protocol';
import dayjs from 'dayjs';

export type EventRsvpState = 'none' | 'overdue' | 'closing_soon' | 'open';

/** Whether people can still answer. */
export function getRsvpState(
  rsvpDate: EventRecord['rsvpDate'] | undefined,
  now: Date,
): EventRsvpState {
  if (!rsvpDate) return 'none';
  if (dayjs(rsvpDate).isBefore(now)) return 'overdue';
  return dayjs(rsvpDate).diff(now, 'day') <= 2 ? 'closing_soon' : 'open';
}

/** Whether anybody can still join, if there is room. */
export const isOpen = ({ isCancelled, endDate, rsvpDate }: EventRecord, now: Date) =>
  !isCancelled && dayjs(endDate).isAfter(now) && getRsvpState(rsvpDate, now) !== 'overdue';
