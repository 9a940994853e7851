import { __ } from '@/i18n';
import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Navigate } from '@/navigation';

import type { EventFormProps } from './useEventForm';

function describe(recurrence: string) {
  const [, every] = /(?:^|FREQ=)(WEEKLY|MONTHLY)/i.exec(recurrence) ?? [];
  if (every?.toUpperCase() === 'MONTHLY')
    return __('events.wizard.when_where.recurring_dialog.monthly');
  if (every) return __('events.wizard.when_where.recurring_dialog.weekly');
  return __('events.wizard.when_where.recurring_dialog.never');
}

/** How often the event takes place. */
export function EventFormRecurrence({ event }: EventFormProps) {
  const { recurrence, start } = event.form;
  const edit = () =>
    Navigate.to('EventFormAdvancedRecurrence', {
      value: recurrence,
      startDate: start,
      onChange: (chosen) => event.change({ recurrence: chosen }),
      onChangeStartDate: (chosen) => event.change({ start: chosen }),
    });

  return (
    <FormItemChoice
      leftComponent={<Icons.Repeat variant={recurrence ? 'Number' : 'Off'} />}
      title={__('events.create_wizard.recurrence.label')}
      subtitle={describe(recurrence)}
      onPress={() => void edit()}
    />
  );
}
