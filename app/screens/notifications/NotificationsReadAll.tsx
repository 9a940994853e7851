import { useState } from 'react';

import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { RootStackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';

export function NotificationsReadAll({ onReadAll }: { onReadAll: () => Promise<void> }) {
  const [processing, setProcessing] = useState(false);
  const title = __('notifications.mark_all_as_read.title');

  async function readAll() {
    setProcessing(true);
    await onReadAll();
    setProcessing(false);
  }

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
      <ContextMenuItem icon={<Icons.MarkAll />} onPress={readAll}>
        {__('notifications.mark_all_as_read.action')}
      </ContextMenuItem>
    </ContextMenu>
  );
}
