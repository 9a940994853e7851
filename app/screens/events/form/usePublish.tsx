import dayjs from 'dayjs';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { alreadyTold, Tracking } from '@/api';
import { Drawer, SplashScreen } from '@/Interface/Overlays';
import { Navigate, useLeave } from '@/navigation';

import { eventServerActions } from '../actions';
import { changedForm, draftOf, type EventForm } from './eventForm';
import { EventCreateSummary } from './EventCreateSummary';
import { PastStartDrawer } from './PastStartDrawer';
import type { EventFormState } from './useEventForm';

/** Publishes a filled-in form as a new event, then celebrates it over the form, which goes with that. */
export function usePublish({ form, change }: EventFormState) {
  const [isPublishing, setPublishing] = useState(false);
  const leave = useLeave();

  async function send(ready: EventForm) {
    setPublishing(true);
    Keyboard.dismiss();
    const eventId = await eventServerActions.create(draftOf(ready)).catch(alreadyTold);
    if (!eventId) return setPublishing(false);

    Tracking.NewEventCreated();
    SplashScreen.open(<EventCreateSummary eventId={eventId} />, {
      closeFunc: () => void Navigate.pop(2),
      // The phone's Back takes away the celebration alone.
      callback: leave,
    });
  }

  function moveAndSend(start: Date) {
    const hasClosed = !!form.rsvp && form.rsvp <= start;
    const changes = { start, ...(hasClosed && { rsvp: null }) };
    change(changes);
    void send(changedForm(form, changes));
  }

  return {
    isPublishing,
    publish() {
      if (!dayjs(form.start).isBefore(dayjs(), 'minute')) return void send(form);
      Drawer.open(<PastStartDrawer start={form.start} onMove={moveAndSend} />);
    },
  };
}
