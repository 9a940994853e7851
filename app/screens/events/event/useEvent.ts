import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { alreadyTold, coreApiActions, useMethod } from '@/api';
import { useLoadedRecord } from '@/Interface/States';

import { findKnownEvent, type UpdateEvent } from '../data';
import { shownEvent } from '../slices';

/**
 * One event: at once as the app knows it, which is all there is at a door without a connection, then as
 * the server has it, anew at every return to the screen.
 */
export function useEvent(eventId: string) {
  const {
    record: event,
    show,
    ...state
  } = useLoadedRecord(useMethod('v2:events.single', { eventId }), () => findKnownEvent(eventId));

  const { setEvent } = shownEvent.useActions();
  useEffect(() => void (event && setEvent(event)), [event, setEvent]);

  const isFocused = useIsFocused();
  const isUnseen = event?.seenByUser === false && isFocused;
  useEffect(() => {
    // After a failure it stays unseen until the next visit.
    if (isUnseen) coreApiActions.seen('Events', eventId).catch(alreadyTold);
  }, [isUnseen, eventId]);

  const update: UpdateEvent = (changed) => {
    if (changed) show(changed);
    else void state.reload();
  };
  return { event, ...state, update };
}
