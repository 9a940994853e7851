/*
 * Offers what the current user may do with a comment: edit, remove or report. `rightsOn` chooses
 * the options, and `afterClosing` wraps each step so that it starts from the drawer's closing
 * callback. Editing then opens the EditComment screen, while the other two call the server
 * actions.
 */
import { alreadyTold } from '@/api';
import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';

import { commentServerActions } from '../actions';
import type { CommentRow } from '../data';

interface CommentActionDrawerProps {
  comment: CommentRow;
  onRemoved?: () => void;
}

/**
 * Whoever may edit may also remove. With only `canDelete` set, removing is the one option.
 * Reporting is for those who can do neither and did not write the comment; an author without
 * either right gets no option at all.
 */
export function rightsOn({ author, canEdit, canDelete }: CommentRow, userId?: string | null) {
  const canRemove = canEdit || canDelete;
  return { canEdit, canRemove, canReport: !canRemove && author._id !== userId };
}

/**
 * Builds a press handler. The step has to return a promise, since its rejection is passed to
 * `alreadyTold`.
 */
const afterClosing = (step: () => Promise<unknown>) => () =>
  Drawer.close(() => void step().catch(alreadyTold));

export function CommentActionDrawer({ comment, onRemoved }: CommentActionDrawerProps) {
  const { _id, message: text, image, author, cacheName } = comment;
  const { canEdit, canRemove, canReport } = rightsOn(comment, useUserId());

  const edit = () => Navigate.immediate('EditComment', { _id, text, image, author, cacheName });
  const report = () => commentServerActions.reportComment(_id);
  async function remove() {
    // `onRemoved` is called only when the action resolves to something truthy, so the caller does
    // not act on a removal that did not happen.
    if (await commentServerActions.removeComment({ itemId: _id, cacheName })) onRemoved?.();
  }

  return (
    <ActionDrawer>
      {canEdit && (
        <ActionDrawerOption leftComponent={<Icons.Edit />} onPress={afterClosing(edit)}>
          {__('system.edit')}
        </ActionDrawerOption>
      )}
      {canRemove && (
        <ActionDrawerOption
          variant="Destructive"
          leftComponent={<Icons.Trash />}
          onPress={afterClosing(remove)}
        >
          {__('system.remove')}
        </ActionDrawerOption>
      )}
      {canReport && (
        <ActionDrawerOption leftComponent={<Icons.Megaphone />} onPress={afterClosing(report)}>
          {__('system.report')}
        </ActionDrawerOption>
      )}
    </ActionDrawer>
  );
}
