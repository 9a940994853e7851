import type { EventRecord } from '@protocol';
import { ErrorCode } from '@protocol/constants';

import { alreadyTold, ErrorAlert, errorCode, runAction, serverClient, Tracking } from '@/api';
import { NativeAlert } from '@/core/store';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';

import { eventServerActions } from '../actions';
import { FullyBookedDrawer } from './FullyBookedDrawer';
import { GoingDrawer } from './GoingDrawer';

/** "No valid login" is, of an event alone, also the answer to somebody who may not see it. */
export function explainUnreadable(failure: unknown) {
  const code = errorCode(failure);
  if (code !== ErrorCode.NO_LOGIN && code !== ErrorCode.NOT_FOUND) return ErrorAlert(failure);
  NativeAlert.alert(
    __('events.details.error.general.title'),
    __('events.server_actions.join.error'),
    [{ text: __('system.ok'), style: 'cancel' }],
  );
}

/** The event as it is now. Much may have happened since a list was loaded. */
export const readEvent = (eventId: string) =>
  runAction({
    call: () => serverClient.call('v2:events.single', { eventId }),
    error: explainUnreadable,
  }) as Promise<EventRecord>;

export const isFull = ({ seats, participantCount }: EventRecord) =>
  seats !== -1 && seats <= participantCount;

/**
 * What a press on an event's button does: it leads a newcomer in, and lets somebody who is going
 * think again. `onChange` is given the event as it is afterwards.
 */
export function useJoinEvent(event: EventRecord, onChange: (event: EventRecord) => void) {
  const { _id } = event;
  const [processing, run] = useProcessing();
  const update = async () => onChange(await readEvent(_id));

  async function join() {
    Tracking.JoinEventClicked();
    const current = await readEvent(_id);
    // Joined meanwhile in another window: the button says so now.
    if (current.isParticipant) return onChange(current);
    if (isFull(current)) {
      onChange(current);
      return Drawer.open(<FullyBookedDrawer />);
    }
    if (current.canJoinMultiple) {
      const onJoined = () => void update().catch(alreadyTold);
      return Navigate.to('EventTicketsJoin', { _id, onJoined });
    }
    await eventServerActions.join(_id);
    await update();
  }

  function press() {
    if (event.isParticipant) {
      if (event.canJoinMultiple) Navigate.to('EventEditTickets', { _id });
      else
        Drawer.open(<GoingDrawer eventId={_id} onLeft={() => void update().catch(alreadyTold)} />);
    } else if (event.showJoinGroup) {
      Navigate.to('EventJoinGroup', { _id });
    } else {
      void run(join, alreadyTold);
    }
  }

  return { processing, press };
}
