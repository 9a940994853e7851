/*
 * Shows the recurrence as a row and leaves its editing to a separate screen, which reports back
 * through callbacks.
 */
import { __ } from '@/i18n';
import { Navigate } from '@/navigation';
import { RecurrenceRow } from '@/screens/recurrence';

import type { EventFormProps } from './useEventForm';

/** How often the event takes place. */
export function EventFormRecurrence({ event }: EventFormProps) {
  const { recurrence, start } = event.form;
  // That screen can move the start as well as the rule; the two arrive separately, and each
  // changes its own field.
  const edit = () =>
    Navigate.to('EventFormAdvancedRecurrence', {
      value: recurrence,
      startDate: start,
      onChange: (chosen) => event.change({ recurrence: chosen }),
      onChangeStartDate: (chosen) => event.change({ start: chosen }),
    });

  return (
    <RecurrenceRow
      title={__('events.create_wizard.recurrence.label')}
      value={recurrence}
      onPress={() => void edit()}
    />
  );
}
