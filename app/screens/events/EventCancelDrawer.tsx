import { useState } from 'react';

import { __ } from '@/i18n';
import { ActionDrawerChoice, Drawer, QuestionDrawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

type Extent = 'this' | 'allFuture';

function EventCancelDrawer({ onAnswer }: { onAnswer: (extent: Extent) => void }) {
  const [extent, setExtent] = useState<Extent>('this');
  const choice = (value: Extent, label: string) => (
    <ActionDrawerChoice role="radio" selected={extent === value} onPress={() => setExtent(value)}>
      {label}
    </ActionDrawerChoice>
  );
  return (
    <QuestionDrawer
      title={__('system.cancel_event')}
      titleVariant="Small"
      action={__('system.cancel_event')}
      variant="Error"
      cancel={__('events.form.keep_event')}
      onConfirm={() => Drawer.close(() => onAnswer(extent))}
    >
      <Typography variant="Description" color="SecondaryGrey">
        {__('events.server_actions.cancel.confirm_description')}
      </Typography>
      {choice('this', __('events.form.cancel_this_event'))}
      {choice('allFuture', __('events.form.cancel_all_future_events'))}
    </QuestionDrawer>
  );
}

/** Asks how much of a series to cancel. Nothing when the person keeps the event. */
export const askWhatToCancel = () =>
  new Promise<Extent | undefined>((resolve) =>
    // A choice replaces the route's callback; a dismissal leaves this one to run.
    Drawer.open(<EventCancelDrawer onAnswer={resolve} />, { callback: () => resolve(undefined) }),
  );
