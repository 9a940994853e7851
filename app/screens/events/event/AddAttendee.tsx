/*
 * Shows a button that opens one of two drawers: the notice that the event is full, or the ways to
 * add somebody. The choice is made at the press, from a record read at that moment, and the
 * screens behind the options receive just the event's id.
 */
import type { EventRecord } from '@protocol';

import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';

import type { UpdateEvent } from '../data';
import { FullyBookedDrawer } from '../joining/FullyBookedDrawer';
import { isFull, readEvent } from '../joining/useJoinEvent';

interface AddAttendeeProps {
  event: EventRecord;
  onUpdate: UpdateEvent;
}

/** Lets an organiser bring people along, as long as there is room. */
export function AddAttendee({ event, onUpdate }: AddAttendeeProps) {
  const [processing, run] = useProcessing();
  const add = async () => {
    // Places may have gone since the page was drawn, so the event prop isn't used to judge whether
    // it is full. The same reading also tells WaysToAdd whether to offer the way through a unit.
    const current = await readEvent(event._id);
    Drawer.open(isFull(current) ? <FullyBookedDrawer adding /> : <WaysToAdd event={current} />);
  };
  return (
    <Button
      leftComponent={<Icons.User variant="Add" />}
      processing={processing}
      onPress={() => void run(add, () => onUpdate())}
    >
      {__('events.add_attendee.title')}
    </Button>
  );
}

function WaysToAdd({ event: { _id, canAddAttendeeViaUnit } }: { event: EventRecord }) {
  // Navigation is handed to Drawer.close as its callback instead of being called beside it, which
  // leaves the moment of leaving to the drawer.
  const open = (route: 'EventAddAttendee' | 'EventAddAttendeeFromUnit') =>
    Drawer.close(() => Navigate.to(route, { _id }));
  return (
    <ActionDrawer title={__('events.add_attendee.title')}>
      <ActionDrawerOption leftComponent={<Icons.Phone />} onPress={() => open('EventAddAttendee')}>
        {__('events.add_attendee.action_title')}
      </ActionDrawerOption>
      {canAddAttendeeViaUnit && (
        <ActionDrawerOption
          leftComponent={<Icons.User variant="Request" />}
          onPress={() => open('EventAddAttendeeFromUnit')}
        >
          {__('events.add_attendee_from_unit.action_title')}
        </ActionDrawerOption>
      )}
    </ActionDrawer>
  );
}
