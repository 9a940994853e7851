import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { FormItemSelect, RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { moveStart, type RequestDates } from './values';

function describeRepeat(repeat: string) {
  const choice = /\b(MONTHLY|WEEKLY)\b/i.exec(repeat)?.[1]?.toLowerCase() ?? 'never';
  return __(
    `events.wizard.when_where.recurring_dialog.${choice as 'monthly' | 'weekly' | 'never'}`,
  );
}

interface RequestFormRecurrenceProps {
  value: RequestDates;
  onChange: (change: (dates: RequestDates) => Partial<RequestDates>) => void;
}

export function RequestFormRecurrence({ value, onChange }: RequestFormRecurrenceProps) {
  const { start, repeat } = value;

  function open() {
    if (!start) return Drawer.open(<StartFirst />);
    void Navigate.to('RequestFormAdvancedRecurrence', {
      value: repeat,
      startDate: start,
      onChange: (text) => onChange(() => ({ repeat: text })),
      onChangeStartDate: (date) => onChange((dates) => moveStart(dates, date)),
    });
  }

  return (
    <FormItemSelect
      margin="Small"
      leftComponent={<Icons.Repeat variant={repeat ? 'Number' : 'Off'} />}
      onPress={open}
    >
      <Typography variant="Labels" numberOfLines={1}>
        {__('requests.repeat.repeat_request_title')}
      </Typography>
      <RowValue>{describeRepeat(repeat)}</RowValue>
    </FormItemSelect>
  );
}

const StartFirst = () => (
  <ActionDrawer>
    <TipBubble variant="Warning" icon="Warning" header={__('requests.repeat.repeat_request_title')}>
      {__('events.create_wizard.recurrence.error')}
    </TipBubble>
  </ActionDrawer>
);
