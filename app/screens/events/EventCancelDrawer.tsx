import { useState } from 'react';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ActionDrawer, ActionDrawerChoice, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

type Extent = 'this' | 'allFuture';

function EventCancelDrawer({ onAnswer }: { onAnswer: (extent?: Extent) => void }) {
  const [extent, setExtent] = useState<Extent>('this');
  const choice = (value: Extent, label: string) => (
    <ActionDrawerChoice role="radio" selected={extent === value} onPress={() => setExtent(value)}>
      {label}
    </ActionDrawerChoice>
  );
  return (
    <ActionDrawer
      title={__('system.cancel_event')}
      titleVariant="Small"
      skipCancel
      footerAction={
        <>
          <Button variant="Error" size="Large" onPress={() => Drawer.close(() => onAnswer(extent))}>
            {__('system.cancel_event')}
          </Button>
          <Button variant="Cancel" size="Large" onPress={() => Drawer.close(() => onAnswer())}>
            {__('events.form.keep_event')}
          </Button>
        </>
      }
    >
      <Typography variant="Description" color="SecondaryGrey">
        {__('events.server_actions.cancel.confirm_description')}
      </Typography>
      {choice('this', __('events.form.cancel_this_event'))}
      {choice('allFuture', __('events.form.cancel_all_future_events'))}
    </ActionDrawer>
  );
}

/** Asks how much of a series to cancel. Nothing when the person keeps the event. */
export const askWhatToCancel = () =>
  new Promise<Extent | undefined>((resolve) =>
    // A choice replaces the route's callback; a dismissal leaves this one to run.
    Drawer.open(<EventCancelDrawer onAnswer={resolve} />, { callback: () => resolve(undefined) }),
  );
