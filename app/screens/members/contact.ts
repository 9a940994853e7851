/*
 * Opens a bottom sheet for a person, after finding out whether a conversation with them exists.
 * That answer decides both the wording of the second option and where it leads.
 */
import type { Person } from '@protocol';

import { ErrorAlert, runAction, serverClient } from '@/api';
import { __ } from '@/i18n';
import { BottomSheet } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';
import { displayName } from '@/utils';

import { chatWith } from './PersonDrawer';

/** Offers somebody's page, and the conversation with them if there is one already. */
export async function contact(person: Person, knownThreadId?: string) {
  // The server is asked only when the caller knows no thread.
  const threadId =
    knownThreadId ??
    (await runAction({
      call: () => serverClient.call('contacts.getChannel', person._id),
      error: ErrorAlert,
    }));
  BottomSheet.showBottomSheetWithOptions(
    {
      title: displayName(person),
      options: [
        __('system.show_profile'),
        __(threadId ? 'system.go_to_conversation' : 'system.send_message'),
        __('system.cancel'),
      ],
      cancelButtonIndex: 2,
    },
    (choice) => {
      // Choices are positions in the options above, so reordering those means changing these
      // numbers too. Cancel, at 2, matches neither.
      if (choice === 0) void Navigate.to('Member', { _id: person._id });
      if (choice === 1) void Navigate.to('Chat', threadId ? { _id: threadId } : chatWith(person));
    },
  );
}
