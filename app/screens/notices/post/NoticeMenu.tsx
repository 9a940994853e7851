/*
 * Builds the menu in a post's header from the rights on the record and from whose post it is.
 * Deleting and blocking take the same last place, chosen by canDelete, and both close the screen
 * once they succeed. Reporting leaves the screen open.
 */
import type { NoticeRecord } from '@protocol';

import { alreadyTold, coreApiActions } from '@/api';
import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Navigate, useLeave } from '@/navigation';

import { noticeServerActions } from '../actions';

/** Managers edit and delete a post; the others may block it. */
export function NoticeMenu({ notice }: { notice: NoticeRecord }) {
  const { _id, author, canEdit, canDelete } = notice;
  // Only decides on the report entry; editing and deleting follow the flags of the record.
  const isOwn = useUserId() === author._id;
  const leave = useLeave();
  // Leaves only on a truthy result. A falsy one keeps the post open, and so does a failure, which
  // goes to alreadyTold instead of becoming an unhandled rejection.
  const leaveAfter = (action: Promise<unknown>) =>
    action.then((done) => done && leave(), alreadyTold);

  return (
    <ContextMenu
      trigger={
        <StackHeaderAction>
          <Icons.Dots />
        </StackHeaderAction>
      }
    >
      {canEdit && (
        <ContextMenuItem icon={<Icons.Edit />} onPress={() => Navigate.to('NoticeEdit', { _id })}>
          {__('system.edit_post')}
        </ContextMenuItem>
      )}
      {!isOwn && (
        <ContextMenuItem
          icon={<Icons.Megaphone />}
          onPress={() => coreApiActions.reportContent('Notices', _id).catch(alreadyTold)}
        >
          {__('system.report_post')}
        </ContextMenuItem>
      )}
      {canDelete ? (
        <ContextMenuItem
          variant="Error"
          icon={<Icons.Trash />}
          onPress={() => leaveAfter(noticeServerActions.remove(_id))}
        >
          {__('system.delete_post')}
        </ContextMenuItem>
      ) : (
        <ContextMenuItem
          variant="Error"
          icon={<Icons.EyeOff />}
          onPress={() => leaveAfter(coreApiActions.blockContent('Notices', _id))}
        >
          {__('system.block_post')}
        </ContextMenuItem>
      )}
    </ContextMenu>
  );
}
