import type { EventRecord } from '@protocol';
import dayjs from 'dayjs';
import { useState } from 'react';

import { useUserId } from '@/core/store';
import { useEqualValue } from '@/hooks';
import { __ } from '@/i18n';
import { formatWithoutYear, parseLocationLabel } from '@/utils';

import { describeSpots, isRecurring } from './labels';

/** What the cards say about an event. */
export function useCardEvent(event: EventRecord) {
  const [now] = useState(() => dayjs());
  const { startDate, endDate, location } = event;
  const start = dayjs(startDate);
  const hasBegun = start.isBefore(now);
  const isLive = hasBegun && now.isBefore(endDate);

  const dateString = formatWithoutYear(start, 'llll');
  const locationString = parseLocationLabel(location);
  const going =
    !event.isCancelled &&
    event.participantFaces.length > 0 &&
    __('events.details.going', { count: event.participantCount });
  const spoken = [
    dateString,
    event.name,
    describeSpots(event).text,
    isRecurring(event.repeat) && __('events.details.recurring'),
    event.team?.name,
    locationString,
    going,
    event.isParticipant && __('events.details.actions.going'),
  ];

  return {
    isLive,
    isOver: hasBegun && !isLive,
    dateString,
    locationString,
    going,
    label: spoken.filter(Boolean).join(', '),
  };
}

/**
 * The event as its list holds it, or as it was read after the viewer's own change, which lists follow
 * a little later or not at all.
 */
export function useChangedEvent(given: EventRecord) {
  const listed = useEqualValue(given);
  const [change, setChange] = useState({ listed, event: listed });
  return [
    change.listed === listed ? change.event : listed,
    (event: EventRecord) => setChange({ listed, event }),
  ] as const;
}

/** "You're going", or what else the viewer's passes amount to. */
export function useGoingMessage({ tickets }: EventRecord) {
  const userId = useUserId();
  const you = tickets.some((ticket) => ticket.userId === userId) ? 1 : 0;
  const pass = Math.max(0, tickets.length - you);
  return __('events.details.actions.going_multiple', { you, pass });
}
