/*
 * Puts a button in the header that opens a menu with one entry, and only that entry marks all as
 * read, so a single stray tap does not do it. `useProcessing` wraps the request, and its flag goes
 * to the trigger, which stays in sight without the menu.
 */
import { notificationServerActions } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { RootStackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';

export function NotificationsReadAll() {
  const [processing, run] = useProcessing();
  const title = __('notifications.mark_all_as_read.title');

  return (
    <ContextMenu
      title={title}
      aria-label={title}
      trigger={
        <RootStackHeaderAction variant="Primary" processing={processing}>
          <Icons.MarkAll />
        </RootStackHeaderAction>
      }
    >
      <ContextMenuItem
        icon={<Icons.MarkAll />}
        onPress={() => run(() => notificationServerActions.readAll())}
      >
        {__('notifications.mark_all_as_read.action')}
      </ContextMenuItem>
    </ContextMenu>
  );
}
