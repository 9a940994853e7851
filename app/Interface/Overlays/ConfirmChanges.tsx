import { Keyboard } from 'react-native';

import { ConfirmPrompt } from '@/api';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';

import { ActionDrawer } from './ActionDrawer';
import { ActionDrawerOption } from './ActionDrawerOption';
import { Drawer } from './services';

interface ConfirmChangesOptions {
  /** The user discards the changes. */
  onBack?: () => void;
  /** With it the user may also save them. */
  onSave?: () => void;
  labels?: Partial<Record<'title' | 'body' | 'cancel' | 'discard' | 'save', string>>;
  dismissKeyboard?: boolean;
}

/** Asks what is to become of unsaved changes. Whether there are any is the caller's to know. */
export function ConfirmChanges({
  onBack,
  onSave,
  labels = {},
  dismissKeyboard = true,
}: ConfirmChangesOptions) {
  if (dismissKeyboard) Keyboard.dismiss();
  const title = labels.title || __('system.are_you_sure');
  const cancel = labels.cancel || __('system.cancel');
  const discard = labels.discard || __('system.confirm_changes.discard');

  function askToDiscard() {
    ConfirmPrompt({
      title,
      body: labels.body ?? '',
      actions: [
        { label: discard, variant: 'Destructive', onPress: onBack },
        { label: cancel, variant: 'Cancel' },
      ],
    });
  }

  function offerSaving() {
    Drawer.open(
      <ActionDrawer
        title={title}
        titleVariant="Small"
        skipCancel
        footerAction={
          <Button variant="Cancel" size="Large" onPress={() => Drawer.close()}>
            {cancel}
          </Button>
        }
      >
        <ActionDrawerOption leftComponent={<Icons.Save />} onPress={() => Drawer.close(onSave)}>
          {labels.save || __('system.save')}
        </ActionDrawerOption>
        <ActionDrawerOption
          variant="Destructive"
          leftComponent={<Icons.Close />}
          onPress={() => Drawer.close(onBack)}
        >
          {discard}
        </ActionDrawerOption>
      </ActionDrawer>,
    );
  }

  // The caller may be in the middle of refusing a navigation.
  setTimeout(onSave ? offerSaving : askToDiscard);
}
