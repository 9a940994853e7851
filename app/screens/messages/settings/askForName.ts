import { NativeAlert } from '@/core/store';
import { __ } from '@/i18n';

import { threadServerActions } from '../actions';

/** Names a group chat for everybody in it. What could not be stored is offered again. */
export function askForName(threadId: string, name = '') {
  NativeAlert.prompt(
    __('messages.group.rename.title'),
    __('messages.group.rename.description'),
    [
      { text: __('system.cancel'), style: 'cancel' },
      {
        text: __('system.ok'),
        onPress: (text = '') =>
          void threadServerActions.rename(threadId, text).catch(() => askForName(threadId, text)),
      },
    ],
    'plain-text',
    name,
    undefined,
    { cancelable: true },
  );
}
