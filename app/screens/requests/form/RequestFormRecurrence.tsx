/*
 * Shows the recurrence row of a form and opens the recurrence screen from it. A recurrence counts
 * from a start, so without one a press opens a drawer with a warning instead.
 */
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';
import { RecurrenceRow } from '@/screens/recurrence';

import { moveStart, type RequestDates } from './values';

interface RequestFormRecurrenceProps {
  value: RequestDates;
  /**
   * Takes a function, because the other screen keeps callbacks from the render in which it was
   * opened.
   */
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
      // Works on the dates as they are when called; the captured `value` could bring back an old
      // end or rule.
      onChangeStartDate: (date) => onChange((dates) => moveStart(dates, date)),
    });
  }

  return (
    <RecurrenceRow
      title={__('requests.repeat.repeat_request_title')}
      value={repeat}
      onPress={open}
    />
  );
}

const StartFirst = () => (
  <ActionDrawer aria-label={__('requests.repeat.repeat_request_title')}>
    <TipBubble variant="Warning" icon="Warning" header={__('requests.repeat.repeat_request_title')}>
      {__('events.create_wizard.recurrence.error')}
    </TipBubble>
  </ActionDrawer>
);
