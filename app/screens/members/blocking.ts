/*
 * Blocks and unblocks people on the server and brings the loaded data in line afterwards. Blocking
 * runs in a fixed order: confirmation, request, event, reload, then a thank-you prompt that must
 * be answered before the caller goes on.
 */
import {
  ConfirmPrompt,
  DataFetch,
  defineList,
  ErrorAlert,
  runAction,
  serverClient,
  userBlocked,
} from '@/api';
import { __ } from '@/i18n';

export const blockedUsers = defineList({ key: 'Blocked.Users', name: 'v2:users.listBlocked' });

/** Asks first. Resolves with whether the person was blocked, once that has been acknowledged. */
export async function blockUser(userId: string, onConfirm?: () => void) {
  const isBlocked = await runAction({
    error: ErrorAlert,
    confirm: {
      title: __('system.block_user'),
      body: __('messages.block.dialog.body'),
      action: __('system.confirm'),
    },
    // onConfirm runs just before the request goes out, so it says nothing yet about the outcome.
    call() {
      onConfirm?.();
      return serverClient.call('user.block', userId);
    },
  });
  if (!isBlocked) return false;

  userBlocked.emit(userId);
  void DataFetch.reloadAll();
  // The button's onPress is the promise's own resolve, so the function waits here for the press.
  // The reload above is not awaited and goes on behind the prompt.
  await new Promise<void>((onPress) =>
    ConfirmPrompt({
      title: __('messages.block.thank_you.title'),
      body: __('messages.block.thank_you.body'),
      actions: [{ variant: 'Cancel', label: __('system.ok'), onPress }],
    }),
  );
  return true;
}

export async function unblockUser(userId: string) {
  await runAction({ error: ErrorAlert, call: () => serverClient.call('user.unblock', userId) });
  void DataFetch.reloadAll();
  DataFetch.removeItem(blockedUsers, userId);
}
