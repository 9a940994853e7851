import type { EventRecord } from '@protocol';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';

import { FullyBookedDrawer } from '../joining/FullyBookedDrawer';
import { isFull, readEvent } from '../joining/useJoinEvent';

/** Lets an organiser bring people along, as long as there is room. */
export function AddAttendee({ event }: { event: EventRecord }) {
  const [processing, run] = useProcessing();
  const add = async () => {
    const current = await readEvent(event._id);
    Drawer.open(isFull(current) ? <FullyBookedDrawer adding /> : <WaysToAdd event={current} />);
  };
  return (
    <Button
      leftComponent={<Icons.User variant="Add" />}
      processing={processing}
      onPress={() => void run(add, alreadyTold)}
    >
      {__('events.add_attendee.title')}
    </Button>
  );
}

function WaysToAdd({ event: { _id, canAddAttendeeViaUnit } }: { event: EventRecord }) {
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
