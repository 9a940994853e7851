/*
 * Fills a form from a stored event and sends what was changed, or cancels or deletes the event.
 * The three actions go through one runner, which notes the one under way, closes the form after a
 * success and unlocks it after a failure. That single state also blocks the other buttons, so that
 * two requests cannot be started side by side from them.
 */
import type { EventGroupRow, EventRecord } from '@protocol';
import { useState } from 'react';

import { alreadyTold } from '@/api';
import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { getActiveRoute, Navigate, navigationRef, type ScreenProps, useLeave } from '@/navigation';
import { changedFields } from '@/utils';

import { eventServerActions } from '../actions';
import { draftOf } from '../form/eventForm';
import { useEventForm } from '../form/useEventForm';
import { EventEditor } from './EventEditor';
import { ExistingEvent } from './ExistingEvent';
import { formOf } from './storedEvent';

/**
 * A function, so that the texts are looked up at each render and not once at loading.
 */
const labels = () => ({
  title: __('events.edit_form.modal_title'),
  action: __('system.save'),
});

/** Changes an event, cancels it or deletes it. */
export const EventEdit = ({ route }: ScreenProps<'EventEdit'>) => (
  <ExistingEvent {...labels()} eventId={route.params._id}>
    {(record, offered) => <EditForm record={record} offered={offered} />}
  </ExistingEvent>
);

function EditForm({ record, offered }: { record: EventRecord; offered: EventGroupRow[] }) {
  const event = useEventForm(() => formOf(record, offered));
  // Undefined while nothing is being sent.
  const [running, setRunning] = useState<'save' | 'cancel' | 'delete'>();
  const leave = useLeave();
  const now = useNow();
  // Nobody gets an SMS about what is over, or cancelled already.
  const endIsTexted = !record.isCancelled && record.endDate > now;

  /** The form closes after a success, and keeps its values after anything else. */
  async function run(name: typeof running, action: () => Promise<unknown>) {
    setRunning(name);
    // A rejection goes to the handler, and an empty outcome counts as a failure too. Actions must
    // therefore answer something truthy when they succeed.
    const isDone = await action().catch(alreadyTold);
    // The running name stays set after a success, which keeps the buttons blocked while the screen
    // closes.
    if (isDone) leave();
    else setRunning(undefined);
    return !!isDone;
  }

  // Compares the form as it was first filled with its present values, both as drafts, so the
  // update is made from the difference.
  const save = () =>
    run('save', () =>
      eventServerActions.update(
        record._id,
        changedFields(draftOf(event.first), draftOf(event.form)),
      ),
    );

  async function remove() {
    // The form has been left by now, so the active route is the one to look at. If the editor was
    // opened from elsewhere, nothing more is popped.
    const isGone = await run('delete', () => eventServerActions.remove(record));
    // The page of an event that is no more has nothing to show.
    if (isGone && getActiveRoute(navigationRef.getRootState())?.name === 'Event')
      void Navigate.pop();
  }

  // During a deletion the delete button shows progress and the cancel button is disabled; with
  // nothing running both can be pressed.
  const button = (name: typeof running) => ({
    size: 'Medium' as const,
    processing: running === name,
    disabled: !!running && running !== name,
  });

  // Only saving shows progress on the editor's own action, but any of the three counts as sending.
  return (
    <EventEditor
      {...labels()}
      {...{ event, offered }}
      longAction={__('system.save_changes')}
      processing={running === 'save'}
      isSending={!!running}
      onSubmit={() => void save()}
    >
      <Button
        {...button('cancel')}
        variant="ErrorTint"
        onPress={() => void run('cancel', () => eventServerActions.cancel(record))}
      >
        {__('events.general.cancel_event')}
      </Button>
      <Button
        {...button('delete')}
        variant="Error"
        leftComponent={<Icons.Trash />}
        onPress={() => void remove()}
      >
        {__('events.general.delete_event')}
      </Button>
      {endIsTexted && (
        <Typography variant="Description" color="SecondaryGrey">
          {__('events.edit_form.delete_note')}
        </Typography>
      )}
    </EventEditor>
  );
}
