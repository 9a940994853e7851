import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';

import { ActionDrawer } from './ActionDrawer';
import { ActionDrawerOption } from './ActionDrawerOption';
import { Drawer } from './services';

interface NotifyChangesProps {
  /** Names the people who would hear of it. */
  saveAndNotify?: string;
  onAnswer: (notify?: boolean) => void;
}

function NotifyChangesDrawer({
  saveAndNotify = __('notices.server_actions.update.confirm_option_save_action_notify'),
  onAnswer,
}: NotifyChangesProps) {
  const answer = (notify?: boolean) => Drawer.close(() => onAnswer(notify));
  return (
    <ActionDrawer
      skipCancel
      footerAction={
        <Button variant="Cancel" size="Large" onPress={() => answer()}>
          {__('system.close')}
        </Button>
      }
    >
      <ActionDrawerOption leftComponent={<Icons.Notification />} onPress={() => answer(true)}>
        {saveAndNotify}
      </ActionDrawerOption>
      <ActionDrawerOption leftComponent={<Icons.Save />} onPress={() => answer(false)}>
        {__('notices.server_actions.update.confirm_option_save_action')}
      </ActionDrawerOption>
    </ActionDrawer>
  );
}

/** Asks whether people are to hear of a change. Nothing when the person closes the question. */
export const askWhetherToNotify = (saveAndNotify?: string) =>
  new Promise<boolean | undefined>((resolve) =>
    // A choice replaces the route's callback; a dismissal leaves this one to run.
    Drawer.open(<NotifyChangesDrawer {...{ saveAndNotify }} onAnswer={resolve} />, {
      callback: () => resolve(undefined),
    }),
  );
