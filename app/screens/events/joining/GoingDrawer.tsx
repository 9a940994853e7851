/*
 * Offers somebody who is going their pass, and a pair of radio choices to stay or to leave.
 * Opening the pass and reporting the departure are both handed to `Drawer.close`, to follow the
 * closing, while staying just closes the drawer.
 */
import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerChoice, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';

import { eventServerActions } from '../actions';

interface GoingDrawerProps {
  eventId: string;
  /**
   * Called only if the server call gives a truthy answer; a falsy one closes the drawer without
   * it.
   */
  onLeft: () => void;
}

/** For somebody who is going: their pass, and the way to change their mind. */
export function GoingDrawer({ eventId, onLeft }: GoingDrawerProps) {
  const [isLeaving, run] = useProcessing();

  // After a failure the drawer stays, with the answer as it was.
  const leave = () =>
    run(async () => {
      // A rejection here skips the closing below and goes to `alreadyTold`.
      const left = await eventServerActions.leave(eventId);
      Drawer.close(left ? onLeft : undefined);
    }, alreadyTold);

  // While the call runs, `isLeaving` already moves the mark from going to not going and disables
  // the first choice, so the drawer shows the new answer before the server has confirmed it.
  return (
    <ActionDrawer aria-label={__('system.your_answer')}>
      <ActionDrawerOption
        leftComponent={<Icons.QRCode />}
        border={{ bottom: true }}
        onPress={() => Drawer.close(() => Navigate.to('EventTicketsPreview', { _id: eventId }))}
      >
        {__('events.tickets.action')}
      </ActionDrawerOption>
      <ActionDrawerChoice
        role="radio"
        leftComponent={<Icons.Checkmark />}
        selected={!isLeaving}
        disabled={isLeaving}
        onPress={() => Drawer.close()}
      >
        {__('events.details.actions.going')}
      </ActionDrawerChoice>
      <ActionDrawerChoice
        role="radio"
        leftComponent={<Icons.Close />}
        selected={isLeaving}
        processing={isLeaving}
        onPress={() => void leave()}
      >
        {__('events.details.actions.not_going')}
      </ActionDrawerChoice>
    </ActionDrawer>
  );
}
