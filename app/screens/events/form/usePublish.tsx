/*
 * Sends the form to the server as a new event, and first offers a new start if the chosen one has
 * passed. Both ways end in `send`, which leaves the form and celebrates only once it has an event
 * id; without one the form stays open and can be sent again. The required fields must have been
 * checked before `publish` is called, as nothing here does so.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { alreadyTold, Tracking } from '@/api';
import { useSeed } from '@/hooks';
import { Drawer } from '@/Interface/Overlays';
import { celebrate, PastStartDrawer } from '@/Interface/Wizard';
import { useLeave } from '@/navigation';

import { eventServerActions } from '../actions';
import { changedForm, draftOf, type EventForm } from './eventForm';
import { EventCreateSummary } from './EventCreateSummary';
import type { EventFormState } from './useEventForm';

/** Publishes a filled-in form as a new event, closes the form and celebrates. */
export function usePublish({ form, change }: EventFormState) {
  const [isPublishing, setPublishing] = useState(false);
  const seed = useSeed();
  const leave = useLeave();

  async function send(ready: EventForm) {
    setPublishing(true);
    Keyboard.dismiss();
    const eventId = await eventServerActions.create(seed, draftOf(ready)).catch(alreadyTold);
    if (!eventId) return setPublishing(false);

    Tracking.NewEventCreated();
    leave();
    celebrate(<EventCreateSummary eventId={eventId} />);
  }

  function moveAndSend(start: Date) {
    // A deadline at or before the new start is dropped. With a start of 10:05 and a deadline of
    // 10:00, `changedForm` would otherwise lift it to 10:05, and the event would be closed at
    // once.
    const hasClosed = !!form.rsvp && form.rsvp <= start;
    const changes = { start, ...(hasClosed && { rsvp: null }) };
    change(changes);
    // `change` does not alter the `form` this function holds, so the same changes are applied
    // again to get what is sent.
    void send(changedForm(form, changes));
  }

  return {
    isPublishing,
    publish() {
      // Comparing by minute lets a start of 10:05 still go out at 10:05:40.
      if (!dayjs(form.start).isBefore(dayjs(), 'minute')) return void send(form);
      Drawer.open(
        <PastStartDrawer
          texts="events.create_wizard.date.past_fix"
          start={form.start}
          onMove={moveAndSend}
        />,
      );
    },
  };
}
