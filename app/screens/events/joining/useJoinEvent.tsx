import type { EventRecord } from '@protocol';

import { ErrorAlert, runAction, serverClient, Tracking } from '@/api';
import { NativeAlert } from '@/core/store';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';

import { eventServerActions } from '../actions';
import { isUnreadable, type UpdateEvent } from '../data';
import { FullyBookedDrawer } from './FullyBookedDrawer';
import { GoingDrawer } from './GoingDrawer';

/** `body` says what the person can't do with an event that is gone, or closed to them. */
export const explainUnreadable =
  (body = __('errors.no_access')) =>
  (failure: unknown) => {
    if (!isUnreadable(failure)) return ErrorAlert(failure);
    NativeAlert.alert(__('events.details.error.general.title'), body, [
      { text: __('system.ok'), style: 'cancel' },
    ]);
  };

/** The event as it is now. Much may have happened since a list was loaded. */
export const readEvent = (eventId: string, refusal?: string) =>
  runAction({
    call: () => serverClient.call('v2:events.single', { eventId }),
    error: explainUnreadable(refusal),
  }) as Promise<EventRecord>;

export const isFull = ({ seats, participantCount }: EventRecord) =>
  seats !== -1 && seats <= participantCount;

/** The event after the person alone has joined or left it, which shows even if it can't be read again. */
const withAnswer = (event: EventRecord, isParticipant: boolean): EventRecord => ({
  ...event,
  isParticipant,
  // The pass itself comes with the next answer.
  tickets: [],
  participantCount: event.participantCount + (isParticipant ? 1 : -1),
});

/**
 * What a press on an event's button does: it leads a newcomer in, and lets somebody who is going
 * think again.
 */
export function useJoinEvent(event: EventRecord, update: UpdateEvent) {
  const { _id } = event;
  const [processing, run] = useProcessing();

  function finish(changed: EventRecord) {
    update(changed);
    update();
  }

  async function join() {
    Tracking.JoinEventClicked();
    const current = await readEvent(_id, __('events.server_actions.join.error'));
    update(current);
    // Joined meanwhile in another window: the button says so now.
    if (current.isParticipant) return;
    if (isFull(current)) return Drawer.open(<FullyBookedDrawer />);
    if (current.canJoinMultiple) {
      return Navigate.to('EventTicketsJoin', { _id, onJoined: () => update() });
    }
    await eventServerActions.join(_id);
    finish(withAnswer(current, true));
  }

  function press() {
    if (event.isParticipant) {
      if (event.canJoinMultiple) Navigate.to('EventEditTickets', { _id });
      else
        Drawer.open(<GoingDrawer eventId={_id} onLeft={() => finish(withAnswer(event, false))} />);
    } else if (event.showJoinGroup) {
      Navigate.to('EventJoinGroup', { _id });
    } else {
      // What has failed may be told by the event itself: it is gone, or cancelled.
      void run(join, () => update());
    }
  }

  return { processing, press };
}
