/*
 * Opens a stored event in the event form as a copy and publishes that copy. ExistingEvent loads
 * the record and the groups on offer, and CopyForm mounts once both are there, so the form can
 * take its starting values from copyOf straight away.
 */
import type { EventGroupRow, EventRecord } from '@protocol';

import { __ } from '@/i18n';
import type { ScreenProps } from '@/navigation';

import { useEventForm } from '../form/useEventForm';
import { usePublish } from '../form/usePublish';
import { EventEditor } from './EventEditor';
import { ExistingEvent } from './ExistingEvent';
import { copyOf } from './storedEvent';

/**
 * A function, so the texts are looked up at each render and not once as the module loads.
 */
const labels = () => ({
  title: __('events.save_as_new.modal_title'),
  action: __('system.publish'),
});

/** Publishes a copy of an event. */
export const EventSaveAsNew = ({ route }: ScreenProps<'EventSaveAsNew'>) => (
  <ExistingEvent {...labels()} eventId={route.params._id}>
    {(record, offered) => <CopyForm record={record} offered={offered} />}
  </ExistingEvent>
);

function CopyForm({ record, offered }: { record: EventRecord; offered: EventGroupRow[] }) {
  const event = useEventForm(() => copyOf(record, offered));
  const { isPublishing, publish } = usePublish(event);
  return (
    <EventEditor
      {...labels()}
      {...{ event, offered }}
      longAction={__('system.publish_event')}
      processing={isPublishing}
      isSending={isPublishing}
      onSubmit={publish}
    />
  );
}
