import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';

import { ActionDrawer } from './ActionDrawer';
import { ActionDrawerOption } from './ActionDrawerOption';
import { Drawer } from './services';

interface NotifyChangesProps {
  onSaveAndNotify: () => void;
  onSave: () => void;
  onCancel: () => void;
  labels?: Partial<Record<'saveAndNotify' | 'save' | 'cancel', string>>;
}

function NotifyChangesDrawer({ onSaveAndNotify, onSave, onCancel, labels }: NotifyChangesProps) {
  return (
    <ActionDrawer
      skipCancel
      footerAction={
        <Button variant="Cancel" size="Large" onPress={() => Drawer.close(onCancel)}>
          {labels?.cancel ?? __('system.close')}
        </Button>
      }
    >
      <ActionDrawerOption
        leftComponent={<Icons.Notification />}
        onPress={() => Drawer.close(onSaveAndNotify)}
      >
        {labels?.saveAndNotify ??
          __('notices.server_actions.update.confirm_option_save_action_notify')}
      </ActionDrawerOption>
      <ActionDrawerOption leftComponent={<Icons.Save />} onPress={() => Drawer.close(onSave)}>
        {labels?.save ?? __('notices.server_actions.update.confirm_option_save_action')}
      </ActionDrawerOption>
    </ActionDrawer>
  );
}

/** Asks whether people are to hear of a change. It ends in exactly one of the three callbacks. */
export function openNotifyChangesDrawer(props: NotifyChangesProps) {
  // A choice replaces the route's callback; a dismissal leaves this one to run.
  Drawer.open(<NotifyChangesDrawer {...props} />, { callback: props.onCancel });
}
