import type { EventRecord } from '@protocol';
import dayjs from 'dayjs';
import { useState } from 'react';

import { logFailure, serverClient } from '@/api';
import { useUserId } from '@/core/store';
import { useEqualValue, useNow } from '@/hooks';
import { __ } from '@/i18n';
import { formatWithoutYear, parseLocationLabel } from '@/utils';

import { dropEvent, isUnreadable, type UpdateEvent } from '../data';
import { describeSpots, isRecurring } from './labels';

/** What the cards say about an event. */
export function useCardEvent(event: EventRecord) {
  const now = dayjs(useNow());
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
  const show = (event: EventRecord) => setChange({ listed, event });

  /** Says nothing of a failure: nobody has asked for this read, and the lists follow. */
  function read() {
    const eventId = listed._id;
    serverClient.call('v2:events.single', { eventId }).then(show, (failure) => {
      logFailure('Events', 'Unable to read an event again', failure);
      if (isUnreadable(failure)) dropEvent(eventId);
    });
  }
  const update: UpdateEvent = (event) => (event ? show(event) : read());
  return [change.listed === listed ? change.event : listed, update] as const;
}

/** "You're going", or what else the viewer's passes amount to. */
export function useGoingMessage({ tickets }: EventRecord) {
  const userId = useUserId();
  // Who has just joined is going, and does not know their pass yet.
  const isGoing = tickets.length === 0 || tickets.some((ticket) => ticket.userId === userId);
  const you = isGoing ? 1 : 0;
  const pass = Math.max(0, tickets.length - you);
  return __('events.details.actions.going_multiple', { you, pass });
}
