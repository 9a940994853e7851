import type { EventRecord } from '@protocol';
import dayjs from 'dayjs';
import { useState } from 'react';

import { __ } from '@/i18n';
import { parseLocationLabel } from '@/utils';

type Schedule = Pick<EventRecord, 'startDate' | 'endDate'> & Partial<Pick<EventRecord, 'location'>>;

/** What the cards say about an event's time and place. */
export function useCardEvent({ startDate, endDate, location }: Schedule) {
  const [now] = useState(() => dayjs());
  const start = dayjs(startDate);
  const isPast = start.isBefore(now);

  return {
    /** It has begun, and may be over. */
    isPast,
    isLive: isPast && now.isBefore(endDate),
    dateString: start.format('llll').replace(new RegExp(`,? ${start.year()}`), ''),
    locationString: location?.custom
      ? location.formattedAddress
      : location && parseLocationLabel(location),
  };
}

/** "You're going", or what else the viewer's passes amount to. */
export function getEventActionMessage(passes: number, hasOwnPass: boolean) {
  const you = hasOwnPass ? 1 : 0;
  return __('events.details.actions.going_multiple', { you, pass: Math.max(0, passes - you) });
}
